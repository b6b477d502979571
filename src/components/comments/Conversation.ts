import type { ForumCommentRecord, LikeTargetFlag } from '@/lib/records';
import { isMe, isSame, MarkStore, publishOnce } from '@/stores';
import type { Pager } from '@/ui/lists/Pager';

import type { CommentSource, NewComment } from './commentSource';
import { answeredIn } from './replies';

/** What the user answers: a comment as it was when they began to write, or one of the answers under it. */
export type Answered = { comment?: ForumCommentRecord; reply?: ForumCommentRecord };

/** A comment's likes as they are known by now. */
export const likesOf = ({ postId: id, isLike, likeCount }: ForumCommentRecord, flag: LikeTargetFlag) =>
  MarkStore.likeOf({ flag, id, ref: '' }, { isOn: isLike === 'y', count: likeCount });

/** Sends a comment once. When the service's answer is lost, the comment is searched for in the list. */
export function sendComment(source: CommentSource, words: Omit<NewComment, 'answeredId'>, answered: Answered) {
  const answeredId = (answered.reply ?? answered.comment)?.postId;
  return publishOnce({
    name: '评论',
    title: [source.key, answeredId, words.text],
    content: words,
    send: () => source.send({ ...words, answeredId }),
    async find(isNew) {
      // People write the same words to many, such as thanks: an answer to another comment doesn't count.
      const isIt = (row: ForumCommentRecord) =>
        isMe(row.postUserId) &&
        isNew(row.postTime) &&
        isSame(row.postContent, words.text) &&
        (!answeredId || [undefined, answeredId].includes(answeredIn(row)));
      const countIn = (rows: ForumCommentRecord[] = []) => rows.filter(isIt).length;
      const { comment } = answered;
      const answers = comment && (await source.loadReplies(comment.postId, sizeWithOneMore(comment)));
      const known = answers?.ok ? countIn(answers.data) : 0;
      const latest = await source.load(1);
      if (!latest.ok) return known ? { ok: true, data: known } : latest;
      const { rows = [] } = latest.data ?? {};
      const there = comment ? rows.flatMap(({ childrenReplies = [] }) => childrenReplies) : rows;
      return { ok: true, data: Math.max(known, countIn(there)) };
    },
  });
}

const sizeWithOneMore = ({ threadCount }: ForumCommentRecord) => (Number(threadCount) || 0) + 1;

/** What people do with the comments of a list. */
export class Conversation {
  constructor(
    private source: CommentSource,
    private rows: Pick<Pager<ForumCommentRecord>, 'change' | 'revisit'>,
  ) {}

  like(comment: ForumCommentRecord, reply?: ForumCommentRecord) {
    const { likeFlag: flag, likeRef } = this.source;
    const liked = reply ?? comment;
    const target = { flag, id: liked.postId, ref: likeRef(reply && comment.postId) };
    return MarkStore.toggleLike(target, likesOf(liked, flag));
  }

  /** Shows all answers to a comment. There may be fewer than announced: some services also count deleted ones. */
  async unfold({ postId }: ForumCommentRecord, size: number) {
    const outcome = await this.source.loadReplies(postId, size);
    if (!outcome.ok) return outcome;
    const childrenReplies = outcome.data ?? [];
    const threadCount = childrenReplies.length;
    this.rows.change(row => (row.postId === postId ? { ...row, threadCount, childrenReplies } : row));
    return outcome;
  }

  /** Sends a comment and reloads the list, so that it shows. */
  async send(words: Omit<NewComment, 'answeredId'>, answered: Answered) {
    const { comment } = answered;
    const outcome = await sendComment(this.source, words, answered);
    if (!outcome.ok) return outcome;
    if (comment) void this.unfold(comment, sizeWithOneMore(comment));
    else void this.rows.revisit();
    return outcome;
  }
}
