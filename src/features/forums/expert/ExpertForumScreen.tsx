/*
 * Puts together the forum screen: announcements and lotteries in the header, the topic menu as a
 * sticky header, and the posts below. `useForum` owns the lottery, the menu choice and the pages,
 * so the lottery tabs and the menu only pass taps to it. The menu choice also decides which card
 * draws the posts. Searching, writing, opening a topic and visiting an author all lead away to
 * other screens.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { View } from 'react-native';

import { AnnouncementLine } from '@/components/announcements/AnnouncementLine';
import { useAnnouncements } from '@/components/announcements/useAnnouncements';
import { GameTypeSegments } from '@/components/lotteries/GameTypeSegments';
import { openPerson } from '@/components/people/openPerson';
import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import { openTopic } from '@/components/posts/openTopic';
import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { LotteryStore, MarkStore, whenSignedIn } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { CreateIcon, SearchIcon } from '@/ui/icons/icons';
import { MasonryPageList } from '@/ui/lists/MasonryPageList';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { showsSolutions } from './buildFormSearchParams';
import { ExpertForumListImageAnalysis } from './ExpertForumListImageAnalysis';
import { ExpertForumListSectionMenu } from './ExpertForumListSectionMenu';
import { useForum } from './useForum';

/** What the community writes, by lottery, kind and rule. */
export default observer(function ExpertForumScreen() {
  const navigation = useNavigation();
  const { lotteries, choice, choose, pages } = useForum();
  const { texts } = useAnnouncements('H');
  // Handed to `whenSignedIn` rather than called directly. The lottery is read when this runs, not
  // when the screen renders, so the new post gets the one chosen at that moment, or undefined if
  // there is none.
  const write = () => {
    const gameType = LotteryStore.choseGameType?.gameType;
    navigation.navigate('CreatePostViewController', { forumId: 'userPublic', gameType });
  };

  // One card type serves the whole list, as the choice applies to every post in it.
  const Card = showsSolutions(choice) ? ExpertForumListImageAnalysis : ExpertForumListItem;
  // The callback stays the same until the card type changes. Everything else it uses is defined at
  // module level and needs no place among the dependencies.
  const renderPost = useCallback(
    (post: ForumPostRecord) => (
      <View style={styles.post}>
        <Card data={post} onGalleryClick={openTopic} onFocus={follow} onHeadClick={openPerson} />
      </View>
    ),
    [Card],
  );

  return (
    <CommonPageLayout
      title="高手论坛"
      scrollEnabled={false}
      rightComponent={
        <View style={styles.buttons}>
          <Touchable role="button" aria-label="搜索" onPress={() => navigation.navigate('HomeSearchScreen')}>
            <SearchIcon size={ICON} color={colors.text} />
          </Touchable>
          <Touchable role="button" aria-label="发布帖子" onPress={() => whenSignedIn(write)}>
            <CreateIcon size={ICON} />
          </Touchable>
        </View>
      }
    >
      <MasonryPageList
        pages={pages}
        columns={1}
        header={
          <View style={styles.head}>
            <Touchable
              exact
              role="button"
              aria-label="公告"
              onPress={() => navigation.navigate('MessageList', { type: 's' })}
            >
              <AnnouncementLine texts={texts} />
            </Touchable>
            <GameTypeSegments
              look="segments"
              entries={lotteries.entries}
              current={lotteries.current}
              onPress={lotteries.choose}
              tabItemBackgroundColor={colors.white}
            />
          </View>
        }
        stickyHeader={<ExpertForumListSectionMenu currentChose={choice} onTabChanged={choose} />}
        renderItem={renderPost}
        usualHeight={USUAL_HEIGHT}
        emptyText="暂无数据"
      />
    </CommonPageLayout>
  );
});

/** Follows the author. Unfollowing isn't possible here. */
function follow({ postUserId, isFollow }: ForumPostRecord) {
  // A post without an author id, or one whose author is followed already, does nothing. The button
  // hands over followed authors too, so without this check a tap on one would send the follow
  // again.
  if (postUserId && isFollow !== 'y') void MarkStore.follow(postUserId, true);
}

/**
 * Sizes passed as props don't go through `scaled`, so these two are converted here, once as the
 * module loads.
 */
const ICON = calculateResponsiveWidth(52);
const USUAL_HEIGHT = calculateResponsiveWidth(420);

/**
 * Each post brings the space of 20 above itself, which also separates the first one from the menu.
 */
const styles = scaled({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 28 },
  head: { paddingBottom: 16, backgroundColor: colors.white },
  post: { paddingTop: 20 },
});
