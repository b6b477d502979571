/*
 * Runs `Pager` against prepared answers and checks the rows that show, its flags and the requests
 * it sends. `pagerOf` hands out one answer per request, whatever page is asked for, so a test's
 * answers must stand in the order in which `Pager` asks, with the requests it sends by itself
 * included. The tests call a method, let the work finish with `settled`, then read the state.
 * Where a call must meet a request under way, `delayed` holds the answer back until `give`.
 */
import { expect, it } from 'vitest';

import { unanswered } from '@/lib/records';
import { delayed } from '@/testing/fakeServices';

import { type LoadPage, type Page, type PageMark, Pager } from './Pager';

type Row = { id: string; likes?: number };
const rows = (...ids: string[]): Row[] => ids.map(id => ({ id }));
/**
 * The timer fires after the promise callbacks that are ready, so a chain of answered pages has
 * finished by then; a held answer stays open.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));

type Answer = Page<Row> | null;

/** A pager whose pages answer as told, nothing for one that fails, and what was asked for. */
function pagerOf(answers: (Answer | Promise<Answer>)[]) {
  const asked: number[] = [];
  const marks: (PageMark | undefined)[] = [];
  const load: LoadPage<Row> = async (page, mark) => {
    // Noted before the first `await`, so a request can be checked as soon as it is sent, without
    // waiting for its answer.
    asked.push(page);
    marks.push(mark);
    const data = await answers.shift();
    return data ? { ok: true, data } : unanswered();
  };
  const pager = new Pager<Row>(({ id }) => id);
  const begin = (shown?: Row[]) => pager.begin(load, shown);
  const ids = () => pager.state.rows.map(({ id }) => id).join('');
  return { pager, begin, asked, marks, ids };
}

it('asks for one page at a time, and for one that failed again', async () => {
  const slow = delayed<Page<Row>>();
  const { pager, begin, asked, ids } = pagerOf([null, { rows: rows('a', 'b'), more: true }, slow.answer(), null]);
  begin();
  // A screen that loads at every visit doesn't ask twice at the first one.
  void pager.refresh();
  await settled();
  expect(pager).toMatchObject({ loading: false, failed: true });
  // Nothing is sent here: `next` needs a page that has come, and `page` is still 0.
  pager.next();
  pager.retry();
  await settled();
  pager.next();
  pager.next();
  // A row that has moved to the next page in the meantime shows once.
  slow.give({ rows: rows('b', 'c'), more: true });
  await settled();
  expect(ids()).toBe('abc');
  pager.next();
  await settled();
  expect(pager).toMatchObject({ failed: true, state: { ended: false, page: 2 } });
  expect(ids()).toBe('abc');
  pager.retry();
  expect(asked).toEqual([1, 1, 2, 3, 3]);
});

it('passes pages that bring nothing new, and ends when that goes on', async () => {
  const full = { rows: rows('a'), more: true };
  const { pager, begin, asked, ids } = pagerOf([full, full, { rows: rows('b'), more: true }, ...Array(9).fill(full)]);
  begin();
  await settled();
  pager.next();
  await settled();
  expect([ids(), pager.state.ended]).toEqual(['ab', false]);
  pager.next();
  await settled();
  expect(pager.state.ended).toBe(true);
  // Page 4 comes from `next`; pages 5 to 9 follow by themselves until the five tries are used up,
  // nine requests in all.
  expect(asked.length).toBeLessThan(10);
});

it('says that it could not be loaded anew, keeps its rows, and goes on from where it was', async () => {
  const first = { rows: rows('a'), more: true, mark: 's1' };
  const { pager, begin, marks, ids } = pagerOf([first, { rows: rows('b'), more: true }, null, first, null]);
  begin(rows('x'));
  expect(ids()).toBe('x');
  await settled();
  pager.next();
  await settled();
  expect(await pager.refresh()).toBe(false);
  expect([ids(), pager.failed]).toEqual(['ab', false]);
  pager.retry();
  await settled();
  // It was asked for as far as it shows, and is still not all there.
  expect([ids(), pager.failed]).toEqual(['ab', false]);
  pager.next();
  // In order: page 1, page 2, the refresh, the two pages of the retry, page 3. Page 2 brought no
  // mark, so `s1` stays for page 3.
  expect(marks).toEqual([undefined, 's1', undefined, undefined, 's1', 's1']);
});

it('goes on after it was loaded anew when its end was reached before or meanwhile', async () => {
  const first = { rows: rows('a'), more: true };
  const [late, again] = [delayed<Page<Row>>(), delayed<Page<Row>>()];
  const { pager, begin, asked, ids } = pagerOf([
    first,
    late.answer(),
    first,
    { rows: rows('b'), more: true },
    again.answer(),
    { rows: rows('c'), more: true },
  ]);
  begin();
  await settled();
  pager.next();
  // Page 2 is under way, so the refresh outdates that request and asks for page 2 again after page
  // 1: `x` is dropped and `b` comes.
  void pager.refresh();
  late.give({ rows: rows('x'), more: true });
  await settled();
  expect(ids()).toBe('ab');

  void pager.refresh();
  pager.next();
  again.give(first);
  await settled();
  expect(ids()).toBe('ac');
  expect(asked).toEqual([1, 2, 1, 2, 1, 2]);
});

