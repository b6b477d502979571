/*
 * Runs isLatestIssue through a table of issue pairs, with the year on both sides, on one or on
 * neither.
 */
import { expect, it } from 'vitest';

import { isLatestIssue } from './latestIssue';

it('knows the next issue with and without its year', () => {
  const cases: [issue: string | undefined, next: string | undefined, isLatest: boolean][] = [
    ['2026357', '2026357', true],
    ['2026357', '357', true],
    ['357', '2026357', true],
    ['2025357', '2026357', false],
    ['2026357', '358', false],
    ['356', '2026357', false],
    ['', undefined, false],
    [undefined, '', false],
  ];
  // The message names the pair, since one test covers the whole table.
  for (const [issue, next, isLatest] of cases) expect(isLatestIssue(issue, next), `${issue} ${next}`).toBe(isLatest);
});
