/*
 * Checks which announcements, adverts and search results the stores offer to screens, using faked
 * services and a clock held by fake timers. The site's identity is set before each test, because
 * its values become part of the announcement keys. Signing in or out changes the lists without
 * another explicit load, so those checks poll.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { siteIdentity } from '@/services/siteIdentity';
import { save } from '@/services/storage';
import { loadViewMarks } from '@/services/viewMarks';
import { fakeServices } from '@/testing/fakeServices';

import { AnnStore } from './AnnStore';
import { SingletonStore } from './SingletonStore';
import { UserStore } from './UserStore';

const services = fakeServices();
/**
 * Months count from zero, so this is noon on 22 December in the machine's own time zone.
 */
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
  // The first list keeps 2 with status `n` and 4, which has ended; the popup's list drops both.
  // Sort 1 comes before sort 2, rows without a sort follow, and the row without an id is in
  // neither.
  const shown = () =>
    [AnnStore.marqueeAnnouncementList, AnnStore.allAnnouncementList].map(list => list.map(a => a.announcementId));
  await AnnStore.requestKvAll();
  expect(shown()).toEqual([
    [3, 2, 1, 4],
    [3, 1],
  ]);

  // What a team tells its members comes and goes with them.
  const marks = [3, 99].map(announcementId => ({ announcementId, timestamp: now + HOUR }));
  // The mark for 3 takes it out of the popup. No announcement has the id 99, so its mark is
  // cleaned up in the end.
  await save('annViewTimes', JSON.stringify(marks));
  UserStore.logIn();
  UserStore.setUserInfo({ userPath: ['1', '9'] });
  await vi.waitFor(() =>
    expect(shown()).toEqual([
      [3, 2, 1, 4, 5],
      [1, 5],
    ]),
  );
  UserStore.logOut();
  await vi.waitFor(() => expect(shown()).toEqual([[3, 2, 1, 4], [1]]));

  // Today's date here empties the whole popup, even of 1, which has no mark.
  await save('annViewNoShowTime', '2026-12-22');
  await AnnStore.requestKvAll();
  expect(shown()[1]).toEqual([]);
  await vi.waitFor(async () => expect(await loadViewMarks()).toEqual(marks.slice(0, 1)));
});

it('shows adverts by the Beijing clock, and keeps them when they fail to load again', async () => {
  // The offset makes this noon in Beijing wherever the test runs. `on` starts and ends in this
  // very second and still shows, so both bounds belong to the period.
  vi.setSystemTime('2026-12-22T12:00:00+08:00');
  const advert = (id: string, startTime: string, endTime: string) => ({ id, startTime, endTime });
  services.answer('/adv/a6', {
    data: [
      advert('over', '2026-12-22 00:00:00', '2026-12-22 11:59:59'),
      advert('on', '2026-12-22 12:00:00', '2026-12-22 12:00:00'),
      advert('to come', '2026-12-22 12:00:01', '2026-12-23 00:00:00'),
    ],
  });
  await AnnStore.requestAdListApiListByGameType('a6');
  expect(AnnStore.filteredAdsByGameType.map(({ id }) => id)).toEqual(['on']);
  expect([AnnStore.hasAdvertsOf('a6'), AnnStore.hasAdvertsOf('tw6')]).toEqual([true, false]);
  services.answer('/adv/a6', { status: 500 });
  await AnnStore.requestAdListApiListByGameType('a6');
  expect(AnnStore.filteredAdsByGameType).toHaveLength(1);
  // Nothing is set up for this type, and the adverts of `a6` must not stay.
  await AnnStore.requestAdListApiListByGameType('tw6');
  expect(AnnStore.filteredAdsByGameType).toEqual([]);
  expect(AnnStore.hasAdvertsOf('tw6')).toBe(false);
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
  // Had the refused page 3 counted, a screen going on from here would skip it.
  expect(SingletonStore.saveSearchGameTypeNewspaperIssueListParams.page).toBe(2);
});
