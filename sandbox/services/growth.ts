/** Checking in, levels, medals, rankings, and who came by whose invitation. */
import type { RankingEntry } from '@/lib/records';

import { business, forMembers, ok, pageOf, refuse, value } from '../calls';
import { beijingText } from '../times';
import { follows } from '../marks';
import { medalsOf } from '../medals';
import { pathOf, people, type Person } from '../people';
import { book } from '../purse';
import { DAY_POINTS, LEVEL_ENDS, MEDALS, TASKS } from '../seeds/growth';

const DAY = 86_400_000;
/**
 * The first ten characters of the text are its date, so days can be compared as strings, also with
 * a `bindDate`.
 */
const dayOf = (time: number) => beijingText(time).slice(0, 10);

/** The latest check-ins: the day, and how many days in a row there were. The demo member has a streak from the start. */
const checkins = new Map([['1001', { day: dayOf(Date.now() - DAY), days: 3 }]]);

function streakOf({ userId }: Person) {
  const { day, days } = checkins.get(userId) ?? { day: '', days: 0 };
  const isCheckedIn = day === dayOf(Date.now());
  // A streak lives on if the last check-in was today or yesterday. With 3 days up to yesterday the
  // result is 3 and not checked in; with a gap of one whole day it is 0, although the stored
  // record still says 3.
  return { isCheckedIn, days: isCheckedIn || day === dayOf(Date.now() - DAY) ? days : 0 };
}

forMembers('/biz/checkinpage/config', (_, user) => {
  const { isCheckedIn, days } = streakOf(user);
  return ok({
    isCheckedIn,
    continuousCheckInDays: days,
    checkinConfigList: DAY_POINTS.map(points => ({ value: points })),
    taskConfigList: TASKS,
  });
});

forMembers('/biz/checkinpage/checkin', (_, user) => {
  const { isCheckedIn, days } = streakOf(user);
  // Without this refusal a second call on the same day would lengthen the streak and book the
  // points again.
  if (isCheckedIn) return refuse('10301', '今天已经签到过了');
  checkins.set(user.userId, { day: dayOf(Date.now()), days: days + 1 });
  // `days` is the streak before today, which makes it the index of today's points: after 3 days
  // the fourth entry is paid. Beyond the end of the list the last entry is paid each day.
  book(user, 'score', DAY_POINTS[Math.min(days, DAY_POINTS.length - 1)]!, '每日签到');
  return ok();
});

forMembers('/biz/vip/myVip', (_, { level, score }) => {
  // There is one level more than there are ends, since the top level has none. With five ends the
  // top is 6: level 2 reads the second end, while level 6 finds none and is shown the last.
  const maxVip = LEVEL_ENDS.length + 1;
  return ok({
    userCurrentVip: Math.min(level, maxVip),
    maxVip,
    userCurrentScore: score,
    theScoreOfNextVipLevel: LEVEL_ENDS[level - 1] ?? LEVEL_ENDS.at(-1),
  });
});

forMembers('/biz/userMedal/page', (_, user) => {
  const own = medalsOf(user);
  // Medals are matched as objects, so `medalsOf` must return the very ones listed in `MEDALS`;
  // equal copies would all get the flag 0.
  const withFlag = (medal: (typeof own)[number]) => ({ ...medal, flag: own.includes(medal) ? 1 : 0 });
  const groups = MEDALS.map(({ type, list }) => ({ type, list: list.map(withFlag) }));
  // A group in which the member has no medal stays, with an empty list.
  const myGroups = groups.map(({ type, list }) => ({ type, list: list.filter(({ flag }) => flag) }));
  return ok({ platformGroups: groups, myGroups, myAll: own.map(withFlag) });
});

/** Those whom a member has invited, and those whom these have invited in turn. */
const customersOf = (user: Person) => people.filter(({ promoterId }) => promoterId === user.userId);
/**
 * Direct invitees are left out first, so nobody is in both groups. The last step of a person's
 * path is cut off before the member is looked for in it.
 */
