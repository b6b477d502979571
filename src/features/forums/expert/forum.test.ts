/*
 * Checks how a choice on the forum's menu becomes a request, first as plain search parameters and
 * then through forumPages. The fake services stand in for the server: they answer for fixed paths
 * and keep the bodies they were sent, so the second test can tell which source a page came from.
 */
import { expect, it } from 'vitest';

import { ExpertForumMenuRuleDefault as rules, ExpertForumTopMenuDefault as kinds } from '@/lib/constants';
import { fakeServices } from '@/testing/fakeServices';

import { buildFormSearchParams, EVERYTHING } from './buildFormSearchParams';
import { forumPages } from './forumPages';

const services = fakeServices();
const posts = (count: number) => Array.from({ length: count }, (_, index) => ({ id: String(index) }));

// Topics are found by the identity of the menu entry but rules by their seriesCode, so the copied
// rule with code '5' is looked up, matches nothing and adds no parameter. A choice without
// topChose falls back to the first kind.
it.each([
  [{ topChose: kinds[0], bottomChose: rules[0] }, { postType: '' }],
  [
    { topChose: kinds[1], bottomChose: rules[2] },
    { postType: 'p', predictFlag: 'y', isHot: 'y' },
  ],
  [
    { topChose: kinds[2], bottomChose: rules[4] },
    { postType: 'g', isBloom: 'y' },
  ],
  [{ bottomChose: rules[3] }, { postType: '', isSelected: 'y' }],
  [{ topChose: kinds[0], bottomChose: { ...rules[1]!, seriesCode: '5' } }, { postType: '' }],
  [null, {}],
])('turns a choice of the menu into a search', (choice, params) => {
  expect(buildFormSearchParams(choice)).toEqual(params);
});

it('begins with the latest topics, and searches for what is filtered or older', async () => {
  services.answer('/post/allTopic/all', { data: posts(25) });
  services.answer('/post/allTopic/2', { data: posts(19) });
  services.succeed('/search/topic/query', { list: posts(20), scrollId: 's1' });
  const pageOf = async (...[page, mark]: Parameters<ReturnType<typeof forumPages>>) => {
    // A failed outcome becomes false, which no toMatchObject below accepts.
    const outcome = await forumPages('', EVERYTHING)(page, mark);
    return outcome.ok && outcome.data;
  };
  expect(await pageOf(1)).toMatchObject({ more: true });
  expect(await pageOf(2)).toMatchObject({ more: true, mark: 's1' });
  // The lottery's 19 prepared topics end the list, while the 25 for all lotteries promise more.
  expect(await forumPages(2, EVERYTHING)(1)).toMatchObject({ data: { more: false } });
  await forumPages(2, { ...EVERYTHING, topChose: kinds[1]! })(1);
  await forumPages(2, { ...EVERYTHING, topChose: kinds[1]! })(2, 's1');
  // The two unfiltered first pages are absent because they came from the prepared lists. toEqual
  // ignores keys that are undefined, so the searches without a mark match although forumPages
  // passes scrollId along.
  expect(services.sent('/search/topic/query').map(({ body }) => body)).toEqual([
    { gameType: '', postType: '' },
    { gameType: 2, postType: 'p', predictFlag: 'y' },
    { gameType: 2, postType: 'p', predictFlag: 'y', scrollId: 's1' },
  ]);
});
