/*
 * Checks the texts for the next draw's time, countdown and day, with values at the limits and
 * unreadable input.
 */
import { expect, it } from 'vitest';

import { currentDrawInfo } from '@/lib/records';

import { countdownText, drawTimeText, formatCountdown, formatDrawDay } from './nextDraw';

/**
 * Months count from 0, so 5 is June. The date is built in local time, as `drawTimeText` reads it.
 */
const draw = new Date(2025, 5, 5, 21, 32).getTime();

it('tells the time of the next draw', () => {
  expect(drawTimeText(draw)).toBe('2025/06/05 星期四 21点32分');
  expect(drawTimeText(draw, true)).toBe('2025/06/05 21:32 星期四');
  expect(drawTimeText(NaN)).toBe('');
});

it('counts down in hours or in days', () => {
  const HOUR = 3_600_000;
  // 999 ms rounds down to zero seconds but isn't over yet, so `formatCountdown` still shows a
  // clock; at 0 it says "已开奖".
  const lengths = [72 * HOUR, 100 * HOUR - 1, 61_000, 999, 0, -5000, NaN];
  expect(lengths.map(countdownText)).toEqual([
    '72:00:00',
    '99:59:59',
    '00:01:01',
    '00:00:00',
    '00:00:00',
    '00:00:00',
    '00:00:00',
  ]);
  expect(lengths.map(formatCountdown)).toEqual([
    '3天00:00:00',
    '4天03:59:59',
    '00:01:01',
    '00:00:00',
    '已开奖',
    '已开奖',
    '--:--:--',
  ]);
});

it('names the day of the next draw', () => {
  const texts = ['2025-12-31 21:30:00', '2025-06-05', '2025-13-01 21:30:00', '2025-00-10 21:30:00', 'soon', ''];
  expect(texts.map(nextOpenTime => formatDrawDay({ nextOpenTime }))).toEqual([
    '12月31日开奖',
    '6月5日开奖',
    '待更新',
    '待更新',
    '待更新',
    '加载中...',
  ]);
  // An object in place of the time text must not make the call throw.
  expect(formatDrawDay(currentDrawInfo({ nextOpenTime: {} }))).toBe('待更新');
});
