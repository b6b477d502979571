/*
 * Puts the home page together: adverts, announcements and the draw at once, then forums, menu and
 * newspapers when useSeen turns true. One scroll window and one newspaper feed live as long as the
 * screen and are shared by the parts that scroll, list and filter. A change of lottery in the
 * store runs through useLotteryChange, which sends the page up, points the feed at the new lottery
 * and resets the filter. Filter, series menu and top button likewise scroll up and then change the
 * feed.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { HomeLotteryCard } from '@/components/lotteries/HomeLotteryCard';
import { useNewsOfDiscover } from '@/components/lotteries/useNewsOfDiscover';
import { type GalleryFilterParams, searchOfFilter } from '@/components/newspapers/galleryOptions';
import { NewspaperFeed } from '@/components/newspapers/NewspaperFeed';
import { NewspaperList } from '@/components/newspapers/NewspaperList';
import { NewspaperMenu } from '@/components/newspapers/NewspaperMenu';
import { NewspaperRenewal } from '@/components/newspapers/NewspaperRenewal';
import { useFilterSheet } from '@/components/newspapers/useFilterSheet';
import { colors } from '@/lib/colors';
import type { NewspaperSeries } from '@/lib/records';
import { PullRefresh } from '@/platform/PullRefresh';
import { AnnStore, LotteryStore } from '@/stores';
import { useToTop } from '@/ui/hooks/useToTop';
import { useLoad } from '@/ui/lists/useLoad';
import { ScrollWindow, WindowedScroll } from '@/ui/lists/WindowedScroll';
import { VelToast } from '@/ui/overlays/Toast';
import { scaled } from '@/ui/sizing';

import { AdsCarousel } from './AdsCarousel';
import { AnnouncementPopup, AnnouncementRow } from './Announcements';
import { BackToTop } from './BackToTop';
import { chipsOf } from './filterChips';
import { Forums } from './Forums';
import { GameTypeDrawTabs } from './GameTypeDrawTabs';
import { loadLottery, loadSite } from './homeLoads';
import { QuickMenu } from './QuickMenu';
import { useSeen } from './useSeen';

/** All about the chosen lottery on one page, down to its endless newspapers. */
export default observer(function HomeScreen() {
  // The initializer runs once, so list and top button watch the same object for the life of the
  // screen. A new one on each drawing would lose the scroll state.
  const [scrollWindow] = useState(() => new ScrollWindow());
  const [newspapers] = useState(() => new NewspaperFeed());
  const [refreshing, setRefreshing] = useState(false);
  // The draw shows first, all below it a moment later.
  const showsAll = useSeen();
  // The ref goes to WindowedScroll below; toTop needs it there to have something to scroll.
  const { page, toTop } = useToTop();

  // Null means no filter: the feed then gets null for its search and an empty list of chips.
  const applyFilter = (params: GalleryFilterParams | null) => {
    toTop();
    newspapers.filter(params && searchOfFilter(params), params ? chipsOf(params) : []);
  };
  const filter = useFilterSheet({ searchList: applyFilter });

  // Loads again when the site becomes known after this screen has opened.
  const isSiteKnown = !!LotteryStore.lotteryCreateData;
  const site = useLoad(loadSite, isSiteKnown);
  const announcements = useLoad(AnnStore.requestKvAll, isSiteKnown);
  useNewsOfDiscover({ onlyWithLottery: true });
  useLotteryChange(() => {
    // The hook calls this only after it has found a code, which the assertion relies on. If the
    // lookup finds no lottery, the feed keeps what it has, but the page still goes up and the
    // filter is reset.
    const lottery = LotteryStore.findLotteryCreateData('gameTypeCode', LotteryStore.choseLotteryType!);
    toTop();
    if (lottery) newspapers.follow(lottery);
    filter.reset();
  });

  // The four loads run side by side, and the pull indicator stays until the slowest has finished.
  // The draw is asked for directly, as it has no useLoad on this screen.
  const refresh = async () => {
    setRefreshing(true);
    await Promise.all([site.reload(), announcements.reload(), loadLottery(), newspapers.reload()]);
    setRefreshing(false);
  };
  const select = (series: NewspaperSeries) => {
    toTop();
    newspapers.select(series);
  };
  // Scrolling alone would leave the feed where it is, so the feed is restarted as well.
  const restart = () => {
    toTop();
    newspapers.restart();
  };

  // The top button, the filter sheet and the popup are siblings of the scroll view, so they don't
  // move with its content.
  return (
    <View style={styles.screen}>
      <WindowedScroll
        ref={page}
        scrollWindow={scrollWindow}
        onEndNear={newspapers.next}
        refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}
        header={
          <>
            <AdsCarousel />
            <AnnouncementRow />
            <View style={styles.draw}>
              <GameTypeDrawTabs />
              <HomeLotteryCard borderTopRadius={0} />
            </View>
            {showsAll && (
              <>
                <Forums loading={site.loading} failed={site.failed} onRetry={site.reload} />
                <QuickMenu />
                <View style={styles.menu}>
                  <NewspaperMenu newspapers={newspapers} onSelect={select} onOpenFilter={filter.open} />
                </View>
              </>
            )}
          </>
        }
      >
        {showsAll && (
          <>
            <NewspaperRenewal newspapers={newspapers} />
            <NewspaperList newspapers={newspapers} />
          </>
        )}
      </WindowedScroll>
      <BackToTop scrollWindow={scrollWindow} onPress={restart} />
      {filter.sheet}
      <AnnouncementPopup />
    </View>
  );
});

/** Runs for the first lottery and for every other that is chosen, here or on another screen. */
function useLotteryChange(begin: () => void) {
  const navigation = useNavigation();
  const { choseLotteryType: code, choseGameType: lottery } = LotteryStore;
  // The code that was handled last. It is undefined before the first lottery, which is why that
  // one brings no toast. A ref is enough, since nothing drawn depends on it.
  const last = useRef<string>(undefined);
  // The code can be known before its record. The effect then returns early, and this flag going
  // from false to true runs it again although the code is the same.
  const isKnown = !!lottery;

  useEffect(() => {
    const chosen = LotteryStore.choseGameType;
    if (!code || !chosen) return;
    if (last.current && last.current !== code && navigation.isFocused()) {
      VelToast.toast(`已切换到[${chosen.gameTypeShortName || chosen.gameTypeName || '彩種'}]频道`);
    }
    // Noted even when the choice was made on another screen and no toast appeared, so that a later
    // run doesn't take it for a new change.
    last.current = code;
    begin();
    // Only another lottery counts, not another drawing of this screen.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [code, isKnown]);
}

const styles = scaled({
  screen: { flex: 1, backgroundColor: colors.page },
  draw: { marginVertical: 20 },
  menu: { marginTop: 20 },
});
