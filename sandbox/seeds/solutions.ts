/** What the community reads out of the newspapers' sheets. */
import { drawsOf } from '../draws';
import { chance } from '../random';
import type { Newspaper } from './newspapers';
import { PEOPLE } from './people';
import { VERSES } from './phrases';
import { contentOf } from './posts';

export type Solution = {
  id: string;
  issueId: string;
  userId: string;
  /** HTML. */
  text: string;
  time: number;
  /** What others had done with it before the sandbox started. */
  counts: { likeCount: number; favoriteCount: number; readCount: number };
};

/**
 * Read once on loading, so that the times of solutions don't move on with each request.
 */
const STARTED = Date.now();

const WAYS = [
  '把图横过来看，船头正对着水边的那一行。',
  '左上角的小字别漏了，和上期是同一个人写的。',
  '先数图里的灯笼，再看它们挂在哪一边。',
  '颜色最重的那一块就是本期的重点。',
  '人物的手指着哪里，答案就在哪里。',
  '和三期前的那张叠在一起看，会发现很多巧合。',
];

/** The solutions of an issue, newest first; about some issues nobody has had an idea. */
export function solutionsOfSheet(
  { code, lottery }: Newspaper,
  issueId: string,
  year: number,
  issue: number,
): Solution[] {
  const random = chance(`solutions of ${issueId}`);
  const draws = drawsOf(lottery, year);
  // For the first issue of a year, place 0, the previous draw is the last one of the year before.
  // An unknown issue gives -1, which leaves `next` undefined and ends in an empty list.
  const place = draws.findIndex(draw => draw.issue === issue);
  const [last, next] = [draws[place - 1] ?? drawsOf(lottery, year - 1).at(-1), draws[place]];
  if (!last || !next || random.happens(0.15)) return [];
  // For a draw still to come, solutions reach up to the start of the sandbox and not beyond.
  const until = Math.min(next.start, STARTED);
  // Index 0 is the newest, and times run backwards from `until` in fifteenths of the span. Over 15
  // hours, index 2 with a random 0.5 lies 2.5 hours before the end. At most 14 entries keep the
  // oldest after the last draw.
  return Array.from({ length: random.between(1, 14) }, (_, index): Solution => {
    const likeCount = random.between(0, 90);
    const way = `<p>${random.pick(WAYS)}“${random.pick(VERSES)}”这一句，说的正是它。</p>`;
    return {
      id: `g-${code}-${issue}-${index + 1}`,
      issueId,
      userId: random.pick(PEOPLE).userId,
      text: random.happens(0.8) ? way + contentOf(random, last, next) : random.pick(WAYS),
      time: Math.round(until - ((until - last.start) * (index + random.next())) / 15),
      counts: { likeCount, favoriteCount: random.between(0, 12), readCount: likeCount * 7 + random.between(5, 60) },
    };
  });
}
