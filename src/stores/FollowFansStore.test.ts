import { beforeEach, expect, it, vi } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';
import { VelToast } from '@/ui/overlays/Toast';

import { FollowFansStore } from './FollowFansStore';
import { MarkStore } from './MarkStore';
import { UserStore } from './UserStore';

const services = fakeServices();

beforeEach(() => {
  UserStore.logOut();
  UserStore.setUserId('me');
  UserStore.logIn();
  vi.spyOn(VelToast, 'toast').mockImplementation(() => {});
});

it('asks only for what is wanted, and learns from every page whom the user follows', async () => {
  services.succeed('/relationship/list', {
    list: [
      { targetUserId: 1, relationFlag: '1' },
      { targetUserId: 2, relationFlag: 2 },
    ],
  });
  const outcome = await FollowFansStore.requestRelationship(1, '2');
  expect(outcome).toMatchObject({
    ok: true,
    data: { more: false, rows: [{ targetUserId: '1' }, { relationFlag: '2' }] },
  });
  // A fan is followed only when both follow each other.
  expect([MarkStore.isFollowed('1'), MarkStore.isFollowed('2')]).toEqual([false, true]);

  await FollowFansStore.requestRelationship(1, '1', '2', '星');
  expect([MarkStore.isFollowed('1'), MarkStore.isFollowed('2')]).toEqual([true, true]);
  expect(services.sent('/relationship/list').map(({ body }) => body)).toEqual([
    { page: 1, size: 10, direct: '2' },
    { page: 1, size: 10, direct: '1', relationFlag: '2', nickname: '星' },
  ]);
});

it('says once how a change ended, and why it was refused', async () => {
  const done = vi.fn();
  await FollowFansStore.userRelationshipAction('7', done);
  expect(VelToast.toast).not.toHaveBeenCalled();
  services.refuse('/relationship/del', '1', '稍后再试');
  await FollowFansStore.delUserRelationshipAction('7', done);
  expect(VelToast.toast).toHaveBeenCalledExactlyOnceWith('稍后再试');
  expect(done.mock.calls).toEqual([[false], [false]]);

  services.succeed('/relationship/add', null);
  await FollowFansStore.userRelationshipAction('7', done);
  expect(done).toHaveBeenLastCalledWith(true);
  expect(MarkStore.isFollowed('7')).toBe(true);
  expect(services.sent('/relationship/add').at(-1)?.body).toEqual({ toUserId: '7', ipInfo: '' });
});
