/*
 * Checks that list requests report a refusal to their callback without a toast, and what each
 * sends. The fake service is told its answer before each call, and the results gather in done and
 * in services.sent(), to be compared in order at the end.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';
import { VelToast } from '@/ui/overlays/Toast';

import { EXPERT_POSTS } from '../forumFilters';
import { MineStore } from './MineStore';

const services = fakeServices();

// Void matters: Vitest runs a function returned from beforeEach as a cleanup, and a spy is a
// function.
beforeEach(() => void vi.spyOn(VelToast, 'toast').mockImplementation(() => {}));

it('leaves it to the page to say that a list was refused', async () => {
  const done = vi.fn();
  services.refuse('/myRead', '1', '稍后再试');
  await MineStore.myReadPostRequest(1, 10, 2, EXPERT_POSTS, done);
  services.refuse('/myCollect', '1', '请先登录');
  await MineStore.requestMYCollectPostListWithCallBack(1, 10, undefined, done);
  expect(VelToast.toast).not.toHaveBeenCalled();

  // An answer without a list is an empty one.
  services.succeed('/newspaperList', {});
  // Success without rows gives true and [], where the refusals give false and [].
  await MineStore.myNewspaperListRequest(3, 10, 2, done);
  expect(done.mock.calls).toEqual([
    [false, []],
    [false, []],
    [true, []],
  ]);
  // The forum id passed as undefined goes out as an empty text, by the parameter's default.
  expect(services.sent().map(({ body }) => body)).toEqual([
    { page: 1, size: 10, recentFlag: 2, forumId: 'userPublic,recommend' },
    { page: 1, size: 10, forumId: '' },
    { page: 3, size: 10, recentFlag: 2 },
  ]);
});
