import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { CommentList } from '@/components/comments/CommentList';
import { forumComments } from '@/components/comments/commentSource';
import { useCommentThread } from '@/components/comments/useCommentThread';
import type { Author } from '@/components/people/useAuthor';
import { downloadDiagram } from '@/components/posts/PostDiagramHeader';
import { PostDetailBottomBar } from '@/components/posts/PostDetailBottomBar';
import type { ForumPostRecord } from '@/lib/records';
import { MarkStore } from '@/stores';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { BottomBar } from '@/ui/screens/BottomBar';

import { PostHeader } from './PostHeader';
import { tellCounts } from './usePost';

type Props = {
  post: ForumPostRecord;
  author: Author;
  forumId?: string;
  showComment?: boolean;
  onRefresh: () => Promise<boolean>;
};

const THROTTLE = 2000;

/** A post that has come: all there is to read, and what can be done with it. */
export const PostPage = observer(function PostPage({ post: loaded, author, forumId, showComment, onRefresh }: Props) {
  const { postId = '' } = loaded;
  const post = MarkStore.applyTo(loaded);
  const [comments] = useState(() => forumComments(postId));
  const thread = useCommentThread(comments, () => {
    const latest = MarkStore.applyTo(loaded);
    tellCounts({ ...latest, threadCount: (Number(latest.threadCount) || 0) + 1 });
  });

  const target = { flag: 'p', id: postId, ref: loaded.forumId ?? '' } as const;
  const [isLike, isCollect] = [post.isLike === 'y', post.isCollect === 'y'];
  const tellAfter = async (change: Promise<boolean>) => {
    if (await change) tellCounts(MarkStore.applyTo(loaded));
  };
  const like = useThrottle(
    () => void tellAfter(MarkStore.toggleLike(target, { isOn: isLike, count: post.likeCount })),
    THROTTLE,
  );
  const keep = useThrottle(
    () => void tellAfter(MarkStore.toggleFavourite(target, { isOn: isCollect, count: post.favoriteCount })),
    THROTTLE,
  );

  return (
    <>
      <CommentList
        thread={thread}
        header={<PostHeader post={loaded} author={author} forumId={forumId} />}
        showComment={showComment}
        onRefresh={onRefresh}
      />
      <BottomBar>
        {thread.bar}
        <PostDetailBottomBar
          isLike={isLike}
          isCollect={isCollect}
          showSendMessage={thread.isWriting}
          forumId={forumId}
          likeAction={like}
          comment={thread.onCommentPress}
          collectAction={keep}
          downloadAction={() => downloadDiagram(post)}
        />
      </BottomBar>
    </>
  );
});
