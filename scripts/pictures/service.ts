/*
 * Draws the customer service pictures and the small link and mail headings. The agent is a `bust`
 * with its headset in one scaled group, and the speech bubble follows in a group with a shadow,
 * which thus falls from bubble and dots as one shape.
 */
import { chain, envelope, filled, glyph, headset, outline } from './glyphs';
import { color, hue } from './palette';
import { bust, worn } from './people';
import { picture } from './picture';
import { at, circle, ellipse, fade, group, path, rect, shadow, twinkle } from './shapes';

/**
 * The body is 70 by 40 and the tail reaches down to 51. The dots centre on 35 and 20, the body's
 * middle, so they have to move if the outline changes.
 */
const bubble = (x: number, y: number, paint: string, dots: string) =>
  at(
    x,
    y,
    1,
    path(
      'M12 0h46a12 12 0 0 1 12 12v16a12 12 0 0 1-12 12H28L14 51l1-11h-3A12 12 0 0 1 0 28V12A12 12 0 0 1 12 0Z',
      paint,
    ),
    ...[20, 35, 50].map(cx => circle(cx, 20, 4, dots)),
  );

/** Customer service, and the headings of the page with addresses that stay. */
export const service = [
  picture(
    'images/cs/cs-2.png',
    [240, 180],
    [
      ellipse(116, 98, 104, 76, hue.green.pale),
      at(44, 28, 1.42, bust(), worn(color.ink)),
      group({ filter: shadow(3) }, bubble(164, 14, color.white, hue.green.main)),
      twinkle(32, 44, 11, hue.gold.main),
      twinkle(52, 22, 6, hue.gold.light),
    ],
  ),
  picture('images/cs/cs-small.png', 40, [glyph(headset, 0, 0, 40, filled(color.white), 3.6)]),
  picture('images/link.png', 44, [
    rect(2, 2, 40, 40, 13, fade(hue.green.light, hue.green.main)),
    glyph(chain, 8, 8, 28, outline(color.white), 5),
  ]),
  picture('images/mail.png', 44, [
    rect(2, 2, 40, 40, 13, fade(hue.orange.light, hue.orange.main)),
    glyph(envelope, 8, 8, 28, filled(color.white, hue.orange.main), 4),
  ]),
];
