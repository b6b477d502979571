/*
 * Runs giveRoom on bare elements, for text of 16 with lines of 24, and checks the style left
 * behind.
 */
import type { Element } from '@native-html/render';
import { expect, it } from 'vitest';

import { giveRoom } from './letters';

// 22pt is 29.33 points, times 1.4 makes 41.07, rounded up to 42; an h1 gets 2 × 16 × 1.4 = 44.8,
// so 45.
it.each([
  ['span', 'font-size: 36px', 'font-size: 36px;line-height: 51px'],
  ['span', 'line-height: 12pt; FONT-SIZE:22.0pt', '; FONT-SIZE:22.0pt;line-height: 42px'],
  ['h1', undefined, ';line-height: 45px'],
  ['span', 'font-size: 16px', 'font-size: 16px'],
  ['div', 'color: red; line-height: 10px', 'color: red'],
  ['p', undefined, undefined],
])('gives lines the height that their letters need: <%s style="%s">', (name, style, shown) => {
  const element = { name, attribs: { ...(style && { style }) } } as unknown as Element;
  giveRoom(element, 16, 24);
  expect(element.attribs.style).toBe(shown);
});
