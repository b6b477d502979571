/*
 * Checks that codesOf fills in the ball and the kind of a guess correctly, including both
 * fallbacks.
 */
import { expect, it } from 'vitest';

import { codesOf } from './guessRules';

it('names the ball only where a type is about one, and the kind by the number of picks', () => {
  const colours = { predictionTypeName: '波色', playTypeCode: 'bs' };
  const animals = {
    predictionTypeName: '生肖',
    playTypeCode: 'sx',
    children: [
      { playTypeCode: 'sx2', maxCount: 2 },
      { playTypeCode: 'sx3', maxCount: 3 },
    ],
  };
  expect(codesOf(colours, 6, ['红'])).toMatchObject({ playTypeCheckNumberCode: 7, playTypeSubCode: '0' });
  expect(codesOf(animals, 6, ['鼠', '牛', '虎'])).toMatchObject({
    playTypeCheckNumberCode: '1',
    playTypeSubCode: 'sx3',
  });
  // One pick matches neither maxCount, 2 or 3, so the code of the kind falls back to '0'.
  expect(codesOf(animals, 0, ['鼠'])).toMatchObject({ playTypeSubCode: '0' });
});
