/*
 * Runs `Conversation` with a real `Pager` and the real forum source, so that only the service's
 * replies are faked. Each test loads a first page through `begin`, then sends or likes, and checks
 * both the requests that went out and the rows that the pager holds afterwards. The replies for a
 * path have to be set before the step that asks for them.
 */
import { expect, it, vi } from 'vitest';

import type { ForumCommentRecord } from '@/lib/records';
import { MarkStore, UserStore } from '@/stores';
import { fakeServices } from '@/testing/fakeServices';
import { Pager } from '@/ui/lists/Pager';

import { forumComments } from './commentSource';
import { Conversation } from './Conversation';

const services = fakeServices();
const words = { text: '好', attachments: [] };

/**
 * Loads the first page for post "p1" and returns its first comment as it was then. Later changes
 * to the list replace rows, so `first` keeps its old counts.
 */
async function begin(comments: object[]) {
  services.succeed('/getPrimaryComment', { list: comments });
  const source = forumComments('p1');
  const pager = new Pager<ForumCommentRecord>(({ postId }) => postId);
  pager.begin(source.load);
  // `rows[0]` exists only once the page has arrived; an empty `comments` would leave `first`
  // undefined in spite of its type.
  await vi.waitFor(() => expect(pager.state.page).toBe(1));
  return { pager, talk: new Conversation(source, pager), first: pager.state.rows[0]! };
}

it('sends an answer to whom it is for, and shows the whole thread with it', async () => {
  const { pager, talk, first } = await begin([{ postId: 'c1', threadCount: '3' }, { postId: 'c2' }]);
  services.succeed('/replyPost', null);
  services.succeed('/getReplyComment', {
    // One was deleted, and is still counted.
    list: [{ postId: 'r4' }, { postId: 'r3' }, { postId: 'r2' }],
  });

  // The reply's id wins over the comment's as `threadPostId`, while the comment tells which thread
  // is loaded again.
  await talk.send(words, { comment: first, reply: { postId: 'r2' } });
  expect(services.sent('/replyPost')[0]?.body).toMatchObject({
    postRef: 'p1',
    threadPostId: 'r2',
    fromClientFlag: 'a',
  });
  // `send` doesn't wait for the thread to be reloaded, so the rows have to be polled.
  await vi.waitFor(() => expect(pager.state.rows[0]).toMatchObject({ threadCount: 3, childrenReplies: { length: 3 } }));
  // The size is the old count plus the new answer: "3" becomes 3 + 1 = 4. Three answers come back,
  // and the count shown becomes 3.
  expect(services.sent('/getReplyComment')[0]?.body).toEqual({ page: 1, size: 4, postId: 'c1' });
  expect(pager.state.rows[1]).toEqual({ postId: 'c2' });
});

it('begins the list anew with a comment on the post itself, and leaves it alone when that is refused', async () => {
  const { pager, talk } = await begin([{ postId: 'c1' }]);
  services.refuse('/replyPost', '1', '不能评论');
  expect(await talk.send(words, {})).toMatchObject({ ok: false, failure: { errMessage: '不能评论' } });
  // The one request is that of `begin`; a refusal causes neither a search nor a reload.
  expect(services.sent('/getPrimaryComment')).toHaveLength(1);

  services.succeed('/replyPost', null);
  services.succeed('/getPrimaryComment', { list: [{ postId: 'new' }, { postId: 'c1' }] });
  await talk.send(words, {});
  // A comment on the post itself carries the post's own id as what it answers.
  expect(services.sent('/replyPost').at(-1)?.body).toMatchObject({ threadPostId: 'p1' });
  await vi.waitFor(() => expect(pager.state.rows.map(({ postId }) => postId)).toEqual(['new', 'c1']));
});

it('says a thing once when the answer is lost, be it on the post or to another answer', async () => {
  // The search for a lost comment counts rows of the current user only, so this id must equal
  // `postUserId` below.
  UserStore.setUserId('me');
  const { talk, first } = await begin([{ postId: 'c1', threadCount: 1 }]);
  const own = { postId: 'new', postUserId: 'me', postContent: '好', postTime: Date.now() };
  // The path names "r1" just before the new answer, which ties it to "r1" and not to "r2".
  services.succeed('/getReplyComment', { list: [{ postId: 'r1' }, { ...own, postIdPath: ['c1', 'r1', 'new'] }] });
  expect(await talk.send(words, { comment: first, reply: { postId: 'r1' } })).toMatchObject({ ok: true });
  // The same words to somebody else are another comment, which wasn't sent yet.
  expect(await talk.send(words, { comment: first, reply: { postId: 'r2' } })).toMatchObject({ ok: false });
  expect(await talk.send(words, {})).toMatchObject({ ok: false, answered: false });
  // Now the comment on the post is in the list, so repeating it succeeds without being sent again:
  // four calls, three requests.
  services.succeed('/getPrimaryComment', { list: [own, { postId: 'c1' }] });
  expect(await talk.send(words, {})).toMatchObject({ ok: true });
  expect(services.sent('/replyPost')).toHaveLength(3);
});

it('likes a comment as part of its post, and an answer as part of its comment', async () => {
  UserStore.logIn();
  // Liked, yet with a count of 0: taking the like back must not lead to -1.
  const { talk, first } = await begin([{ postId: 'c1', likeCount: 0, isLike: 'y' }]);
  services.succeed('/like/toggle', null);
  await talk.like(first);
  await talk.like(first, { postId: 'r1' });
  const sent = services.sent('/like/toggle').map(({ body }) => [body.targetRef, body.targetId, body.likeFlag]);
  expect(sent).toEqual([
    ['p1', 'c1', 'c'],
    ['c1', 'r1', 'c'],
  ]);
  // The mark in the store wins over the state passed here, which still says that the comment is
  // liked.
  const shown = MarkStore.likeOf({ flag: 'c', id: 'c1', ref: '' }, { isOn: true, count: 0 });
  expect(shown).toEqual({ isOn: false, count: 0 });
});
