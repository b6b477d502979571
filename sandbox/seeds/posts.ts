/** What the community writes about the draws. Whoever looks back does so at the numbers that were really drawn. */
import { getBallNumberData } from '@/lib/numbers';
import type { LotteryBettingPost, LotteryTypeCode, Prediction, YesNoFlag } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { grown } from '../age';
import type { Sent } from '../calls';
import { type Draw, lotteryOf } from '../draws';
import { type Chance, chance } from '../random';
import { NEWSPAPERS } from './newspapers';
import { PEOPLE } from './people';
import { REMARKS, VERSES } from './phrases';

/**
 * The shape of a post in either kind of forum seed. The humour guesses build theirs on the same
 * type, and both spread `plainPostOn` into it for what depends on the draw. A field set after that
 * spread replaces the plain value, so the order within the literal matters.
 */
export type ForumPost = {
  /**
   * Made from code, issue and a place counted from 1, such as "p-a6-2026357-4". Attachment ids add
   * one more number to it.
   */
  id: string;
  postType: 'p' | 'g';
  forumId: string;
  postUserId: string;
  title: string;
  /** HTML. */
  postContent: string;
  /**
   * `url` is a path without a host. `forumPostId` repeats the id of the post, and the humour
   * guesses leave it out.
   */
  attachments: { attachmentId: string; url: string; fileType: 'p' | 'v'; forumPostId?: string }[];
  gameType: number;
  gameTypeName: LotteryTypeCode;
  postYear: number;
  /**
   * The full issue, which opens with the year, as in 2026357. `shortIssue` is the text made from
   * it for display.
   */
  postIssue: number;
  shortIssue: string;
  /** Whether it takes part in a contest. */
  predictFlag: YesNoFlag;
  /**
   * The badges are drawn one by one, so a post can have several of them or none.
   */
  isTop: YesNoFlag;
  isSelected: YesNoFlag;
  isHot: YesNoFlag;
  isRecommended: YesNoFlag;
  isBloom: YesNoFlag;
  /** The picks of a new post in a contest. */
  predictions?: Prediction[];
  /**
   * In milliseconds, like the start of a draw.
   */
  modifyTime: number;
  /** What others had done with it before the sandbox started. */
  counts: { likeCount: number; threadCount: number; favoriteCount: number; readCount: number };
};

/** The fields that every post on a draw has, without any badge. */
export const plainPostOn = (code: LotteryTypeCode, { year, issue }: Draw) =>
  ({
    gameType: lotteryOf(code)!.gameType,
    gameTypeName: code,
    postYear: year,
    postIssue: issue,
    shortIssue: getShortIssue(issue, code),
    predictFlag: 'n',
    isTop: 'n',
    isSelected: 'n',
    isHot: 'n',
    isRecommended: 'n',
    isBloom: 'n',
  }) satisfies Partial<ForumPost>;

/** What a title is about, and what it says of that. */
const SUBJECTS = [
  '红波',
  '蓝波',
  '绿波',
  '单数',
  '双数',
  '大数',
  '小数',
  '冷号',
  '热号',
  '头数',
  '尾数',
  '家禽',
  '野兽',
  '合数',
  '金木水火土',
  '平特一肖',
];
const SAYINGS = [
  '还能走几期？',
  '该轮到了',
  '稳胆跟到底',
  '先放一放',
  '近三十期走势一览',
  '今晚重点看',
  '我只防不攻',
  '藏在这张图里',
  '的规律，终于看懂了',
  '跟还是不跟？',
  '笔记，欢迎拍砖',
  '又隔了一期',
  '：宁宽勿窄',
  '，老地方见分晓',
];

/** Titles as people write them, no two the same. They don't name the issue, since the app shows it before them. */
function titlesFor(random: Chance, count: number) {
  // A set drops a repeated title, so the loop goes on until enough different ones are there. With
  // 16 subjects and 14 sayings there are 224 to be had; a larger `count` would never end.
  const titles = new Set<string>();
  while (titles.size < count) titles.add(random.pick(SUBJECTS) + random.pick(SAYINGS));
  return [...titles];
}

const CLOSINGS = [
  '个人看法，图个乐，大家量力而行。',
  '看好的朋友点个赞，开奖后再来对答案。',
  '思路仅供参考，欢迎在评论区拍砖。',
  '今晚语音房见，边听边聊。',
  '坚持记录第三年，感谢一路有你们。',
  '老规矩，对了不骄，错了不恼。',
];

/**
 * By the colour of a ball as `getBallNumberData` names it. A colour without an entry would make
 * `contentOf` throw.
 */
const WAVES: Record<string, [name: string, colour: string]> = {
  red: ['红波', '#e23b34'],
  blue: ['蓝波', '#2272d8'],
  green: ['绿波', '#229a4c'],
};

const NUMBERS = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));
/**
 * Asks for no more than numbers and start, so that invented picks can be looked up like a real
 * draw.
 */
const ballsOf = ({ numbers, start }: Pick<Draw, 'numbers' | 'start'>) => getBallNumberData(numbers, start).openCode;
const coloured = (text: string, colour: string) => `<span style="color: ${colour}">${text}</span>`;

/**
 * Both the number of posts and the number of equal time slots between two draws. The two must
 * agree for the times to fill the whole gap.
 */
const POSTS_ON_AN_ISSUE = 15;
/**
 * Callers get the stored array itself, so a change to a post is seen by whoever asks for that
 * issue again.
 */
const posts = new Map<string, ForumPost[]>();

