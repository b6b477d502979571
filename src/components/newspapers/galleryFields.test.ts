/*
 * Checks how the fields of a newspaper are picked, how its period is written and whether it
 * belongs to the next draw. The last two read the shared `LotteryStore`, so each test sets the
 * lottery it needs before it calls them.
 */
import { expect, test, vi } from 'vitest';

import type { DrawRecord, GameTypeRecord, NewspaperIssueItem } from '@/lib/records';
import { LotteryStore } from '@/stores';

import { formatGalleryData, isForNextDraw, likeText, periodText } from './galleryFields';

// Presence decides, not truth: the empty title beats `newspaperName`, and 0 total likes beat the
// 12 of `likeCount`. Pictures differ: an empty `img` gives way to `imgPath`, which is wrapped in
// an array unless it is empty.
test('the first member that is present counts, even when it is empty', () => {
  const item = { title: '', newspaperName: '图一', annotateContent: '解', totalLikeCount: 0, likeCount: 12 };
  expect(formatGalleryData(item)).toEqual({ title: '', content: '解', likeCount: 0 });
  expect(likeText(0)).toBe('赞');
  expect(likeText(undefined)).toBe('');
  expect(formatGalleryData({ img: [], imgPath: 'p/1.jpg' }).imgSrc).toEqual(['p/1.jpg']);
  expect(formatGalleryData({ img: [], imgPath: '' }).imgSrc).toBe('');
  expect(formatGalleryData({ img: [{ url: 'a.jpg' }, { url: 'b.jpg' }] }).imgSrc).toEqual(['a.jpg', 'b.jpg']);
});

// The same function gives three digits for hk6, where 7 becomes 007, and four for sg6, where
// 20250521 becomes 0521.
test('the period is written as the chosen lottery counts', () => {
  LotteryStore.choseGameType = { gameTypeCode: 'hk6' } as GameTypeRecord;
  expect(['7', '2025123'].map(issue => periodText({ issue }))).toEqual(['第007期', '第123期']);
  LotteryStore.choseGameType = { gameTypeCode: 'sg6' } as GameTypeRecord;
  expect(periodText({ issue: '20250521' })).toBe('第0521期');
  expect(periodText({})).toBe('');
});

test.each<[NewspaperIssueItem, string, boolean, nextTime?: number]>([
  [{ gameType: 6, year: 2025, issue: '2025124' }, '124', true],
  [{ gameType: 6, year: 2025, issue: '2025030' }, '30', true],
  [{ gameType: 2, year: 2025, issue: '2025124' }, '124', false],
  [{ gameType: 1, year: 2025, issue: '2025156' }, '2025156', true],
  [{ gameType: 1, year: 2024, issue: '2025156' }, '2025156', false],
  // After the last draw of a year the first one of the next is awaited.
  [{ gameType: 1, year: 2026, issue: '2026001' }, '2026001', true, Date.UTC(2026, 0, 1, 13, 32)],
  [{ gameType: 6, year: 2025, issue: '2025001' }, '1', false, Date.UTC(2026, 0, 1, 13, 32)],
])('%j before draw %s may be written about: %s', (item, nextIssue, expected, nextTime) => {
  // Rows without `nextTime` depend on the clock, so it is fixed at 1 June 2025; months count from
  // 0. That is why the year 2024 fails in the fifth row, while the last two take 2026 from their
  // `nextTime`.
  vi.useFakeTimers({ now: new Date(2025, 5, 1) });
  LotteryStore.choseLotteryType = 'a6';
  LotteryStore.setChoseLotteryData({ nextIssue, nextTime } as DrawRecord);
  expect(isForNextDraw(item)).toBe(expected);
  vi.useRealTimers();
});
