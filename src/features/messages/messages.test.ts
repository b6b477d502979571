/*
 * Runs the loaders and the read marks of the messages against fake services, with the toast
 * replaced by a mock. Each test first sets the stored value or the service answers, then calls the
 * real functions and checks both their results and the requests that were sent. Tests start as a
 * guest, and those about members sign in themselves.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import type { BatchUserInfo, MessageRecord, Outcome } from '@/lib/records';
import { load, save } from '@/services/storage';
import { UserStore } from '@/stores';
import { fakeServices } from '@/testing/fakeServices';
import type { Page } from '@/ui/lists/Pager';
import { VelToast } from '@/ui/overlays/Toast';

import { answerComment, commentPages, commentTarget } from './commentPages';
import { followerPages } from './followerPages';
import { messagePages } from './messagePages';
import { markRead, withReadMarks } from './readMarks';

const services = fakeServices();
const toast = vi.fn();

beforeEach(() => {
  toast.mockReset();
  vi.spyOn(VelToast, 'toast').mockImplementation(toast);
  // Sign-in state lives in a shared store, so without this a member of one test would still be
  // signed in for the next.
  UserStore.logOut();
});

function signIn() {
  UserStore.logIn();
  UserStore.setUserId('7001');
}

/**
 * A failure gives undefined and an empty page gives [], so a test can tell the two apart.
 */
const rowsOf = <T>(outcome: Outcome<Page<T>>) => (outcome.ok ? (outcome.data?.rows ?? []) : undefined);

it('keeps what guests have read on the device, in order and each once', async () => {
  await save('localReadData', '[5,"x"]');
  // 'x' is stored already and the message without an id adds nothing, so only 101 is appended.
  await markRead([{ msgId: 'x' }, { msgId: 101 }, {}]);
  expect(await load('localReadData')).toBe('[5,"x",101]');
  // Ids are compared with their type: the number 101 is found, the text '101' isn't and keeps its
  // isRead.
  const messages: MessageRecord[] = [{ msgId: 101 }, { msgId: '101', isRead: false }];
  expect(await withReadMarks(messages)).toEqual([{ msgId: 101, isRead: true }, messages[1]]);
  expect(services.sent()).toEqual([]);

  // Ids that can't be parsed are left as they are: marking returns false instead of writing over
  // them, and no message counts as read.
  await save('localReadData', 'broken');
  expect(await markRead([{ msgId: 6 }])).toBe(false);
  expect(await load('localReadData')).toBe('broken');
  expect(await withReadMarks(messages)).toEqual(messages);
});

it('marks at the service for members, whose lists ignore the device', async () => {
  signIn();
  // The device holds 101 as read, yet the member's list below comes back without a mark.
  await save('localReadData', '[101]');
  services.succeed('/message/markAsRead', null);
  expect(await markRead([{ msgId: 101 }], 'z')).toBe(true);
  expect(services.sent('/markAsRead')[0]!.body).toEqual({ ids: [101], type: 'z', userId: '7001' });
  expect(await withReadMarks([{ msgId: 101 }])).toEqual([{ msgId: 101 }]);
});

it('lists both types of the system together, and an answer without data is none', async () => {
  // Ten messages fill a page, which is what makes `more` true.
  services.succeed('/message/list', { list: Array.from({ length: 10 }, (_, msgId) => ({ msgId })) });
  expect(await messagePages('z')(2)).toMatchObject({ ok: true, data: { more: true } });
  expect(services.sent('/message/list')[0]!.body).toEqual({ page: 2, size: 10, type: 's,z' });
  services.succeed('/message/list', undefined);
  expect(await messagePages('t')(1)).toMatchObject({ ok: false });
  expect(toast).toHaveBeenCalledExactlyOnceWith('数据异常');
});

it('looks all followers up again with each page, and drops who has let go', async () => {
  const follow = (...ids: number[]) => ({ list: ids.map(followerUserId => ({ msgObj: { followerUserId } })) });
  // Of the first three, 1 and 3 follow the user, while 2 is only followed by them, so page one
  // keeps two rows.
  const relations: Record<string, string> = { 1: '2', 2: '1', 3: '3', 4: '2' };
  services.answer('/user/batchList', ({ body }) => ({
    success: true,
    data: Object.values(body).map(userId => ({ userId, relationship: relations[String(userId)] })),
  }));
  const learned: string[][] = [];
  const pages = followerPages((people: ReadonlyMap<string, BatchUserInfo>) => void learned.push([...people.keys()]));

  services.succeed('/list/followers', follow(1, 2, 3));
  expect(rowsOf(await pages(1))).toHaveLength(2);
  // Changed between the pages: the second lookup covers 1 to 4 and no longer finds 1, though page
  // two has no message about them.
  relations[1] = '0';
  services.succeed('/list/followers', follow(3, 4));
  expect(rowsOf(await pages(2))).toHaveLength(2);
  expect(learned).toEqual([
    ['1', '3'],
    ['3', '4'],
  ]);
});

it('shows comments also when nobody knows who the fans are, and likes and answers the right one', async () => {
  // Without a user the page is empty and no request goes out.
  expect(rowsOf(await commentPages(1))).toEqual([]);
  expect(services.sent()).toEqual([]);
  signIn();
  const onPost = { sourceType: 'post', userId: 31, forumPostId: 'c1', postRef: 'p1', isLike: 'n' };
  const onPaper = { sourceType: 'issue', userId: 32, postId: 'c2', issueId: 'i1' };
  services.succeed('/list/commentsAndMentions', { list: [{ msgObj: onPost }, { msgObj: onPaper }] });
  services.succeed('/user/batchList', [{ userId: 32, nickname: '小满' }]);
  // One state for two comments: states are matched by place, so the first becomes liked and the
  // second keeps what it had.
  services.succeed('/user/batch-resourceFlag', [{ isLike: true }]);
  // A refusal is an answer, so it brings the toast, and the rows still arrive with isMyFans false.
  services.refuse('/relationship/batch-get', '1');
  const rows = rowsOf(await commentPages(1))!;
  expect(rows).toMatchObject([
    { isMyFans: false, msgObj: { isLike: 'y' } },
    { isMyFans: false, userInfo: { nickname: '小满' } },
  ]);
  expect(toast).toHaveBeenCalledExactlyOnceWith('数据异常');
  expect(rows.map(commentTarget)).toEqual([
    { flag: 'c', id: 'c1', ref: 'p1' },
    { flag: 'u', id: 'c2', ref: 'i1' },
  ]);

  services.succeed('/replyPost', null);
  // Answers are sent one after the other, so the requests below stand in the order of the rows.
  for (const row of rows) expect(await answerComment(row, '好', [])).toBe(true);
  expect(services.sent('/replyPost').map(({ body }) => body)).toEqual([
    { postRef: 'p1', postContent: '好', threadPostId: 'c1', fromClientFlag: 'a', attachments: [] },
    { issueId: 'i1', postContent: '好', threadPostId: 'c2', attachments: [] },
  ]);
});
