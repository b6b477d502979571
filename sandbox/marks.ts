import type { Context } from 'hono';

import { people, type Person } from './people';
import { chance } from './random';

/** Who has marked what, and when: a list of targets for each person, a count of people for each target. */
class Marks {
  private marks = new Map<string, Map<string, number>>();

  add(userId: string, target: string, time = Date.now()) {
    const own = this.marks.get(userId) ?? new Map<string, number>();
    this.marks.set(userId, own.set(target, time));
  }

  remove(userId: string, target: string) {
    this.marks.get(userId)?.delete(target);
  }

  /** Gives whether the target is marked now. */
  toggle(userId: string, target: string) {
    const marked = !this.has(userId, target);
    if (marked) this.add(userId, target);
    else this.remove(userId, target);
    return marked;
  }

  has = (userId: string | undefined, target: string) => !!userId && !!this.marks.get(userId)?.has(target);

  /** What a person has marked, the latest first. */
  of(userId: string) {
    const own = [...(this.marks.get(userId) ?? [])].sort(([, a], [, b]) => b - a);
    return own.map(([target, time]) => ({ target, time }));
  }

  /** Who has marked a target. */
  by = (target: string) => [...this.marks].filter(([, own]) => own.has(target)).map(([userId]) => userId);

  timeOf = (userId: string, target: string) => this.marks.get(userId)?.get(target);

  count = (target: string) => this.by(target).length;
}

/** Likes, favourites and visits by `targetOf`; follows by user id. */
export const likes = new Marks();
export const favourites = new Marks();
export const follows = new Marks();
export const visits = new Marks();

/** A post, a newspaper and a comment may have the same id: the flag tells them apart. */
export const targetOf = (flag: string, id: string) => `${flag}:${id}`;

/** Guests are known by their device. */
export const visitorOf = (caller: Person | undefined, { req }: Context) =>
  caller?.userId ?? `guest ${req.header('cid')}`;

/**
 * What a question about two people means: "1" is whether the first follows the second, "2" is whether the second
 * follows the first.
 */
export type Direction = '1' | '2';

/** "2" when both follow each other, "1" when only the follower that `direct` asks for does, else "0". */
export function relationFlag(userId = '', otherId: string, direct: Direction = '1') {
  const [there, back] = [follows.has(userId, otherId), follows.has(otherId, userId)];
  if (!(direct === '2' ? back : there)) return '0';
  return there && back ? '2' : '1';
}

const DAY = 86_400_000;
const begun = Date.now();
const followSince = (userId: string, other: string) =>
  follows.add(userId, other, begun - Math.round(chance(`${userId} since ${other}`).next() * 400 * DAY));

/** The followers that people have from the start: the more active a person is, the more of them. */
for (const { userId } of people) {
  const { happens } = chance(`follows of ${userId}`);
  for (const other of people) {
    if (other.userId !== userId && happens(0.1 + other.level / 30)) followSince(userId, other.userId);
  }
}

/**
 * Some members get a certain number of followers, so that one can see lists that end with a full page, and one that
 * doesn't.
 */
for (const [userId, wanted] of [
  ['1001', 23],
  ['1003', 20],
  ['1007', 10],
] as const) {
  const fans = follows.by(userId);
  const others = people.map(person => person.userId).filter(each => each !== userId && !fans.includes(each));
  for (const fan of fans.slice(wanted)) follows.remove(fan, userId);
  for (const other of others.slice(0, Math.max(0, wanted - fans.length))) followSince(other, userId);
}
