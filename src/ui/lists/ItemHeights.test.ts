/*
 * Checks the estimate that ItemHeights gives for unmeasured items.
 */
import { expect, test } from 'vitest';

import { ItemHeights } from './ItemHeights';

test('what was never measured is taken to be like the rest, so that columns end together', () => {
  const heights = new ItemHeights(100);
  let last = 0;
  const items = (count: number) => Array.from({ length: count }, () => String(++last));
  const total = (column: string[]) => column.reduce((sum, key) => sum + heights.of(key), 0);

  const start = items(100);
  // Heights alternate between 320 and 280, so the average is 300.
  start.forEach((item, index) => heights.measure(item, index % 2 ? 280 : 320));
  const measured = items(50);
  measured.forEach((item, index) => heights.measure(item, index % 2 ? 280 : 320));
  const flungPast = items(50);
  // The estimate has settled near 299.4, so fifty guesses fall only about 30 short.
  expect(Math.abs(total(measured) - total(flungPast))).toBeLessThan(300);

  // Above the window a guess must not change.
  const before = total(flungPast);
  // These raise the estimate, but guesses already handed out were stored.
  items(20).forEach(item => heights.measure(item, 500));
  expect(total(flungPast)).toBe(before);
});
