/*
 * Checks the text helpers with literal inputs and results; no case shares state, so order does not
 * matter.
 */
import { expect, it } from 'vitest';

import {
  compareVersions,
  digitalConversion,
  formatNumberWithCommas,
  getPlayCodeBallWord,
  getShortIssue,
  holds,
  isSameIssue,
  plainLine,
  stripTags,
} from './texts';

it('finds an id in a list, however the service writes it', () => {
  expect(holds([1, '12'], 1)).toBe(true);
  // The comma splits this into "12" and "3", which are compared whole, so 1 is not found.
  expect(holds('12,3', 1)).toBe(false);
  expect(holds('12, 3', '3')).toBe(true);
  // Digits without a separator are searched, so 2 is found inside.
  expect(holds('123', 2)).toBe(true);
  expect(holds('123', 4)).toBe(false);
  expect(holds(undefined, 1)).toBe(false);
});

it('shortens counts downwards', () => {
  // 1999 becomes 19 whole tenths, then 1.9; rounding to the nearest would give 2K.
  const cases = { 999: '999', 1000: '1K', 1100: '1.1K', 1999: '1.9K', 11000: '1.1W', 999999: '99.9W', 1100000: '1.1M' };
  for (const [count, text] of Object.entries(cases)) expect(digitalConversion(count)).toBe(text);
  expect(digitalConversion('many')).toBe('0');
});

it('writes issues, amounts, play types and HTML in the words of the app', () => {
  expect([getShortIssue(7), getShortIssue(2025155), getShortIssue(2025155, 'sg6')]).toEqual(['007', '155', '5155']);
  expect(formatNumberWithCommas(1234567.891)).toBe('1,234,567.891');
  expect(['3中3', '杀肖', '平特', ' '].map(getPlayCodeBallWord)).toEqual(['3', '猪', '平', '']);
  // `&amp;` is decoded first, which leaves `&nbsp;` for the later step.
  expect(stripTags('<p>a&amp;nbsp;b</p><b>c</b><br/>1 < 2')).toBe('a b\nc\n1 < 2');
  // The unclosed style swallows the rest of the text.
  expect(stripTags('&copy; &rarr; &hearts; &unknown; a < b <i>c</i><style>p {')).toBe('© → ♥ &unknown; a < b c');
  // `<特码>` stays because a tag must start with a Latin letter here; `stripTags` would remove it.
  expect(plainLine('<p>三肖</p>\n&ldquo;<特码>&rdquo; ')).toBe('三肖 “<特码>”');
});

it('knows an issue with and without its year and the zeros behind it', () => {
  // Empty or missing issues yield NaN, which equals nothing, so two of them never match.
  const cases: [issue: string | undefined, other: string | undefined, isSame: boolean][] = [
    ['2026357', '2026357', true],
    ['2026357', '357', true],
    ['30', '2026030', true],
    ['20261223', '1223', true],
    ['2025357', '2026357', false],
    ['2026357', '358', false],
    ['', undefined, false],
  ];
  for (const [issue, other, isSame] of cases) expect(isSameIssue(issue, other), `${issue} ${other}`).toBe(isSame);
});

it('compares versions by their numbers', () => {
  // As texts, "10" would sort before "9".
  expect(compareVersions('1.2.9', '1.2.10')).toBe(-1);
  expect(compareVersions(' 2.0 ', '2')).toBe(0);
  expect(compareVersions('1.10', '1.9')).toBe(1);
  expect(compareVersions('', '0.0.0')).toBe(0);
});
