/*
 * Pages twice through topicPages against faked services, to check which source each page comes
 * from and which scrollId is sent.
 */
import { expect, it } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';
import type { PageMark } from '@/ui/lists/Pager';

import { topicPages } from './topicPages';

const services = fakeServices();
const posts = (name: string, count: number) => Array.from({ length: count }, (_, index) => ({ id: `${name}${index}` }));

it('goes on from the kept list to the search, each page from the end of the one before', async () => {
  services.answer('/post/allTopic/1', { data: posts('kept', 3) });
  const found = [posts('a', 20), posts('b', 20), posts('c', 2)];
  // The number of searches so far picks the answer, so the third one gets the short list.
  services.answer('/search/topic/query', () => {
    const place = services.sent('/search/topic/query').length;
    return { success: true, data: { list: found[place - 1], scrollId: `s${place}` } };
  });

  const load = topicPages(1, posts('at hand', 2) as never);
  // Carried from each answer into the next load.
  let mark: PageMark | undefined;
  const ids = async (page: number) => {
    const outcome = await load(page, mark);
    const answer = outcome.ok ? outcome.data : undefined;
    mark = answer?.mark;
    return [answer?.rows[0]?.id, answer?.rows.length, answer?.more];
  };
  // Two rows are no full page, yet more is true because the search follows.
  expect(await ids(1)).toEqual(['at hand0', 2, true]);
  expect(await ids(2)).toEqual(['a0', 20, true]);
  expect(await ids(3)).toEqual(['b0', 20, true]);
  // The list at hand serves only once, so this asks for the kept list.
  expect(await ids(1)).toEqual(['kept0', 3, true]);
  expect(await ids(2)).toEqual(['c0', 2, false]);
  // A first page brings no mark, so the search after it starts without a scrollId.
  expect(services.sent('/search/topic/query').map(({ body }) => body.scrollId)).toEqual([undefined, 's1', undefined]);
});
