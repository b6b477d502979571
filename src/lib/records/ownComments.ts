import { list, record, text, textOrNumber } from '../read';

/** A comment of the signed-in user under a newspaper. */
export type MyIssueCommentRecord = {
  postId?: string;
  /** "p" under the newspaper itself, "a" a graphic solution of the user's own, "c" under somebody's solution. */
  postType?: string;
  /** The solution that a "c" stands under. */
  threadPostId?: string;
  postContent?: string;
  attachmentList?: { attachmentUrl: string }[];
  /** The comment that this one answers. */
  replyPost?: { postContent?: string; postUserId?: string; avatar?: string; nickname?: string };
  issueDTO?: {
    issueId?: string;
    newspaperName?: string;
    createTime?: number | string;
    gameType?: number | string;
  };
};

export const myIssueComment = record<MyIssueCommentRecord>({
  postId: text,
  postType: text,
  threadPostId: text,
  postContent: text,
  attachmentList: list(record<{ attachmentUrl: string }>({ attachmentUrl: text }, 'attachmentUrl')),
  replyPost: record({ postContent: text, postUserId: text, avatar: text, nickname: text }),
  issueDTO: record({ issueId: text, newspaperName: text, createTime: textOrNumber, gameType: textOrNumber }),
});

/** A comment of the signed-in user under a forum post. The names that end in 1 tell what it answers: the post, or a comment. */
export type MyForumCommentRecord = {
  postContent?: string;
  attachments?: { url: string }[];
  mainPostId?: string;
  mainPostUserId?: string;
  mainPostTime?: number | string;
  mainPostContent?: string;
  postContent1?: string;
  postUserId1?: string;
  avatar1?: string;
  nickname1?: string;
  /** The lottery's code. */
  postGametypeRef?: string;
};

export const myForumComment = record<MyForumCommentRecord>({
  postContent: text,
  attachments: list(record<{ url: string }>({ url: text }, 'url')),
  mainPostId: text,
  mainPostUserId: text,
  mainPostTime: textOrNumber,
  mainPostContent: text,
  postContent1: text,
  postUserId1: text,
  avatar1: text,
  nickname1: text,
  postGametypeRef: text,
});
