import { forumComments } from '@/components/comments/commentSource';
import { sendComment } from '@/components/comments/Conversation';
import { issueComments } from '@/components/comments/issueComments';
import { type AttachmentRecord, type BatchUserInfo, isLost, type MessageRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { type MarkTarget, peopleOf, tellFailure, UserStore } from '@/stores';
import type { LoadPage, Page } from '@/ui/lists/Pager';
import { pagesOf } from '@/ui/lists/pagesOf';

import { authorsOf, type PersonalMessage, withFans } from './fans';

/** A comment on what the user wrote, or one that names the user. */
export type CommentMessage = PersonalMessage & { userInfo?: BatchUserInfo };

/** A comment stands under a forum post or under a newspaper. */
export const isOnPost = ({ msgObj }: MessageRecord) => msgObj?.sourceType === 'post';

/** The comment, as the likes name it. */
export function commentTarget(message: MessageRecord): MarkTarget {
  const { postRef = '', forumPostId = '', issueId = '', postId = '' } = message.msgObj ?? {};
  return isOnPost(message) ? { flag: 'c', id: forumPostId, ref: postRef } : { flag: 'u', id: postId, ref: issueId };
}

/** Sends an answer to the comment, and returns whether it was sent. */
export async function answerComment(message: MessageRecord, text: string, attachments: AttachmentRecord[]) {
  const { id: postId, ref } = commentTarget(message);
  const source = isOnPost(message) ? forumComments(ref) : issueComments(ref);
  const outcome = await sendComment(source, { text, attachments }, { comment: { postId } });
  tellFailure(outcome);
  return outcome.ok;
}

/** The comments with their authors, whether the user likes them, and who of the authors follows the user. */
export const commentPages: LoadPage<CommentMessage> = async (page, mark) => {
  const { writer: userId } = UserStore;
  if (!userId) return { ok: true, data: { rows: [], more: false } };
  const outcome = await pagesOf('commentsAndMentionsRequest', { userId })(page, mark);
  if (!outcome.ok || !outcome.data?.rows.length) return outcome;
  return { ok: true, data: await withFans(await withLikes(await withAuthors(outcome.data))) };
};

async function withAuthors({ rows, ...page }: Page<MessageRecord>): Promise<Page<CommentMessage>> {
  const outcome = await peopleOf(authorsOf(rows));
  const people = outcome.ok ? outcome.data : undefined;
  return {
    ...page,
    rows: rows.map(message => ({ ...message, userInfo: people?.get(message.msgObj?.userId ?? '') })),
    isIncomplete: isLost(outcome),
  };
}

/** What the messages say of likes may be older. */
async function withLikes({ rows, ...page }: Page<CommentMessage>): Promise<Page<CommentMessage>> {
  const targets = rows.map(commentTarget);
  const wanted = targets.map(({ flag, id, ref }) => ({ resourceFlag: flag, targetId: id, targetRef: ref }));
  const outcome = await ask('batchResourceFlagRequest', wanted);
  const states = (outcome.ok && outcome.data) || [];
  return {
    ...page,
    rows: rows.map((message, place) => {
      const state = states[place];
      return state ? { ...message, msgObj: { ...message.msgObj, isLike: state.isLike ? 'y' : 'n' } } : message;
    }),
    isIncomplete: page.isIncomplete || isLost(outcome),
  };
}
