/*
 * Lets the user tick their own forum posts and hands the ticked ones to the chat room. Pages of
 * posts fill a masonry list, a tap on a card toggles the post in `choice`, and confirming emits
 * the posts as an event before going back. The choice belongs to this screen and is gone once it
 * closes.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { DiscoverRecommendPostCell } from '@/components/posts/DiscoverRecommendPostCell';
import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { emitEvent } from '@/lib/events';
import type { DiscoverFeedItem, ForumPostRecord } from '@/lib/records';
import { UserStore } from '@/stores';
import { ResetAndConfirm } from '@/ui/buttons/ResetAndConfirm';
import { ChoiceBadge } from '@/ui/lists/ChoiceBadge';
import { MasonryPageList } from '@/ui/lists/MasonryPageList';
import { OrderedChoice } from '@/ui/lists/OrderedChoice';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useGoBack } from '@/ui/screens/useGoBack';
import { calculateResponsiveWidth } from '@/ui/sizing';

const USUAL_HEIGHT = calculateResponsiveWidth(540);

/** Picks those of the user's own posts that they share in their text room. */
export default observer(function ChatRoomBbsForumListView() {
  const goBack = useGoBack();
  // The initializer function runs once, so the same choice lasts through later renders.
  const [choice] = useState(() => new OrderedChoice<ForumPostRecord>());
  // `refresh` is taken out here so that it isn't among the `pages` handed to the list.
  const { refresh: _, ...pages } = usePages(
    pagesOf('bbsForumPostList', { forumId: 'myForum', postUserId: UserStore.userId, sortOrder: 'DESC' }),
    { keyOf: ({ postId }) => postId },
  );
  // Depends on `choice` alone, which doesn't change, so the list gets the same function at each
  // render. The card shows a converted post, but the toggle takes the original record, and that is
  // what `submit` sends.
  const renderItem = useCallback(
    (post: ForumPostRecord) => (
      <View>
        <DiscoverRecommendPostCell data={transformToPostItem(post)} contentClick={() => choice.toggle(post)} />
        <ChoiceBadge choice={choice} item={post} />
      </View>
    ),
    [choice],
  );

  const submit = () => {
    // With nothing chosen the screen stays open and no event goes out.
    if (!choice.items.length) return;
    emitEvent(
      'chatRoomUpdateCreation',
      choice.items.map(originalData => ({ originalData })),
    );
    // Comes after the event, which carries the posts wrapped as `originalData`; this screen
    // doesn't wait for an answer.
    goBack();
  };
  return (
    <CommonPageLayout title="选择创作" scrollEnabled={false}>
      <MasonryPageList pages={pages} renderItem={renderItem} usualHeight={USUAL_HEIGHT} />
      <BottomBar>
        <ResetAndConfirm onReset={choice.clear} onConfirm={submit} isReady={choice.items.length > 0} throttle={2000} />
      </BottomBar>
      <RoomEndDialog />
    </CommonPageLayout>
  );
});

/** A post as the cards of posts take it. */
const transformToPostItem = (post: ForumPostRecord): DiscoverFeedItem => ({
  type: 'post',
  id: post.postId,
  userId: post.postUserId,
  bbsId: post.bbsId,
  img: post.attachments?.[0]?.url,
  title: post.title,
  content: post.postContent,
  avatar: post.avatar,
  nickname: post.nickname,
  seriesName: post.gameTypeName,
  likeCount: post.likeCount,
});
