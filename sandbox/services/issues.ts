/** One issue of a newspaper: the sheet, its votes, what people read out of it and say about it. */
import type { IssueEntry } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { business, forMembers, ok, refuse, type Sent } from '../calls';
import {
  answeredBy,
  answersIn,
  type Comment,
  commentFields,
  commentOfId,
  likesComment,
  likesOfComment,
  threadsOn,
  writeComment,
} from '../comments';
import {
  issueOf,
  issueOfId,
  issueRecord,
  issuesOfPaper,
  issueStats,
  likesOfSolution,
  publishSolution,
  solutionRecord,
  solutionsOn,
  tallyOf,
  vote,
} from '../issues';
import { targetOf } from '../marks';
import { type Person, personOfId } from '../people';
import { newspaperOf } from '../seeds/newspapers';

type IssueId = { issueId: string };

/** A closed issue has an empty record; whoever asks for it gets the newspaper's latest one instead. */
business(
  '/biz/v1/gameTypeNewspaperIssue/getDetailById',
  ({ issueId, latestIssueIfClose }: IssueId & { latestIssueIfClose?: number }, caller) => {
    // An issue id is the newspaper's code, a hyphen and the issue number. Cutting at the last
    // hyphen keeps codes that contain one: 'x-y-2024012' gives 'x-y'.
    const paper = newspaperOf(issueId.slice(0, issueId.lastIndexOf('-')));
    // The first entry of issuesOfPaper is taken as the latest, so that list has to stay newest
    // first. Without the flag, or for an unknown paper, there is no fallback and the reply is an
    // empty record.
    const latest = latestIssueIfClose && paper ? issueOf(paper, issuesOfPaper(paper)[0]?.issue) : undefined;
    const issue = issueOfId(issueId) ?? latest;
    return ok(issue ? issueRecord(issue, caller) : {});
  },
);

business('/biz/v1/gameTypeNewspaperIssue/getDetailStats', ({ issueId }: IssueId, caller) => {
  const issue = issueOfId(issueId);
  return issue ? ok(issueStats(issue, caller)) : refuse('10501', '找不到该期刊');
});

type Place = { newspaperCode: string; issue: number | string };

business('/biz/gameTypeNewspaperIssue/getDetailByIndex', ({ newspaperCode, issue: number }: Place, caller) => {
  const issue = issueOf(newspaperOf(newspaperCode), number);
  // An unknown paper or issue gives an empty record here, while getDetailStats refuses it with
  // 10501.
  return ok(issue ? issueRecord(issue, caller) : {});
});

business('/biz/gameTypeNewspaperIssue/getIssueListByNewspaperCode', ({ newspaperCode }: Place) => {
  const paper = newspaperOf(newspaperCode);
  const years: Record<string, Sent<IssueEntry>[]> = {};
  for (const { year, issue } of paper ? issuesOfPaper(paper) : []) {
    const issueShort = getShortIssue(issue, paper?.lottery);
    // The first issue of a year creates its list, and later ones join it in the order of
    // issuesOfPaper. JavaScript puts integer keys of an object in ascending order, so the years
    // come out oldest first whatever order they were added in.
    (years[year] ??= []).push({ issue, issueShort, text: `${issueShort}期` });
  }
  return ok(years);
});

business('/biz/tk/newspaperIssuePost/popularGraphic', ({ issueId }: IssueId, caller) => {
  const issue = issueOfId(issueId);
  // Sorts by likes, highest first, and takes the first entry. With equal likes the solution that
  // came first in solutionsOn wins, as the sort is stable. No solutions leave popular undefined,
  // which ends in an empty record.
  const [popular] = issue ? solutionsOn(issue).sort((a, b) => likesOfSolution(b) - likesOfSolution(a)) : [];
  return ok(issue && popular ? solutionRecord(popular, issue, caller) : {});
});

/** Threads with at most so many answers are sent whole, together with their first comment. */
const MOST_WHOLE = 2;

/** Below a solution the path of a comment begins with the solution, and depths count from 1. */
type Wanted = IssueId & { imageExplainId?: string; postId?: string; page?: number; size?: number };

