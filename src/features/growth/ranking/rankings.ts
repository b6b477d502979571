/**
 * The rankings of the community: what they are called, how they look, and where they and the user's own place are read.
 */
import type { Outcome, RankingEntry, RankingPlace } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { entryUrl } from '@/services/apiTable';
import { ask, attempt, post } from '@/services/client';
import { readerOf } from '@/services/replies';
import { VelToast } from '@/ui/overlays/Toast';

export type RankingKind = {
  title: string;
  /** The value that counts; it is also the ranking's name among the services. */
  field: 'heat' | 'fans' | 'score';
  /** What the value is called. */
  word: string;
  /** The value as the podium shows it. */
  onPodium: (value: string) => string;
  /** The number by which the business service knows it. */
  key: number;
  ground: readonly [top: string, bottom: string];
};

const POPULARITY: RankingKind = {
  title: '人气榜',
  field: 'heat',
  word: '人气',
  onPodium: value => `人气${value}`,
  key: 7,
  ground: ['#ef4343', '#f65d7e'],
};
const FANS: RankingKind = {
  title: '粉丝榜',
  field: 'fans',
  word: '粉丝',
  onPodium: value => `${value}粉丝`,
  key: 11,
  ground: ['#f94078', '#e336ab'],
};
const POINTS: RankingKind = {
  title: '积分榜',
  field: 'score',
  word: '积分',
  onPodium: value => `积分 ${value}`,
  key: 3,
  ground: ['#2798ff', '#50a9fb'],
};

export const kindOf = (type?: string) => [FANS, POINTS].find(({ title }) => title === type) ?? POPULARITY;

const DATA_FAULT = '数据异常';

/**
 * All people of a ranking, the first place first. An answer without people shows a message and counts as an empty
 * ranking.
 */
export async function fetchRanking({ field }: RankingKind): Promise<Outcome<RankingEntry[]>> {
  // The service wants a POST here, though it only reads.
  const outcome = await attempt(post(entryUrl('kvTkRankData', field, 'all'), {}, readerOf('kvTkRankData')));
  if (!outcome.ok || outcome.data) return outcome;
  VelToast.toast(DATA_FAULT);
  return { ok: true, data: [] };
}

export async function findOwnPlace({ key }: RankingKind, userId: string): Promise<Outcome<RankingPlace>> {
  const outcome = await ask('rankingInfoRequest', { keys: [key], userId });
  if (!outcome.ok) return outcome;
  if (!outcome.data) VelToast.toast(DATA_FAULT);
  return { ok: true, data: outcome.data?.[key] ?? {} };
}

/** A person's value behind its name; nothing when it is not known. */
export function valueLabel({ field, word }: RankingKind, entry: RankingEntry) {
  const value = entry[field];
  return value === undefined ? '' : `${word} ${formatNumberWithCommas(value)}`;
}
