/** The issues of the newspapers with what people do around them, as the services show them to somebody. */
import type { IssueDetailRecord, VoteTally } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { grown } from './age';
import { commentsOn, seedComments } from './comments';
import { type Draw, knownIssues, lotteries } from './draws';
import { favourites, likes, targetOf, visits } from './marks';
import { type Person, personOfId, vipLevelOf } from './people';
import { chance } from './random';
import { type Newspaper, newspaperOf, NEWSPAPERS } from './seeds/newspapers';
import { type Solution, solutionsOfSheet } from './seeds/solutions';

/** One issue of a newspaper, which is about one draw. It came out at the time `since`, when the previous draw began. */
export type Issue = { id: string; paper: Newspaper; draw: Draw; since: number };

/** How many of the latest issues no newspaper has skipped. The app's lists reach back so far. */
const ALWAYS_OUT = 8;
/** How many newspapers of each lottery count as well-known. */
const KNOWN_PAPERS = 12;

export const issuesOfPaper = (paper: Newspaper) => knownIssues(paper.lottery, Date.now());

/** One issue of a newspaper. Now and then a newspaper skips one. */
export function issueOf(paper?: Newspaper, number?: number | string): Issue | undefined {
  if (!paper) return undefined;
  const known = issuesOfPaper(paper);
  const place = known.findIndex(({ issue }) => issue === Number(number));
  const draw = known[place];
  const id = `${paper.code}-${number}`;
  if (!draw || (place >= ALWAYS_OUT && chance(`out ${id}`).happens(0.06))) return undefined;
  const issue = { id, paper, draw, since: known[place + 1]?.start ?? draw.start };
  const { happens, between } = chance(`talk about ${id}`);
  seedComments(targetOf('t', id), issue.since, happens(0.12) ? 0 : between(1, 34));
  return issue;
}

/** Ids look like "a6-A03-12-2026357". */
export function issueOfId(id = '') {
  const end = id.lastIndexOf('-');
  return issueOf(newspaperOf(id.slice(0, end)), id.slice(end + 1));
}

/** How many liked an issue of a newspaper before the sandbox started. */
function earlierLikes(issueId: string) {
  const { happens, between } = chance(`likes of ${issueId}`);
  return grown(happens(0.15) ? 0 : between(3, 2400), issueOfId(issueId)?.since ?? 0);
}

/** How many like an issue of a newspaper. */
export const likesOfIssue = (issueId: string) => earlierLikes(issueId) + likes.count(targetOf('t', issueId));

export const pictureOfIssue = (paper: Newspaper, issue: number) => `tk/${paper.code}/${issue}.jpg`;

/** The counts of an issue, and whether the caller likes and keeps it. The service writes some counts as texts. */
export function issueStats({ id, since }: Issue, caller?: Person) {
  const target = targetOf('t', id);
  const { between } = chance(`readers of ${id}`);
  const totalLikeCount = likesOfIssue(id);
  const favoriteCount = Math.round((earlierLikes(id) * between(4, 30)) / 100) + favourites.count(target);
  return {
    totalLikeCount,
    replyCount: commentsOn(target).length,
    favoriteCount: String(favoriteCount),
    readCount: (totalLikeCount + favoriteCount) * 9 + grown(between(20, 900), since) + visits.count(targetOf('tk', id)),
    likeStatus: likes.has(caller?.userId, target) ? 'y' : 'n',
    favoriteStatus: favourites.has(caller?.userId, target) ? 'y' : 'n',
  } satisfies IssueDetailRecord;
}

export const issueRecord = (issue: Issue, caller?: Person): IssueDetailRecord => ({
  issueId: issue.id,
  newspaperCode: issue.paper.code,
  newspaperName: issue.paper.name,
  gameType: issue.paper.gameType,
  seriesCode: issue.paper.series.seriesCode,
  year: issue.draw.year,
  issue: String(issue.draw.issue),
  imgPath: pictureOfIssue(issue.paper, issue.draw.issue),
  ...issueStats(issue, caller),
});

/** What people have written since the sandbox started, newest first. */
const published: Solution[] = [];

/** The graphic solutions of an issue, newest first: all of them, or those of one person. */
export function solutionsOn({ id, paper, draw }: Issue, writer?: string) {
  const written = [
    ...published.filter(({ issueId }) => issueId === id),
    ...solutionsOfSheet(paper, id, draw.year, draw.issue),
  ];
  const found = written.filter(({ userId }) => writer === undefined || userId === writer);
  for (const solution of found) seedComments(targetOf('g', solution.id), solution.time, solution.counts.likeCount / 6);
  return found;
}

