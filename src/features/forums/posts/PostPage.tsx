/*
 * Joins a loaded post to its thread of comments and to the like and collect actions, and gives
 * both to one bottom bar. Changes go through the thread or useMarks first, and then the counts are
 * announced with tellCounts so that lists elsewhere follow. The caller supplies the header and
 * draws the bar from the actions it is handed.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useState } from 'react';

import { CommentedPage } from '@/components/comments/CommentedPage';
import { forumComments } from '@/components/comments/commentSource';
import { useCommentThread } from '@/components/comments/useCommentThread';
import { marksOfPost, useMarks } from '@/components/issues/useMarks';
import type { PostDetailBottomBar } from '@/components/posts/PostDetailBottomBar';
import type { ForumPostRecord } from '@/lib/records';
import { MarkStore } from '@/stores';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { BottomBar } from '@/ui/screens/BottomBar';

import { tellCounts } from './usePost';

/** What can be done with every post, and what has been. */
export type PostActions = Omit<ComponentProps<typeof PostDetailBottomBar>, 'forumId' | 'downloadAction'>;

type Props = {
  post: ForumPostRecord;
  /** What stands over the comments. */
  header: ReactNode;
  showComment?: boolean;
  /**
   * Handed on to CommentedPage together with header and showComment, through the rest of the
   * props.
   */
  onRefresh: () => Promise<boolean>;
  /** The bar at the end of the page. */
  renderBar: (actions: PostActions) => ReactNode;
};

const THROTTLE = 2000;

/** A loaded post, with its comments and actions. */
export const PostPage = observer(function PostPage({ post: loaded, renderBar, ...page }: Props) {
  // An empty id satisfies the types; the post screen renders this page only for a post that has
  // one.
  const { postId = '' } = loaded;
  const post = MarkStore.applyTo(loaded);
  // Created on the first render and kept, so later renders share one source. A different postId in
  // the props would not replace it, which is why the caller must use the id as key.
  const [comments] = useState(() => forumComments(postId));
  const thread = useCommentThread(comments, () => {
    // Merges again at the moment of the comment, since the post of the last render may have older
    // counts. A threadCount of '7' is announced as 8, and a missing one as 1.
    const latest = MarkStore.applyTo(loaded);
    tellCounts({ ...latest, threadCount: (Number(latest.threadCount) || 0) + 1 });
  });

  const target = { flag: 'p', id: postId, ref: loaded.forumId ?? '' } as const;
  const { like, keep, toggleLike, toggleKeep } = useMarks(target, marksOfPost(post));
  // The post is merged after the await, so the counts are those the store has once the change is
  // through. If the change resolves to false, nothing is announced.
  const tellAfter = async (change: Promise<boolean>) => {
    if (await change) tellCounts(MarkStore.applyTo(loaded));
  };
  // Liking and collecting have a throttle each, so a tap on one does not hold up the other.
  const likeAction = useThrottle(() => void tellAfter(toggleLike()), THROTTLE);
  const collectAction = useThrottle(() => void tellAfter(toggleKeep()), THROTTLE);

  return (
    <>
      <CommentedPage thread={thread} {...page} />
      <BottomBar>
        {thread.bar}
        {renderBar({
          isLike: !!like.isOn,
          isCollect: !!keep.isOn,
          showSendMessage: thread.isWriting,
          likeAction,
          comment: thread.onCommentPress,
          collectAction,
        })}
      </BottomBar>
    </>
  );
});
