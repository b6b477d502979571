/*
 * Checks that `OrderedChoice` numbers picks by tap order: with three in, `d` and the last `b` are
 * refused.
 */
import { expect, it } from 'vitest';

import { OrderedChoice } from './OrderedChoice';

it('closes up when one is given up, and takes no more than there is room for', () => {
  const choice = new OrderedChoice<string>(3);
  for (const item of ['a', 'b', 'c', 'd', 'b', 'e', 'b']) choice.toggle(item);
  expect(choice.items).toEqual(['a', 'c', 'e']);
  expect(['a', 'b', 'e'].map(choice.placeOf)).toEqual([1, 0, 3]);
});