function commentRow(comment: Comment, wanted: Wanted, caller?: Person): object {
  const answered = answeredBy(comment);
  const { imageExplainId } = wanted;
  // Paths of length 1, 2 and 3 give depths 0, 1 and 2, and longer ones stay at 2. Below a solution
  // the sequence sent is one higher but capped at 2, so the same paths give 1, 2 and 2.
  const depth = Math.min(comment.path.length, 3) - 1;
  return {
    ...commentFields(comment),
    issueId: wanted.issueId,
    likeStatus: likesComment(caller, comment) ? 'y' : 'n',
    likeCount: likesOfComment(comment),
    postThreadSeq: imageExplainId ? Math.min(depth + 1, 2) : depth,
    postIdPath: imageExplainId ? JSON.stringify([imageExplainId, ...comment.path]) : `[${comment.path.join(',')}]`,
    threadPostId: comment.path[0],
    ...(answered && { toNickname: personOfId(answered.userId)?.nickname }),
  };
}

business('/biz/tk/newspaperIssuePost/listTree', (wanted: Wanted, caller) => {
  const { issueId, imageExplainId, postId, page = 1, size = 10 } = wanted;
  // Pages count from 1: page 2 of size 10 takes rows 10 to 19. The childrenSize in the replies
  // counts everything before this cut, so a client can tell whether more pages follow.
  const cut = (rows: Comment[]) => rows.slice((page - 1) * size, page * size);
  // A postId that finds a comment switches the call to paging through that comment's answers. One
  // that finds nothing falls through to the list of threads.
  const thread = postId ? commentOfId(postId) : undefined;
  if (thread) {
    const answers = answersIn(thread);
    return ok({
      replies: cut(answers).map(answer => commentRow(answer, wanted, caller)),
      childrenSize: answers.length,
    });
  }
  // The comments on an issue are made up when it is first looked up.
  issueOfId(issueId);
  // Comments on a solution and comments on the issue itself hang on different targets, so neither
  // list contains the other.
  const comments = threadsOn(imageExplainId ? targetOf('g', imageExplainId) : targetOf('t', issueId));
  const replies = cut(comments).map(comment => {
    const answers = answersIn(comment);
    const childrenReplies =
      answers.length > MOST_WHOLE ? [] : answers.map(answer => commentRow(answer, wanted, caller));
    // A thread with three answers is sent with childrenSize 3 and no childrenReplies. The client
    // then asks again with the comment's id as postId to get them.
    return { ...commentRow(comment, wanted, caller), childrenSize: answers.length, childrenReplies };
  });
  return ok({ replies, childrenSize: comments.length });
});

type Reply = IssueId & {
  postContent?: string;
  /** The comment that is answered, or the solution that is commented on. */
  threadPostId?: string;
  attachments?: { url: string }[];
  /** "a" for a new solution, "c" for a comment on one. */
  postType?: 'a' | 'c';
};

forMembers('/biz/tk/newspaperIssuePost/replyPost', (reply: Reply, user) => {
  const { issueId, postContent = '', threadPostId, attachments = [], postType } = reply;
  const issue = issueOfId(issueId);
  if (!issue) return refuse('10501', '找不到该期刊');
  // Tested before postType, so a blank solution is refused as well as a blank comment.
  if (!postContent.trim()) return refuse('10402', '请输入评论内容');
  if (postType === 'a') {
    publishSolution(user, issue, postContent);
    return ok();
  }
  const answered = threadPostId ? commentOfId(threadPostId) : undefined;
  // threadPostId may name either a comment or a solution, so both are tried, the solution among
  // those of this issue. If it is given and matches neither, the reply is refused; if it is left
  // out, the comment goes to the issue itself.
  const solution = solutionsOn(issue).find(({ id }) => id === threadPostId);
  if (threadPostId && !answered && !solution) return refuse('10401', '内容已被删除');
  // An answer takes over the target of the comment it answers. This keeps it with its thread,
  // whether that hangs on a solution or on an issue.
  const target = answered?.target ?? (solution ? targetOf('g', solution.id) : targetOf('t', issueId));
  writeComment(user, target, { text: postContent, pictures: attachments.map(({ url }) => url), answered });
  return ok();
});

type Ballot = { gameType: number; issue: number | string; vote: string; ipInfo?: string };

business('/biz/vote/view', ({ gameType, issue }: Ballot) => ok(tallyOf(gameType, issue)));

/** Guests vote too, one for each connection. */
business('/biz/vote/add', ({ gameType, issue, vote: animal, ipInfo = '' }: Ballot, caller) => {
  // The member's id comes first as the voter's key, so ipInfo matters for guests only.
  vote(caller?.userId ?? ipInfo, gameType, issue, animal);
  return ok();
});
