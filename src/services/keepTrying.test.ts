import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { emitEvent } from '@/lib/events';
import { unanswered } from '@/lib/records';

import { keepTrying } from './keepTrying';

const { network } = vi.hoisted(() => ({ network: { comesBack: () => {} } }));
vi.mock('@/platform/network', () => ({
  onNetworkBack: (action: () => void) => {
    network.comesBack = action;
    return { remove: () => (network.comesBack = () => {}) };
  },
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Counts how often it is tried within each of some spans of time. */
async function triesWithin(attempt: ReturnType<typeof vi.fn>, ...spans: number[]) {
  const counts = [];
  for (const span of spans) {
    attempt.mockClear();
    await vi.advanceTimersByTimeAsync(span);
    counts.push(attempt.mock.calls.length);
  }
  return counts;
}

it('waits longer each time, and begins anew once the network is back', async () => {
  let works = false;
  const attempt = vi.fn(async () => works);
  keepTrying(attempt, { firstPause: 1000 });
  expect(await triesWithin(attempt, 1000, 2000, 4000, 7999)).toEqual([1, 1, 1, 0]);
  network.comesBack();
  expect(await triesWithin(attempt, 0, 1000, 2000)).toEqual([1, 1, 1]);
  works = true;
  expect(await triesWithin(attempt, 4000, 3_600_000)).toEqual([1, 0]);
});

it('stops when it is told to, even in the middle of a try or just before one', async () => {
  const attempt = vi.fn(async () => false);
  keepTrying(attempt)();
  expect(await triesWithin(attempt, 3_600_000)).toEqual([0]);
  const stop = keepTrying(attempt, { hasFailed: true });
  network.comesBack();
  stop();
  expect(await triesWithin(attempt, 3_600_000)).toEqual([0]);
});

it('asks again after an error of the service, but not when that blames the request', async () => {
  const statuses = [503, 408, 429, 404];
  const attempt = vi.fn(async () => unanswered({ status: statuses.shift() }));
  keepTrying(attempt);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(attempt).toHaveBeenCalledTimes(4);
});

it('rests while its screen is hidden', async () => {
  let isFocused = true;
  let show = () => {};
  const screen = { isFocused: () => isFocused, addListener: (_: 'focus', action: () => void) => (show = action) };
  const attempt = vi.fn(async () => false);
  keepTrying(attempt, { screen });
  expect(await triesWithin(attempt, 5000)).toEqual([1]);
  isFocused = false;
  expect(await triesWithin(attempt, 3_600_000)).toEqual([0]);
  network.comesBack();
  emitEvent('pulledToRefresh');
  expect(await triesWithin(attempt, 3_600_000)).toEqual([0]);
  isFocused = true;
  show();
  expect(await triesWithin(attempt, 0, 5000)).toEqual([1, 1]);
});

it('comes back at another time than others who have lost the same service', async () => {
  const others = vi.fn(async () => false);
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.2).mockReturnValueOnce(0.8);
  const stops = [1, 2].map(() => keepTrying(others, { firstPause: 30_000, hasFailed: true }));
  await vi.advanceTimersByTimeAsync(20_000);
  expect(others).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(others).toHaveBeenCalledTimes(2);
  stops.forEach(stop => stop());
});
