/*
 * Feeds made-up scroll events to a `ListPlace` and checks the offset and the flags that come out.
 * The order of the moves matters, since each is judged against the offset that the one before it
 * left.
 */
import { expect, it } from 'vitest';

import { ListPlace } from './ListPlace';

const HEIGHT = 80;
const windowOf = (place: ListPlace, keys: string[]) =>
  place.windowOver(
    keys.map(key => ({ key })),
    keys.map(() => HEIGHT),
  );

/** Moves a list that is so high, seen through a window of 700 points. */
function move(place: ListPlace, y: number, height: number) {
  const width = 390;
  const step = {
    contentOffset: { x: 0, y },
    contentSize: { width, height },
    layoutMeasurement: { width, height: 700 },
  };
  place.move(step as Parameters<ListPlace['move']>[0]);
}

it('knows what shows after others have come before it, though the first one is drawn anew', () => {
  const place = new ListPlace();
  move(place, 300, 9000);
  move(place, 10, 9000);
  place.rememberTopItem([{ key: 'c' }, { key: 'd' }], [HEIGHT, HEIGHT]);
  // `c` began 10 points above the top of the window; with two items before it, it begins at 160,
  // so the offset becomes 170.
  expect(windowOf(place, ['a', 'b', 'c', 'd']).offset).toBe(2 * HEIGHT + 10);
});

it('stays at its end when that moves away, and leaves it only with whoever moves it', () => {
  const place = new ListPlace();
  move(place, 300, 1000);
  move(place, 300, 1400);
  expect(place.keepsEnd).toBe(true);
  move(place, 700, 1400);
  move(place, 670, 1400);
  expect(place.isAway).toBe(true);

  place.goToEnd();
  // 675 is 25 points short of the end at 700, more than the 20 that count as there, so the
  // scrolling goes on.
  move(place, 675, 1400);
  expect(place.isAway).toBe(false);
  place.startDrag();
  expect(place.isAway).toBe(true);
});
