import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { DiscoverFeedItem } from '@/lib/records';
import { PullRefresh } from '@/platform/PullRefresh';
import { LotteryStore } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { MasonryColumns } from '@/ui/lists/MasonryColumns';
import { NoContent } from '@/ui/lists/NoContent';
import { usePages } from '@/ui/lists/usePages';
import { WindowedScroll } from '@/ui/lists/WindowedScroll';
import { VelToast } from '@/ui/overlays/Toast';
import { calculateResponsiveWidth, scaled, SCREEN_HEIGHT } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { DiscoverRecommendPostCell } from './DiscoverRecommendPostCell';
import { DiscoverRecommendTKCell } from './DiscoverRecommendTKCell';
import { feedPages } from './feedPages';

/** What is worth seeing for the chosen lottery: posts and newspapers in two columns, without end. */
export const SocialRecommendView = observer(() =>
  // The start may still be finding the lotteries.
  LotteryStore.choseGameType ? <Feed /> : <Spinner style={styles.spinner} />,
);

function Feed() {
  const { rows, loading, failed, ended, retry, next, refresh } = usePages(feedPages);
  const [pulled, pull] = useBusy();
  const renderItem = useOpeningCell();
  useOnReturn(() => rows.length === 0 && refresh());

  const renew = async () => {
    if (!(await refresh())) VelToast.toast('下拉刷新失败');
  };
  return (
    <WindowedScroll
      style={styles.page}
      contentContainerStyle={styles.content}
      refreshControl={<PullRefresh refreshing={pulled} onRefresh={() => void pull(renew)} />}
      onEndNear={next}
      // Nobody could scroll to the end of a feed that doesn't fill the window.
      onContentSizeChange={(_, height) => !failed && height < SCREEN_HEIGHT && next()}
    >
      {rows.length ? (
        <>
          <MasonryColumns items={rows} renderItem={renderItem} keyOf={keyOf} usualHeight={USUAL_HEIGHT} />
          <ListEnd more={!ended} onRetry={failed ? retry : undefined} />
        </>
      ) : (
        <NoContent loading={loading} failed={failed} onRetry={retry} />
      )}
    </WindowedScroll>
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
            contentClick={({ id }) => navigation.navigate('NewspaperDetail', { targetId: id })}
          />
        );
      }
      // Rows of other kinds keep their place: those after them stay in their columns.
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

/** The pages may bring a row that stood in the feed's beginning. */
const keyOf = (_: DiscoverFeedItem, index: number) => `DiscoverRecommend_${index}`;

const USUAL_HEIGHT = calculateResponsiveWidth(540);

const styles = scaled({
  spinner: { flex: 1 },
  page: { flex: 1, backgroundColor: colors.page },
  content: { flexGrow: 1, paddingVertical: 20, paddingHorizontal: 10 },
});
