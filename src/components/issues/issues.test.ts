/*
 * Checks how shares are written in per cent and how one issue leads to its neighbour.
 */
import { expect, test } from 'vitest';

import { issueBeside } from './issueChoice';
import { percentText } from './percentText';

// 0.01005 is 100.5 hundredths of a per cent, which must round up to 1.01.
test('shares are told in per cent, to two places', () => {
  const cases = [undefined, 0, 0.5, 0.125, 0.33333, 0.01005, 0.00004, 1];
  expect(cases.map(percentText)).toEqual(['0', '0', '50', '12.5', '33.33', '1.01', '0', '100']);
});

test('one steps from issue to issue within a year', () => {
  const issues = ['3', '2', '1'].map(issue => ({ issue, issueShort: '', text: '' }));
  const years = [{ year: 2026, issues }];
  const step = (issue: string, by: 1 | -1, year = 2026) => issueBeside(years, { year, issue }, by)?.issue;
  // The list falls, so 1 leads from "2" to "1". Both ends, an unknown issue and an unknown year
  // give undefined.
  expect([step('2', 1), step('2', -1), step('1', 1), step('3', -1), step('9', 1), step('2', 1, 2025)]).toEqual([
    '1',
    '3',
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});
