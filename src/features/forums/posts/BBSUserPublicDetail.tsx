/*
 * Loads a post by its id, finds its author, and hands both to the header and to the page with
 * comments and actions. Until there is a post with an id, the same place shows loading, failure or
 * the notice that the post does not exist. Whether the post belongs to Discover decides if the
 * button for the sheet with more actions can appear.
 */
import more from '@assets/detail/detail_more.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { useAuthor } from '@/components/people/useAuthor';
import { DISCOVER_FORUM } from '@/components/posts/forums';
import { PostDetailBottomBar } from '@/components/posts/PostDetailBottomBar';
import { isMe } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { NoContent } from '@/ui/lists/NoContent';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { DetailMoreSheet } from './DetailMoreSheet';
import { downloadDiagram } from './PostDiagramHeader';
import { PostHeader } from './PostHeader';
import { PostPage } from './PostPage';
import { usePost } from './usePost';

/** One forum post with what people say about it. */
export default observer(function BBSUserPublicDetail() {
  // The parameters only start the screen: postUserId serves until the loaded post names its own
  // author.
  const { postId, postUserId, forumId, showComment } = useParams<'BBSUserPublicDetail'>();
  const [showsMore, setShowsMore] = useState(false);
  // Each successful load, reload included, also records a visit and raises the shown read count by
  // one. A missing postId sends no request and ends as a post that does not exist.
  const { data: post, loading, failed, failure, reload } = usePost(postId);
  const isOfDiscover = forumId === DISCOVER_FORUM;
  // The screen may be opened with a wrong author, so the author in the post is used first.
  const author = useAuthor(post?.postUserId || postUserId, !isOfDiscover);

  // The key gives every post a PostPage of its own, which matters because PostPage creates its
  // source of comments once and keeps it. Without the key, another post would appear over the
  // comments of the one before. The button waits for author.userId, since the sheet's rows lead to
  // that person.
  return (
    <CommonPageLayout
      title={post?.title}
      scrollEnabled={false}
      rightComponent={
        !isOfDiscover &&
        !!author.userId && (
          <Touchable role="button" aria-label="更多" onPress={() => setShowsMore(true)}>
            <Image source={more} style={styles.more} />
          </Touchable>
        )
      }
    >
      {post?.postId ? (
        <PostPage
          key={post.postId}
          post={post}
          header={<PostHeader post={post} author={author} forumId={forumId} />}
          showComment={showComment}
          onRefresh={reload}
          renderBar={actions => (
            <PostDetailBottomBar {...actions} forumId={forumId} downloadAction={() => downloadDiagram(post)} />
          )}
        />
      ) : (
        <NoContent {...{ loading, failed, failure }} onRetry={reload} emptyText="帖子不存在" />
      )}
      <DetailMoreSheet
        visible={showsMore}
        onClose={() => setShowsMore(false)}
        authorId={author.userId}
        showReport={!isMe(author.userId)}
      />
    </CommonPageLayout>
  );
});

const styles = scaled({ more: { width: 60, height: 60, transform: [{ rotate: '90deg' }] } });
