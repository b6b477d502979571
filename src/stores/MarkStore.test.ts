/*
 * Exercises the one shared MarkStore against faked services, checking what rows would show before,
 * during and after each request. The tests drive it through toggles, lookups and app events, then
 * read it back through likeOf, isFollowed, fansOf and applyTo. Store and user session outlive a
 * single test, so the setup signs out and in again to empty the marks. Delayed answers let a test
 * act while a request is still open, which is where the order of steps matters.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import { emitEvent } from '@/lib/events';
import type { ForumPostRecord } from '@/lib/records';
import { delayed, fakeServices } from '@/testing/fakeServices';
import { VelToast } from '@/ui/overlays/Toast';

import { MarkStore } from './MarkStore';
import { UserStore } from './UserStore';

// Vitest hoists this above the imports, so the stores already load with a network that is online
// and never signals its return.
vi.mock('@/platform/network', () => ({ isOffline: async () => false, onNetworkBack: () => ({ remove: () => {} }) }));

const services = fakeServices();
const comment = { flag: 'c', id: '5', ref: 'p1' } as const;
const post: ForumPostRecord = { id: '1', postUserId: '7', readCount: 40, likeCount: 3, replyCount: 1 };

function signInAs(userId: string) {
  UserStore.setUserId(userId);
  UserStore.logIn();
}

beforeEach(() => {
  // The store empties itself when the signed-in id changes. Signing in as "me" twice in a row
  // would change nothing and leave the previous test's marks in place.
  UserStore.logOut();
  signInAs('me');
  vi.spyOn(VelToast, 'toast').mockImplementation(() => {});
});

it('shows a like at once, one request at a time, and takes back what the service refuses', async () => {
  const shown = (isOn: boolean, count: number) => MarkStore.likeOf(comment, { isOn, count });
  const slow = delayed<object>();
  services.answer('/like/toggle', slow.answer);
  const liked = MarkStore.toggleLike(comment, shown(false, 2));
  expect(shown(false, 2)).toEqual({ isOn: true, count: 3 });
  // The user takes the like back before the service has answered.
  void MarkStore.toggleLike(comment, shown(false, 2));
  // The second tap only overwrites the pending wish. It equals what the row says, so the count is
  // 2 again without a correction.
  expect(shown(false, 2)).toEqual({ isOn: false, count: 2 });
  slow.give({ success: true });
  await liked;
  // The first request set the like. The loop in change() then finds the wish at false and sends
  // the second one, before the first call's promise resolves.
  expect(services.sent('/like/toggle')).toHaveLength(2);
  expect(services.sent('/like/toggle')[0]?.body).toMatchObject({ targetRef: 'p1', targetId: '5', likeFlag: 'c' });
  // This row still counts a like that was taken back. 0 - 1 is held at 0.
  expect(shown(true, 0)).toEqual({ isOn: false, count: 0 });

  services.refuse('/like/toggle', '1', '不能点赞');
  expect(await MarkStore.toggleLike(comment, shown(false, 2))).toBe(false);
  expect(shown(false, 2)).toEqual({ isOn: false, count: 2 });
  expect(VelToast.toast).toHaveBeenLastCalledWith('不能点赞');
  services.refuse('/favorite/toggle', '1', '不能收藏');
  expect(await MarkStore.toggleFavourite(comment, shown(false, 2))).toBe(false);
  expect(VelToast.toast).toHaveBeenLastCalledWith('不能收藏');
});

it('goes on showing whom its user follows when the service has ended the session, and forgets it for another', async () => {
  emitEvent('DETAIL_NOTE_STATUS_CHANGES', { postUserId: '7', isFollow: 'y' });
  UserStore.expire();
  // A guest follows nobody.
  await MarkStore.learnFollows(Promise.resolve([{ targetUserId: '7', relationFlag: '0' }]));
  expect(MarkStore.isFollowed('7')).toBe(true);
  // A different id replaces all held marks, whereas the expiry above kept them.
  signInAs('other');
  expect(MarkStore.isFollowed('7')).toBe(false);
});

it('sets a mark once when the answer is lost, and takes nothing away with the next tap', async () => {
  UserStore.logIn();
  const post = { flag: 'p', id: 'lost', ref: 'f1' } as const;
  services.succeed('/bbsForumPost/detail', { isCollect: 'n' });
  // The toggle's own answer is lost, and sending it also makes the following look at the post's
  // details fail. The store therefore can't tell whether the favourite was set.
  services.answer('/favorite/toggle', () => services.answer('/bbsForumPost/detail', () => undefined));
  expect(await MarkStore.toggleFavourite(post, { isOn: false })).toBe(false);
  services.succeed('/bbsForumPost/detail', { isCollect: 'y' });
  // The details now say "y" where "n" was the state before the change, so this counts as done
  // without a second toggle, which would have undone the first.
  expect(await MarkStore.toggleFavourite(post, { isOn: false })).toBe(true);
  expect(services.sent('/favorite/toggle')).toHaveLength(1);

  // Another page doesn't know yet that the user keeps it.
  const other = { ...post, id: 'unknown' };
  // With isOn undefined the store asks for the mark first, and finds it already as wanted.
  expect(await MarkStore.toggleFavourite(other, {})).toBe(true);
  expect(services.sent('/favorite/toggle')).toHaveLength(1);
});

it('knows more of a post than its row does, until a later row comes', async () => {
  services.succeed('/relationship/batch-get', [{ targetUserId: 7, relationFlag: '2' }]);
  services.succeed('/topicCountInfo', [{ id: 1, likeCount: 5, readCount: 90, threadCount: 4 }]);
  const stop = MarkStore.lookUp([post]);
  // lookUp returns its stop function, not a promise, so the test has to poll. Flag "2" counts as
  // following, as "1" does.
  await vi.waitFor(() => expect(MarkStore.applyTo(post)).toMatchObject({ isFollow: 'y', likeCount: 5, replyCount: 4 }));

  emitEvent('DETAIL_BOTTOM_NUM_CHANGES', { postId: '1', likeCount: 6, readCount: 91, threadCount: 5 });
  expect(MarkStore.applyTo(post)).toMatchObject({ likeCount: 6, readCount: 91, replyCount: 5 });
  // 120 readers are more than the 91 held, so the row is the newer one and keeps its own 8 likes
  // and 1 reply.
  expect(MarkStore.applyTo({ ...post, readCount: '120', likeCount: 8 })).toMatchObject({ likeCount: 8, replyCount: 1 });
  stop();
});

it('asks again for what was lost, until it comes or somebody else signs in', async () => {
  // Must come before the first request, so that the pauses between retries run on the fake clock.
  vi.useFakeTimers();
  services.answer('/relationship/batch-get', () => undefined);
  await MarkStore.lookUpFollows(['7']);
  await vi.advanceTimersByTimeAsync(5000);
  expect(services.sent('/relationship/batch-get')).toHaveLength(2);
  services.succeed('/relationship/batch-get', [{ targetUserId: 7, relationFlag: '1' }]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(services.sent('/relationship/batch-get')).toHaveLength(3);
  expect(MarkStore.isFollowed('7')).toBe(true);

  services.answer('/relationship/batch-get', () => undefined);
  await MarkStore.lookUpFollows(['8']);
  signInAs('other');
  await vi.advanceTimersByTimeAsync(60_000);
  // The fourth request was the one for "8". Its retry sees that the held marks were replaced and
  // ends without asking.
  expect(services.sent('/relationship/batch-get')).toHaveLength(4);
  vi.useRealTimers();
});

it('lets no answer undo what the user has changed since it was asked for', async () => {
  const late = delayed<object>();
  services.answer('/relationship/batch-get', late.answer);
  const asked = MarkStore.lookUpFollows(['7']);
  services.succeed('/relationship/add', null);
  const profile = async () => ({ ok: true, data: { fansCount: 20 } }) as const;
  // follow() adjusts a follower count only if one is held, hence 20 + 1 for "7", while "8" keeps
  // what its row says.
  await MarkStore.learnFans('7', profile());
  await MarkStore.follow('7', true);
  expect([MarkStore.fansOf('7', 20), MarkStore.fansOf('8', 20)]).toEqual([21, 20]);
  // This answer was asked for before the follow, so its older moment loses to the user's change.
  late.give({ success: true, data: [{ targetUserId: '7', relationFlag: '0' }] });
  await asked;
  expect(MarkStore.isFollowed('7')).toBe(true);
});

it('forgets everything with the person, also what is still under way', async () => {
  const slow = delayed<object>();
  services.answer('/relationship/add', slow.answer);
  const followed = MarkStore.follow('7', true);
  services.succeed('/relationship/add', null);
  await UserStore.userRelationshipAction('8');
  expect([MarkStore.isFollowed('7'), MarkStore.isFollowed('8')]).toEqual([true, true]);
  signInAs('other');
  // The late success is written to the marks that change() took hold of at its start, which the
  // new user no longer reads.
  slow.give({ success: true });
  await followed;
  expect([MarkStore.isFollowed('7'), MarkStore.isFollowed('8')]).toEqual([false, false]);
});
