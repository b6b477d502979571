/*
 * Checks how the session store begins, keeps and ends a session while the services are faked. The
 * tests work on the one shared store and on storage, so each starts from a signed-out state.
 * Several depend on order: a delayed reply is held back, the store changes meanwhile, and only
 * then is the reply released, to show that an outdated record is dropped.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import { encryptPassword } from '@/lib/digests';
import { updateNickname } from '@/services/accountCalls';
import { load, save } from '@/services/storage';
import { delayed, fakeServices } from '@/testing/fakeServices';

import { UserStore } from './UserStore';

const services = fakeServices();

// Signing out empties the user id and the record, but the last used phone stays from test to test.
beforeEach(() => UserStore.logOut());

it('signs in with a digest that the service can recompute, and keeps the tokens before the session begins', async () => {
  services.succeed('/biz/login/mobileLogin', {
    accessToken: 'T',
    refreshToken: 'F',
    userId: '7',
    userInfo: { stars: 3 },
  });
  const done = vi.fn();
  await UserStore.mobileLoginPassword('86', '0138', 'abc123', done);

  expect(done).toHaveBeenCalledExactlyOnceWith(true, {});
  expect(UserStore).toMatchObject({ isLogin: true, userId: '7', stars: 3, lastUsedPhone: '0138' });
  expect(await load('accessToken')).toBe('T');
  const [{ body } = { body: {} as Record<string, unknown> }] = services.sent('/biz/login/mobileLogin');
  expect(body).toMatchObject({ mobileCountryCode: '86', mobile: '0138' });
  // The number is hashed with its country code and without the leading zero: "86" and "0138"
  // become "+86138". The password goes in as a digest of its own, after the salt that is sent
  // along.
  expect(body.secret).toBe(encryptPassword(`${String(body.salt)}+86138${encryptPassword('abc123')}`));
  expect(JSON.stringify(body)).not.toContain('abc123');
});

it('ends an earlier session when the service refuses a sign-in, but not when it does not answer', async () => {
  const done = vi.fn();
  UserStore.logIn();
  // No reply is set up for this path yet, so the call ends unanswered and the session has to
  // survive.
  await UserStore.mobileLoginVerify('t', '000000', done);
  expect(UserStore.isLogin).toBe(true);

  services.refuse('/biz/login/mobileLoginVerify', '729', '验证码错误');
  await UserStore.mobileLoginVerify('t', '000000', done);
  expect(done).toHaveBeenLastCalledWith(false, expect.objectContaining({ errCode: '729' }));
  expect(UserStore).toMatchObject({ isLogin: false, userInfo: {} });
});

it('forgets a token that no longer holds, and an own record that comes after signing out', async () => {
  await save('accessToken', 'stale');
  // The store is a guest here, and only then does a refused own record end the session and clear
  // the stored token.
  services.refuse('/biz/user/self', '10033');
  await UserStore.requestInfo();
  expect(await load('accessToken')).toBeNull();

  const slow = delayed<object>();
  services.answer('/biz/user/self', slow.answer);
  const asked = UserStore.requestInfo();
  // Signing out has to come between the request and its reply. It raises the store's change count,
  // so the record that arrives afterwards no longer counts as current.
  UserStore.logOut();
  slow.give({ success: true, data: { userId: '7' } });
  await asked;
  expect(UserStore.isLogin).toBe(false);
});

it('signs out with whatever the service answers, but not without an answer', async () => {
  UserStore.logIn();
  const done = vi.fn();
  await UserStore.logoutAction(done);
  expect(done).toHaveBeenLastCalledWith(false);
  expect(UserStore.isLogin).toBe(true);

  // A bare HTTP status is a failure without a readable reply, yet it proves that the service was
  // reached, and that is enough to sign out.
  services.answer('/biz/login/exit', { status: 401 });
  await UserStore.logoutAction(done);
  expect(done).toHaveBeenLastCalledWith(true);
  expect(UserStore.isLogin).toBe(false);
});

it.each([
  ['a payment', () => UserStore.setBalance({ score: 40 }), { nickname: '旧', points: 40, stars: 5 }],
  ['an edit', () => UserStore.changeInfo(() => updateNickname('新')), { nickname: '新', points: 7, stars: 0 }],
])('keeps what %s brings, whatever an earlier request answers', async (_, change, expected) => {
  UserStore.setUserInfo({ nickname: '旧', stars: 5, score: 100 });
  const slow = delayed<object>();
  services.answer('/biz/user/self', slow.answer);
  services.succeed('/biz/user/updateNickname', { name: '新', star: 0, integral: 7 });
  const asked = UserStore.requestInfo();
  await change();
  slow.give({ success: true, data: { nickname: '旧', score: 100 } });
  await asked;
  expect(UserStore).toMatchObject(expected);
});

it('keeps the own record when an edit answers none', async () => {
  UserStore.setUserInfo({ nickname: '旧' });
  // A successful edit without data must not empty the record that is held.
  services.succeed('/biz/user/updateNickname', null);
  await UserStore.changeInfo(() => updateNickname('新'));
  expect(UserStore).toMatchObject({ nickname: '旧', inviteCode: '' });
});
