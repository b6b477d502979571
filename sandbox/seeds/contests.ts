/** What contest posts predict, and what became of it. */
import { zodiacs } from '@/lib/constants';
import { getBallNumberData } from '@/lib/numbers';
import type { DrawBall, PlayRule, PostPredictionRule, PostPredictions, Prediction } from '@/lib/records';

import { drawsOf, issueResult } from '../draws';
import { beijingText } from '../times';
import { chance } from '../random';
import type { ForumPost } from './posts';

/**
 * Turns a ball's colour into the wave name that made-up picks use. Black gives an empty text,
 * which is none of the three waves, so a draw without a special ball can't match.
 */
const WAVES = { red: '红波', blue: '蓝波', green: '绿波', black: '' };

/**
 * `source` decides what picks are compared with in `linesOf`: the animal for 'shengxiao', the
 * number otherwise. `min` and `max` bound how many picks the step takes.
 */
const step = (code: string, name: string, source: string, min: number, max: number): PlayRule => ({
  code,
  name,
  source,
  min,
  max,
});

/** The types of contest that a new post can enter. */
export const CONTEST_TYPES: PostPredictionRule[] = [
  { id: '1', code: 'TX', name: '特肖', playRules: [step('TX1', '生肖', 'shengxiao', 1, 6)] },
  { id: '2', code: 'TM', name: '特码', playRules: [step('TM1', '号码', 'num', 5, 10)] },
  {
    id: '3',
    code: 'XM',
    name: '一肖一码',
    playRules: [step('XM1', '生肖', 'shengxiao', 1, 3), step('XM2', '号码', 'num', 1, 1)],
  },
  {
    id: '4',
    code: 'JX',
    name: '精选码',
    playRules: [step('JX1', '十码', 'num', 10, 10), step('JX2', '五码', 'num', 5, 5), step('JX3', '一码', 'num', 1, 1)],
  },
];

/** The type that picks were made for. */
export const typeOfPicks = ([first]: Prediction[] = []) =>
  CONTEST_TYPES.find(({ playRules }) => playRules?.some(({ code }) => code === first?.playTypeCode));

/** The picks of a post in each step of its contest, and what was drawn there. */
function linesOf(predictions: Prediction[], special?: DrawBall) {
  const steps = typeOfPicks(predictions)?.playRules ?? [];
  return predictions.map(({ playTypeCode, predict }) => {
    // A code that isn't among the steps leaves the name empty and the picks compared with the
    // number.
    const { name = '', source } = steps.find(({ code }) => code === playTypeCode) ?? {};
    return { name, predict, drawn: source === 'shengxiao' ? special?.pet : special?.value };
  });
}

/**
 * A post that brought its own predictions is judged by them; any other gets picks from a `chance`
 * keyed by its id. The verdict goes by the clock at the time of the call.
 */
export function contestOf(post: ForumPost): PostPredictions {
  const { id, gameTypeName: code, postYear, postIssue, predictions } = post;
  const random = chance(`contest of ${id}`);
  const { start = 0, numbers = [] } = drawsOf(code, postYear).find(({ issue }) => issue === postIssue) ?? {};
  const special = getBallNumberData(numbers, start).openCode.at(-1);
  // Both contests are built before one is picked, so each call draws from `random` in the same
  // order. Adding or moving a draw here changes the picks of existing posts.
  const seeded = random.pick([
    [{ name: '特肖', predict: random.some(zodiacs, 6), drawn: special?.pet }],
    [
      { name: '特码', predict: random.some(NUMBERS, 10).sort(), drawn: special?.value },
      { name: '波色', predict: random.some(['红波', '蓝波', '绿波'], 2), drawn: WAVES[special?.color ?? 'black'] },
    ],
  ]);
  const lines = predictions ? linesOf(predictions, special) : seeded;
  const isOver = !!issueResult(code, postYear, postIssue, Date.now());
  // Every line has to hit: with the right number but the wrong wave, the contest is lost.
  const isHit = isOver && lines.every(({ predict, drawn = '' }) => predict.includes(drawn));
  return {
    name: typeOfPicks(predictions)?.name ?? lines.map(({ name }) => name).join('加'),
    predictionDTOList: lines.map(({ name, predict, drawn }) => ({
      name,
      predict,
      hitDetail: predict.map(pick => (isOver && pick === drawn ? '1' : '0')).join(''),
    })),
    isHit: isOver ? (isHit ? 'y' : 'n') : 'i',
    nextOpenTime: beijingText(start),
    ...(isHit && { point: lines.length * 88, pointType: lines.length > 1 ? 'star' : 'score' }),
  };
}

/**
 * The leading zero makes sorting as text the same as sorting by size: "09" comes before "10".
 */
const NUMBERS = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));
