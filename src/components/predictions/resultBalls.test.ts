/*
 * Pins down how values become ball colours and how numbers and issues are shortened, including the
 * odd inputs: one digit, words, numbers out of range and nothing at all.
 */
import { expect, it } from 'vitest';

import { formatBallNumber, getBallIcon, getIcon, getShortPeriod } from './resultBalls';

// '07' passes the two-digit pattern and gets its number's colour, while '7' fails it, isn't a wave
// either, and falls back to green like '鼠'. The arrow function matters: a bare `map(getBallIcon)`
// would pass the index as `isHit`, and index 0 would turn the first value black.
it('gives a colour only to what has hit, by the value as it was sent', () => {
  expect(['07', '红', '蓝', '鼠', '7'].map(value => getBallIcon(value, true))).toEqual([
    'red',
    'red',
    'blue',
    'green',
    'green',
  ]);
  expect(['07', '红', '鼠'].map(value => getBallIcon(value, false))).toEqual(['black', 'black', 'black']);
});

// Unlike `getBallIcon`, `getIcon` pads first, so '7' counts as '07'. '0' becomes '00' and, like
// '50', lies outside 01 to 49.
it('draws numbers with two digits, and in grey those that no draw has', () => {
  expect(['7', '49', '50', '0', '开'].map(getIcon)).toEqual(['red', 'green', 'black', 'black', 'black']);
  expect(['7', '12', '开', undefined].map(formatBallNumber)).toEqual(['07', '12', '开', '']);
});

// 2025088 loses its year and leaves '088', but '1234' has none and stays whole. Short values are
// padded to three digits: 88 gives '088', and a missing issue gives '000'.
it('cuts an issue only where a year stands before it', () => {
  expect([2025088, 20251223, 88, '1234', undefined].map(getShortPeriod)).toEqual(['088', '1223', '088', '1234', '000']);
});
