/** What the experts sold for each draw. How often they were right shows in the numbers that were really drawn. */
import type { LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { BALLS_FALL, type Draw } from '../draws';
import { type Chance, chance } from '../random';
import { mustAllCome, playTypeOf, rightValues } from './playTypes';

export type Prediction = {
  id: string;
  userId: string;
  code: LotteryTypeCode;
  draw: Draw;
  /** The code of the kind, or of a type without kinds. */
  playType: string;
  title: string;
  point: number;
  picks: string[];
  createTime: number;
  /** How often it was opened before the sandbox started. */
  readCount: number;
};

/** The experts from the start, with what they are known for. Those with more skill are right more often than chance. */
export const EXPERTS: Record<string, { skill: number; playTypes: string[] }> = {
  '1002': { skill: 0.55, playTypes: ['tx3', 'tm10', 'dx'] },
  '1003': { skill: 0.3, playTypes: ['tx6', 'ds'] },
  '1004': { skill: 0.35, playTypes: ['tm5', 'sx3', 'tw'] },
  '1005': { skill: 0.6, playTypes: ['pt', 'tx1', 'sx1'] },
  '1008': { skill: 0.5, playTypes: ['bs', 'tx3', 'ds'] },
  '1010': { skill: 0.4, playTypes: ['tm20', 'tx6'] },
  '1012': { skill: 0.45, playTypes: ['tx3', 'tw', 'dx'] },
  '1013': { skill: 0.5, playTypes: ['tm10', 'tx6', 'bs'] },
  '1015': { skill: 0.25, playTypes: ['tx3', 'pt'] },
};

const TITLES = [
  '稳字当头',
  '跟着走势走',
  '一击即中',
  '宁缺毋滥',
  '冷门防守',
  '连胜继续',
  '图中有玄机',
  '今晚见分晓',
  '老规矩老味道',
  '细水长流',
  '重点推荐',
  '胜在耐心',
];

const HOUR = 3_600_000;
const predictions = new Map<string, Prediction[]>();

/** The experts' predictions for a draw, which they have published since the previous one, oldest first. */
export function predictionsBetween(code: LotteryTypeCode, last: Draw, next: Draw): Prediction[] {
  const key = `${code} ${next.issue}`;
  const known = predictions.get(key);
  if (known) return known;

  const written = Object.entries(EXPERTS).flatMap(([userId, { skill, playTypes }]) =>
    playTypes.flatMap((playType, index): Prediction[] => {
      const random = chance(`${userId} predicts ${playType} for ${key}`);
      // Experts skip some of their types of play, but never the first, so that each always has something for sale.
      if (index > 0 && random.happens(0.25)) return [];
      const { kind } = playTypeOf(playType)!;
      // An expert's first prediction comes out as soon as the previous draw is over, the others within the next twelve
      // hours.
      const hours = index === 0 ? 0 : random.next() * 12;
      return [
        {
          id: `s-${code}-${next.issue}-${userId}-${playType}`,
          userId,
          code,
          draw: next,
          playType,
          title: `${getShortIssue(next.issue, code)}期${kind.predictionTypeName}，${random.pick(TITLES)}`,
          point: Math.min(kind.maxScore!, random.pick([0, 10, 10, 20, 20, 30, 50])),
          picks: picksOf(playType, skill, next, random),
          createTime: last.start + BALLS_FALL + Math.round(hours * HOUR),
          readCount: random.between(12, 380),
        },
      ];
    }),
  );
  written.sort((a, b) => a.createTime - b.createTime);
  predictions.set(key, written);
  return written;
}

function picksOf(playType: string, skill: number, draw: Draw, random: Chance) {
  const { type, kind } = playTypeOf(playType)!;
  const [options, count, typeCode] = [type.optionList!, kind.maxCount!, type.playTypeCode!];
  const right = rightValues(typeCode, draw);
  const wrong = options.filter(value => !right.includes(value));
  const all = mustAllCome(typeCode);
  const byChance = all ? 1 - count / options.length : (count * right.length) / options.length;
  const hits = random.happens(byChance ** (1 - skill));
  const rightOnes = all ? count - (hits ? 0 : 1) : hits ? 1 : 0;
  const picks = [...random.some(right, rightOnes), ...random.some(wrong, count - rightOnes)];
  return random.some(picks, count);
}
