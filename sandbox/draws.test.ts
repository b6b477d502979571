/*
 * Checks the sandbox's draws at fixed times, so the results don't depend on when the tests run.
 * The live result, the year's list and the latest draw must agree while balls fall, and the app's
 * own adapters must understand what `currentInfo` writes.
 */
import { describe, expect, test } from 'vitest';

import type { DrawRecord } from '@/lib/records';
import { drawTime } from '@/lib/times';
import { processApiResponse } from '@/services/adapters';

import { currentInfo, currentIssue, drawsOf, history, issueResult, lastAndNext, liveResult, lotteries } from './draws';

const codes = lotteries.map(({ gameTypeCode }) => gameTypeCode);

// At 21:34:00 a6 is 120 seconds into its draw: 1 + floor((120 - 20) / 45) = 3 balls. kl8 starts
// two minutes earlier.
test.each([
  ['a6', '21:31:59', 355, 7],
  ['a6', '21:32:00', 356, 0],
  ['a6', '21:32:20', 356, 1],
  ['a6', '21:34:00', 356, 3],
  ['a6', '21:36:50', 356, 7],
  ['kl8', '21:31:59', 356, 3],
  ['kl8', '21:38:00', 356, 7],
])('%s at %s: the live result shows issue %i with %i balls', (code, time, issue, balls) => {
  const now = drawTime(`2026-12-22 ${time}`);
  const live = liveResult(code, now)!;
  const shown = String(live.openCode)
    .split(',')
    .filter(number => number !== '-');
  expect([live.issue, shown.length]).toEqual([2026000 + issue, balls]);

  // What has fallen stays, and only a whole draw counts as the latest result.
  expect(drawsOf(code, 2026)[issue - 1]!.numbers.slice(0, balls)).toEqual(shown);
  expect(lastAndNext(code, now).last.place).toBe(balls === 7 ? issue : issue - 1);
  expect(issueResult(code, 2026, issue, now) !== undefined).toBe(balls === 7);
});

test.each(codes)('%s: the app reads its current draw in the form of its operator', code => {
  const now = drawTime('2026-12-22 12:00:00');
  const { last, next } = lastAndNext(code, now);
  const { data } = processApiResponse(`http://x/kv/gr/${code}/issue/currentInfo`, currentInfo(code, now)) as {
    data: DrawRecord;
  };
  expect(data.openCode.map(({ value }) => value)).toEqual(last.numbers);
  // Some operators send seconds, so either unit is accepted.
  expect([next.start, next.start / 1000]).toContain(data.nextTime);
  // An operator may leave out the year: tw6 sends 153, and 2026153 ends with it.
  expect(String(next.issue)).toMatch(new RegExp(`${data.nextIssue}$`));
});

describe('the calendar', () => {
  test('issues start anew with the year', () => {
    const now = drawTime('2027-01-01 12:00:00');
    // At noon the draw of January 1 is still ahead, so the old year's last issue is the latest.
    expect(currentIssue('a6', now)).toMatchObject({ currentIssue: 2026365, nextCompleteIssue: 2027001 });
    expect(history('a6', 2027, now).data).toEqual([]);
    expect(history('a6', 2026, now).data).toHaveLength(365);
    expect(history('a6', 2026, now).data[0]).toMatchObject({ issue: 2026365 });
  });

  test('lotteries keep their own weekdays', () => {
    const saturdayNight = drawTime('2026-12-26 23:00:00');
    // Saturday's draws are over by 23:00.
    expect(lastAndNext('hk6', saturdayNight).next.date).toBe('2026-12-29');
    expect(lastAndNext('tw6', saturdayNight).next.date).toBe('2026-12-28');
  });
});
