/** The calls around signing in. Passwords leave the device only as digests, with a fresh salt for every request. */
import { encryptPassword, generateSalt } from '@/lib/digests';
import { list, text } from '@/lib/read';

import { entryUrl } from './apiTable';
import { ask, attempt, request } from './client';
import { http } from './http';

const CLIENT_TYPE = 'C_APP';

const codeRequest =
  (name: 'sendCode' | 'registerSendCode' | 'resetPwdSendCode' | 'changeMobileSendCode') =>
  (mobileCountryCode: string, mobile: string, ipInfo: string) =>
    request(name, { clientType: CLIENT_TYPE, mobileCountryCode, mobile, ipInfo });

export const registerSendCode = codeRequest('registerSendCode');
export const resetPwdSendCode = codeRequest('resetPwdSendCode');

type CodeRequest = Parameters<typeof registerSendCode>;

export const sendCode = (...phone: CodeRequest) => attempt(codeRequest('sendCode')(...phone));
export const changeMobileSendCode = (...phone: CodeRequest) => attempt(codeRequest('changeMobileSendCode')(...phone));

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

/** Changes of the user's own record. Each answers with the whole record. */
export const changeMobileVerify = (token: string, authCode: string, ipInfo: string) =>
  request('changeMobileVerify', { token, authCode, clientType: CLIENT_TYPE, ipInfo });
export const updateNickname = (nickname: string) => request('updateNickname', { nickname });
export const updateMemo = (memo: string) => request('updateMemo', { memo });
export const updateAvatar = (avatar: string) => request('updateAvatar', { avatar });

/** The pictures that the site offers as avatars: a bare list, without the frame of other answers. */
export const loadAvatars = () =>
  attempt(
    http(entryUrl('requestAvatarList')).then(answer => {
      const paths = list(text)(answer);
      return { success: !!paths, data: paths };
    }),
  );

export const getMyPromoter = () => ask('myPromoter');
export const searchUserByPromotionCode = (promotionCode: string) => ask('searchUserByPromotionCode', { promotionCode });
export const bindPromoter = (promotionCode: string) => ask('bindPromoter', { promotionCode });
