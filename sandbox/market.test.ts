/*
 * Checks the market's results on seeded data: hits are worked out a second time from the drawn
 * numbers, and purchases are counted over all lotteries for an early member and a newcomer.
 */
import { expect, test } from 'vitest';

import { isOver, lotteries } from './draws';
import { hitOf, predictionsOf, purchasesOf, recordOf } from './market';
import { addPerson, people } from './people';

test("an expert's record is what the numbers made of it", () => {
  const numbers = predictionsOf('a6').filter(({ playType }) => playType.startsWith('tm'));
  for (const prediction of numbers) {
    const { picks, draw } = prediction;
    const hit = isOver(draw) ? (picks.includes(draw.numbers.at(-1)!) ? 'y' : 'n') : 'i';
    // The id is compared along with the hit so that a failure shows which prediction it was.
    expect([prediction.id, hitOf(prediction)]).toEqual([prediction.id, hit]);
  }
  const { total, win, lose, longestWin, continueWin } = recordOf(numbers);
  // Predictions on open draws are in neither number, because `recordOf` drops every "i" first.
  expect(win + lose).toBe(total);
  expect(win).toBeGreaterThanOrEqual(longestWin);
  expect(longestWin).toBeGreaterThanOrEqual(continueWin);
});

test('members have bought something before, and who has just registered has not', () => {
  const newcomer = addPerson({ ...people[0]!, userId: '9999' }, '86', '', Date.now());
  const countOf = (userId: string) => lotteries.flatMap(({ gameTypeCode }) => purchasesOf(userId, gameTypeCode)).length;
  expect(countOf(people[0]!.userId)).toBeGreaterThan(0);
  expect(countOf(newcomer.userId)).toBe(0);
});
