import { bag, chest, compass, filled, glyph, house, outline, person } from './glyphs';
import { color, hue } from './palette';
import { picture } from './picture';
import { circle, fade } from './shapes';

const signs = { home: house, discover: compass, xunbao: chest, profile: person };

/** The tabs of the bottom bar, and the raised button of the market in their middle. */
export const tabs = [
  ...Object.entries(signs).flatMap(([name, sign]) => [
    picture(`icon/icon_${name}.png`, 48, [glyph(sign, 0, 0, 48, outline(color.grey))]),
    picture(`icon/icon_${name}_active.png`, 48, [glyph(sign, 0, 0, 48, filled(hue.green.main))]),
  ]),
  picture('icon/icon_market.png', 112, [
    circle(56, 56, 55, color.white),
    circle(56, 56, 48, fade(hue.green.light, hue.green.main)),
    glyph(bag, 28, 26, 56, filled(color.white, hue.green.main)),
  ]),
];
