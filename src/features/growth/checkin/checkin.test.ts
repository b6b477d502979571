/*
 * Checks how withConfig turns a configuration into cells and tasks, starting from BEGINNING: first
 * the marks of the days for several streaks, then the reading of points and the keeping of earlier
 * values.
 */
import { expect, it } from 'vitest';

import { BEGINNING, withConfig } from './checkin';

const config = (continuousCheckInDays: number, isCheckedIn: boolean, days = 7) => ({
  continuousCheckInDays,
  isCheckedIn,
  checkinConfigList: Array.from({ length: days }, () => ({ value: 5 })),
});

// D: done, S: the streak goes on beyond the week.
it.each([
  [0, false, '. . . . . . .'],
  [0, true, '. . . . . . .'],
  [3, false, 'D D D . . . .'],
  [3, true, 'D D D . . . .'],
  [6, false, 'D D D D D D .'],
  [6, true, 'D D D D D D .'],
  [7, false, 'D D D D D D S'],
  [7, true, 'D D D D D D D'],
  [8, false, 'D D D D D D S'],
  [8, true, 'D D D D D D DS'],
  [9, true, 'D D D D D D DS D D'],
  [9, false, 'D D D D D'],
])('a streak of %i days, today %s', (streak, isCheckedIn, week) => {
  // The expected marks also set how many days are configured: 'D D D D D' asks for five, so no
  // last day of the week appears.
  const { cells } = withConfig(BEGINNING, config(streak, isCheckedIn, week.split(' ').length));
  const marks = cells.map(({ completed, moreThan7 }) => `${completed ? 'D' : ''}${moreThan7 ? 'S' : ''}` || '.');
  expect(marks.join(' ')).toBe(week);
});

it('reads the points however they are written, and keeps what a later answer leaves out', () => {
  const first = withConfig(BEGINNING, {
    ...config(0, false, 0),
    checkinConfigList: [{ value: 12.7 }, { value: '12' }, { value: '送5' }, {}],
    taskConfigList: [{ name: 'do_post', value: '10积分' }],
  });
  // 12.7 and '12' give 12; '送5' doesn't begin with a digit and the last entry has no value, so
  // both give 0.
  expect(first.cells.map(({ points }) => points)).toEqual([12, 12, 0, 0]);
  expect(first.tasks).toEqual([{ name: 'do_post', points: 10 }]);
  // An empty list of days and a missing list of tasks both leave what was shown.
  expect(withConfig(first, { isCheckedIn: true, checkinConfigList: [] })).toEqual({ ...first, isCheckedIn: true });
});
