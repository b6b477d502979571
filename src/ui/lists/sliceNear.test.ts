/*
 * Checks `sliceNear` on 100 equal rows, so that each expected index follows from dividing a
 * distance by 200.
 */
import { expect, test } from 'vitest';

import { sliceNear } from './sliceNear';

const heights = Array.from({ length: 100 }, () => 200);
/** The list begins at 1000; the window is 800 high. */
const near = (offset: number, mounted?: ReturnType<typeof sliceNear>) =>
  sliceNear(heights, { offset, height: 800, listTop: 1000 }, mounted);

test('only the items within one window of what shows are mounted, and the rest keeps its room', () => {
  expect(near(0)).toEqual({ first: 0, last: 3, before: 0, after: 97 * 200 });
  // The window starts 4000 into the list: 3200 / 200 gives 16, and 5600 / 200 gives 28.
  expect(near(5000)).toEqual({ first: 16, last: 28, before: 16 * 200, after: 72 * 200 });
  expect(near(1000 + 100 * 200 - 800)).toEqual({ first: 92, last: 100, before: 92 * 200, after: 0 });
});

test('an item that is mounted stays until it is half a window further away', () => {
  const mounted = near(5000);
  expect(near(5200, mounted)).toMatchObject({ first: 16, last: 29 });
  expect(near(5400, mounted)).toMatchObject({ first: 16, last: 30 });
  // A fresh slice would start at 19, but 17 is the bound at one and a half windows.
  expect(near(5600, mounted)).toMatchObject({ first: 17, last: 31 });
  expect(near(15000, mounted)).toMatchObject({ first: 64, last: 78 });
});
