/*
 * Checks the lunar year first, against the calendar of lunar-typescript, since animals and
 * elements are counted from it. The later tests then check what is read from the numbers
 * themselves, including places that have no number yet.
 */
import { Solar } from 'lunar-typescript';
import { expect, it } from 'vitest';

import { getBallNumberData, lunarYearOf, openCodeStrToNumInfo } from './numbers';

it('knows when each lunar year begins', () => {
  for (let year = 1901; year <= 2099; year++) {
    // New years fall between late January and about 20 February, so these days lie near both ends
    // of that span, inside it and far behind it.
    for (const day of [new Date(year, 0, 21), new Date(year, 1, 5), new Date(year, 1, 20), new Date(year, 11, 31)]) {
      expect(lunarYearOf(day), day.toDateString()).toBe(Solar.fromDate(day).getLunar().getYear());
    }
  }
});

it("goes by Beijing's date, wherever the phone is", () => {
  const zone = process.env.TZ;
  process.env.TZ = 'Pacific/Auckland';
  // The last evening of the year of the snake, when the new one has begun in New Zealand.
  expect(lunarYearOf(Date.UTC(2026, 1, 16, 13, 32))).toBe(2025);
  // 16:00 UTC is midnight in Beijing, where 17 February and the new lunar year begin.
  expect(lunarYearOf(Date.UTC(2026, 1, 16, 16))).toBe(2026);
  process.env.TZ = zone;
});

it('gives numbers the animal and element of the year in which they were drawn', () => {
  const told = (date: Date, numbers: number[]) =>
    getBallNumberData(numbers, date).openCode.map(({ pet, ws }) => pet + ws);
  // Numbers twelve apart share an animal, but not always an element. For 49 the place is 2025 -
  // 1983 - 49 = -7, which wraps to 23 in the cycle of thirty: 土.
  expect(told(new Date(2025, 5, 1), [1, 2, 12, 13, 25, 37, 49])).toEqual([
    '蛇火',
    '龙火',
    '马金',
    '蛇水',
    '蛇金',
    '蛇木',
    '蛇土',
  ]);
  // January still belongs to the year before.
  expect(told(new Date(2025, 0, 10), [1, 2, 49])).toEqual(['龙火', '兔金', '龙土']);
});

it('tells the rest from the number itself', () => {
  const [ball49, ball10, open] = getBallNumberData([49, '10', '-']).openCode;
  // The digits give 4 + 9 = 13, which is odd.
  expect(ball49).toMatchObject({ color: 'green', parity: '单', size: '大', tailSize: '尾大', combinedParity: '合单' });
  expect(ball10).toMatchObject({ color: 'blue', parity: '双', size: '小', tailSize: '尾小', combinedParity: '合单' });
  // "--" counts as NaN, which fails each comparison and so ends as 双 and 小.
  expect(open).toMatchObject({ value: '--', pet: '', ws: '', color: 'black', parity: '双', size: '小' });
  // Seven times 25 is exactly 175, the lowest total that is 大.
  expect(getBallNumberData([25, 25, 25, 25, 25, 25, 25])).toMatchObject({ totalParity: '单', totalSize: '大' });
  // The five numbers add up to 225, yet the empty sixth makes the total NaN, hence 双 and 小.
  expect(getBallNumberData([43, 44, 45, 46, 47, ''])).toMatchObject({ totalParity: '双', totalSize: '小' });
  // The empty place between the commas is dropped, not shown as "--".
  expect(openCodeStrToNumInfo('07,,49', new Date(2025, 5, 1))).toEqual([
    { num: '07', shengxiao: '猪', fiveElements: 'm', color: 'red' },
    { num: '49', shengxiao: '蛇', fiveElements: 't', color: 'green' },
  ]);
});
