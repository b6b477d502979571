/** What contest posts predict, and what became of it. */
import { zodiacs } from '@/lib/constants';
import { getBallNumberData } from '@/lib/numbers';
import type { PostPredictions } from '@/lib/records';

import { beijingText, drawsOf, issueResult } from '../draws';
import { chance } from '../random';
import type { ForumPost } from './posts';

const WAVES = { red: '红波', blue: '蓝波', green: '绿波', black: '' };

export function contestOf({ id, gameTypeName: code, postYear, postIssue }: ForumPost): PostPredictions {
  const random = chance(`contest of ${id}`);
  const { start = 0, numbers = [] } = drawsOf(code, postYear).find(({ issue }) => issue === postIssue) ?? {};
  const special = getBallNumberData(numbers, start).openCode.at(-1);
  const lines = random.pick([
    [{ name: '特肖', predict: random.some(zodiacs, 6), drawn: special?.pet }],
    [
      { name: '特码', predict: random.some(NUMBERS, 10).sort(), drawn: special?.value },
      { name: '波色', predict: random.some(['红波', '蓝波', '绿波'], 2), drawn: WAVES[special?.color ?? 'black'] },
    ],
  ]);
  const isOver = !!issueResult(code, postYear, postIssue, Date.now());
  const isHit = isOver && lines.every(({ predict, drawn = '' }) => predict.includes(drawn));
  return {
    name: lines.map(({ name }) => name).join('加'),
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

const NUMBERS = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));
