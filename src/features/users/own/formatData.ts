/*
 * Turns two kinds of service row, comments on newspapers and comments on posts, into one shape
 * that a single card can draw. Each has its own converter, which puts empty texts where fields are
 * missing. For newspapers the screen to open depends on the row's type, while a comment on a post
 * leads to that post.
 */
import type { MyForumCommentRecord, MyIssueCommentRecord } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';

import type { LotteryOf } from './LotteryPill';

/** A comment of the user's own, with what it answers. */
export type MyCommentItem = {
  commentContent: string;
  /**
   * The first attachment only; an empty path means that no picture is drawn.
   */
  me: { imgPath: string };
  /** The comment answers the newspaper or post itself, not another comment. */
  isMain: boolean;
  /**
   * The newspaper's name, the post's text or the text of the comment answered.
   */
  mainTitle: string;
  mainCreateTime: string;
  /**
   * An empty userId means that there is nobody to open.
   */
  mainAuthor: { userId: string; avatar: string; name: string };
  lottery: LotteryOf;
  /** Where the comment was written; nothing when there is no such screen. */
  target?: CommentTarget;
};

/**
 * Ties each route to its own parameters, so the compiler rejects a mix of the two.
 */
type CommentTarget =
  | { route: 'BBSUserPublicDetail'; params: { postId?: string; postUserId?: string; showComment: true } }
  | { route: 'NewspaperDetail'; params: { targetId: string; showComment: true } }
  | { route: 'GraphicSolutionDetail'; params: { postId?: string } };

/**
 * A time of 0 counts as none.
 */
const timeText = (time?: number | string) => (time ? formatTimestamp(time) : '');

/** A comment on a newspaper itself shows the site as the one that it answers. */
export function fromIssueComment(row: MyIssueCommentRecord): MyCommentItem {
  // The empty default lets a row without its newspaper through, with no name, time or lottery.
  const { replyPost, issueDTO = {} } = row;
  // Whether there is a replyPost decides both isMain and the title. A reply without text gets an
  // empty title, not the newspaper's name.
  return {
    commentContent: row.postContent ?? '',
    me: { imgPath: row.attachmentList?.[0]?.attachmentUrl ?? '' },
    isMain: !replyPost,
    mainTitle: (replyPost ? replyPost.postContent : issueDTO.newspaperName) ?? '',
    mainCreateTime: timeText(issueDTO.createTime),
    mainAuthor: {
      userId: replyPost?.postUserId ?? '',
      avatar: replyPost?.avatar ?? '',
      name: replyPost?.nickname ?? '论坛管理',
    },
    lottery: { gameType: issueDTO.gameType },
    target: issueTarget(row),
  };
}

function issueTarget({ postType, postId, threadPostId, issueDTO }: MyIssueCommentRecord): CommentTarget | undefined {
  // Type 'p' opens the newspaper, 'a' the row's own postId, and 'c' the thread that it belongs to.
  switch (postType) {
    case 'p':
      return { route: 'NewspaperDetail', params: { targetId: issueDTO?.issueId ?? '', showComment: true } };
    case 'a':
      return { route: 'GraphicSolutionDetail', params: { postId } };
    case 'c':
      return { route: 'GraphicSolutionDetail', params: { postId: threadPostId } };
    default:
      return undefined;
  }
}

/**
 * No field tells the two cases apart, so the texts are compared: '<p>红波</p>' in both means that
 * the post is answered, while '跟了' against it means another comment is. Either way the target is
 * the post.
 */
export const fromForumComment = (row: MyForumCommentRecord): MyCommentItem => ({
  commentContent: row.postContent ?? '',
  me: { imgPath: row.attachments?.[0]?.url ?? '' },
  isMain: row.mainPostContent === row.postContent1,
  mainTitle: row.postContent1 ?? '',
  mainCreateTime: timeText(row.mainPostTime),
  mainAuthor: { userId: row.postUserId1 ?? '', avatar: row.avatar1 ?? '', name: row.nickname1 ?? '' },
  lottery: { gameTypeCode: row.postGametypeRef },
  target: {
    route: 'BBSUserPublicDetail',
    params: { postId: row.mainPostId, postUserId: row.mainPostUserId, showComment: true },
  },
});
