/*
 * Checks the searches against faked services, from the request they send to the rows they hand to
 * a list. One test drives a real `Pager` through a first page, a refused second one and a retry;
 * the others call a search directly for page 1. The fake keeps one set of services for the file,
 * so each test sets the answer for a path before it asks.
 */
import { expect, it } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';
import { Pager } from '@/ui/lists/Pager';

import { type Search, searches } from './searches';

const services = fakeServices();
const wanted: Search = { text: '白', colorFilter: 'bw', year: '2026' };
/**
 * Waits 20 ms in real time, which gives the pager's unawaited requests time to finish.
 */
const settled = () => new Promise(resolve => setTimeout(resolve, 20));
const pageOfTen = Array.from({ length: 10 }, (_, index) => ({ issueId: `n${index}`, newspaperName: '白' }));

/**
 * Loads page 1 of one kind and gives its rows, or undefined when the service refuses, so a failed
 * search can't pass for an empty list.
 */
async function firstRows(kind: keyof typeof searches) {
  const outcome = await searches[kind](wanted)(1);
  return outcome.ok ? outcome.data?.rows : undefined;
}

it('asks for all pages with the words of the first, keeps its rows when one fails, and ends with an empty one', async () => {
  services.succeed('/issue/query', { list: pageOfTen, total: 35 });
  const pager = new Pager<object>();
  // The words change to '另' after page 1, yet the mark from page 1 is passed on, and it must win
  // over them.
  pager.begin((page, mark) => searches.newspapers({ ...wanted, text: page > 1 ? '另' : '白' })(page, mark));
  await settled();
  services.refuse('/issue/query', '500');
  pager.next();
  await settled();
  expect(pager).toMatchObject({ failed: true, state: { ended: false } });
  expect(pager.state.rows).toHaveLength(10);

  // It counts papers that it doesn't send.
  services.succeed('/issue/query', { list: [], total: 35 });
  pager.retry();
  await settled();
  expect(pager.state).toMatchObject({ ended: true });
  const body = { size: 10, text: '白', isColorful: 0, year: 2026, sortOrder: 'DESC' };
  // Page 2 appears twice, for the refused request and its retry, both with '白'. The filter 'bw'
  // has become 0 and the year a number.
  expect(services.sent('/issue/query').map(sent => sent.body)).toEqual([1, 2, 2].map(page => ({ page, ...body })));
});

// Without a total, ten rows promise more and seven don't. With one, page 1 × 10 is compared with
// it: 10 < 10 ends the list, 10 < 11 goes on.
it.each([
  [{ list: pageOfTen }, true],
  [{ list: pageOfTen.slice(3) }, false],
  [{ list: pageOfTen, total: 10 }, false],
  [{ results: pageOfTen, total: 11 }, true],
  [pageOfTen.slice(3), false],
])('knows whether more newspapers follow (%#)', async (data, more) => {
  services.succeed('/issue/query', data);
  expect(await searches.newspapers(wanted)(1)).toMatchObject({ data: { more } });
});

it('shows what the services find under many names', async () => {
  services.succeed('/issue/query', [
    { id: 5, name: '白龙', imgPath: 'a' },
    { id: 6, imgPath: 'b' },
  ]);
  // Paper 6 has no name under any field, so one row is left of two.
  expect(await firstRows('newspapers')).toMatchObject([{ type: 'np', issueId: '5', title: '白龙', img: 'a' }]);

  const attachments = [{ url: 'c', fileType: 'p' }];
  services.succeed('/all/query', {
    list: [
      { id: 't1', type: 't', data: { newspaperName: '白龙', imgPath: ' ' } },
      { id: 'p1', type: 'p', data: { id: 'other', title: '帖', attachments } },
      { id: 'x1', type: 'x', data: { name: '别的', imgPath: 'd' } },
    ],
  });
  // A blank `imgPath` counts as no picture, and the entry's own id 'p1' wins over 'other' in its
  // data.
  expect(await firstRows('all')).toMatchObject([
    { type: 'np', issueId: 't1', title: '白龙', img: undefined },
    { type: 'post', id: 'p1', title: '帖', img: 'c' },
    { type: 'x', id: 'x1', title: '别的', img: 'd' },
  ]);

  const post = { id: 'p1', userId: 7, content: '<b>文</b>', createTime: '2026-03-09 21:00', gameType: 'a6' };
  services.succeed('/post/query', { list: [{ ...post, commentCount: 0, threadCount: 3, viewCount: '9' }] });
  // A `commentCount` of 0 gives way to `threadCount`, hence 3 replies.
  expect(await firstRows('posts')).toMatchObject([
    {
      postId: 'p1',
      postUserId: '7',
      nickname: 'Unknown User',
      postContent: '<b>文</b>',
      postTime: '2026-03-09 21:00',
      replyCount: 3,
      readCount: '9',
      gameTypeName: 'a6',
    },
  ]);

  // Set before the search, which looks up follows before it returns its people.
  services.succeed('/relationship/batch-get', [{ targetUserId: 42, relationFlag: '1' }]);
  services.succeed('/user/query', {
    list: [{ userId: 42, nickname: '老周', vipLevel: 0, userVipLevel: '2', bio: '数' }],
  });
  expect(await firstRows('users')).toMatchObject([{ userId: '42', nickname: '老周', vipLevel: 2, userMemo: '数' }]);
});
