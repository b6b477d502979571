/*
 * Drives the filter's state without a screen. Each test puts periods and series into
 * `SingletonStore`, opens a `GalleryFilter` on them, calls its methods as taps would, and reads
 * its fields or the bodies that went to the mocked `ask`. `store` has to run before `opened`,
 * because `show` reads both lists at that moment.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import type { GameTypeRecord } from '@/lib/records';
import { LotteryStore, SingletonStore } from '@/stores';

import { GalleryFilter } from './GalleryFilter';
import { searchOfFilter, TAGS } from './galleryOptions';

/**
 * `vi.mock` is moved above the imports, so the mock has to be hoisted too, or its factory would
 * find no `ask`.
 */
const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('@/services/client', async original => ({ ...(await original<object>()), ask }));
vi.mock('@/platform/network', () => ({ onNetworkBack: () => ({ remove: () => {} }) }));

const all = { issue: true, color: true, tag: true };
/**
 * Issues run from the highest number down: `year(2025, 9)` begins with 2025009, which is the one
 * chosen on opening.
 */
const year = (number: number, count: number) => ({
  year: number,
  issues: Array.from({ length: count }, (_, index) => {
    const issueShort = String(count - index).padStart(3, '0');
    return { issue: `${number}${issueShort}`, issueShort, text: `${issueShort}期` };
  }),
});
/**
 * Twelve series give four names that contain 图1, namely 1, 10, 11 and 12; the searches below rely
 * on that.
 */
const series = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ seriesCode: `S${index + 1}`, seriesName: `图${index + 1}` }));

function store(periods: number, serials: number) {
  SingletonStore.kvTkIssueList = [year(2025, periods), year(2024, 3), year(2023, 3)];
  SingletonStore.kvTkSerialList = series(serials);
}

function opened(sections = all) {
  const filter = new GalleryFilter(sections);
  filter.show();
  return filter;
}

// Without a lottery `count` returns before it asks. The reset also drops one-time answers that an
// earlier test left unused.
beforeEach(() => {
  LotteryStore.choseGameType = { gameType: 1, gameTypeCode: 'a6' } as GameTypeRecord;
  ask.mockReset().mockResolvedValue({ ok: true, data: { list: [{ seriesCode: 'S2', issueSize: 8 }] } });
});

// The page is 8, and the "more" button takes one place, so 9 periods show 7 at first. Of 16, the 9
// that remain come at once; of 17, 10 remain, so 8 more come and then the last 2.
test.each([
  [8, [8]],
  [9, [7, 9]],
  [16, [7, 16]],
  [17, [7, 15, 17]],
])('%i periods show in steps of %j', (count, steps) => {
  store(count, 1);
  const filter = opened();
  const shown = steps.map((_, step) => {
    if (step) filter.showMorePeriods();
    return filter.shownPeriods;
  });
  expect(shown).toEqual(steps);
});

// The same steps with a page of 9: 18 series leave 10 after the first 8 and show them all, while
// 19 leave 11 and need another step.
test.each([
  [9, [9]],
  [10, [8, 10]],
  [18, [8, 18]],
  [19, [8, 17, 19]],
])('%i series show in steps of %j', (count, steps) => {
  store(1, count);
  const filter = opened();
  const shown = steps.map((_, step) => {
    if (step) filter.showMoreSeries();
    return filter.shownSeries;
  });
  expect(shown).toEqual(steps);
});

test('a fourth tag is refused, and the others close up', () => {
  store(1, 1);
  const filter = opened();
  const [love, hot, recommended, selected] = TAGS;
  for (const tag of [hot, love, recommended, selected]) filter.toggleTag(tag!);
  expect(filter.tags).toEqual([hot, love, recommended]);
  filter.toggleTag(hot!);
  expect(filter.tags).toEqual([love, recommended]);
});

