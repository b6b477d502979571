/*
 * Feeds the readers odd values and checks what they convert, keep or drop, with `post` as the
 * record reader of both tests.
 */
import { expect, it } from 'vitest';

import { list, number, paged, record, table, text, values } from './read';

type Post = { id: string; title?: string; pictures?: string[]; likes?: number | string };
const post = record<Post>({ id: text, title: text, pictures: list(text) }, 'id');

it('takes what a service sent for what it should be', () => {
  const good = { id: '1', title: 'a', pictures: ['x'], likes: '7', more: true };
  // `toBe` asks for the same object: no field had to change, and `likes` and `more` have no
  // reader.
  expect(post(good)).toBe(good);
  expect(post({ id: 2, title: null, pictures: ['x', null, 3], likes: 0 })).toEqual({
    id: '2',
    title: undefined,
    pictures: ['x', '3'],
    likes: 0,
  });
  expect([null, 'text', [], { title: 'without an id' }, { id: '' }].map(post)).toEqual(Array(5).fill(undefined));
  expect(['1.5', 2, '', 'x', null, NaN].map(number)).toEqual([1.5, 2, undefined, undefined, undefined, undefined]);
});

it('leaves out of a list what is no entry', () => {
  // `sent` counts the entries before unreadable ones are dropped: 3, though one is left.
  expect(paged(post)({ list: [null, { id: 1 }, 'x'], total: 3 })).toEqual({ list: [{ id: '1' }], total: 3, sent: 3 });
  // `toEqual` passes over keys that are undefined, here `list` and `total`.
  expect(paged(post)({ list: 'none' })).toEqual({ sent: 0 });
  expect(values(post)({ a: { id: 'a' }, b: null })).toEqual([{ id: 'a' }]);
  expect(table(text)({ a6: 'x', hk6: {} })).toEqual({ a6: 'x' });
  expect(list(text)('<html>')).toBeUndefined();
});
