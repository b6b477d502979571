/** The search of the whole app, and the newspapers by their initial letters. */
import type { LotteryTypeCode } from '@/lib/records';
import { stripTags } from '@/lib/texts';

import { business, pageOf, value } from '../calls';
import { drawsOf, lastAndNext, lotteryOfType } from '../draws';
import { beijingText, beijingYear } from '../times';
import { people, type Person, vipLevelOf } from '../people';
import { allPosts, topicRow } from '../posts';
import { chance } from '../random';
import { type Newspaper, NEWSPAPERS } from '../seeds/newspapers';
import type { ForumPost } from '../seeds/posts';
import { searchRow } from './newspapers';

/** The issues of a year that newspapers are out for, newest first. */
function issuesOf(code: LotteryTypeCode, year: number) {
  const { next } = lastAndNext(code, Date.now());
  // The coming draw is included, as newspapers appear before it. For a past year that lets the
  // whole year through, and for one that hasn't begun the list can be empty.
  const out = drawsOf(code, year).filter(({ start }) => start <= next.start);
  return out.map(({ issue }) => issue).reverse();
}

/** How many issues some newspapers are behind. */
const MISSED = 3;

value('/tk/:site/newspaperList/:gameType/:year/:colour', ({ gameType, year, colour }) => {
  const { gameTypeCode: code } = lotteryOfType(gameType);
  const issues = issuesOf(code, Number(year));
  // 'all' takes both sorts, 'color' the colourful ones, and any other word those that aren't.
  const papers = NEWSPAPERS.filter(
    ({ lottery, colourful }) => lottery === code && (colour === 'all' || colourful === (colour === 'color')),
  );
  const rowOf = (paper: Newspaper) => {
    // The year and the newspaper's code make up the name of the chance, so lateness is decided for
    // each paper by itself. With three issues or fewer nobody is late, since index 3 wouldn't
    // exist.
    const isLate = issues.length > MISSED && chance(`late ${paper.code} ${year}`).happens(0.08);
    // With the issues 120, 119, 118 and 117 a late paper shows 117 and the others 120. The list
    // can't be empty here, because the function then returns no initials and no rows are made.
    const issue = issues[isLate ? MISSED : 0]!;
    return {
      id: paper.code,
      newspaperCode: paper.code,
      newspaperName: paper.name,
      issue,
      issueId: `${paper.code}-${issue}`,
      latestIssue: !isLate,
      seriesName: paper.series.seriesName,
    };
  };
  // The set keeps the order in which the initials first appear among the newspapers; nothing is
  // sorted by letter.
  const initials = issues.length ? [...new Set(papers.map(({ initial }) => initial))] : [];
  return initials.map(letter => ({ [letter]: papers.filter(({ initial }) => initial === letter).map(rowOf) }));
});

type Search = { page?: number; size?: number; text?: string; isColorful?: number; year?: number };

const holds = (words: string, text = '') => words.toLowerCase().includes(text.trim().toLowerCase());

/** The latest issue of the year of every paper that has the text in its name. */
function foundPapers({ text, isColorful, year = beijingYear(Date.now()) }: Search) {
  // Without `isColorful` both sorts are found; 0 and 1 ask for one of them, and `!!` makes the
  // number comparable to the boolean.
  return NEWSPAPERS.filter(
    ({ name, colourful }) => holds(name, text) && (isColorful === undefined || colourful === !!isColorful),
  ).flatMap(paper => {
    // Takes the first and therefore newest issue. A year without issues drops the paper from the
    // result.
    const [issue] = issuesOf(paper.lottery, year);
    return issue ? [{ id: `${paper.code}-${issue}`, ...searchRow(paper, issue) }] : [];
  });
}

/**
 * The tags are stripped before the comparison, so that a search doesn't hit the markup of a post.
 * Without a year, posts of any year are found.
 */
const foundPosts = ({ text, year }: Search) =>
  allPosts().filter(
    ({ title, postContent, postYear }) => holds(title + stripTags(postContent), text) && (!year || postYear === year),
  );

business('/biz/search/issue/query', (wanted: Search) => pageOf(foundPapers(wanted), wanted));

/** Posts as this search writes them. */
function postRow(post: ForumPost, caller?: Person) {
  // Takes out the fields that this search sends under other names, so that the old names don't go
  // out beside the new ones.
  const { postUserId, postContent, gameTypeName, threadCount, readCount, ...row } = topicRow(post, caller);
  return {
    ...row,
    userId: postUserId,
    createTime: beijingText(post.modifyTime).slice(0, 16),
    content: postContent,
    gameType: gameTypeName,
    gameTypeCode: gameTypeName,
    commentCount: threadCount,
    viewCount: readCount,
  };
}

business('/biz/search/post/query', (wanted: Search, caller) =>
  pageOf(foundPosts(wanted), wanted, post => postRow(post, caller)),
);

/** Two newspapers, then a post, as long as there are both. */
business('/biz/search/all/query', (wanted: Search) => {
  const posts = foundPosts(wanted).map(post => {
    const { id, ...row } = topicRow(post);
    return { id, type: 'p', data: { postId: id, ...row } };
  });
  // Every second paper brings a post along: paper, paper, post, paper, paper, post. `splice`
  // removes that post from `posts`, and on an empty list it gives nothing, so the papers simply go
  // on.
  const found = foundPapers(wanted).flatMap((data, place) => {
    const paper = { id: data.id, type: 't', data };
    return place % 2 ? [paper, ...posts.splice(0, 1)] : [paper];
  });
  // What is left in `posts` follows at the end. This relies on the step above having run first;
  // otherwise the posts already placed would appear twice.
  return pageOf([...found, ...posts], wanted);
});

business('/biz/search/user/query', ({ nickname, ...wanted }: Search & { nickname?: string }) => {
  const found = people.filter(person => holds(person.nickname, nickname));
  return pageOf(found, wanted, person => ({
    userId: person.userId,
    nickname: person.nickname,
    avatar: person.avatar,
    userMemo: person.userMemo,
    vipLevel: vipLevelOf(person),
  }));
});
