/*
 * Checks the colours, zero balls and sorting in `balls.ts` on small lists of number texts,
 * including texts that aren't numbers.
 */
import { expect, it } from 'vitest';

import { getBallNumberData } from '@/lib/numbers';

import { checkBallSort, getBallColor, getZeroBallText, isZeroBall } from './balls';

it('colours a ball by its number text', () => {
  // "9" is red but "09" is blue: the colour hangs on the text as written, not on its value.
  const colors = { red: ['01', '46', '9'], blue: ['03', '48', '09'], green: ['05', '49'], black: ['', '--', '开'] };
  for (const [color, texts] of Object.entries(colors)) {
    expect(texts.map(getBallColor)).toEqual(texts.map(() => color));
  }
});

it('knows numbers that are never drawn', () => {
  // Only digits that amount to zero count: "10" merely contains one, and an empty text has no
  // digits.
  expect(['0', '000', '10', '--', ''].map(isZeroBall)).toEqual([true, true, false, false, false]);
  expect(['鼠/金', '鼠', undefined].map(getZeroBallText)).toEqual(['无/无', '无', '无']);
});

it('orders the normal numbers by value and leaves the special one last', () => {
  // The special number 09 is smaller than most others, so a sort that included it would show.
  const { openCode } = getBallNumberData(['12', '03', '45', '07', '33', '28', '09']);
  const shown = (order: string) =>
    checkBallSort(openCode, order)
      .map(({ value }) => value)
      .join(' ');
  expect(shown('平码升序')).toBe('03 07 12 28 33 45 09');
  expect(shown('平码降序')).toBe('45 33 28 12 07 03 09');
  expect(shown('默认')).toBe('12 03 45 07 33 28 09');
});
