import { useCallback, useEffect, useMemo, useState } from 'react';

import type { AttachmentRecord, ForumCommentRecord } from '@/lib/records';
import { signInFirst, tellFailure, whenSignedIn } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { usePages } from '@/ui/lists/usePages';
import { VelToast } from '@/ui/overlays/Toast';

import { useOnUserChange } from '../people/useOnUserChange';
import { CommentInputBar } from './CommentInputBar';
import type { CommentSource } from './commentSource';
import { type Answered, Conversation } from './Conversation';
import type { PostCommentAction } from './replies';

const keyOf = ({ postId }: ForumCommentRecord) => postId;

/** Unfolded answers stay unfolded after a reload, unless some of them were deleted. */
function keepUnfolded(comment: ForumCommentRecord, { childrenReplies: known = [] }: ForumCommentRecord) {
  const { childrenReplies: replies = [], threadCount } = comment;
  return known.length > replies.length && known.length <= Number(threadCount)
    ? { ...comment, childrenReplies: known }
    : comment;
}

/**
 * The comments below something, and the bar to write one. Keep the source in a state: a new one starts a new list:
 *
 *     const [source] = useState(() => forumComments(postId));
 *     const thread = useCommentThread(source, countComment);
 *     …
 *     <CommentList thread={thread} header={…} />
 *     <BottomBar>
 *       {thread.bar}
 *       <PostDetailBottomBar comment={thread.onCommentPress} showSendMessage={thread.isWriting} … />
 *     </BottomBar>
 */
export function useCommentThread(source: CommentSource, onSent?: () => void) {
  const pages = usePages(source.load, { key: source.key, keyOf, renew: keepUnfolded });
  const { change, revisit } = pages;
  const talk = useMemo(() => new Conversation(source, { change, revisit }), [source, change, revisit]);
  /** What is being answered; undefined while nobody writes. */
  const [answered, setAnswered] = useState<Answered>();
  useOnUserChange(revisit);
  // Other people may have written meanwhile, and the user on another screen.
  useOnReturn(revisit);

  useEffect(() => setAnswered(undefined), [source.key]);

  const answer = useCallback((comment: ForumCommentRecord, reply?: ForumCommentRecord) => {
    whenSignedIn(() => setAnswered({ comment, reply }));
  }, []);

  const focusClick = useCallback(
    async (comment: ForumCommentRecord, action: PostCommentAction) => {
      if (action === 'reply') answer(comment);
      if (action === 'like') await talk.like(comment);
      if (action !== 'expand') return;
      const outcome = await talk.unfold(comment, Number(comment.threadCount));
      tellFailure(outcome);
    },
    [answer, talk],
  );

  const replyItemAction = useCallback(
    (comment: ForumCommentRecord, reply: ForumCommentRecord, action: PostCommentAction) => {
      if (action === 'reply') answer(comment, reply);
      if (action === 'like') void talk.like(comment, reply);
    },
    [answer, talk],
  );

  const onCommentPress = usePreventDoubleClick(() => whenSignedIn(() => setAnswered(answered ? undefined : {})), 2000);

  const handleSend = async (text: string, attachments: AttachmentRecord[]) => {
    // The session may have ended while somebody was writing.
    if (signInFirst()) return false;
    const outcome = await talk.send({ text, attachments }, answered ?? {});
    tellFailure(outcome);
    if (!outcome.ok) return false;
    VelToast.toast('评论成功');
    // Closes the bar, unless the user has begun another answer meanwhile.
    setAnswered(current => (current === answered ? undefined : current));
    onSent?.();
    return true;
  };

  const isWriting = !!answered;
  const whom = (answered?.reply ?? answered?.comment)?.nickname;
  const bar = isWriting && (
    <CommentInputBar postType={source.postType} thing={source.key} whom={whom} onSend={handleSend} />
  );
  return { pages, likeFlag: source.likeFlag, focusClick, replyItemAction, onCommentPress, isWriting, bar };
}

export type CommentThread = ReturnType<typeof useCommentThread>;
