/** The prediction market while the sandbox runs: who is an expert, what is for sale, who has bought it, who was right. */

import type { HitFlag, LotteryTypeCode } from '@/lib/records';

import { isOver, knownIssues, lotteries } from './draws';
import { beijingText } from './times';
import { type Person, personOfId } from './people';
import { book } from './purse';
import { chance } from './random';
import { mustAllCome, playTypeOf, rightValues } from './seeds/playTypes';
import { EXPERTS, type Prediction, predictionsBetween } from './seeds/predictions';

export type { Prediction };

/** How many issues back the market remembers. */
const KEPT_ISSUES = 40;
const DAY = 86_400_000;
const STARTED = Date.now();

/** What a guaranteed purchase costs, in prices. */
export const GUARANTEE_MULTIPLE = 2;
/** The part of a price that the expert gets. */
const SELLERS_SHARE = 0.7;

export const experts = new Set(Object.keys(EXPERTS));

/** What people have published since the sandbox started, newest first. */
export const publishedPredictions: Prediction[] = [];

/** All predictions on a lottery that are out by now, newest first. */
export function predictionsOf(code: LotteryTypeCode): Prediction[] {
  const now = Date.now();
  const issues = knownIssues(code, now).slice(0, KEPT_ISSUES + 1);
  const seeded = issues
    .slice(0, -1)
    .flatMap((issue, index) => [...predictionsBetween(code, issues[index + 1]!, issue)].reverse())
    .filter(({ createTime }) => createTime <= now);
  return [...publishedPredictions.filter(prediction => prediction.code === code), ...seeded];
}

export const predictionOfId = (id: string) =>
  lotteries.flatMap(({ gameTypeCode }) => predictionsOf(gameTypeCode)).find(prediction => prediction.id === id);

/** The type of play that a prediction belongs to, and its kind. */
export const typeOf = ({ playType }: Pick<Prediction, 'playType'>) => playTypeOf(playType)!;

/** The picks that have come true: none before the draw. */
export const rightPicks = ({ draw, picks, playType }: Prediction) => {
  if (!isOver(draw)) return [];
  const right = rightValues(playTypeOf(playType)!.type.playTypeCode!, draw);
  return picks.filter(value => right.includes(value));
};

export function hitOf(prediction: Prediction): HitFlag {
  if (!isOver(prediction.draw)) return 'i';
  const right = rightPicks(prediction).length;
  const needed = mustAllCome(typeOf(prediction).type.playTypeCode!) ? prediction.picks.length : 1;
  return right >= needed ? 'y' : 'n';
}

/** How often some predictions were right. They must be given newest first. */
export function recordOf(predictions: Prediction[]) {
  const hits = predictions.map(hitOf).filter(hit => hit !== 'i');
  const win = hits.filter(hit => hit === 'y').length;
  const runs = hits.join('').split('n');
  return {
    total: hits.length,
    win,
    lose: hits.length - win,
    /** Hits in a row: how many there are up to now, and how many there were at best. */
    continueWin: runs[0]!.length,
    longestWin: Math.max(...runs.map(({ length }) => length)),
    victoryRate: hits.length ? `${Math.round((win / hits.length) * 100)}%` : '',
  };
}

export type Purchase = {
  id: string;
  userId: string;
  prediction: Prediction;
  isGuaranteed: boolean;
  /** What was paid. */
  point: number;
  time: number;
};

const purchases: Purchase[] = [];

/** What somebody has bought on a lottery, newest first. */
export function purchasesOf(userId: string, code: LotteryTypeCode): Purchase[] {
  const made = purchases.filter(purchase => purchase.userId === userId && purchase.prediction.code === code);
  const earlier = predictionsOf(code).flatMap(prediction => earlierPurchase(userId, prediction) ?? []);
  return [...made, ...earlier.sort((a, b) => b.time - a.time)];
}

/** Everybody who was here before the sandbox started has bought something by then. */
function earlierPurchase(userId: string, prediction: Prediction): Purchase | undefined {
  const random = chance(`${userId} buys ${prediction.id}`);
  if (personOfId(userId)?.joinedAt || prediction.draw.start > STARTED) return undefined;
  if (!prediction.point || prediction.userId === userId) return undefined;
  if (!random.happens(0.04)) return undefined;
  const isGuaranteed = random.happens(0.35);
  return {
    id: `buy-${userId}-${prediction.id}`,
    userId,
    prediction,
    isGuaranteed,
    point: prediction.point * (isGuaranteed ? GUARANTEE_MULTIPLE : 1),
    time: Math.round(prediction.createTime + (prediction.draw.start - prediction.createTime) * random.next()),
  };
}

export const hasBought = (userId: string, prediction: Prediction) =>
  purchases.some(made => made.userId === userId && made.prediction.id === prediction.id) ||
  !!earlierPurchase(userId, prediction);

export const readCountOf = ({ id, readCount }: Prediction) =>
  readCount + purchases.filter(({ prediction }) => prediction.id === id).length;

const midnightAfter = (time: number) => Date.parse(`${beijingText(time).slice(0, 10)}T00:00:00+08:00`) + DAY;

/** What a guaranteed purchase cost comes back at the end of the draw day, when the prediction has missed. */
export const isPaidBack = ({ isGuaranteed, prediction }: Purchase) =>
  isGuaranteed && hitOf(prediction) === 'n' && Date.now() >= midnightAfter(prediction.draw.start);

/** Gives false, and changes nothing, when the buyer hasn't enough points. */
export function buy(buyer: Person, prediction: Prediction, isGuaranteed: boolean) {
  const point = prediction.point * (isGuaranteed ? GUARANTEE_MULTIPLE : 1);
  if (!book(buyer, 'score', -point, `购买心水：${prediction.title}`)) return false;
  const seller = personOfId(prediction.userId);
  if (seller && point) book(seller, 'score', Math.floor(point * SELLERS_SHARE), `卖料收益：${prediction.title}`);

  const [userId, time] = [buyer.userId, Date.now()];
  const purchase: Purchase = { id: `buy-${purchases.length + 1}`, userId, prediction, isGuaranteed, point, time };
  purchases.unshift(purchase);
  if (isGuaranteed) {
    const payBack = () => void (isPaidBack(purchase) && book(buyer, 'score', point, `担保退还：${prediction.title}`));
    setTimeout(payBack, midnightAfter(prediction.draw.start) - time);
  }
  return true;
}
