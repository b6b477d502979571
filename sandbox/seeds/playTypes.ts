/** What people can predict, and when they are right. */
import { getBallNumberData, zodiacs } from '@/lib/numbers';
import type { DrawBall, PlayTypeNode } from '@/lib/records';

import type { Draw } from '../draws';

const NUMBERS = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));
const TAILS = Array.from({ length: 10 }, (_, index) => `${index}尾`);
const WAVES: Record<string, string> = { red: '红', blue: '蓝', green: '绿' };

type Kind = [code: string, name: string, count: number];

function playType(
  playTypeCode: string,
  predictionTypeName: string,
  optionList: string[],
  counts: number | Kind[],
  highest = 100,
): PlayTypeNode {
  const prices = { minScore: 0, maxScore: highest };
  const kinds = typeof counts === 'number' ? [] : counts;
  const maxCount = typeof counts === 'number' ? counts : kinds[0]![2];
  return {
    playTypeCode,
    predictionTypeName,
    optionList,
    minCount: 1,
    maxCount,
    ...prices,
    isRecommend: 'n',
    children: kinds.map(([code, name, count], index) => ({
      playTypeCode: code,
      predictionTypeName: name,
      minCount: count,
      maxCount: count,
      ...prices,
      // The fewer values, the more a hit is worth.
      maxScore: highest - index * 20,
      isRecommend: index < 2 ? 'y' : 'n',
    })),
  };
}

export const PLAY_TYPES: PlayTypeNode[] = [
  playType('tx', '特肖', zodiacs, [
    ['tx3', '三肖', 3],
    ['tx1', '一肖', 1],
    ['tx6', '六肖', 6],
  ]),
  playType('tm', '特码', NUMBERS, [
    ['tm10', '10码', 10],
    ['tm5', '5码', 5],
    ['tm20', '20码', 20],
  ]),
  playType('pt', '平特一肖', zodiacs, 1, 50),
  playType('bs', '波色', Object.values(WAVES), 1, 50),
  playType('dx', '大小', ['大', '小'], 1, 30),
  playType('ds', '单双', ['单', '双'], 1, 30),
  playType('tw', '特尾', TAILS, 3, 60),
  playType('sx', '杀肖', zodiacs, [
    ['sx1', '杀一肖', 1],
    ['sx3', '杀三肖', 3],
  ]),
];

/** A type by its own code or by that of one of its kinds; `kind` is the type itself where it has none. */
export function playTypeOf(code: string) {
  for (const type of PLAY_TYPES) {
    const kind = type.children?.find(({ playTypeCode }) => playTypeCode === code);
    if (kind) return { type, kind };
    if (type.playTypeCode === code) return { type, kind: type.children?.[0] ?? type };
  }
  return undefined;
}

/** Whether a picked value came, by the type's code. */
const CAME: Record<string, (value: string, special: DrawBall, balls: DrawBall[]) => boolean> = {
  tx: (value, { pet }) => value === pet,
  tm: (value, special) => value === special.value,
  pt: (value, _, balls) => balls.some(({ pet }) => pet === value),
  bs: (value, { color }) => value === WAVES[color],
  dx: (value, { size }) => value === size,
  ds: (value, { parity }) => value === parity,
  tw: (value, special) => value[0] === special.value.at(-1),
  sx: (value, { pet }) => value !== pet,
};

export const ballsOf = ({ numbers, start }: Draw) => getBallNumberData(numbers, start).openCode;

/** The values of a type that a draw makes right, by the code of the type. Some are about a certain ball, counted from 1. */
export function rightValues(typeCode: string, draw: Draw, place = draw.numbers.length) {
  const balls = ballsOf(draw);
  const { optionList = [] } = playTypeOf(typeCode)!.type;
  return optionList.filter(value => CAME[typeCode]!(value, balls[place - 1]!, balls));
}

/** Whether all picks must be right. That is so for animals that are ruled out; elsewhere one is enough. */
export const mustAllCome = (typeCode: string) => typeCode === 'sx';