it('takes changes from outside, and drops what belongs to the list before', async () => {
  const late = delayed<Page<Row>>();
  const { pager, begin, ids } = pagerOf([late.answer()]);
  begin();
  pager.begin(async () => ({ ok: true, data: { rows: rows('x', 'y'), more: false } }));
  late.give({ rows: rows('a'), more: true });
  await settled();
  pager.change(row => (row.id === 'x' ? null : { ...row, likes: 1 }));
  expect(pager.state.rows).toEqual([{ id: 'y', likes: 1 }]);
  expect(ids()).toBe('y');
});

it('keeps changes that are newer than the answer under way, and trusts later answers', async () => {
  const page = { rows: rows('a', 'b'), more: true };
  const pager = new Pager<Row>(({ id }) => id);
  let answer = delayed<Page<Row>>();
  pager.begin(async () => ({ ok: true, data: await answer.answer() }));
  answer.give(page);
  await settled();
  for (const ask of [pager.refresh, pager.revisit, pager.next]) {
    answer = delayed();
    void ask();
    // The edit runs on the rows that show and again on the answer, so `c` gets its like though it
    // wasn't there yet.
    pager.change(row => (row.id === 'a' ? null : { ...row, likes: 1 }));
    answer.give({ rows: rows('a', 'b', 'c'), more: true });
    await settled();
    expect(pager.state.rows).toEqual([
      { id: 'b', likes: 1 },
      { id: 'c', likes: 1 },
    ]);

    answer = delayed();
    answer.give(page);
    // A new request forgets the earlier edits, so `a` returns and the like is gone. It also puts
    // the list back at page 1 for the next round.
    await pager.refresh();
    expect(pager.state.rows).toEqual(page.rows);
  }
});

it('is as long as it was for whoever comes back: with what is new, without what is gone, all as it is by now', async () => {
  const page = (more: boolean, ...wanted: (string | Row)[]) => ({
    rows: wanted.map(row => (typeof row === 'string' ? { id: row } : row)),
    more,
  });
  const { pager, begin, asked, ids } = pagerOf([
    page(true, 'a', 'b'),
    page(true, 'c', 'd'),
    // One has come, and pushes the last one onto the next page.
    page(true, 'n', 'a'),
    page(true, 'b', { id: 'c', likes: 5 }),
    // Two have gone.
    page(true, 'n', 'b'),
    page(true, 'd', 'e'),
    null,
    // In another order.
    page(true, 'e', 'd'),
    page(true, 'b', 'n'),
    page(false, 'f'),
    page(false, 'f'),
  ]);
  begin();
  await settled();
  pager.next();
  await settled();
  await pager.revisit();
  // The reload ends with `c`. In the old list `d` came after it, and more pages follow, so `d` is
  // kept.
  expect([ids(), pager.state.rows[3]?.likes]).toEqual(['nabcd', 5]);
  await pager.revisit();
  expect(ids()).toBe('nbde');
  expect(await pager.revisit()).toBe(false);
  expect(ids()).toBe('nbde');
  await pager.revisit();
  // In the old list `b`, `d` and `e` came after `n`, but the reload has brought them already, so
  // nothing is added twice.
  expect(ids()).toBe('edbn');
  pager.next();
  await settled();
  expect(ids()).toBe('edbnf');
  await pager.revisit();
  // Three pages were to be reloaded, but the first says that none follow, so one request is
  // enough.
  expect([ids(), pager.state.ended]).toEqual(['f', true]);
  expect(asked).toEqual([1, 2, 1, 2, 1, 2, 1, 1, 2, 3, 1]);
});

it('knows that it is stale as long as something of it was lost', async () => {
  const whole = { rows: rows('a'), more: true };
  const { pager, begin } = pagerOf([
    whole,
    { rows: rows('b'), more: false, isIncomplete: true },
    null,
    whole,
    whole,
    null,
  ]);
  begin();
  await settled();
  expect(pager.state.isStale).toBe(false);
  pager.next();
  await settled();
  expect(pager.state.isStale).toBe(true);
  await pager.revisit();
  expect([pager.state.isStale, pager.failed]).toEqual([true, false]);
  await pager.revisit();
  expect(pager.state.isStale).toBe(false);
  await pager.refresh();
  // Losing the first page makes the rows stale, but they still show, so `failed` stays false.
  expect([pager.state.isStale, pager.failed]).toEqual([true, false]);
});
