/*
 * Runs loadReplay against faked services and checks which animal the first ball gets, and how a
 * refused list differs from an empty one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import type { GameTypeRecord } from '@/lib/records';
import { fakeServices } from '@/testing/fakeServices';

import { loadReplay } from './loadReplay';

const services = fakeServices();
const macau = { gameType: 1, gameTypeCode: 'a6' } as GameTypeRecord;
const replay = { issue: '2025010', openCode: '01,16,21,30,38,44,07' };

beforeEach(() => {
  // Only Date is faked, so promises and timers run as usual. Months count from 0, which makes
  // today 1 June 2025.
  vi.useFakeTimers({ now: new Date(2025, 5, 1), toFake: ['Date'] });
  services.answer('/post/allTopic/1', { data: [{ id: 'p1' }] });
});
afterEach(() => {
  vi.useRealTimers();
});

it('shows the animals of the lunar year in which the numbers were drawn', async () => {
  services.succeed('/issueReplayVideo/list', { list: [replay] });
  const firstAnimal = async () => (await loadReplay(macau, '2025010')).replay?.openCode[0]?.pet;

  // 10 January 2025 lies before the lunar new year of 29 January, so number 01 still gets the
  // dragon. When the draw time fails to load, the faked today decides, and June 2025 is in the
  // year of the snake.
  services.answer('/gr/a6/issue/2025/2025010', { openTimeStamp: new Date(2025, 0, 10).getTime() });
  expect(await firstAnimal()).toBe('龙');
  services.answer('/gr/a6/issue/2025/2025010', { status: 500 });
  expect(await firstAnimal()).toBe('蛇');
});

// A refusal resolves without a replay and with no topics, although the topics themselves were
// answered. A list that loads but is empty rejects instead.
it('goes without a recording that is refused, and says when there is none', async () => {
  services.refuse('/issueReplayVideo/list', '500');
  expect(await loadReplay(macau, '2025010')).toEqual({ topics: [] });
  services.succeed('/issueReplayVideo/list', { list: [] });
  await expect(loadReplay(macau, '2025010')).rejects.toThrow('暂无该期回放');
});
