/*
 * Runs the rules of `./picks` on small made-up contests, without any component or service. The
 * helpers build steps from rules, fold a series of taps through `togglePick`, and read what a step
 * offers once `withOffers` has filled it in. Each call returns new steps or the same array, so a
 * test can branch several times from one starting point.
 */
import { expect, it } from 'vitest';

import type { PlayRule } from '@/lib/records';

import { clearStep, predictionsOf, progressOf, showStep, stepsOf, togglePick, withOffers } from './picks';

/**
 * 鼠 owns two numbers, 牛 one and 虎 none. 13 is missing from `num`, so finding it in an offer proves
 * that it came from `numInfo`.
 */
const pools = {
  shengxiao: ['鼠', '牛', '虎'],
  num: ['01', '02', '03', '04'],
  numInfo: [
    { num: '01', shengxiao: '鼠' },
    { num: '02', shengxiao: '牛' },
    { num: '13', shengxiao: '鼠' },
  ],
};
/**
 * The code joins source and maximum, so `rule('num', 1, 2)` gets "num2", which the predictions are
 * compared with below.
 */
const rule = (source: string, min: number, max: number, name = '号码'): PlayRule => ({
  name,
  code: `${source}${max}`,
  source,
  min,
  max,
});
const begin = (...playRules: PlayRule[]) => stepsOf({ id: '1', code: 'T', playRules }, pools);
/**
 * A value given twice is picked and then taken back.
 */
const pick = (steps: ReturnType<typeof begin>, index: number, ...values: string[]) =>
  values.reduce((changed, value) => togglePick(changed, index, value), steps);
/**
 * `togglePick` empties the offer of the following step, so it has to be filled in again before it
 * is read.
 */
const offered = (steps: ReturnType<typeof begin>, index: number) => withOffers(steps, pools)[index]!.numInfo;

it('takes as many picks as a step wants, and takes them back', () => {
  const steps = begin(rule('num', 2, 3));
  expect(steps[0]!.numInfo).toEqual(pools.num);
  expect(progressOf(steps)).toEqual({ hasPicks: false, isComplete: false, next: 1, nextName: '' });
  // The maximum is 3, so the fourth value, 04, is refused.
  const full = pick(steps, 0, '03', '01', '02', '04');
  expect(full[0]!.selectedNumInfo).toEqual(['03', '01', '02']);
  expect(progressOf(full).isComplete).toBe(true);
  // Taking back 03 and 01 leaves one pick, below the minimum of 2.
  expect(progressOf(pick(full, 0, '03', '01')).isComplete).toBe(false);
});

it('offers in the next step what was picked, or the numbers of the last animal that remains', () => {
  // The second 01 removes the first, which leaves 03 and 02 in the order of picking.
  const same = pick(begin(rule('num', 1, 3), rule('num', 1, 1)), 0, '03', '01', '02', '01');
  expect(offered(same, 1)).toEqual(['03', '02']);

  const animals = begin(rule('shengxiao', 1, 3), rule('num', 1, 2));
  const numbers = (...values: string[]) => offered(pick(animals, 0, ...values), 1);
  expect(numbers('牛', '鼠')).toEqual(['01', '13']);
  // Taking back 鼠 makes 牛 the last pick again, so its number 02 is offered.
  expect(numbers('牛', '鼠', '鼠')).toEqual(['02']);
  expect(numbers('牛', '牛')).toEqual([]);
  // Other picks never leave the numbers of the ones before.
  expect(withOffers(pick(withOffers(pick(animals, 0, '鼠'), pools), 0, '牛'))[1]!.numInfo).toEqual([]);
});

it('closes a step while a later one shows, and clears from any step on', () => {
  const chain = begin(rule('shengxiao', 1, 2, '生肖'), rule('num', 1, 2), rule('num', 1, 1, ' '));
  const first = pick(chain, 0, '鼠');
  expect(progressOf(first)).toMatchObject({ next: 1, nextName: '号码' });
  const both = pick(showStep(first, 1), 1, '13');
  // `toBe` checks for the very same array: a refused pick makes no copy.
  expect(pick(both, 0, '牛')).toBe(both);
  expect(progressOf(both)).toMatchObject({ next: 2, nextName: '' });
  expect(predictionsOf(both, 1)).toEqual([
    { playTypeCode: 'shengxiao2', predict: ['鼠'], gameType: 1 },
    { playTypeCode: 'num2', predict: ['13'], gameType: 1 },
  ]);

  // Clearing the second step also hides it, which opens the first one to changes again.
  const withoutSecond = clearStep(both, 1);
  expect(withoutSecond[1]).toMatchObject({ isShowItem: false, selectedNumInfo: [] });
  expect(offered(withoutSecond, 1)).toEqual(['01', '13']);
  expect(pick(withoutSecond, 0, '牛')[0]!.selectedNumInfo).toEqual(['鼠', '牛']);
  // The first step keeps its three animals and stays visible; the later ones lose their offers
  // too.
  expect(clearStep(both, 0).map(({ isShowItem, numInfo }) => [isShowItem, numInfo.length])).toEqual([
    [true, 3],
    [false, 0],
    [false, 0],
  ]);
});
