/*
 * Checks how typed text becomes points, a warning and leave to pay, with the service's bounds and
 * without them.
 */
import { expect, it } from 'vitest';

import { readTopUp } from './topUpAmount';

const bounds = { minAmount: 1, maxAmount: 199, rate: 200 };

// Points count whole yuan only: "12.5.3" is read as 12.5 for the bounds, but gives 12 * 200 = 2400
// points.
it.each([
  ['', { points: 0, hasFraction: false, isOutside: false, canPay: false }],
  ['.', { points: 0, hasFraction: true, isOutside: false, canPay: false }],
  ['0.5', { points: 0, hasFraction: true, isOutside: true, canPay: false }],
  ['1.5', { points: 200, hasFraction: true, isOutside: false, canPay: true }],
  ['12.5.3', { points: 2400, hasFraction: true, isOutside: false, canPay: true }],
  ['200', { points: 40000, hasFraction: false, isOutside: true, canPay: false }],
])('reads %j yuan', (text, read) => {
  expect(readTopUp(text, bounds)).toEqual(read);
});

it('keeps to the usual bounds without a warning when the service gives none', () => {
  // The usual maximum of 199 forbids paying 500.
  expect(readTopUp('500', {})).toMatchObject({ points: 50000, isOutside: false, canPay: false });
});
