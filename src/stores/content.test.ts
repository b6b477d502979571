import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { siteIdentity } from '@/services/siteIdentity';
import { save } from '@/services/storage';
import { fakeServices } from '@/testing/fakeServices';

import { AnnStore } from './AnnStore';
import { SingletonStore } from './SingletonStore';
import { UserStore } from './UserStore';

const services = fakeServices();
const now = new Date(2026, 11, 22, 12).getTime();
const HOUR = 3_600_000;

beforeEach(() => {
  vi.useFakeTimers({ now });
  Object.assign(siteIdentity, { manageSiteId: '88', websiteId: 'w', domain: 'd' });
});
afterEach(() => {
  UserStore.logOut();
  vi.useRealTimers();
});

it('shows announcements in order, and in the popup only those that are due', async () => {
  const period = { startTime: '2026-12-22 00:00:00', endTime: '2026-12-23 00:00:00', anStatus: 'y', anTargets: ['a'] };
  services.answer('keys=88/ann/global,88/ann/team,88/ann/website/w,88/ann/domain/d', {
    '88/ann/global': {
      data: [
        { ...period, announcementId: 1 },
        { ...period, announcementId: 2, sort: 2, anStatus: 'n' },
        { ...period, announcementId: 3, sort: 1 },
        { ...period, announcementId: 4, endTime: '2026-12-22 12:00:00' },
        { ...period, announcementId: null },
      ],
    },
    '88/ann/team': { data: [{ ...period, announcementId: 5, anTeamUserId: 9 }] },
  });
  const shown = async () => {
    await AnnStore.requestKvAll();
    return [AnnStore.marqueeAnnouncementList, AnnStore.allAnnouncementList].map(list =>
      list.map(a => a.announcementId),
    );
  };
  expect(await shown()).toEqual([
    [3, 2, 1, 4],
    [3, 1],
  ]);

  UserStore.logIn();
  UserStore.setUserInfo({ userPath: ['1', '9'] });
  await save('annViewTimes', JSON.stringify([{ announcementId: 3, timestamp: now + HOUR }]));
  expect(await shown()).toEqual([
    [3, 2, 1, 4, 5],
    [1, 5],
  ]);

  await save('annViewNoShowTime', '2026-12-22');
  expect((await shown())[1]).toEqual([]);
});

it('adds the pages of a search, and does not count a page that was refused', async () => {
  const path = '/gameTypeNewspaperIssue/list';
  services.answer(path, ({ body }: { body: { page?: number } }) => ({
    success: true,
    data: { list: [{ issueId: `i${body.page}` }] },
  }));
  const ask = (page: number) => SingletonStore.requestSearchGameTypeNewspaperIssueList({ page, size: 10 });
  await ask(1);
  await ask(2);
  services.refuse(path, '1');
  await ask(3);
  expect(SingletonStore.searchGameTypeNewspaperIssueList?.map(item => item.issueId)).toEqual(['i1', 'i2']);
  expect(SingletonStore.saveSearchGameTypeNewspaperIssueListParams.page).toBe(2);
});
