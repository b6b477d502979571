/** The people of the community while the sandbox runs, and who of them is signed in. */
import { createHmac, randomUUID } from 'node:crypto';

import { encryptPassword } from '@/lib/digests';
import type { LoginResult, UserInfo } from '@/lib/records';

import { NEWCOMERS } from './seeds/newcomers';
import { PEOPLE, READERS, type Seed } from './seeds/people';

export type Person = Seed & {
  countryCode: string;
  /** Passwords are never sent, only their digests. */
  passwordDigest: string;
  /** Digits only: the app takes no others. */
  promotionCode: string;
  /** When they registered. It is 0 for everybody who was here before the sandbox started, and only they have a past. */
  joinedAt: number;
};

export const people: Person[] = [];

export const personOfId = (userId?: string) => people.find(person => person.userId === userId);
export const personOfPromotionCode = (code: string) => people.find(({ promotionCode }) => promotionCode === code);
export const personOfPhone = (countryCode: string, mobile: string) =>
  people.find(person => phoneKey(person.countryCode, person.mobile) === phoneKey(countryCode, mobile));

/** The same text for the same phone, however its number was typed. */
export const phoneKey = (countryCode: string, mobile: string) =>
  `+${countryCode.replace(/^\+/, '')}${mobile.replace(/^0+/, '')}`;

export function addPerson(seed: Seed, countryCode: string, passwordDigest: string, joinedAt = 0): Person {
  const person = {
    ...seed,
    countryCode,
    passwordDigest,
    promotionCode: String(87000 + Number(seed.userId)),
    joinedAt,
  };
  people.push(person);
  return person;
}

for (const seed of [...PEOPLE, ...READERS, ...NEWCOMERS]) addPerson(seed, '86', encryptPassword('abc123'));

/** The app has badges for nine levels: whoever has passed them all keeps the last. */
export const vipLevelOf = ({ level }: Person) => Math.min(level, 9);

/** Everybody who brought a person here, from the first one down to the person. */
export function pathOf(person: Person): string[] {
  const promoter = personOfId(person.promoterId);
  return [...(promoter ? pathOf(promoter) : ['1']), person.userId];
}

/** The record that people get of themselves. */
export const ownRecord = (person: Person): UserInfo => ({
  userId: person.userId,
  nickname: person.nickname,
  avatar: person.avatar,
  level: vipLevelOf(person),
  stars: person.stars,
  star: person.stars,
  starBalance: person.stars,
  score: person.score,
  myPromotionCodeList: [person.promotionCode],
  userMemo: person.userMemo,
  mobile: person.mobile,
  userPath: pathOf(person),
});

/**
 * A session's token names its user and carries a signature, so that it still holds when the sandbox starts anew. Only
 * the sessions that have ended are kept.
 */
const ended = new Set<string>();
/** The sessions that have been used since the start. */
const used = new Map<string, string>();
const signatureOf = (text: string) =>
  createHmac('sha256', 'sandbox sessions').update(text).digest('base64url').slice(0, 24);

export function startSession(person: Person): LoginResult {
  const session = `${person.userId}.${randomUUID().slice(0, 8)}`;
  const accessToken = `${session}.${signatureOf(session)}`;
  return { accessToken, refreshToken: signatureOf(accessToken), userId: person.userId, userInfo: ownRecord(person) };
}

export function endSession(token: string) {
  ended.add(token);
  used.delete(token);
}

/** Whether somebody uses the app as this person. */
export const isSignedIn = (userId?: string) => [...used.values()].includes(userId ?? '');

export function personOfToken(token = '') {
  const [userId, number, signature] = token.split('.');
  const holds = !ended.has(token) && signature === signatureOf(`${userId}.${number}`);
  const person = holds ? personOfId(userId) : undefined;
  if (person) used.set(token, person.userId);
  return person;
}
