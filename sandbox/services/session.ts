/** Signing in and out, registration, passwords, and the SMS codes for all of them. */
import { randomUUID } from 'node:crypto';

import { encryptPassword } from '@/lib/digests';

import { business, forMembers, ok, refuse } from '../calls';
import { beijingText } from '../times';
import {
  addPerson,
  endSession,
  ownRecord,
  people,
  type Person,
  personOfPhone,
  personOfPromotionCode,
  phoneKey,
  startSession,
} from '../people';
import { book } from '../purse';
import { AVATARS } from '../seeds/people';

type Phone = { mobileCountryCode: string; mobile: string };
type CodeEntry = { token: string; authCode: string };

/** Every SMS brings this code. */
const SMS_CODE = '123456';
/**
 * Kept in milliseconds for comparison with Date.now(). The client is told the same span in
 * seconds, 300.
 */
const CODE_LIFE = 5 * 60_000;
/** The points with which everybody begins. */
const GIFT = 100;

/**
 * Naming the purpose keeps a token from one flow out of another: a 'login' token finds nothing
 * when 'reset' is asked for. 'newPassword' marks the second token of a password reset, which is
 * used without an SMS code.
 */
type Purpose = 'login' | 'register' | 'reset' | 'newPassword' | 'changeMobile';
/** The codes under way. Each belongs to one phone and one purpose. */
const codes = new Map<string, Phone & { purpose: Purpose; sentAt: number }>();

/**
 * The client gets only the token and must send it back with the code. Purpose and time are set
 * after the spread, so when an older entry is passed in as the phone, its own purpose and age are
 * replaced.
 */
function sendCode(purpose: Purpose, phone: Phone) {
  const token = randomUUID();
  codes.set(token, { ...phone, purpose, sentAt: Date.now() });
  return ok({ token, expiresIn: CODE_LIFE / 1000 });
}

/**
 * An unknown token, one for another purpose and one that is five minutes old or more all give
 * undefined, so the callers answer all three as expired. Nothing is deleted here; the handlers do
 * that once a token has served.
 */
const codeOf = (purpose: Purpose, token: string) => {
  const code = codes.get(token);
  return code?.purpose === purpose && Date.now() - code.sentAt < CODE_LIFE ? code : undefined;
};

const signIn = (person: Person) => ok(startSession(person));
const expired = () => refuse('10030', '验证码已过期，请重新获取');
const wrongProof = () => refuse('10102', '请求校验失败，请重试');
const unknownPhone = () => refuse('10114', '该手机号未注册，请先注册');

/** Whether a request was made by somebody who knows the password's digest. */
const proves = (secret: string, salt: string, identity: string, digest: string) =>
  secret === encryptPassword(salt + identity + digest);

business('/biz/login/mobileLoginSendCode', (phone: Phone) =>
  personOfPhone(phone.mobileCountryCode, phone.mobile) ? sendCode('login', phone) : unknownPhone(),
);

// The phone comes from the stored entry, not from the request, so the token alone decides who
// signs in. It is deleted only after the code has matched, so a mistyped code can be corrected
// with the same token.
business('/biz/login/mobileLoginVerify', ({ token, authCode }: CodeEntry) => {
  const code = codeOf('login', token);
  const person = code && personOfPhone(code.mobileCountryCode, code.mobile);
  if (!person) return expired();
  if (authCode !== SMS_CODE) return refuse('729', '验证码错误');
  codes.delete(token);
  return signIn(person);
});

// The request carries no digest, only a salt and a secret made from it. The secret is computed
// again here from the salt, the phone key and the stored digest, in that order. The client must
// build the key exactly as phoneKey does, or the right password fails too.
business('/biz/login/mobileLogin', (body: Phone & { salt: string; secret: string }) => {
  const person = personOfPhone(body.mobileCountryCode, body.mobile);
  if (!person) return unknownPhone();
  const identity = phoneKey(body.mobileCountryCode, body.mobile);
  return proves(body.secret, body.salt, identity, person.passwordDigest)
    ? signIn(person)
    : refuse('10101', '密码错误，请重新输入');
});

forMembers('/biz/login/exit', (_, user, context) => {
  endSession(context.req.header('token')!);
  return ok();
});

// The reverse of the sign-in rule: a code goes only to a number that nobody has.
business('/biz/user/registerSendCode', (phone: Phone) =>
  personOfPhone(phone.mobileCountryCode, phone.mobile)
    ? refuse('10029', '该手机号已注册，请直接登录')
    : sendCode('register', phone),
);

type Registration = CodeEntry & {
  sha1Password: string;
  sha1VerifyPassword: string;
  salt: string;
  secret: string;
  nickname: string;
  regPromotionCode?: string;
};

