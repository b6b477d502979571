/** What the task centre shows, made from its configuration. */
import type { CheckinPageConfig } from '@/lib/records';

export type CheckinDayCell = {
  /** Counted from 1. */
  day: number;
  points: number;
  completed: boolean;
  /** The streak has filled the week before and goes on. */
  moreThan7: boolean;
};

export type PointTask = { name: string; content?: string; points: number };

type Checkin = { isCheckedIn: boolean; cells: CheckinDayCell[]; tasks: PointTask[] };

/** The last day of the week stands for every further one. */
const LAST = 6;

/** `days` is the length of the streak; today counts in it once `isCheckedIn`. */
export const isSigninDayCompleted = (days: number, index: number, isCheckedIn: boolean) =>
  days > index && (index !== LAST || isCheckedIn);

export const isMoreThan7 = (days: number, index: number, isCheckedIn: boolean) =>
  index === LAST && days > (isCheckedIn ? LAST + 1 : LAST);

/** "12.7 分" are 12 points. */
const pointsOf = (value?: string | number) => parseInt(String(value), 10) || 0;

/** Until anything is known. */
export const BEGINNING: Checkin = {
  isCheckedIn: false,
  cells: Array.from({ length: LAST + 1 }, (_, index) => ({
    day: index + 1,
    points: 0,
    completed: false,
    moreThan7: false,
  })),
  tasks: [],
};

/** A configuration without days or tasks leaves those that show. */
export function withConfig(shown: Checkin, config: CheckinPageConfig): Checkin {
  const { continuousCheckInDays: streak = 0, checkinConfigList: days = [], taskConfigList: tasks = [] } = config;
  const isCheckedIn = config.isCheckedIn === true;
  const cells = days.map(({ value }, index) => ({
    day: index + 1,
    points: pointsOf(value),
    completed: isSigninDayCompleted(streak, index, isCheckedIn),
    moreThan7: isMoreThan7(streak, index, isCheckedIn),
  }));
  return {
    isCheckedIn,
    cells: cells.length ? cells : shown.cells,
    tasks: tasks.length
      ? tasks.map(({ name, content, value }) => ({ name, content, points: pointsOf(value) }))
      : shown.tasks,
  };
}

const TASKS = new Map([
  ['reg_invite', ['邀请好友', '去邀请']],
  ['do_post', ['用户发布帖子', '去发表']],
  ['do_like', ['用户点赞', '去点赞']],
  ['do_comment', ['用户评论', '去评论']],
  ['do_vote', ['用户参与投票', '去投票']],
  ['do_favorite', ['用户收藏', '去收藏']],
]);

export const getTaskDescByName = (name: string) => TASKS.get(name)?.[0] ?? name;
export const getTaskButtonText = (name: string) => TASKS.get(name)?.[1] ?? '去完成';
