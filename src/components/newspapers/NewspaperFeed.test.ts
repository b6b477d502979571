/*
 * Runs `NewspaperFeed` against fake services that answer by path. A test changes what the services
 * hold or how they answer, calls the feed as a screen would, lets the answers arrive, and then
 * reads the rows, the flags and the requests sent. Most answers look up `recommended` and
 * `library` at the time of the request, so a test can replace their content before it opens or
 * reloads a feed.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import type { DrawRecord, GameTypeRecord, NewspaperIssueItem, NewspaperIssueSearchParams } from '@/lib/records';
import { siteIdentity } from '@/services/siteIdentity';
import { LotteryStore, SingletonStore } from '@/stores';
import { delayed, fakeServices } from '@/testing/fakeServices';

import { NewspaperFeed, RECOMMENDED } from './NewspaperFeed';

// The listener is never called, so no test gets a repetition from a returning network.
vi.mock('@/platform/network', () => ({ onNetworkBack: () => ({ remove: () => {} }) }));

const SEARCH = '/gameTypeNewspaperIssue/list';
const services = fakeServices();

const macau = { gameType: 1, gameTypeCode: 'a6' } as GameTypeRecord;
const hongKong = { gameType: 2, gameTypeCode: 'hk6' } as GameTypeRecord;
const dogs = { seriesCode: 'A01', seriesName: '跑狗图' };

/**
 * Numbered from 1, so the ids tell both the source and the position: `papers('r', 25)` gives r1 to
 * r25.
 */
const papers = (name: string, count: number): NewspaperIssueItem[] =>
  Array.from({ length: count }, (_, index) => ({ issueId: `${name}${index + 1}` }));
const asked = () => services.sent(SEARCH).map(({ body }) => body as NewspaperIssueSearchParams);
/**
 * A timer without delay fires after the promise callbacks that are already queued. Under fake
 * timers it would wait for the clock to be moved, so the test that uses them advances the time
 * instead.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));

/** What the services hold, by lottery, and by series or lottery for the search. */
let recommended: Record<string, NewspaperIssueItem[]>;
/**
 * Key 1 is the `gameType` of `macau` and stands for all of its newspapers; the other keys are
 * series codes.
 */
let library: Record<string, NewspaperIssueItem[]>;

// The feed asks for nothing without a site id, so one is set first. Both lists are built anew,
// because tests overwrite them.
beforeEach(() => {
  siteIdentity.manageSiteId = '88';
  recommended = { a6: papers('r', 25), hk6: papers('h', 3) };
  library = { 1: papers('all', 14), A01: papers('dog', 13), A02: papers('few', 4) };
  for (const code of ['a6', 'hk6']) {
    services.answer(`/issue/${code}/recommend`, () => ({ issueList: recommended[code] }));
    services.answer(`/${code}/issueList`, {});
    services.answer(`/${code}/serialList`, []);
  }
  services.answer(SEARCH, find);
});

/**
 * The series goes before the lottery when both are sent. Page 2 of the 13 in A01 holds the last 3,
 * and a page past the end is an empty list, not a failure.
 */
function find({ body }: { body: NewspaperIssueSearchParams }) {
  const { page = 1, size = 10, seriesCode, gameType = 0 } = body;
  const found = library[seriesCode ?? gameType] ?? [];
  return { success: true, data: { list: found.slice((page - 1) * size, page * size) } };
}

/** The network fails for the next search. */
const loseOneSearch = () => services.answer(SEARCH, () => void services.answer(SEARCH, find));

async function opened(lottery = macau) {
  const newspapers = new NewspaperFeed();
  newspapers.follow(lottery);
  await settled();
  return newspapers;
}

/** The ends of the page that follow one another, with the number of rows after each. */
async function ends(newspapers: NewspaperFeed, count: number) {
  const lengths: number[] = [];
  for (let end = 0; end < count; end++) {
    newspapers.next();
    await settled();
    lengths.push(newspapers.rows.length);
  }
  return lengths;
}

