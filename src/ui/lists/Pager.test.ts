import { expect, it } from 'vitest';

import { delayed } from '@/testing/fakeServices';

import { type Page, Pager } from './Pager';

type Row = { id: string; likes?: number };
const rows = (...ids: string[]): Row[] => ids.map(id => ({ id }));
const settled = () => new Promise(resolve => setTimeout(resolve));

/** A pager whose pages answer as told, and what was asked for. */
function pagerOf(answers: (Page<Row> | Promise<Page<Row>>)[]) {
  const asked: number[] = [];
  const load = async (page: number) => {
    asked.push(page);
    return answers.shift() ?? null;
  };
  const pager = new Pager<Row>(({ id }) => id);
  const begin = () => pager.begin(load);
  const ids = () => pager.state.rows.map(({ id }) => id).join('');
  return { pager, begin, asked, ids };
}

it('asks for one page at a time, and for one that failed again', async () => {
  const slow = delayed<Page<Row>>();
  const { pager, begin, asked, ids } = pagerOf([null, { rows: rows('a', 'b'), more: true }, slow.answer(), null]);
  begin();
  await settled();
  expect(pager.state).toMatchObject({ rows: [], failed: true, asking: null });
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
  expect(pager.state).toMatchObject({ failed: true, ended: false, page: 2 });
  expect(ids()).toBe('abc');
  pager.retry();
  expect(asked).toEqual([1, 1, 2, 3, 3]);
});

it('ends with a page that is not full or brings nothing new, and keeps its rows while it is loaded anew', async () => {
  const { pager, begin, ids } = pagerOf([{ rows: rows('a'), more: true }, { rows: rows('a'), more: true }, null]);
  begin();
  await settled();
  pager.next();
  await settled();
  expect(pager.state).toMatchObject({ ended: true });
  void pager.refresh();
  expect(pager.state).toMatchObject({ asking: 'refresh' });
  await settled();
  expect(ids()).toBe('a');
});

it('takes changes from outside, and drops what belongs to the list before', async () => {
  const late = delayed<Page<Row>>();
  const { pager, begin, ids } = pagerOf([late.answer()]);
  begin();
  pager.begin(async () => ({ rows: rows('x', 'y'), more: false }));
  late.give({ rows: rows('a'), more: true });
  await settled();
  pager.change(row => (row.id === 'x' ? null : { ...row, likes: 1 }));
  expect(pager.state.rows).toEqual([{ id: 'y', likes: 1 }]);
  expect(ids()).toBe('y');
});
