import { expect, test } from 'vitest';

import { isOver } from './draws';
import { hitOf, predictionsOf, recordOf } from './market';

test("an expert's record is what the numbers made of it", () => {
  const numbers = predictionsOf('a6').filter(({ playType }) => playType.startsWith('tm'));
  for (const prediction of numbers) {
    const { picks, draw } = prediction;
    const hit = isOver(draw) ? (picks.includes(draw.numbers.at(-1)!) ? 'y' : 'n') : 'i';
    expect([prediction.id, hitOf(prediction)]).toEqual([prediction.id, hit]);
  }
  const { total, win, lose, longestWin, continueWin } = recordOf(numbers);
  expect(win + lose).toBe(total);
  expect(win).toBeGreaterThanOrEqual(longestWin);
  expect(longestWin).toBeGreaterThanOrEqual(continueWin);
});
