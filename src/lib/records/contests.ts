import { list, number, record, table, text } from '../read';

/** One step of a contest: what is picked, from where, and how much of it. */
export type PlayRule = {
  name?: string;
  code: string;
  /** "shengxiao" for zodiac animals, "num" for numbers, or another pool of the service. */
  source?: string;
  min?: number;
  max?: number;
};

/** A type of contest that a post can enter. What a step offers depends on the picks of the previous one. */
export type PostPredictionRule = { id: string; code: string; name?: string; playRules?: PlayRule[] };

const playRule = record<PlayRule>({ name: text, code: text, source: text, min: number, max: number }, 'code');

export const postPredictionRule = record<PostPredictionRule>(
  { id: text, code: text, name: text, playRules: list(playRule) },
  'id',
  'code',
);

/** A step with what it offers and what was picked, in that order. */
export type PlayRuleStep = PlayRule & { numInfo: string[]; selectedNumInfo: string[]; isShowItem: boolean };

/** What a new post predicts in one step. */
export type Prediction = { playTypeCode: string; predict: string[]; gameType?: number };

/** The values that steps offer, by source: texts, or numbers with their animals. */
export type AllNumInfoPools = Record<string, (string | NumberOfAnimal)[]>;
export type NumberOfAnimal = { num: string; shengxiao: string };

const numberOfAnimal = record<NumberOfAnimal>({ num: text, shengxiao: text }, 'num', 'shengxiao');

export const allNumInfo = table(list<string | NumberOfAnimal>(value => text(value) ?? numberOfAnimal(value)));
