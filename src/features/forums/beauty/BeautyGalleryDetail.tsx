/*
 * Loads one post and shows it in a PostPage, with the pictures, a strip of experts and the site
 * directory as its header and the gallery's own bar below. PostPage supplies the actions of that
 * bar; only the download is added here. Until there is a post with a postId, NoContent shows the
 * loading or the failure and offers to try again.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { WebsiteDirectoryGrid } from '@/components/sites/WebsiteDirectoryGrid';
import { RecommendedExpertStrip } from '@/components/strips/RecommendedExpertStrip';
import type { ForumPostRecord } from '@/lib/records';
import { getFullImageUrl } from '@/services/pictureUrls';
import { MarkStore } from '@/stores';
import { NoContent } from '@/ui/lists/NoContent';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { downloadImageToAlbum } from '@/ui/sharing/saveToAlbum';

import { PostPage } from '../posts/PostPage';
import { usePost } from '../posts/usePost';
import { BeautyDetailBottom } from './BeautyDetailBottom';
import { BeautyImageCarousel } from './BeautyImageCarousel';
import { picturesOf } from './galleryRows';

/** One post of the gallery with what people say about it. */
export default function BeautyGalleryDetail() {
  const { postId, showComment } = useParams<'BeautyGalleryDetail'>();
  // The title stays blank while loading, so the general one doesn't flash up before the post's
  // own. The postId is also the key of PostPage, so a different post starts with fresh state.
  const { data: post, loading, failed, failure, reload } = usePost(postId);
  return (
    <CommonPageLayout title={loading ? '' : post?.title || '美女图库'} scrollEnabled={false}>
      {post?.postId ? (
        <PostPage
          key={post.postId}
          post={post}
          header={<Header post={post} />}
          showComment={showComment}
          onRefresh={reload}
          renderBar={actions => <BeautyDetailBottom {...actions} downloadAction={() => void savePictures(post)} />}
        />
      ) : (
        <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} />
      )}
    </CommonPageLayout>
  );
}

/**
 * Observes by itself, as the screen around it doesn't. A change of the counts in MarkStore renders
 * this header again.
 */
const Header = observer(({ post }: { post: ForumPostRecord }) => {
  // The counts may be texts or missing, and the carousel is given numbers: "12" becomes 12, while
  // undefined or a text that is no number becomes 0.
  const { likeCount, threadCount, readCount } = MarkStore.applyTo(post);
  return (
    <View>
      <BeautyImageCarousel
        images={picturesOf(post)}
        title={post.title}
        likeCount={Number(likeCount) || 0}
        commentCount={Number(threadCount) || 0}
        viewCount={Number(readCount) || 0}
      />
      <RecommendedExpertStrip />
      <WebsiteDirectoryGrid />
    </View>
  );
});

/** One after another; each tells how that went. */
async function savePictures(post: ForumPostRecord) {
  // The same pictures as in the carousel. With three of them the message names 3 before the first
  // download starts; with none, only the message appears and the loop has nothing to do.
  const pictures = picturesOf(post);
  VelToast.toast(pictures.length ? `开始下载 ${pictures.length} 张图片...` : '没有可下载的图片');
  for (const picture of pictures) await downloadImageToAlbum(getFullImageUrl(picture));
}
