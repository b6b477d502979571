import { expect, it } from 'vitest';

import { ListPlace } from './ListPlace';

const HEIGHT = 80;
const windowOf = (place: ListPlace, keys: string[]) =>
  place.windowOver(
    keys.map(key => ({ key })),
    keys.map(() => HEIGHT),
  );

it('knows what shows after others have come before it, though the first one is drawn anew', () => {
  const place = new ListPlace();
  const size = { width: 390, height: 700 };
  const steps = { contentSize: { width: 390, height: 9000 }, layoutMeasurement: size };
  place.move({ ...steps, contentOffset: { x: 0, y: 10 } } as Parameters<ListPlace['move']>[0]);
  place.hold([{ key: 'c' }, { key: 'd' }], [HEIGHT, HEIGHT]);
  expect(windowOf(place, ['a', 'b', 'c', 'd']).offset).toBe(2 * HEIGHT + 10);
});
