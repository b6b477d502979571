/*
 * Checks what may be typed as an amount, how it is read, and which complaint wins when an amount
 * can't be given.
 */
import { expect, test } from 'vitest';

import { amountFault, amountOf, amountText } from './amounts';

// The full stop is kept so that '1.5' is read as 1; dropping it would turn the text into 15.
test('only digits and a full stop can be typed', () => {
  expect(['12a3', '1.5', '-5', '100'].map(amountText)).toEqual(['123', '1.5', '5', '100']);
  expect(amountOf('1.5')).toBe(1);
});

// 200 lies within 10 to 500 but exceeds the balance of 100, so the balance is what gets reported.
// An empty text is NaN, which fails the range.
test('an amount must be owned first, and then lie within the bounds', () => {
  const bounds = { balance: 100, minReward: 10, maxReward: 500 };
  const range = '请输入10到500之间的积分';
  expect([50, 5, 200, amountOf('')].map(amount => amountFault(amount, bounds))).toEqual([
    undefined,
    range,
    '积分余额不足，去充值',
    range,
  ]);
  expect(amountFault(550, { ...bounds, balance: 600 })).toBe(range);
});
