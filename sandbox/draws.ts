/**
 * The draws of all lotteries, as plain functions of a given time (in milliseconds): numbers follow from lottery and date,
 * so every draw day has its draw, and a test that sets the browser's clock can answer from the same functions.
 */
import type { CurrentDrawInfo, DrawCalendar, GameTypeRecord, IssueDrawResult, LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import type { Sent } from './calls';
import { chance } from './random';
import { BEIJING, beijingText, beijingYear } from './times';

type Lottery = GameTypeRecord & {
  /** Draw days, Sunday being 0. */
  weekdays: number[];
  /** When the first ball starts to roll, in Beijing. */
  time: string;
};

const DAILY = [0, 1, 2, 3, 4, 5, 6];
const lottery = (
  gameType: number,
  gameTypeCode: LotteryTypeCode,
  shortName: string,
  longName: string,
  time: string,
  weekdays = DAILY,
): Lottery => ({
  gameType,
  gameTypeCode,
  gameTypeName: shortName,
  gameTypeShortName: shortName,
  gameTypeLongName: longName,
  time,
  weekdays,
});

export const lotteries = [
  lottery(1, 'a6', '澳彩', '澳门六合彩', '21:32'),
  lottery(2, 'hk6', '港彩', '香港六合彩', '21:30', [2, 4, 6]),
  lottery(3, 'xa6', '新澳', '新澳门六合彩', '21:32'),
  lottery(6, 'tw6', '台彩', '台湾六合彩', '21:32', [1, 3, 6]),
  lottery(4, 'sg6', '新彩', '新加坡六合彩', '21:32'),
  lottery(5, 'kl8', '快乐八', '快乐八', '21:30'),
];

/** The first year whose draws are kept. */
export const FIRST_YEAR = 2020;

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** The first ball falls 20 seconds after the start, each further one 45 seconds later: all are there after five minutes. */
const FIRST_BALL = 20_000;
const BALL_INTERVAL = 45_000;
/** How long a draw takes. */
export const BALLS_FALL = FIRST_BALL + 6 * BALL_INTERVAL;
const NOT_YET = '-';

/** One draw, whether it is over, running or still to come. */
export type Draw = {
  year: number;
  /** Its place among the year's draws, from 1 on. */
  place: number;
  /** The whole issue number, year first. */
  issue: number;
  /** Beijing date, "2026-12-22". */
  date: string;
  start: number;
  /** Seven numbers of two digits, the special one last. */
  numbers: string[];
};

export const lotteryOf = (code: LotteryTypeCode) => lotteries.find(({ gameTypeCode }) => gameTypeCode === code);
/** By the number that requests carry; the first lottery stands in for an unknown one. */
export const lotteryOfType = (gameType?: number | string) =>
  lotteries.find(lottery => lottery.gameType === Number(gameType)) ?? lotteries[0]!;

/** Days are counted from 1970-01-01 on. */
const dateOf = (day: number) => new Date(day * DAY).toISOString().slice(0, 10);

const years = new Map<string, Draw[]>();

/** All draws of a year, those to come included, in their order. */
export function drawsOf(code: LotteryTypeCode, year: number): Draw[] {
  const key = `${code} ${year}`;
  const known = years.get(key);
  if (known) return known;

  const { weekdays = [], time = '' } = lotteryOf(code) ?? {};
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const firstDay = Date.UTC(year, 0, 1) / DAY;
  const afterLastDay = Date.UTC(year + 1, 0, 1) / DAY;
  const draws: Draw[] = [];
  for (let day = firstDay; day < afterLastDay; day++) {
    if (!weekdays.includes(new Date(day * DAY).getUTCDay())) continue;
    const date = dateOf(day);
    const place = draws.length + 1;
    // Singapore names its issues by their date.
    const issue = code === 'sg6' ? Number(date.replaceAll('-', '')) : year * 1000 + place;
    const start = day * DAY - BEIJING + (hour * 60 + minute) * MINUTE;
    draws.push({ year, place, issue, date, start, numbers: numbersOf(code, date) });
  }
  years.set(key, draws);
  return draws;
}

function numbersOf(code: LotteryTypeCode, date: string) {
  const all = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));
  return chance(`${code} ${date}`).some(all, 7);
}

const fallenBalls = ({ start }: Draw, now: number) =>
  now < start + FIRST_BALL ? 0 : Math.min(7, 1 + Math.floor((now - start - FIRST_BALL) / BALL_INTERVAL));
export const isOver = (draw: Draw, now = Date.now()) => fallenBalls(draw, now) === 7;
/** Whether a draw has begun. From then on nobody can sell or buy predictions for it. */
export const hasBegun = ({ start }: Draw, now = Date.now()) => now >= start;

const around = (code: LotteryTypeCode, now: number) => {
  const year = beijingYear(now);
  return [year - 1, year, year + 1].flatMap(each => drawsOf(code, each));
};

