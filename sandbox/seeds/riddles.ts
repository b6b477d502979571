/** The humour guess: a picture and a film for each draw, in which its animal is said to hide. */
import type { LotteryTypeCode, YesNoFlag } from '@/lib/records';

import { type Draw, drawsOf, isOver, lotteryOf } from '../draws';
import { chance } from '../random';
import { VERSES } from './phrases';
import { type ForumPost, plainPostOn } from './posts';

/** The forums of the guesses, and the part of all draws that has one there. */
const KINDS = { guessImg: 0.94, guessVideo: 0.8 };
export type RiddleForum = keyof typeof KINDS;

const TITLES = ['它躲在哪儿？', '看图猜一肖', '谁在偷笑？', '今晚谁当家', '少了哪一个？', '影子是谁的'];
const HINTS = [
  '答案不在画中间，往角落里找找。',
  '先看水，再看天，最后数一数有几只。',
  '谜底只有一个字，看出来的先别说破。',
  '画里的人都看着同一个方向，跟着看就对了。',
];

const DAY = 86_400_000;
const EDITOR = '1002';

export const isRiddleForum = (forumId = ''): forumId is RiddleForum => forumId in KINDS;

/** The guess on one draw. Some past draws have none, but the next draw always has. */
export function riddleOn(code: LotteryTypeCode, forumId: RiddleForum, draw: Draw): ForumPost | undefined {
  const name = `${code}-${draw.issue}`;
  const { pick, happens, between } = chance(`${forumId} ${name}`);
  if (!happens(KINDS[forumId]) && isOver(draw)) return undefined;
  const id = `${forumId}-${name}`;
  const likeCount = between(3, 640);
  const flag = (probability: number): YesNoFlag => (happens(probability) ? 'y' : 'n');
  const [url, fileType] =
    forumId === 'guessImg' ? [`guess/${name}.jpg`, 'p' as const] : [`replay/${id}.mp4`, 'v' as const];
  return {
    id,
    postType: 'p',
    forumId,
    postUserId: EDITOR,
    title: pick(TITLES),
    postContent: `<p>“<strong>${pick(VERSES)}</strong>”</p><p>${pick(HINTS)}</p>`,
    attachments: [{ attachmentId: `${id}-1`, url, fileType }],
    ...plainPostOn(code, draw),
    isHot: flag(0.4),
    modifyTime: draw.start - DAY,
    counts: {
      likeCount,
      threadCount: between(0, 32),
      favoriteCount: between(0, 80),
      readCount: likeCount * between(6, 18) + between(20, 400),
    },
  };
}

/** Ids look like "guessImg-a6-2026357". */
export function riddleOfId(id: string) {
  const [forumId, code = '', issue = ''] = id.split('-');
  const draw = lotteryOf(code) && drawsOf(code, Number(issue.slice(0, 4))).find(each => each.issue === Number(issue));
  return draw && isRiddleForum(forumId) ? riddleOn(code, forumId, draw) : undefined;
}
