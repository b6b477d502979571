/*
 * Tests the cache of the search against a faked service and a clock moved by hand: how long an
 * answer is kept, that it outlives a restart, that a refusal isn't kept, and that unusable stored
 * texts do no harm. start plays the launch of the app over a given stored text, and asked counts
 * the requests that reached the service.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';

const services = fakeServices();
const MINUTE = 60_000;
const found = { list: [{ id: '1', type: 't', data: { newspaperName: '白龙' } }], total: 1 };

// Only Date is faked, so real timers go on and awaited work can finish.
beforeEach(() => void vi.useFakeTimers({ now: 1_000_000_000, toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

/** The search as the app starts with it, and what it has kept on the device. */
async function start(text: string) {
  // Without the reset, the import below would return the store of the former start with its
  // memory. The stored text is saved before the store is imported, so it is there from the
  // beginning.
  vi.resetModules();
  const { load, save } = await import('@/services/storage');
  await save('tk_search_cache', text);
  const { TkDataStore: store } = await import('./TkDataStore');
  const search = (colour?: 0 | 1) => store.performSearch(1, 10, '白', colour, 2026);
  return { search, clear: store.clearSearchCache, kept: async () => (await load('tk_search_cache')) ?? '' };
}
const asked = () => services.sent('/search/all/query').length;

it('answers the same search again for a quarter of an hour, also after a restart', async () => {
  services.succeed('/search/all/query', found);
  const first = await start('{}');
  expect(await first.search()).toMatchObject({ ok: true, data: found });
  expect(await first.search()).toMatchObject({ ok: true, data: found });
  expect(asked()).toBe(1);
  // 0 is a colour of its own and not a missing one, so it needs a second request.
  await first.search(0);
  expect(asked()).toBe(2);
  const kept = await first.kept();
  // A search without a colour has 'all' in its key, the other one '0'.
  expect(Object.keys(JSON.parse(kept))).toEqual(['all', '0'].map(colour => `search_白_1_10_${colour}_2026_all_DESC`));

  // After exactly 15 minutes, 900,000 ms, the answer still counts. The one millisecond added
  // further down makes it too old.
  vi.setSystemTime(Date.now() + 15 * MINUTE);
  const second = await start(kept);
  expect(await second.search()).toMatchObject({ ok: true, data: found });
  expect(asked()).toBe(2);
  vi.setSystemTime(Date.now() + 1);
  await second.search();
  expect(asked()).toBe(3);
  // The third answer is still fresh, so only the clearing can cause the fourth request.
  second.clear();
  await second.search();
  expect(asked()).toBe(4);
});

it.each(['null', '[]', '{', '{"search_白_1_10_all_2026_all_DESC":5}'])(
  'keeps no refusal, and begins empty with %s',
  async text => {
    // Had this refusal been kept, the second search would get it again instead of what was found.
    services.answer('/search/all/query', { success: false, errMessage: '服务繁忙', data: {} });
    const { search } = await start(text);
    expect(await search()).toMatchObject({ ok: false, answered: true });
    services.succeed('/search/all/query', found);
    expect(await search()).toMatchObject({ ok: true, data: found });
  },
);