// The 25 recommended make three pages, the last with 5. The feed's page 4 is therefore page 4 - 3
// = 1 on the server, and the 14 found there bring the rows to 35 and 39. Reaching the end takes no
// third request.
test('the recommended show ten at a time before the server is asked for all of the lottery’s', async () => {
  const newspapers = await opened();
  expect(newspapers.rows).toHaveLength(10);
  expect(await ends(newspapers, 2)).toEqual([20, 25]);
  expect(asked()).toEqual([]);

  expect(await ends(newspapers, 2)).toEqual([35, 39]);
  expect(asked()).toEqual([1, 2].map(page => ({ page, size: 10, gameType: 1 })));
  // The slice covers the seam: the 25th row is the last recommended one, and the 26th is the first
  // from the server.
  expect(newspapers.rows.map(({ issueId }) => issueId).slice(23, 27)).toEqual(['r24', 'r25', 'all1', 'all2']);
  expect(newspapers.ended).toBe(false);
  await ends(newspapers, 2);
  expect(newspapers.ended).toBe(true);
  expect(asked()).toHaveLength(2);
});

// The first lottery fills the menu and the issues, so the empty lists after the switch show that
// they were cleared and not merely never filled. Later the series and the recommended are answered
// while the issues stay lost, which must not hold back the other two.
test('what got lost of a lottery’s library is asked for until it comes, and nothing of the one before stays', async () => {
  services.answer('/a6/serialList', [dogs]);
  services.answer('/a6/issueList', { 2026: { year: 2026, issues: [] } });
  const newspapers = await opened();
  expect(newspapers.menu).toEqual([RECOMMENDED, dogs]);

  vi.useFakeTimers();
  for (const part of ['serialList', 'issueList']) services.answer(`/hk6/${part}`, () => undefined);
  services.answer('/issue/hk6/recommend', () => undefined);
  newspapers.follow(hongKong);
  await vi.advanceTimersByTimeAsync(100);
  expect([newspapers.menu, SingletonStore.kvTkIssueList]).toEqual([[], []]);

  services.answer('/hk6/serialList', [{ seriesCode: 'H01', seriesName: '香港图' }]);
  services.answer('/issue/hk6/recommend', { issueList: recommended.hk6 });
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(newspapers.menu).toHaveLength(2);
  expect(newspapers.rows[0]).toEqual({ issueId: 'h1' });
});

// `retry` has to repeat the search alone. A reload would ask for the recommended again, and the
// single request for them rules that out.
test('a series that could not be had is asked for again, and nothing else', async () => {
  const newspapers = await opened();
  SingletonStore.kvTkSerialList = [dogs];
  loseOneSearch();
  newspapers.select(dogs);
  await settled();
  expect(newspapers.failed).toBe(true);
  newspapers.retry();
  await settled();
  expect(newspapers.rows[0]).toEqual({ issueId: 'dog1' });
  expect(services.sent('/issue/a6/recommend')).toHaveLength(1);
});

// The four requests are page 1 lost and repeated, then page 2 lost and repeated. The `next` just
// before `ends` is still loading when `ends` calls it again, so that second call sends nothing;
// the count stays at 10 after the failure and reaches 14 with the following call.
test('one page is asked for at a time, and one that fails is asked for again', async () => {
  loseOneSearch();
  // Without any recommended, the lottery's own are asked for at once.
  recommended.a6 = [];
  const newspapers = await opened();
  expect(newspapers).toMatchObject({ rows: [], waiting: false, failed: true });
  await newspapers.reload();
  await settled();
  expect(newspapers).toMatchObject({ rows: { length: 10 }, failed: false });

  loseOneSearch();
  newspapers.next();
  expect(await ends(newspapers, 2)).toEqual([10, 14]);
  expect(asked().map(({ page }) => page)).toEqual([1, 1, 2, 2]);
});

