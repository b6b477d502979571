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
 * What differs between the things that people can talk about. Whoever has comments of another form turns them into
 * `ForumCommentRecord`s here.
 */
export type CommentSource = {
  /** Another key is another thing, with a conversation of its own. */
  key: string;
  load: LoadPage<ForumCommentRecord>;
  /** So many of a comment's answers. */
  loadReplies: (commentId: string, size: number) => Promise<Outcome<ForumCommentRecord[]>>;
  send: (comment: NewComment) => Promise<Outcome<unknown>>;
  likeFlag: LikeTargetFlag;
  /** What a like belongs to: that of a comment, or that of an answer to the given comment. */
  likeRef: (answeredId?: string) => string;
  /** "post" takes a picture without words, "tk" doesn't. */
  postType: 'post' | 'tk';
};

/** What people say about a forum post. Without a post nobody has said anything. */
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

/** Stands until it is known what people talk about. */
export const awaitedComments: CommentSource = {
  ...forumComments(''),
  key: 'awaited',
  load: () => new Promise(() => {}),
};