/** The latest draw that has begun. Balls that have not fallen yet are "-". */
function drawAt(code: LotteryTypeCode, now: number): Draw {
  const draw = around(code, now).findLast(({ start }) => start <= now)!;
  const fallen = fallenBalls(draw, now);
  return { ...draw, numbers: draw.numbers.map((number, index) => (index < fallen ? number : NOT_YET)) };
}

/** The latest draw with all its balls, and the one after it, which may be running. */
export function lastAndNext(code: LotteryTypeCode, now: number) {
  const draws = around(code, now);
  const index = draws.findLastIndex(draw => isOver(draw, now));
  return { last: draws[index]!, next: draws[index + 1]! };
}

/** The issues that people talk about, newest first: the next one, then all that are over. It reaches back to last year. */
export function knownIssues(code: LotteryTypeCode, now: number) {
  const { next } = lastAndNext(code, now);
  return around(code, now)
    .filter(({ start }) => start <= next.start)
    .reverse();
}

/** Taiwan's operator numbers the draws of each year from 1 on, the others put the year in front. */
const issueOf = (code: LotteryTypeCode, draw: Draw) => (code === 'tw6' ? draw.place : draw.issue);

/** The latest draw in the words of the lottery's own operator. */
export function currentInfo(code: LotteryTypeCode, now: number): object | undefined {
  if (!lotteryOf(code)) return undefined;
  const { last, next } = lastAndNext(code, now);
  const numbers = last.numbers.join(',');
  const [issue, nextIssue] = [String(issueOf(code, last)), String(issueOf(code, next))];
  const [time, nextTime] = [beijingText(last.start), beijingText(next.start)];
  switch (code) {
    case 'a6':
      return {
        code: 0,
        lastOpenCode: numbers,
        data: { lastIssue: issue, issue: nextIssue, beginTime: time, endTime: nextTime },
      };
    case 'tw6':
      return {
        code: 0,
        body: {
          Newest: { Period: last.place, Numbers: numbers, Date: last.date },
          Drawing: { Period: next.place, DrawingTime: nextTime },
        },
      };
    case 'sg6': {
      const [num1, num2, num3, num4, num5, num6, sp] = last.numbers;
      return { data: [{ games: issue, stopbet: time, num1, num2, num3, num4, num5, num6, sp }] };
    }
    case 'xa6': {
      const [, month, day] = next.date.split('-');
      const clock = `${nextTime.slice(11, 13)}点${nextTime.slice(14, 16)}分`;
      return { k: [issue, numbers, nextIssue, month, day, '-', clock].join(',') };
    }
    default:
      return {
        code: 10000,
        data: {
          period: issue,
          nextLotteryNumber: nextIssue,
          nextLotteryTimestamp: next.start / 1000,
          originalDataList: last.numbers,
          lotteryTime: time,
        },
      };
  }
}

/** What a live poll answers: today's draw ball by ball, or the latest one. */
export function liveResult(code: LotteryTypeCode, now: number): Sent<IssueDrawResult> | undefined {
  if (!lotteryOf(code)) return undefined;
  const draw = drawAt(code, now);
  const next = around(code, now).find(({ start }) => start > now)!;
  return {
    ...resultOf(draw),
    issue: issueOf(code, draw),
    nextOpenTimeStamp: next.start,
    nextIssue: issueOf(code, next),
  };
}

const resultOf = ({ year, issue, numbers, start }: Draw): Sent<IssueDrawResult> => ({
  taskId: 0,
  year,
  issue,
  openCode: numbers.join(','),
  openTimeStamp: start,
});

/** One draw that is over; the issue counts with or without its year. */
export function issueResult(code: LotteryTypeCode, year: number, issue: number, now: number) {
  const draw = drawsOf(code, year).find(each => each.issue === issue || each.place === issue);
  return draw && isOver(draw, now) ? resultOf(draw) : undefined;
}

/** A year's draws, newest first. */
export function history(code: LotteryTypeCode, year: number, now: number) {
  const over = drawsOf(code, year).filter(draw => year >= FIRST_YEAR && isOver(draw, now));
  const data = over.reverse().map(draw => ({
    year,
    issue: draw.issue,
    numInfo: draw.numbers.map(num => ({ num })),
    openTime: draw.start,
    recordTime: draw.start + BALLS_FALL,
  }));
  return { data };
}

/** The issue that people bet on now. */
export function currentIssue(code: LotteryTypeCode, now: number): Sent<CurrentDrawInfo> | undefined {
  if (!lotteryOf(code)) return undefined;
  const { last, next } = lastAndNext(code, now);
  return {
    currentIssue: last.issue,
    currentYear: last.year,
    nextCompleteIssue: next.issue,
    nextShortIssue: getShortIssue(next.issue, code),
    nextYear: next.year,
    nextOpenTime: beijingText(next.start),
  };
}

/** The draw days of last year, this year and the next. */
export function openTime(code: LotteryTypeCode, now: number): DrawCalendar {
  const calendar: DrawCalendar = {};
  for (const { date } of around(code, now)) {
    const [year, month] = date.split('-') as [string, string];
    ((calendar[year] ??= {})[month] ??= []).push({ openDate: date });
  }
  return calendar;
}
