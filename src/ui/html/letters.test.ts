import type { Element } from '@native-html/render';
import { expect, it } from 'vitest';

import { giveRoom } from './letters';

it.each([
  ['span', 'font-size: 36px', 'line-height: 51px'],
  ['span', 'color: red; FONT-SIZE:22.0pt', 'line-height: 42px'],
  ['h1', undefined, 'line-height: 45px'],
  ['span', 'font-size: 16px', undefined],
  ['p', undefined, undefined],
])('gives lines of large letters their height: <%s style="%s">', (name, written, added) => {
  const element = { name, attribs: { ...(written && { style: written }) } } as unknown as Element;
  giveRoom(element, 16, 24);
  expect(element.attribs.style).toBe(added ? `${written ?? ''};${added}` : written);
});
