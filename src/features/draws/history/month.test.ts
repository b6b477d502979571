/*
 * Checks the month arithmetic where it breaks most easily: week starts, leap years, and the turn
 * of a year.
 */
import { expect, it } from 'vitest';

import { monthAfter, monthDays } from './month';

it('begins weeks on Monday and knows leap years', () => {
  expect(monthDays(2025, '09').blanks).toBe(0);
  expect(monthDays(2025, '06').blanks).toBe(6);
  expect(monthDays(2028, '02').days).toHaveLength(29);
});

it('goes from December, and from a day that the next month lacks, to the next month', () => {
  expect(monthAfter(new Date(2025, 11, 31), 1)).toEqual({ year: 2026, month: '01' });
  // Adding a month to 31 January itself would overflow into March.
  expect(monthAfter(new Date(2026, 0, 31), 1)).toEqual({ year: 2026, month: '02' });
});
