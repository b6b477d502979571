/*
 * Draws a post as a card with its author, title, excerpt, a strip of pictures and its counters. It
 * keeps no state: taps on the card, the author, the follow button and the pictures go to the
 * handlers passed in. The post is used in two forms, `data` as it was received and `post` as
 * `MarkStore` returns it, and the handlers get the second.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { ScrollView, View } from 'react-native';

import { LotteryTag } from '@/components/lotteries/LotteryTag';
import { FollowButton } from '@/components/people/FollowButton';
import { CONTEXT, type PostCardProps } from '@/components/posts/ExpertForumListItem';
import { ExpertForumListTitleView } from '@/components/posts/ExpertForumListTitleView';
import { PostAuthorRow } from '@/components/posts/PostAuthorRow';
import { PostExcerpt } from '@/components/posts/PostExcerpt';
import { Counter } from '@/components/posts/PostFooter';
import { colors } from '@/lib/colors';
import { MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { sanitizeHtml } from '@/ui/html/html';
import { CommentIcon, EyeIcon, StarIcon, ThumbIcon } from '@/ui/icons/icons';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { scaled } from '@/ui/sizing';

/** A post that explains pictures. It has no viewer of its own. */
export const ExpertForumListImageAnalysis = observer(function ExpertForumListImageAnalysis({
  data,
  ...on
}: PostCardProps) {
  // Whatever can change through the user's marks, such as the counters and the follow state, must
  // be read from `post`. Reading the store inside an observer lets the card follow its changes.
  // Title, pictures and lottery tag come from `data`.
  const post = MarkStore.applyTo(data);
  // Depends on the text alone, so a new render for a changed mark doesn't sanitize the same HTML
  // again.
  const body = useMemo(() => sanitizeHtml(data.postContent), [data.postContent]);

  // Handlers are optional. Without `onImageClick` the pictures are disabled, and without `onFocus`
  // the follow button gets no `onPress` at all.
  return (
    <Touchable exact style={styles.card} onPress={() => on.onGalleryClick?.(post, CONTEXT)} testID="forum-post">
      <PostAuthorRow post={post} onHeadClick={on.onHeadClick}>
        <FollowButton
          userId={data.postUserId}
          isFollowed={post.isFollow === 'y'}
          labels={FOLLOW}
          style={styles.follow}
          textStyle={styles.followText}
          guestsMayTry
          onPress={on.onFocus && (() => on.onFocus?.(post))}
        />
      </PostAuthorRow>
      <ExpertForumListTitleView sendData={data} viewWidth={670} />
      <PostExcerpt html={body} />
      {!!data.attachments?.length && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pictures}>
          {data.attachments.map(({ url }, index) => (
            <Touchable
              key={index}
              exact
              disabled={!on.onImageClick}
              onPress={() => on.onImageClick?.(post, CONTEXT, index)}
            >
              <VelAsyncImage imagePath={url} defaultImage={noPicture} contentPosition="top" style={styles.picture} />
            </Touchable>
          ))}
        </ScrollView>
      )}
      <View style={styles.foot}>
        <View style={styles.counters}>
          <Counter icon={ThumbIcon} label="点赞" value={post.likeCount} />
          <Counter icon={CommentIcon} label="评论" value={post.threadCount} />
          <Counter icon={StarIcon} label="收藏" value={post.favoriteCount} />
          <Counter icon={EyeIcon} label="阅读" value={post.readCount} />
        </View>
        <LotteryTag gameType={data.gameType} isHot={data.isHot} />
      </View>
    </Touchable>
  );
});

/**
 * Declared below the component, which works because it is read only at render, when the module has
 * been evaluated.
 */
const FOLLOW = ['关注', '已关注'] as const;
/**
 * Looked up once as the module loads, and shared by the border and the label of the follow button.
 */
const FOLLOW_COLOR = ColorConfig.findColor('expertForumFocus');

/**
 * Four pictures take 4 × 150 + 3 × 12 = 636 of the 670 that the title gets as its width. A fifth
 * makes 798, so the strip has to scroll.
 */
const styles = scaled({
  card: { gap: 16, marginHorizontal: 20, padding: 20, borderRadius: 20, backgroundColor: colors.white },
  follow: { borderColor: FOLLOW_COLOR },
  followText: { color: FOLLOW_COLOR },
  pictures: { gap: 12 },
  picture: { width: 150, height: 150, borderRadius: 10, backgroundColor: colors.page },
  foot: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  counters: { flex: 1, maxWidth: 550, flexDirection: 'row', justifyContent: 'space-between', paddingRight: 20 },
});
