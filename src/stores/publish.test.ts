/*
 * Checks that something published goes out once although its answer may get lost. `publish` sends
 * it, and without an answer counts matching new rows in the list where it would show; more rows
 * than are remembered as published prove that it arrived. What is remembered or unsettled outlives
 * a single test, but belongs to a user id, which is why the id changes.
 */
import { beforeEach, expect, it } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';

import { publish } from './publish';
import { UserStore } from './UserStore';

const services = fakeServices();
const now = () => Date.now();
const yesterday = () => Date.now() - 24 * 60 * 60_000;

/** Each test has a new user, who has published nothing yet. */
let visitors = 0;
// The nickname is needed because guesses under a newspaper are recognized by it, not by a user id.
beforeEach(() => {
  UserStore.setUserId(`visitor ${visitors++}`);
  UserStore.setUserInfo({ nickname: '我' });
});

// What is published, where it shows, and the row that it leaves there.
it.each([
  [
    'createPostRequest',
    { title: '三肖', postContent: '<p>好</p>' },
    '/bbsForumPost/create',
    '/bbsForumPost/list',
    (modifyTime: number) => ({ id: 'p1', title: '三肖', modifyTime }),
  ],
  [
    'replyTKPostRequest',
    { issueId: 'i1', postContent: '看红波', postType: 'a' },
    '/newspaperIssuePost/replyPost',
    '/graphicSolutionGroup',
    (postTime: number) => ({ postId: 's1', postUserId: UserStore.userId, postContent: '<p>看红波</p>', postTime }),
  ],
  [
    'createPredictForGallery',
    { bizId: 'i1', predict: ['红', '蓝'] },
    '/createPredictForGallery',
    '/listPlayTypeForGallery',
    (createTime: number) => ({ predictId: 't1', nickname: '我', predict: ['红', '蓝'], createTime }),
  ],
] as const)('%s goes out once, also when its answer is lost', async (call, body, path, list, rowOf) => {
  // The same words from yesterday say nothing about today's.
  services.succeed(list, { list: [rowOf(yesterday())] });
  // The list can be read and has no new row, so this is a plain failure and not an unknown result.
  expect(await publish(call, body)).toMatchObject({ ok: false, answered: false });
  // That one never arrived, so it goes out again, and this time only the answer is lost.
  services.answer(path, () => services.succeed(list, { list: [rowOf(now())] }));
  expect(await publish(call, { ...body, fromIp: 'another network' })).toEqual({ ok: true, data: undefined });
  expect(services.sent(path)).toHaveLength(2);
  // Nothing is asked for what is answered.
  const asked = services.sent(list).length;
  services.succeed(path, null);
  expect(await publish(call, body)).toMatchObject({ ok: true });
  expect(services.sent(list)).toHaveLength(asked);
});

it('remembers what may be out while nobody can be reached, and sends other words all the same', async () => {
  const list = '/bbsForumPost/list';
  services.answer('/bbsForumPost/create', ({ body }) => (body.title === '甲' ? undefined : { success: true }));
  expect(await publish('createPostRequest', { title: '甲' })).toMatchObject({
    failure: { errMessage: '发布的结果还不清楚，请稍后再试' },
  });
  // Another title makes another kind, so this needn't wait for the first.
  expect(await publish('createPostRequest', { title: '乙' })).toMatchObject({ ok: true });
  services.succeed(list, { list: [{ id: 'p1', title: '甲', modifyTime: now() }] });
  // The list now proves the first attempt, so this call succeeds without sending.
  expect(await publish('createPostRequest', { title: '甲' })).toMatchObject({ ok: true });
  expect(services.sent('/bbsForumPost/create').map(({ body }) => body.title)).toEqual(['甲', '乙']);
});

it('takes no earlier post with the same title for what got lost, whatever the service makes of the words', async () => {
  const write = (postContent: string) => publish('createPostRequest', { title: '今晚三肖', postContent });
  const show = (count: number) =>
    services.succeed('/bbsForumPost/list', {
      list: Array.from({ length: count }, () => ({ title: '今晚三肖', postContent: '***', modifyTime: now() })),
    });
  services.succeed('/bbsForumPost/create', null);
  expect(await write('蛇马羊')).toMatchObject({ ok: true });
  services.answer('/bbsForumPost/create', () => undefined);
  show(1);
  // One row isn't proof: the answered post before it accounts for that one, and 1 is not more than
  // 1. With two rows the next call sees that this attempt arrived.
  expect(await write('猴鸡狗')).toMatchObject({ ok: false, answered: false });
  show(2);
  expect(await write('猴鸡狗')).toMatchObject({ ok: true });
});

it('takes no earlier version for the corrected one, when first the answer and then the corrected post got lost', async () => {
  const write = (postContent: string) => publish('createPostRequest', { title: '今晚三肖', postContent });
  expect(await write('蛇马年')).toMatchObject({ ok: false, answered: false });
  services.succeed('/bbsForumPost/list', { list: [{ title: '今晚三肖', postContent: '蛇马年', modifyTime: now() }] });
  // The row proves the earlier version, whose words differ, so this call reports that and sends
  // nothing. The earlier version is now remembered as published.
  expect(await write('蛇马羊')).toMatchObject({ failure: { errMessage: '刚才的发布已成功，这次没有发送' } });
  // This one is sent and lost. The single row is already accounted for, so it doesn't pass for the
  // correction.
  expect(await write('蛇马羊')).toMatchObject({ ok: false, answered: false });
  expect(services.sent('/bbsForumPost/create')).toHaveLength(2);
});
