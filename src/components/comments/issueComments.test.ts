/*
 * Checks how `issueComments` turns service rows into comments and which ids it sends, for an issue
 * and for a solution. The pages are read through `load`, so the regrouping of rows and the
 * conversion are tested together.
 */
import { expect, it } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';

import { issueComments } from './issueComments';
import { isDeeper } from './replies';

const services = fakeServices();
const words = { text: '好', attachments: [] };

it('turns the comments on an issue and on a solution into those that the cells show', async () => {
  // Both forms of path must lead to the same depths: below a solution, the leading "g1" is
  // dropped, and [T, A] and [T, A, B] remain.
  const cases = [
    [issueComments('i1'), '[T,A]', '[T,A,B]'],
    [issueComments('i1', 'g1'), '["g1","T","A"]', '["g1","T","A","B"]'],
  ] as const;
  for (const [source, ...paths] of cases) {
    const childrenReplies = paths.map(postIdPath => ({ postId: postIdPath, postIdPath }));
    services.succeed('/listTree', {
      replies: [{ postId: 'T', likeStatus: 'y', childrenSize: '1', childrenReplies }],
    });
    const page = await source.load(1);
    const [comment] = (page.ok && page.data?.rows) || [];
    // The service counts 1 answer but 2 are loaded, so the larger number holds.
    expect(comment).toMatchObject({ isLike: 'y', threadCount: 2 });
    expect(comment?.childrenReplies?.map(isDeeper)).toEqual([false, true]);
  }
  expect(services.sent('/listTree')[1]?.body).toMatchObject({ imageExplainId: 'g1', postType: 'a', issueId: 'i1' });
});

it('puts answers that come as rows of their own under their comment', async () => {
  // B finds A through `threadPostId`, C through its path. C is also nested in A already and must
  // not appear twice. The thread of D isn't loaded, so D stays a row of its own.
  const rows = [
    { postId: 'B', threadPostId: 'A' },
    { postId: 'A', childrenSize: 1, childrenReplies: [{ postId: 'C', postIdPath: '[A,C]' }] },
    { postId: 'C', postIdPath: '[A,C]' },
    { postId: 'D', postIdPath: '[X,D]', threadPostId: 'X' },
  ];
  services.succeed('/listTree', { replies: rows });
  const page = await issueComments('i1').load(1);
  const comments = (page.ok && page.data?.rows) || [];
  expect(comments.map(({ postId, threadCount }) => [postId, threadCount])).toEqual([
    ['A', 2],
    ['D', 0],
  ]);
  // Answers that were already nested come first, then those moved in from the list.
  expect(comments[0]?.childrenReplies?.map(({ postId }) => postId)).toEqual(['C', 'B']);
});

it('sends a comment to what it answers, and asks nothing about no issue', async () => {
  await issueComments('i1').send(words);
  await issueComments('i1').send({ ...words, answeredId: 'A' });
  await issueComments('i1', 'g1').send(words);
  const sent = services.sent('/replyPost').map(({ body }) => [body.threadPostId, body.postType]);
  // Without `answeredId`, a comment goes to the solution if there is one; on an issue the field
  // stays empty.
  expect(sent).toEqual([
    ['', undefined],
    ['A', undefined],
    ['g1', 'c'],
  ]);

  // The empty id is caught before any request is made.
  expect(await issueComments('').load(1)).toEqual({ ok: true, data: { rows: [], more: false } });
  expect(services.sent('/listTree')).toHaveLength(0);
});