// The menu marks the series at once, while the rows of the old list stay until the first page is
// there. The second `next` at 13 rows sends nothing. Going back to the recommended begins with
// their first ten again, without loading.
test('a series takes the place of the list when it is there, and is paged by itself', async () => {
  const newspapers = await opened();
  newspapers.select(dogs);
  expect(newspapers).toMatchObject({ marked: 'A01', rows: { length: 10 } });
  expect(newspapers.rows[0]).toEqual({ issueId: 'r1' });
  await settled();
  expect(newspapers.rows[0]).toEqual({ issueId: 'dog1' });
  expect(await ends(newspapers, 2)).toEqual([13, 13]);
  expect(asked().map(({ page, seriesCode, gameType }) => [page, seriesCode, gameType])).toEqual([
    [1, 'A01', 1],
    [2, 'A01', 1],
  ]);

  newspapers.select({ seriesCode: 'A02', seriesName: '玄机图' });
  await settled();
  expect(newspapers).toMatchObject({ rows: { length: 4 }, ended: true });
  newspapers.select(RECOMMENDED);
  expect(newspapers).toMatchObject({ rows: { length: 10 }, ended: false, isRecommended: true });
});

// No series is marked until the first page has come, since a filter might find nothing. The search
// goes out as given, with only the page counted up; unlike a series from the menu it gets no
// `gameType` from the feed.
test('a filter pages on, marks its series once it has found something, and is given up without a series', async () => {
  const newspapers = await opened();
  newspapers.filter({ page: 1, size: 10, seriesCode: 'A01', issue: 2025156 }, ['第2025156期']);
  expect(newspapers).toMatchObject({ marked: '', chips: ['第2025156期'] });
  await settled();
  expect(newspapers.marked).toBe('A01');
  expect(await ends(newspapers, 1)).toEqual([13]);
  expect(asked()).toEqual([1, 2].map(page => ({ page, size: 10, seriesCode: 'A01', issue: 2025156 })));

  newspapers.filter(null);
  expect(newspapers).toMatchObject({ chips: [], marked: RECOMMENDED.seriesCode, rows: { length: 10 } });
});

// The search for the series is still open when the lottery changes. Its answer comes after the
// switch and must not get among the rows, which in the end hold only the three of the new lottery.
test('what the lottery or the series before still answers is dropped', async () => {
  const newspapers = await opened();
  const slow = delayed<object>();
  services.answer(SEARCH, slow.answer);
  newspapers.select(dogs);
  newspapers.follow(hongKong);
  expect(newspapers).toMatchObject({ rows: [], waiting: true, marked: RECOMMENDED.seriesCode });
  slow.give({ success: true, data: { list: papers('late', 10) } });
  await settled();
  expect(newspapers.rows.map(({ issueId }) => issueId)).toEqual(['h1', 'h2', 'h3']);
});

// The latest draw is 2026358 and the next one 2026359, so a single newspaper for 2026358 is
// enough. One without an issue is passed over, and an empty list isn't past.
test('is past while some newspapers are for a draw that is over; those without an issue tell nothing', async () => {
  LotteryStore.choseLotteryType = 'a6';
  const openCode = [{ value: '07' }];
  LotteryStore.setChoseLotteryData({ openCode, issue: '2026358', nextIssue: '2026359' } as DrawRecord);
  const [old, next, unknown] = [{ issue: '2026358' }, { issue: '2026359' }, {}];
  // Each call changes what the services recommend and opens a new feed. The calls in the array
  // below are awaited one after another, so none overwrites the list of another.
  const isPast = async (...list: NewspaperIssueItem[]) => {
    recommended.a6 = list;
    return (await opened()).isPast;
  };
  expect([await isPast(next, old), await isPast(next, unknown), await isPast()]).toEqual([true, false, false]);
});

// Both parts of the reload bring nothing: the search is lost, and the recommended come back empty.
// An empty list doesn't replace the old one, so `restart` can still show r1 without a request.
test('a reload that fails keeps what is there', async () => {
  const newspapers = await opened();
  newspapers.select(dogs);
  await settled();
  loseOneSearch();
  recommended.a6 = [];
  await newspapers.reload();
  await settled();
  expect(newspapers.rows[0]).toEqual({ issueId: 'dog1' });
  newspapers.restart();
  expect(newspapers.rows[0]).toEqual({ issueId: 'r1' });
});