/**
 * The graphic solutions of one writer or of everybody, newest first: those on issues about which somebody has published
 * one since the sandbox started, and those on the latest issues of the well-known newspapers.
 */
export function solutionsBy(writer?: string) {
  const own = published.filter(({ userId }) => !writer || userId === writer).map(({ issueId }) => issueOfId(issueId));
  const known = lotteries.flatMap(({ gameTypeCode }) => {
    const papers = NEWSPAPERS.filter(({ lottery }) => lottery === gameTypeCode).slice(0, KNOWN_PAPERS);
    return papers.map(paper => issueOf(paper, issuesOfPaper(paper)[0]?.issue));
  });
  const issues = new Map([...own, ...known].flatMap(issue => (issue ? [[issue.id, issue] as const] : [])));
  return [...issues.values()]
    .flatMap(issue => solutionsOn(issue, writer).map(solution => ({ solution, issue })))
    .sort((a, b) => b.solution.time - a.solution.time);
}

/** Ids look like "g-a6-A03-12-2026357-4". */
export function solutionOfId(id = '') {
  const issue = issueOfId(id.slice('g-'.length, id.lastIndexOf('-')));
  const solution = issue && solutionsOn(issue).find(each => each.id === id);
  return solution && { solution, issue };
}

export function publishSolution({ userId }: Person, issue: Issue, text: string) {
  const id = `g-${issue.id}-new${published.length + 1}`;
  const counts = { likeCount: 0, favoriteCount: 0, readCount: 0 };
  published.unshift({ id, issueId: issue.id, userId, text, time: Date.now(), counts });
}

export const likesOfSolution = ({ id, counts }: Solution) => counts.likeCount + likes.count(targetOf('g', id));

export function solutionRecord(solution: Solution, issue: Issue, caller?: Person) {
  const { id, userId, text, time, counts } = solution;
  const { paper, draw } = issue;
  const writer = personOfId(userId)!;
  const target = targetOf('g', id);
  return {
    postId: id,
    issueId: issue.id,
    postUserId: userId,
    nickname: writer.nickname,
    avatar: writer.avatar,
    vipLevel: String(vipLevelOf(writer)),
    postTime: time,
    postContent: text,
    postGametypeRef: paper.gameType,
    postYear: draw.year,
    postIssue: String(draw.issue),
    postIssueThree: getShortIssue(draw.issue, paper.lottery),
    likeStatus: likes.has(caller?.userId, target) ? 'y' : 'n',
    favoriteStatus: favourites.has(caller?.userId, target) ? 'y' : 'n',
    totalLikeCount: String(likesOfSolution(solution)),
    totalFavoriteCount: String(counts.favoriteCount + favourites.count(target)),
    replyCount: commentsOn(target).length,
    readCount: counts.readCount,
    issueDTO: {
      issue: String(draw.issue),
      name: paper.name,
      newspaperName: paper.name,
      newspaperCode: paper.code,
      imgPath: pictureOfIssue(paper, draw.issue),
    },
  };
}

const ANIMALS = 12;
/** What each person has voted for since the sandbox started, by issue. */
const votes = new Map<string, Map<string, string>>();

const voteKey = (gameType: number, issue: number | string) => `${gameType} ${issue}`;

/** Everybody has one vote on an issue, and may change it. */
export function vote(voter: string, gameType: number, issue: number | string, animal: string) {
  const key = voteKey(gameType, issue);
  votes.set(key, (votes.get(key) ?? new Map()).set(voter, animal));
}

/** All twelve animals, also those that nobody has voted for. */
export function tallyOf(gameType: number, issue: number | string): VoteTally {
  const key = voteKey(gameType, issue);
  const { between } = chance(`votes ${key}`);
  const counts = Array.from({ length: ANIMALS }, (_, index) => {
    const own = [...(votes.get(key)?.values() ?? [])].filter(animal => animal === String(index + 1));
    return between(0, 160) + own.length;
  });
  const all = counts.reduce((sum, count) => sum + count, 0);
  return Object.fromEntries(counts.map((count, index) => [index + 1, { vote: count, rate: all ? count / all : 0 }]));
}
