/*
 * Runs the feed's page loader against faked services, then checks the file type read from a path's
 * ending. The feed test is one sequence: a first page, a change of the chosen lottery, then later
 * pages that carry the first page's mark.
 */
import { expect, it } from 'vitest';

import { getFileType } from '@/components/posts/getFileType';
import type { GameTypeRecord } from '@/lib/records';
import { siteIdentity } from '@/services/siteIdentity';
import { LotteryStore } from '@/stores';
import { fakeServices } from '@/testing/fakeServices';

import { feedPages } from './feedPages';

const services = fakeServices();

it('goes on behind what lies ready with the first page of the same lottery', async () => {
  siteIdentity.manageSiteId = '88';
  LotteryStore.setChoseGameType({ gameType: 2, gameTypeCode: 'a6' } as GameTypeRecord);
  // The null entry must be dropped, and the numeric id must come back as text.
  services.answer('/88/post/myFind/2', [{ id: 1, type: 'post' }, null]);
  const ready = await feedPages(1);
  expect(ready).toMatchObject({ ok: true, data: { rows: [{ id: '1' }], more: true } });

  LotteryStore.setChoseGameType({ gameType: 3, gameTypeCode: 'hk6' } as GameTypeRecord);
  const mark = ready.ok ? ready.data?.mark : undefined;
  // Twenty rows fill a page, so more may follow; nineteen end the feed.
  for (const length of [20, 19]) {
    services.succeed('/bbsForumPost/myFind', { list: Array.from({ length }, (_, id) => ({ id })) });
    expect(await feedPages(2, mark)).toMatchObject({ ok: true, data: { more: length === 20 } });
  }
  // Feed page 2 is the service's page 1, because the prepared list came first. The mark keeps
  // gameType at 2 although 3 is chosen by now.
  expect(services.sent('/bbsForumPost/myFind')[0]!.body).toEqual({ page: 1, size: 20, gameType: 2 });
});

it('tells pictures from videos by the end of their path', () => {
  const cases: [path: unknown, type: string][] = [
    ['/a.JPG', 'image'],
    ['b.webp', 'image'],
    ['c.MP4', 'video'],
    ['d.jpg?x=1', 'unknown'],
    [undefined, 'unknown'],
  ];
  for (const [path, type] of cases) expect(getFileType(path)).toBe(type);
});