// The text stays in its field, yet all 12 series are listed again. S1 isn't marked after
// reopening, because choosing a series by hand clears the preselected code.
test('a reopening keeps colour, tags and text, and nothing else', () => {
  store(9, 12);
  const filter = opened();
  filter.chooseYear(2024);
  filter.chooseColour('黑白');
  filter.toggleTag(TAGS[0]!);
  filter.search('图1');
  filter.chooseSeries(filter.matching[0]!);
  expect(filter.matching.map(({ seriesCode }) => seriesCode)).toEqual(['S1', 'S10', 'S11', 'S12']);
  filter.hide();
  filter.show();
  expect(filter).toMatchObject({ year: 2025, period: { issue: '2025009' }, colour: '黑白', text: '图1', result: null });
  expect(filter.tags).toEqual([TAGS[0]]);
  expect(filter.matching).toHaveLength(12);
});

// Without matches only `matching` is emptied. With matches the list is built anew, and the series
// is looked up by the preselected code, which the tap has cleared.
test('a text that finds nothing leaves the chosen series in force; another one forgets it', () => {
  store(1, 12);
  const filter = opened();
  filter.chooseSeries(filter.matching[2]!);
  filter.search('没有');
  expect(filter.matching).toEqual([]);
  expect(filter.result?.seriesCodeData.seriesCode).toBe('S3');
  filter.search('图1');
  expect(filter.result).toBeNull();
});

// Of twelve series 8 show at first, so S2 is among them and S11 isn't. Unfolding the rest drops
// the preselection instead of applying it late.
test('a preselected series is marked only on the first page', () => {
  store(1, 12);
  const filter = new GalleryFilter(all);
  filter.show('S2');
  expect(filter.serial?.seriesCode).toBe('S2');
  filter.show('S11');
  filter.showMoreSeries();
  expect(filter.serial).toBeUndefined();
});

test('the choice stands for a search, and the series are counted under it', async () => {
  store(9, 12);
  const filter = opened();
  filter.toggleTag(TAGS[4]!);
  filter.toggleTag(TAGS[0]!);
  filter.chooseColour('彩色');
  filter.chooseSeries(filter.matching[1]!);
  expect(searchOfFilter(filter.result!)).toEqual({
    page: 1,
    size: 10,
    seriesCode: 'S2',
    issue: 2025009,
    year: 2025,
    isColorful: 'y',
    likeCount: 1,
    isTop: 'y',
  });
  const common = { gameType: 1, page: 1, size: 12, sortOrder: 'DESC', issue: 2025009, year: 2025 };
  // One request for the opening and one for each tag or colour. Choosing a series asks for
  // nothing, since the counts don't depend on it.
  expect(ask.mock.calls.map(([, body]) => body)).toEqual([
    common,
    { ...common, isTop: 'y' },
    { ...common, likeCount: 1, isTop: 'y' },
    { ...common, likeCount: 1, isTop: 'y', isColorful: 'y' },
  ]);
  await vi.waitFor(() => expect(filter.counts.get('S2')).toBe(8));
});

// The four requests are the lost one, its repetition, the lost one for 彩色 and the one for 黑白. The
// third isn't repeated, because a newer count has replaced it.
test('counts that got lost are asked for until they come, or other choices are made', async () => {
  vi.useFakeTimers();
  store(9, 12);
  ask.mockResolvedValueOnce({ ok: false, failure: {}, answered: false });
  const filter = opened();
  await vi.advanceTimersByTimeAsync(5000);
  expect(filter.counts.get('S2')).toBe(8);

  ask.mockResolvedValueOnce({ ok: false, failure: {}, answered: false });
  filter.chooseColour('彩色');
  filter.chooseColour('黑白');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(4);
  vi.useRealTimers();
});

// `count` needs at least one series, so opening with none asks for nothing until `renewSeries` has
// listed them.
test('series that arrive after the sheet has opened are listed and counted', () => {
  store(9, 0);
  const filter = opened();
  expect(ask).not.toHaveBeenCalled();
  SingletonStore.kvTkSerialList = series(3);
  filter.renewSeries();
  expect(filter.matching).toHaveLength(3);
  expect(ask).toHaveBeenCalledTimes(1);
});
