/** The corpus: forums that keep, year by year, what the community has worked out about each lottery. */
import { getBallNumberData } from '@/lib/numbers';
import type { LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { drawsOf, isOver, lotteryOf } from '../draws';
import { beijingYear } from '../times';
import { chance } from '../random';
import { postApart } from './apart';
import { REMARKS } from './phrases';
import type { ForumPost } from './posts';

const SUBJECTS = [
  '平特一肖',
  '三肖六码',
  '波色走势',
  '单双大小',
  '跑狗玄机',
  '四柱推算',
  '挂牌解析',
  '尾数规律',
  '五行生克',
  '头数统计',
  '合数资料',
  '家禽野兽',
  '生肖冷热',
  '七尾中特',
  '老图新解',
  '连肖实战',
  '月历玄机',
  '新人入门',
];

/** Each year has so many forums fewer than the year after it. Only the latest years have any. */
const FEWER_EACH_YEAR = 3;
const YEARS = 4;

export function corpusForums(code: LotteryTypeCode, year: number) {
  const ago = beijingYear(Date.now()) - year;
  if (ago < 0 || ago >= YEARS) return [];
  return SUBJECTS.slice(0, SUBJECTS.length - ago * FEWER_EACH_YEAR).map((forumName, place) => ({
    forumId: `corpus-${code}-${year}-${place + 1}`,
    forumName,
  }));
}

/** Most forums have some pages of posts; the second one has just a full page, the last one is new and still empty. */
const countOf = (forumId: string, place: number) =>
  ({ 1: 34, 2: 10, [SUBJECTS.length]: 0 })[place] ?? chance(`size of ${forumId}`).between(4, 28);

/** Draws that one post looks back at. */
const LOOKED_AT = 6;

/** The posts of a forum, newest first; nothing for the id of another kind of forum. */
export function corpusPosts(forumId: string): ForumPost[] | undefined {
  const [, code = '', year, place] = /^corpus-(\w+)-(\d{4})-(\d+)$/.exec(forumId) ?? [];
  const subject = SUBJECTS[Number(place) - 1];
  if (!subject || !lotteryOf(code)) return undefined;
  const draws = [...drawsOf(code, Number(year) - 1), ...drawsOf(code, Number(year))].filter(draw => isOver(draw));

  return Array.from({ length: countOf(forumId, Number(place)) }, (_, index) => {
    const seen = draws.slice(-LOOKED_AT * (index + 1), draws.length - LOOKED_AT * index);
    const [first, last] = [seen[0]!, seen.at(-1)!];
    const { pick } = chance(`${forumId} ${index}`);
    const issues = `${getShortIssue(first.issue, code)}-${getShortIssue(last.issue, code)}期`;
    const specials = seen.map(({ issue, numbers, start }) => {
      const { value, pet } = getBallNumberData(numbers, start).openCode.at(-1)!;
      return `${getShortIssue(issue, code)}期 <strong>${value}</strong>（${pet}）`;
    });
    return postApart({
      forumId,
      place: index + 1,
      code,
      draw: last,
      title: pick([`${subject} ${issues}对照`, `${issues}${subject}小结`, `${subject}笔记：${issues}`]),
      postContent: `<p>${specials.join('，')}。</p><p>${pick(REMARKS)}。</p>`,
    });
  });
}
