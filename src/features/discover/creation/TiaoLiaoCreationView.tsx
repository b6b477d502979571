/*
 * Lists the newspapers of the lottery chosen in LotteryStore and leads to the page for writing.
 * useNewspapersOfLottery holds the list, which the menu, the filter sheet and the end of the
 * scroll all act on. As an observer the view renders again when another lottery is chosen, which
 * hands the new one to that hook and resets the filter. Choosing a series or a filter first
 * scrolls to the top, since the rows below are about to change.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
import { type GalleryFilterParams, searchOfFilter } from '@/components/newspapers/galleryOptions';
import { NewspaperList } from '@/components/newspapers/NewspaperList';
import { NewspaperMenu } from '@/components/newspapers/NewspaperMenu';
import { NewspaperRenewal } from '@/components/newspapers/NewspaperRenewal';
import { useFilterSheet } from '@/components/newspapers/useFilterSheet';
import { useNewspapersOfLottery } from '@/components/newspapers/useNewspapersOfLottery';
import { colors } from '@/lib/colors';
import { type NewspaperIssueItem, newspaperPictures, type NewspaperSeries } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { CreateButton } from '@/ui/buttons/CreateButton';
import { useToTop } from '@/ui/hooks/useToTop';
import { WindowedScroll } from '@/ui/lists/WindowedScroll';
import { scaled } from '@/ui/sizing';

import { TiaoLiaoCreationHeaderTip } from './TiaoLiaoCreationHeaderTip';

/** The chosen lottery's newspapers to write about, with examples by others above them. */
export const TiaoLiaoCreationView = observer(function TiaoLiaoCreationView() {
  const navigation = useNavigation();
  // The ref in page belongs on the WindowedScroll, so that toTop has something to scroll.
  const { page, toTop } = useToTop();
  const newspapers = useNewspapersOfLottery(LotteryStore.choseLotteryType, toTop);

  // Null stands for no filter and is passed on as null; only real parameters are turned into a
  // search.
  const applyFilter = (params: GalleryFilterParams | null) => {
    toTop();
    newspapers.filter(params && searchOfFilter(params));
  };
  const filter = useFilterSheet({ searchList: applyFilter, whichShowParams: FILTERS });
  // Keeps the reset function of the first render. The effect can then leave it out of its
  // dependencies, and a function made anew on some render doesn't trigger a reset.
  const resetFilter = useRef(filter.reset);
  const { choseLotteryType } = LotteryStore;
  // Runs after the first render too, and then once for each change of the lottery, so a filter
  // chosen for one lottery isn't carried over to the next.
  useEffect(() => resetFilter.current(), [choseLotteryType]);

  const select = (series: NewspaperSeries) => {
    toTop();
    newspapers.select(series);
  };
  // Starts a post about one newspaper. The first picture made from img wins, then imgPath, then
  // empty text. The title falls back the same way: with no title and the newspaperName "A" it
  // becomes "A". An empty title stays empty, because ?? passes over only null and undefined.
  const writeAbout = ({ gameType, seriesCode, title, newspaperName, img, imgPath }: NewspaperIssueItem) => {
    navigation.navigate('CreateArticleViewController', {
      forumId: 'myForum',
      gameType,
      imgPath: newspaperPictures({ img })[0] ?? imgPath ?? '',
      seriesCode,
      title: title ?? newspaperName ?? '',
    });
  };
  // Starts a post without a newspaper, so no picture, series or title goes along. The lottery is
  // read at the moment of the press.
  const write = () =>
    navigation.navigate('CreateArticleViewController', {
      forumId: 'myForum',
      gameType: LotteryStore.choseLotteryType,
    });

  return (
    <View style={styles.page}>
      <WindowedScroll
        ref={page}
        bounces={false}
        onEndNear={newspapers.next}
        header={
          <>
            <View style={styles.lotteries}>
              <GameTypeBar tabTextColor={colors.textSoft} />
            </View>
            <TiaoLiaoCreationHeaderTip />
          </>
        }
        stickyHeader={
          <NewspaperMenu
            newspapers={newspapers}
            onSelect={select}
            onOpenFilter={filter.open}
            showMenuTopRadius={false}
          />
        }
      >
        <NewspaperRenewal newspapers={newspapers} />
        <NewspaperList
          newspapers={newspapers}
          sceneType="taoLiao"
          isRecommendTab={false}
          onCreateGalleryClick={writeAbout}
        />
      </WindowedScroll>
      <View style={styles.create}>
        <CreateButton setText="发想法" btnAction={write} />
      </View>
      {filter.sheet}
    </View>
  );
});

/**
 * Kept outside the component, so the filter sheet gets the same object on every render.
 */
const FILTERS = { color: true, tag: true };

const styles = scaled({
  page: { flex: 1, backgroundColor: colors.page },
  lotteries: { paddingVertical: 20 },
  create: { position: 'absolute', right: 20, bottom: 120 },
});
