/*
 * Checks how times are read and told, with the clock frozen before each test and released after
 * it. Expected texts therefore do not depend on the day of the run.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import {
  drawTime,
  formatTimestamp,
  getTimeDifference,
  getTimeDifferenceInMinutes,
  getTimeDifferenceInMinutesWithTimeStr,
  readTime,
} from './times';

/**
 * Months count from 0: this is noon on 17 March, in the machine's own zone.
 */
const now = new Date(2025, 2, 17, 12, 0, 0).getTime();
const DAY = 86_400_000;

beforeEach(() => void vi.useFakeTimers({ now }));
afterEach(() => void vi.useRealTimers());

it('reads the times of draws as Beijing time, in every form', () => {
  const time = Date.UTC(2026, 11, 22, 13, 32, 0);
  // Seconds fall below 1e12 and are multiplied by 1000; zoneless texts lose eight hours.
  for (const value of [
    '2026-12-22 21:32:00',
    '2026-12-22T21:32',
    time,
    time / 1000,
    String(time),
    '2026-12-22T13:32:00Z',
  ]) {
    expect(drawTime(value), String(value)).toBe(time);
  }
  expect(drawTime('soon')).toBeNaN();
  expect(readTime('2026-12-22 21:32:00')).toBe(new Date(2026, 11, 22, 21, 32).getTime());
});

it('tells how long ago something was', () => {
  const cases: [milliseconds: number, text: string][] = [
    [-5 * 60_000, '刚刚'],
    [59_000, '刚刚'],
    [9 * 60_000, '9分钟前'],
    [23.9 * 3_600_000, '23小时前'],
    [10 * DAY, '1周前'],
    [29 * DAY, '4周前'],
    [40 * DAY, '1个月前'],
    [400 * DAY, '1年前'],
  ];
  for (const [ago, text] of cases) expect(getTimeDifference(now - ago)).toBe(text);
  // This variant says "just now" for anything under ten minutes.
  expect(getTimeDifferenceInMinutes(now - 9 * 60_000)).toBe('刚刚');

  // Both spans stay within one calendar month or year, so the difference is 0 and gets raised to
  // 1.
  for (const [then, later, text] of [
    [new Date(2025, 0, 1), new Date(2025, 0, 31), '1个月前'],
    [new Date(2024, 0, 1), new Date(2024, 11, 31), '1年前'],
  ] as const) {
    vi.setSystemTime(later);
    expect(getTimeDifference(then.getTime())).toBe(text);
  }
  vi.setSystemTime(now);

  // Five hours ahead in UTC digits, read as Beijing time (minus eight), is three hours ago.
  const inBeijing = new Date(now + 5 * 3_600_000).toISOString().slice(0, 19).replace('T', ' ');
  expect(getTimeDifferenceInMinutesWithTimeStr(inBeijing)).toBe('3小时前');
});

it('says nothing of a time that is missing', () => {
  // A plain 0 counts as missing, not as 1970.
  for (const text of ['', 'soon', '0000-00-00 00:00:00', 0]) {
    expect([formatTimestamp(text), getTimeDifference(text), getTimeDifferenceInMinutes(text)]).toEqual(['', '', '']);
  }
});
