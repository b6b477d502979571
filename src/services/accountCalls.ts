/** The calls around signing in. Passwords leave the device only as digests, with a fresh salt for every request. */
import { encryptPassword, generateSalt } from '@/lib/digests';
import type { Failure, RequestCallback } from '@/lib/records';

import { entryUrl } from './apiTable';
import { ask, request } from './client';
import { http } from './http';

const CLIENT_TYPE = 'C_APP';

const codeRequest =
  (name: 'sendCode' | 'registerSendCode' | 'resetPwdSendCode' | 'changeMobileSendCode') =>
  (mobileCountryCode: string, mobile: string, ipInfo: string) =>
    request(name, { clientType: CLIENT_TYPE, mobileCountryCode, mobile, ipInfo });

export const registerSendCode = codeRequest('registerSendCode');
export const resetPwdSendCode = codeRequest('resetPwdSendCode');
export const changeMobileSendCode = codeRequest('changeMobileSendCode');

/** Gives nothing when the request itself failed. */
export const sendCode = (...args: Parameters<typeof registerSendCode>) =>
  codeRequest('sendCode')(...args).catch((): undefined => undefined);

export const mobileLoginVerify = (token: string, authCode: string, ipInfo: string) =>
  request('mobileLoginVerify', { clientType: CLIENT_TYPE, token, authCode, ipInfo });

export const resetPwdVerify = (token: string, authCode: string, ipInfo: string) =>
  request('resetPwdVerify', { clientType: CLIENT_TYPE, token, authCode, ipInfo });

export function mobileLoginPassword(mobileCountryCode: string, mobile: string, password: string, ipInfo: string) {
  const code = mobileCountryCode.startsWith('+') ? mobileCountryCode : `+${mobileCountryCode}`;
  const proof = passwordProof(code + mobile.replace(/^0+/, ''), password);
  return request('mobileLoginPassword', {
    clientType: CLIENT_TYPE,
    mobileCountryCode,
    mobile,
    salt: proof.salt,
    secret: proof.secret,
    ipInfo,
  });
}

export function registerAccount(
  token: string,
  authCode: string,
  password: string,
  nickname: string,
  regPromotionCode: string,
  ipInfo: string,
) {
  const { digest, salt, secret } = passwordProof(token, password);
  return request('register', {
    clientType: CLIENT_TYPE,
    token,
    authCode,
    sha1Password: digest,
    sha1VerifyPassword: digest,
    salt,
    secret,
    nickname,
    regPromotionCode,
    ipInfo,
  });
}

export function resetPwd(token: string, password: string, ipInfo: string) {
  const { digest, salt, secret } = passwordProof(token, password);
  return request('resetPwd', {
    clientType: CLIENT_TYPE,
    token,
    sha1NewPwd: digest,
    sha1VertifyNewPwd: digest,
    salt,
    secret,
    ipInfo,
  });
}

export function updatePwd(userId: string, oldPassword: string, newPassword: string) {
  const { digest, salt, secret } = passwordProof(userId, newPassword);
  return request('updatePwd', {
    sha1OriginalPwd: encryptPassword(oldPassword),
    sha1NewPwd: digest,
    sha1VertifyNewPwd: digest,
    salt,
    secret,
  });
}

/** The service knows the password's digest and recomputes the secret from it. */
function passwordProof(identity: string, password: string) {
  const digest = encryptPassword(password);
  const salt = generateSalt();
  return { digest, salt, secret: encryptPassword(salt + identity + digest) };
}

/** Changes of the own record. Each answers with the whole record. */
export const changeMobileVerify = (token: string, authCode: string, ipInfo: string) =>
  request('changeMobileVerify', { token, authCode, clientType: CLIENT_TYPE, ipInfo });
export const updateNickname = (nickname: string) => request('updateNickname', { nickname });
export const updateMemo = (memo: string) => request('updateMemo', { memo });
export const updateAvatar = (avatar: string) => request('updateAvatar', { avatar });

/** The pictures that the site offers as avatars. */
export async function loadAvatars() {
  const paths = await http(entryUrl('requestAvatarList'));
  if (!Array.isArray(paths)) throw new Error('No list of avatars');
  return paths.filter(path => typeof path === 'string');
}

export async function getMyPromoter() {
  const outcome = await ask('myPromoter');
  return outcome.ok ? outcome.data : undefined;
}

export const searchUserByPromotionCode = async (promotionCode: string) =>
  (await request('searchUserByPromotionCode', { promotionCode })).data;

export async function bindPromoter(promotionCode: string, done: RequestCallback<object, Failure>) {
  const outcome = await ask('bindPromoter', { promotionCode });
  if (outcome.ok) done(true, {});
  else done(false, outcome.failure);
}
