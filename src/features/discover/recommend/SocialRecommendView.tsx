import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { View } from 'react-native';

import { openIssue } from '@/components/newspapers/openIssue';
import { DiscoverRecommendPostCell } from '@/components/posts/DiscoverRecommendPostCell';
import { colors } from '@/lib/colors';
import type { DiscoverFeedItem } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { MasonryPageList } from '@/ui/lists/MasonryPageList';
import { usePages } from '@/ui/lists/usePages';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { DiscoverRecommendTKCell } from './DiscoverRecommendTKCell';
import { feedPages } from './feedPages';

/** What is worth seeing for the chosen lottery: posts and newspapers in two columns, without end. */
export const SocialRecommendView = observer(() =>
  // The lotteries may still be loading.
  LotteryStore.choseGameType ? <Feed /> : <Spinner style={styles.spinner} />,
);

function Feed() {
  const pages = usePages(feedPages);
  const renderItem = useOpeningCell();
  useOnReturn(() => pages.rows.length === 0 && pages.refresh());
  return (
    <View style={styles.page}>
      <MasonryPageList
        pages={pages}
        renderItem={renderItem}
        usualHeight={USUAL_HEIGHT}
        contentContainerStyle={styles.feed}
      />
    </View>
  );
}

/** Draws a row's card, which opens what it shows. */
function useOpeningCell() {
  const navigation = useNavigation();
  return useCallback(
    (row: DiscoverFeedItem) => {
      if (row.type === 'np') {
        return (
          <DiscoverRecommendTKCell
            data={row}
            contentClick={({ id, title, img }) => openIssue({ targetId: id, title, imgPath: img })}
          />
        );
      }
      // Rows of other kinds are drawn empty, so that the rows after them stay in their columns.
      if (row.type !== 'post') return <View />;
      const open = ({ id, userId, bbsId }: DiscoverFeedItem) =>
        navigation.navigate('BBSUserPublicDetail', {
          postId: id,
          postUserId: userId,
          ...(bbsId === 'myForum' && { forumId: bbsId }),
        });
      return <DiscoverRecommendPostCell data={row} contentClick={open} />;
    },
    [navigation],
  );
}

const USUAL_HEIGHT = calculateResponsiveWidth(540);

const styles = scaled({
  spinner: { flex: 1 },
  page: { flex: 1, backgroundColor: colors.page },
  // The middle tab stands out above its bar.
  feed: { paddingBottom: 44 },
});
