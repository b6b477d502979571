/*
 * Runs `pagesOf` through a `Pager` on a fake clock, with `ask` mocked, and compares the parameters
 * of the requests.
 */
import { expect, it, vi } from 'vitest';

import { ask } from '@/services/client';

import { Pager } from './Pager';
import { pagesOf } from './pagesOf';

vi.mock('@/services/client', () => ({
  // Ten came, but one of them could not be read.
  ask: vi.fn(async () => ({ ok: true, data: { list: [{ postId: 'a' }], sent: 10 } })),
}));

it('asks for all pages of a list with the time at which it began, until one is not full', async () => {
  vi.useFakeTimers({ now: 1000 });
  const pager = new Pager();
  pager.begin(pagesOf('searchForumPost', now => ({ endTime: now })));
  await vi.advanceTimersByTimeAsync(500);
  // Nine sent for a size of 10 make `more` false, so the last `next` must add no third call.
  vi.mocked(ask).mockResolvedValueOnce({ ok: true, data: { list: [{ postId: 'b' }], sent: 9 } });
  // The clock stands at 1500 here, yet page 2 must still carry 1000.
  pager.next();
  await vi.advanceTimersByTimeAsync(500);
  pager.next();

  expect(vi.mocked(ask).mock.calls.map(([, params]) => params)).toEqual([
    { page: 1, size: 10, endTime: 1000 },
    { page: 2, size: 10, endTime: 1000 },
  ]);
  vi.useRealTimers();
});
