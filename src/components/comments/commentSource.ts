import type { AttachmentRecord, ForumCommentRecord, LikeTargetFlag, Outcome } from '@/lib/records';
import { ask } from '@/services/client';
import type { LoadPage } from '@/ui/lists/Pager';
import { pagesOf } from '@/ui/lists/pagesOf';

export type NewComment = {
  text: string;
  attachments: AttachmentRecord[];
  /** The comment or answer that is answered; without one it is a comment on the thing itself. */
  answeredId?: string;
};

/**
 * What differs between the things that can be commented on. Comments of another form are turned into
 * `ForumCommentRecord`s here.
 */
export type CommentSource = {
  /** Identifies what is commented on. Another key loads other comments. */
  key: string;
  load: LoadPage<ForumCommentRecord>;
  /** Loads the first `size` answers to a comment. */
  loadReplies: (commentId: string, size: number) => Promise<Outcome<ForumCommentRecord[]>>;
  send: (comment: NewComment) => Promise<Outcome<unknown>>;
  likeFlag: LikeTargetFlag;
  /** The `ref` of a like: for a comment, or for an answer to the given comment. */
  likeRef: (answeredId?: string) => string;
  /** "post" takes a picture without words, "tk" doesn't. */
  postType: 'post' | 'tk';
};

/** The comments on a forum post; without a post there are none. */
export const forumComments = (postId: string): CommentSource => ({
  key: postId,
  load: postId ? pagesOf('postListTreeRequest', { postId }) : async () => ({ ok: true, data: undefined }),
  async loadReplies(commentId, size) {
    const outcome = await ask('replyPostListTreeRequest', { page: 1, size, postId: commentId });
    return outcome.ok ? { ok: true, data: outcome.data?.list ?? [] } : outcome;
  },
  send: ({ text, attachments, answeredId = postId }) =>
    ask('replyPostRequest', {
      postRef: postId,
      postContent: text,
      threadPostId: answeredId,
      fromClientFlag: 'a',
      attachments,
    }),
  likeFlag: 'c',
  likeRef: (answeredId = postId) => answeredId,
  postType: 'post',
});

/** Used until it is known what is commented on. */
export const awaitedComments: CommentSource = {
  ...forumComments(''),
  key: 'awaited',
  load: () => new Promise(() => {}),
};
