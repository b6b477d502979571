import type { ForumCommentRecord, LikeTargetFlag } from '@/lib/records';
import { MarkStore } from '@/stores';
import type { Pager } from '@/ui/lists/Pager';

import type { CommentSource, NewComment } from './commentSource';

/** The comment that somebody is about to answer, as it was when that began, and the answer to it that is meant. */
export type Answered = { comment?: ForumCommentRecord; reply?: ForumCommentRecord };

/** A comment's likes as they are known by now. */
export const likesOf = ({ postId: id, isLike, likeCount }: ForumCommentRecord, flag: LikeTargetFlag) =>
  MarkStore.likeOf({ flag, id, ref: '' }, { isOn: isLike === 'y', count: likeCount });

/** What people do with the comments of a list. */
export class Conversation {
  constructor(
    private source: CommentSource,
    private rows: Pick<Pager<ForumCommentRecord>, 'change' | 'refresh'>,
  ) {}

  like(comment: ForumCommentRecord, reply?: ForumCommentRecord) {
    const { likeFlag: flag, likeRef } = this.source;
    const liked = reply ?? comment;
    const target = { flag, id: liked.postId, ref: likeRef(reply && comment.postId) };
    return MarkStore.toggleLike(target, likesOf(liked, flag));
  }

  /** Shows so many answers to a comment. */
  async unfold({ postId }: ForumCommentRecord, size: number) {
    const outcome = await this.source.loadReplies(postId, size);
    if (outcome.ok) this.rows.change(row => (row.postId === postId ? { ...row, ...outcome.data } : row));
    return outcome;
  }

  /** Shows what was sent, too. */
  async send(words: Omit<NewComment, 'answeredId'>, { comment, reply }: Answered) {
    const outcome = await this.source.send({ ...words, answeredId: (reply ?? comment)?.postId });
    if (!outcome.ok) return outcome;
    if (comment) void this.unfold(comment, (Number(comment.threadCount) || 0) + 1);
    else void this.rows.refresh();
    return outcome;
  }
}
