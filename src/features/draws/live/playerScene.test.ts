/*
 * Runs sandbox replies through the same adapter that the app uses for responses and checks the
 * scene made from them. The cases cover the draw evening before, during and after the balls fall,
 * and a day without a draw.
 */
import { afterEach, expect, test, vi } from 'vitest';

import type { ApiReply, DrawRecord } from '@/lib/records';
import { drawTime } from '@/lib/times';
import { processApiResponse } from '@/services/adapters';

import { currentInfo, drawsOf, liveResult, lotteryOf } from '../../../../sandbox/draws';
import { playerScene } from './playerScene';

// Each case stops the clock at its own moment, which must not reach the next one.
afterEach(() => void vi.useRealTimers());

test.each([
  ['the latest whole draw is not taken for the running one', 'a6', '22 21:32:05', 'currentInfo', '第356期', 0, true],
  ['balls show as they fall', 'a6', '22 21:34:00', 'open', '第356期', 3, true],
  ['a whole draw stays', 'a6', '22 21:38:00', 'open', '第356期', 7, true],
  ['the window opens without a draw', 'hk6', '23 21:31:00', 'open', '第154期', 0, false],
])('%s', (_, code, time, source, issue, count, isDrawDay) => {
  const now = drawTime(`2026-12-${time}`);
  vi.useFakeTimers({ now });
  const body = source === 'open' ? liveResult(code, now) : currentInfo(code, now);
  const { data } = processApiResponse(`http://x/kv/gr/${code}/issue/${source}`, body) as ApiReply<DrawRecord>;
  const scene = playerScene(data!, lotteryOf(code), now);

  // The draw of 22 December serves the case on the 23rd too, where a count of 0 expects no balls.
  const { numbers } = drawsOf(code, 2026).find(({ date }) => date === '2026-12-22')!;
  expect(scene).toMatchObject({ issue, isDrawDay });
  expect(scene.balls.map(({ value }) => value)).toEqual(numbers.slice(0, count));
  if (!isDrawDay) expect(scene.next).toBe('12月24日 21:30');
});
