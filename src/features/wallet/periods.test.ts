/*
 * Checks monthsBefore in local time, with dates whose day the target month lacks.
 */
import { expect, it } from 'vitest';

import { formatDateTime } from '@/lib/times';

import { monthsBefore } from './periods';

it('goes back by the calendar, to the last day of a month that is shorter', () => {
  const back = (date: string, months: number) =>
    formatDateTime(monthsBefore(new Date(`${date}T08:30:15`).getTime(), months));
  expect(back('2026-12-23', 1)).toEqual({ date: '2026-11-23', time: '08:30:15' });
  // 31 February would roll over to 3 March; setDate(0) then steps back to 28 February.
  expect(back('2026-03-31', 1).date).toBe('2026-02-28');
  expect(back('2026-08-31', 6).date).toBe('2026-02-28');
  expect(back('2024-02-29', 12).date).toBe('2023-02-28');
});