// Every check comes before the first change, so a refusal leaves the token valid and the list of
// people as it was. No user id exists yet, so the token serves as the identity in the proof.
business('/biz/user/register', (body: Registration) => {
  const code = codeOf('register', body.token);
  if (!code) return expired();
  if (body.authCode !== SMS_CODE) return refuse('10031', '验证码不正确');
  if (body.sha1Password !== body.sha1VerifyPassword) return refuse('10100', '两次输入的密码不一致');
  if (!proves(body.secret, body.salt, body.token, body.sha1Password)) return wrongProof();
  // Asked again because somebody else may have registered the number since the code was sent.
  if (personOfPhone(code.mobileCountryCode, code.mobile)) return refuse('10029', '该手机号已注册，请直接登录');
  // An empty nickname never counts as taken; a name made from the user id replaces it below.
  if (people.some(({ nickname }) => body.nickname && nickname === body.nickname))
    return refuse('10103', '昵称已被使用');
  const promoter = body.regPromotionCode ? personOfPromotionCode(body.regPromotionCode) : undefined;
  if (body.regPromotionCode && !promoter) return refuse('10104', '邀请码不存在');

  codes.delete(body.token);
  // Relies on the list not being empty and on its last entry having the highest id: after '1040'
  // comes '1041'.
  const userId = String(Number(people.at(-1)!.userId) + 1);
  const avatar = AVATARS[Number(userId) % AVATARS.length]!;
  const beginner = { level: 1, score: 0, stars: 0, userMemo: '', avatar };
  // Without a promoter this is undefined, which adds nothing when spread into the seed. The slice
  // keeps the date alone, "2026-12-22" of "2026-12-22 21:32:00".
  const promotion = promoter && { promoterId: promoter.userId, bindDate: beijingText(Date.now()).slice(0, 10) };
  const seed = { ...beginner, ...promotion, userId, nickname: body.nickname || `彩友${userId}`, mobile: code.mobile };
  const person = addPerson(seed, code.mobileCountryCode, body.sha1Password, Date.now());
  // The score starts at 0 and the gift is booked, so that it has a line in the ledger. The person
  // must have been added before.
  book(person, 'score', GIFT, '新人注册奖励');
  return signIn(person);
});

business('/biz/user/resetPwdSendCode', (phone: Phone) =>
  personOfPhone(phone.mobileCountryCode, phone.mobile) ? sendCode('reset', phone) : unknownPhone(),
);

/** The right code brings a second token, which allows a new password. */
business('/biz/user/resetPwdVerify', ({ token, authCode }: CodeEntry) => {
  const code = codeOf('reset', token);
  if (!code) return expired();
  if (authCode !== SMS_CODE) return refuse('10031', '验证码不正确');
  codes.delete(token);
  // The entry itself is passed on as the phone, and the new token gets five minutes of its own.
  return sendCode('newPassword', code);
});

type NewPassword = { sha1NewPwd: string; sha1VertifyNewPwd: string; salt: string; secret: string };

// The token is given up only when the password was really set, so two passwords that differ can be
// corrected without another SMS.
business('/biz/user/resetPwd', (body: NewPassword & { token: string }) => {
  const code = codeOf('newPassword', body.token);
  const person = code && personOfPhone(code.mobileCountryCode, code.mobile);
  if (!person) return expired();
  const reply = setPassword(person, body.token, body);
  if (reply.success) codes.delete(body.token);
  return reply;
});

forMembers('/biz/user/updatePwd', (body: NewPassword & { sha1OriginalPwd: string }, user) =>
  body.sha1OriginalPwd === user.passwordDigest ? setPassword(user, user.userId, body) : refuse('10105', '原密码错误'),
);

/**
 * Shared by the reset and the change of a password. They differ in the identity that the proof
 * contains: the token for a reset, the user id for a signed-in member. The digest is replaced only
 * after both checks.
 */
function setPassword(person: Person, identity: string, { sha1NewPwd, sha1VertifyNewPwd, salt, secret }: NewPassword) {
  if (sha1NewPwd !== sha1VertifyNewPwd) return refuse('10100', '两次输入的密码不一致');
  if (!proves(secret, salt, identity, sha1NewPwd)) return wrongProof();
  person.passwordDigest = sha1NewPwd;
  return ok();
}

// A member may ask for a code to the current number or to a free one; only a number of somebody
// else is refused.
forMembers('/biz/user/currentMobileSendCode', (phone: Phone, user) => {
  const owner = personOfPhone(phone.mobileCountryCode, phone.mobile);
  return owner && owner !== user ? refuse('10106', '该手机号已绑定其他账号') : sendCode('changeMobile', phone);
});

forMembers('/biz/user/changeMobileVerify', ({ token, authCode }: CodeEntry, user) => {
  const code = codeOf('changeMobile', token);
  if (!code) return expired();
  if (authCode !== SMS_CODE) return refuse('10031', '验证码不正确');
  codes.delete(token);
  // The new number is the one stored with the code, whatever else the request says. The person's
  // field is called countryCode, so the entry can't be copied over as it is.
  Object.assign(user, { countryCode: code.mobileCountryCode, mobile: code.mobile });
  return ok(ownRecord(user));
});