/** The posts that come up between one draw and the next, oldest first. */
export function postsBetween(code: LotteryTypeCode, last: Draw, next: Draw): ForumPost[] {
  // `last` is not part of the key: the first call for an issue settles the times and texts,
  // whatever `last` a later call brings.
  const key = `${code} ${next.issue}`;
  const known = posts.get(key);
  if (known) return known;

  const random = chance(`posts ${key}`);
  const titles = titlesFor(random, POSTS_ON_AN_ISSUE);
  const papers = NEWSPAPERS.filter(({ lottery }) => lottery === code);
  const flag = (probability: number): YesNoFlag => (random.happens(probability) ? 'y' : 'n');
  const written = titles.map((title, index): ForumPost => {
    const id = `p-${code}-${next.issue}-${index + 1}`;
    const pictures = random.happens(0.45) ? random.some(papers, random.between(1, 3)) : [];
    // Each post falls somewhere within its own slot, which keeps the list in order without
    // sorting. With 24 hours between the draws a slot is 96 minutes, and the post at index 3 with
    // a random 0.5 comes 5.6 hours after the last draw.
    const modifyTime = Math.round(
      last.start + ((next.start - last.start) * (index + random.next())) / POSTS_ON_AN_ISSUE,
    );
    // Kept aside because the reads build on it: 40 likes times 12 give 480 reads before the rest
    // is added, so reads stay well above likes.
    const likeCount = grown(random.between(0, 480), modifyTime);
    // At most five of the fifteen can land in Discover, those at index 0, 3, 6, 9 and 12, and only
    // if they have pictures. The contest flag asks a chance named after the post and so takes
    // nothing from the shared `random`.
    return {
      id,
      postType: 'p',
      // Some posts with pictures stand in Discover instead of the forum.
      forumId: pictures.length && index % 3 === 0 ? 'myForum' : 'userPublic',
      postUserId: random.pick(PEOPLE).userId,
      title,
      postContent: contentOf(random, last, next),
      attachments: pictures.map((paper, place) => ({
        attachmentId: `${id}-${place + 1}`,
        url: `tk/${paper.code}/${next.issue}.jpg`,
        fileType: 'p',
        forumPostId: id,
      })),
      ...plainPostOn(code, next),
      predictFlag: chance(`contest ${id}`).happens(0.15) ? 'y' : 'n',
      isTop: flag(0.05),
      isSelected: flag(0.15),
      isHot: flag(0.2),
      isRecommended: flag(0.25),
      isBloom: flag(0.1),
      modifyTime,
      counts: {
        likeCount,
        threadCount: grown(random.between(0, 26), modifyTime),
        favoriteCount: grown(random.between(0, 60), modifyTime),
        readCount: likeCount * random.between(5, 20) + grown(random.between(10, 300), modifyTime),
      },
    };
  });
  posts.set(key, written);
  return written;
}

export function contentOf(random: Chance, last: Draw, next: Draw) {
  const special = ballsOf(last).at(-1)!;
  const [wave, colour] = WAVES[special.color]!;
  // All four are built before one is picked, so a verse and a remark are drawn even when another
  // opening wins.
  const openings = [
    `上期特码 <strong>${special.value}</strong>（${special.pet}），${coloured(wave, colour)}再下一城。`,
    `${special.pet}刚刚来过，这期先放一放，看看别的方向。`,
    `图上写着“${random.pick(VERSES)}”，细想一下，意思就出来了。`,
    `${random.pick(REMARKS)}。`,
  ];
  // The picks belong to the coming draw and are read with its start, while `special` comes from
  // the one before.
  const picks = ballsOf({ numbers: random.some(NUMBERS, 5), start: next.start });
  // Numbers can share an animal, so five picks may give fewer than five animals.
  const animals = [...new Set(picks.map(({ pet }) => pet))].join('、');
  const numbers = picks.map(({ value, color }) => coloured(value, WAVES[color]![1])).join(' ');
  const advice = random.pick([
    `本期看好：${numbers}`,
    `重点生肖：<strong>${animals}</strong>`,
    `主攻 ${numbers}，防 ${animals}`,
  ]);
  return `<p>${random.pick(openings)}</p><p>${advice}</p><p>${random.pick(CLOSINGS)}</p>`;
}

/** The editors' forecast for one issue. Once the draw is over, what came true is marked. */
export function forecast(code: LotteryTypeCode, draw: Draw, isOver: boolean): Sent<LotteryBettingPost> {
  // `isOver` is kept out of the name, and no choice depends on it. The forecast thus stays the
  // same when the draw ends, and just its title and marks change.
  const random = chance(`forecast ${code} ${draw.issue}`);
  const special = ballsOf(draw).at(-1)!;
  const animals = [...new Set(ballsOf({ numbers: random.some(NUMBERS, 7), start: draw.start }).map(({ pet }) => pet))];
  const waves = random.some(Object.keys(WAVES), 2);
  const parity = random.pick(['单', '双']);
  const size = random.pick(['大', '小']);
  // Hits are worked out from the draw's numbers even before it is over. They must not reach the
  // text until `isOver` holds, or the forecast would give the result away.
  const lines: [name: string, choice: string, hit: boolean][] = [
    ['生肖', animals.join(' '), animals.includes(special.pet)],
    ['波色', waves.map(wave => coloured(...WAVES[wave]!)).join(' '), waves.includes(special.color)],
    ['单双', `${parity}数`, special.parity === parity],
    ['大小', `${size}数`, special.size === size],
  ];
  const hitMark = '<span style="color: red">中奖</span>';
  return {
    id: `b-${code}-${draw.issue}`,
    title: `${getShortIssue(draw.issue, code)}期 ${isOver ? `特码 ${special.value} ${special.pet}` : '等待开奖'}`,
    postContent: lines
      .map(([name, choice, hit]) => `<p>${name}：${choice} ${isOver && hit ? hitMark : ''}</p>`)
      .join(''),
    gameTypeName: code,
    postYear: draw.year,
    postIssue: draw.issue,
  };
}
