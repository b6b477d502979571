import { afterEach, beforeEach, expect, it, vi } from 'vitest';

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

it('waits longer each time, and not at all once the network is back', async () => {
  let works = false;
  const attempt = vi.fn(async () => works);
  keepTrying(attempt, { firstPause: 1000, longestPause: 3000 });
  await vi.advanceTimersByTimeAsync(0);
  const triesWithin = async (time: number) => {
    attempt.mockClear();
    await vi.advanceTimersByTimeAsync(time);
    return attempt.mock.calls.length;
  };
  expect([await triesWithin(1000), await triesWithin(2000), await triesWithin(3000), await triesWithin(2999)]).toEqual([
    1, 1, 1, 0,
  ]);
  works = true;
  network.comesBack();
  expect(attempt).toHaveBeenCalledOnce();
  expect(await triesWithin(60_000)).toBe(0);
});

it('stops when it is told to, even in the middle of a try', async () => {
  const attempt = vi.fn(async () => false);
  const stop = keepTrying(attempt, { firstPause: 1000 });
  stop();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(attempt).toHaveBeenCalledOnce();
});