const otherCustomersOf = (user: Person) =>
  people.filter(person => person.promoterId !== user.userId && pathOf(person).slice(0, -1).includes(user.userId));

const groups = [
  ['my', customersOf],
  ['other', otherCustomersOf],
] as const;

// Both groups get the same two calls under their own names, such as `myCustomerCnt` and
// `otherCustomerCnt`.
for (const [name, customers] of groups) {
  forMembers(`/biz/user/${name}CustomerCnt`, (_, user) => {
    const all = customers(user);
    return ok({ dailyCnt: all.filter(({ bindDate }) => bindDate === dayOf(Date.now())).length, totalCnt: all.length });
  });

  type Wanted = { page?: number; size?: number; nickname?: string };
  forMembers(`/biz/user/${name}CustomerList`, ({ nickname = '', ...page }: Wanted, user) => {
    // Filtering makes a new array, so sorting it doesn't reorder `people`. The sort needs a
    // `bindDate` for everyone found, that is, for everybody who came by an invitation.
    const found = customers(user)
      .filter(person => person.nickname.includes(nickname))
      .sort((a, b) => b.bindDate!.localeCompare(a.bindDate!));
    return pageOf(found, page, person => ({
      userId: person.userId,
      nickname: person.nickname,
      avatar: person.avatar,
      cnt: customersOf(person).length,
      bindDate: person.bindDate,
    }));
  });
}

type Kind = 'score' | 'heat' | 'fans';
/**
 * The order matters: `rankingInfo` works out the kind from a ranking's number.
 */
const KINDS: Kind[] = ['score', 'heat', 'fans'];
/** The part of all points, followers and heat that counts for each period. */
const PERIODS = { day: 0.01, week: 0.06, month: 0.25, all: 1 };
type Period = keyof typeof PERIODS;

/** Whoever has nothing to show is in no ranking. */
function rankingOf(kind: Kind, period: Period) {
  const entries = people.map((person): Required<RankingEntry> => {
    // Rounding down can empty a short period: 250 points count as 2 for a day, but 50 count as 0,
    // which keeps that person out of the day's ranking by score.
    const part = (count: number) => Math.floor(count * PERIODS[period]);
    const fans = follows.count(person.userId);
    const { userId, nickname, avatar, score, level } = person;
    return { userId, nickname, avatar, score: part(score), fans: part(fans), heat: part(fans * 320 + level * 75) };
  });
  return entries.filter(entry => entry[kind]).sort((a, b) => b[kind] - a[kind]);
}

// Kind and period are checked before the casts, so other words in the path give undefined. The
// result is an object keyed by position, starting at 1.
value('/:site/user/ranking/:kind/:period', ({ kind, period }) =>
  KINDS.includes(kind as Kind) && period in PERIODS
    ? Object.fromEntries(rankingOf(kind as Kind, period as Period).map((entry, index) => [index + 1, entry]))
    : undefined,
);

/** The twelve rankings by their numbers, four for each kind. */
business('/biz/userRanking/rankingInfo', ({ keys = [], userId }: { keys?: (string | number)[]; userId: string }) => {
  const periods = Object.keys(PERIODS) as Period[];
  const places = keys.map(key => {
    // Numbers run through the periods of one kind before the next kind begins. Key 6 gives 6 / 4,
    // rounded down to 1, for heat, and the remainder 2 for the month. A key of 12 or more, or one
    // that isn't a number, finds no kind and is answered with null.
    const kind = KINDS[Math.floor(Number(key) / periods.length)];
    if (!kind) return [key, null];
    const ranking = rankingOf(kind, periods[Number(key) % periods.length]!);
    const index = ranking.findIndex(entry => entry.userId === String(userId));
    // Somebody outside the ranking gets position -1 and value 0.
    return [key, { position: index < 0 ? -1 : index + 1, value: ranking[index]?.[kind] ?? 0 }];
  });
  return ok(Object.fromEntries(places));
});
