import { list, number, type Reader, record, table, text, textOrNumber } from '../read';
import { attachment, type AttachmentRecord, type Count } from './forums';
import { issueEntry } from './newspapers';
import type { YesNoFlag } from './reply';

/** One issue of a newspaper, as its own screen shows it. Without an `issueId` the newspaper has no such issue. */
export type IssueDetailRecord = {
  issueId?: string;
  newspaperCode?: string;
  newspaperName?: string;
  gameType?: number;
  seriesCode?: string;
  year?: number;
  /** The whole issue number. */
  issue?: string;
  /** On the plain picture host. */
  imgPath?: string;
  likeStatus?: YesNoFlag;
  favoriteStatus?: YesNoFlag;
  totalLikeCount?: Count;
  replyCount?: Count;
  favoriteCount?: Count;
  readCount?: Count;
};

export const issueDetail = record<IssueDetailRecord>({
  issueId: text,
  newspaperCode: text,
  newspaperName: text,
  gameType: number,
  seriesCode: text,
  year: number,
  issue: text,
  imgPath: text,
  totalLikeCount: textOrNumber,
  replyCount: textOrNumber,
  favoriteCount: textOrNumber,
  readCount: textOrNumber,
});

/** The issues of one newspaper by year, newest first. */
export const issuesByYear = table(list(issueEntry));

/** A comment under a newspaper issue or a graphic solution, or an answer to one. */
export type IssuePostRecord = {
  postId: string;
  issueId?: string;
  postUserId?: string;
  nickname?: string;
  avatar?: string;
  postTime?: Count;
  /** Plain text. */
  postContent?: string;
  attachments?: AttachmentRecord[];
  likeStatus?: YesNoFlag;
  likeCount?: Count;
  /** How many answers the thread has. */
  childrenSize?: number;
  /** Those of them that came along. */
  childrenReplies?: IssuePostRecord[];
  /** From the first post of the thread down to this one: a list, or a text like "[1,2]". */
  postIdPath?: unknown;
  /** The comment that began the thread. */
  threadPostId?: string;
  toNickname?: string;
};

const issuePost: Reader<IssuePostRecord> = record<IssuePostRecord>(
  {
    postId: text,
    issueId: text,
    threadPostId: text,
    postUserId: text,
    nickname: text,
    avatar: text,
    postTime: textOrNumber,
    postContent: text,
    attachments: list(attachment),
    likeCount: textOrNumber,
    childrenSize: number,
    childrenReplies: list(value => issuePost(value)),
    toNickname: text,
  },
  'postId',
);

/** A page of comments. `childrenSize` counts the answers of the thread that was asked for. */
export const issuePostPage = record<{ replies?: IssuePostRecord[]; childrenSize?: number }>({
  replies: list(issuePost),
  childrenSize: number,
});

/** A graphic solution: how somebody interprets a newspaper issue. */
export type GraphicSolutionRecord = {
  postId?: string;
  issueId?: string;
  postUserId?: string;
  nickname?: string;
  avatar?: string;
  vipLevel?: string;
  /** Whether the signed-in user follows the author. */
  isFollow?: YesNoFlag;
  postTime?: Count;
  /** HTML or plain. */
  postContent?: string;
  attachments?: AttachmentRecord[];
  /** The draw that it is about: the lottery by its number, the whole issue number and its last digits. */
  postGametypeRef?: Count;
  postYear?: number;
  postIssue?: string;
  postIssueThree?: string;
  likeStatus?: YesNoFlag;
  favoriteStatus?: YesNoFlag;
  isTop?: YesNoFlag;
  isSelected?: YesNoFlag;
  isHot?: YesNoFlag;
  /** Which of its two badges a hot one wears. */
  iconType?: string;
  totalLikeCount?: Count;
  totalFavoriteCount?: Count;
  replyCount?: Count;
  readCount?: Count;
  /** The newspaper issue that it is about; `name` is the title of the sheet. */
  issueDTO?: IssueDetailRecord & { name?: string };
};

export const graphicSolution = record<GraphicSolutionRecord>({
  postId: text,
  issueId: text,
  postUserId: text,
  nickname: text,
  avatar: text,
  vipLevel: text,
  postTime: textOrNumber,
  postContent: text,
  attachments: list(attachment),
  postGametypeRef: textOrNumber,
  postYear: number,
  postIssue: text,
  postIssueThree: text,
  totalLikeCount: textOrNumber,
  totalFavoriteCount: textOrNumber,
  replyCount: textOrNumber,
  readCount: textOrNumber,
  issueDTO: issueDetail,
});

/** How many have voted for something, and their share of all votes from 0 to 1. */
type VoteShare = { vote?: number; rate?: number };

/** The votes on an issue by key. Their order tells the animals, the keys go back as they came. */
export type VoteTally = Record<string, VoteShare>;

export const voteTally = table(record<VoteShare>({ vote: number, rate: number }));
