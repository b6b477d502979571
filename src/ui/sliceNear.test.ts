/*
 * Checks `sliceNear` on rows of 200 points in a window of 800.
 */
import { expect, test } from 'vitest';

import { sliceNear } from './sliceNear';

const heights = Array.from({ length: 100 }, () => 200);
const near = (offset: number) => sliceNear(heights, height => height, { offset, height: 800, listTop: 1000 });

test('only the items within one window of what shows are mounted, and the rest keeps its room', () => {
  // Mounting reaches from -1800 to 600 within the list, so rows starting at 0, 200 and 400 count.
  expect(near(0)).toEqual({ first: 0, last: 3, before: 0, after: 97 * 200 });
  // The list shows from 4000 to 4800.
  expect(near(5000)).toEqual({ first: 16, last: 28, before: 16 * 200, after: 72 * 200 });
  expect(near(1000 + 100 * 200 - 800)).toEqual({ first: 92, last: 100, before: 92 * 200, after: 0 });
});
