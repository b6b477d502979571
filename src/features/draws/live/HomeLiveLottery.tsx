/*
 * Puts the live screen together around one lottery code, taken from the store while the screen is
 * in front. The code drives two loads, the recordings and the forecasts, and goes on to the player
 * area and the recordings' block. The forecasts are the rows of the list; all the rest is its
 * header and scrolls with them. Both loads run again once a draw is made, and pulling the list
 * down also asks for the current draw.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
import { HomeLotteryCard } from '@/components/lotteries/HomeLotteryCard';
import { useOnceDrawn } from '@/components/lotteries/useOnceDrawn';
import { colors } from '@/lib/colors';
import { WATCHED_LOTTERIES } from '@/lib/constants';
import { LotteryStore, SingletonStore } from '@/stores';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { HomeLotteryHistoryTitle } from './HomeLotteryHistoryTitle';
import { LiveLotteryListItemLottery } from './LiveLotteryListItemLottery';
import { LivePlayerArea } from './LivePlayerArea';
import { newestReplays } from './newestReplays';

/** The chosen lottery's draw as it happens, its newest recordings, and the forecasts of the site's editors. */
export default observer(function HomeLiveLottery() {
  const navigation = useNavigation();
  const code = useChosenLottery();
  // Empty for a lottery outside the watched ones. Then no recordings are asked for, their block is
  // left out and the player area gets no code, while the forecasts still follow the full code.
  const watchedCode = WATCHED_LOTTERIES[code] ? code : '';
  const replays = useLoad(watchedCode ? () => newestReplays(watchedCode) : undefined, watchedCode);
  const forecasts = useLoad(code ? () => SingletonStore.requestLotteryBettingList(code) : undefined, code);
  // The store has a single list for whichever lottery was asked for last, so after a switch it can
  // still hold the former one's posts. The filter keeps those out until the new answer is there.
  // What is compared with the code is the field gameTypeName.
  const posts = SingletonStore.lotteryBettingList.filter(({ gameTypeName }) => gameTypeName === code);
  useOnceDrawn(code, () => {
    void forecasts.reload();
    void replays.reload();
  });
  // The three requests run side by side and the refresh ends when the slowest is done. Only the
  // result of the forecasts is handed back, because they are the rows of the list.
  const refresh = async () => {
    const [isRenewed] = await Promise.all([
      forecasts.reload(),
      replays.reload(),
      LotteryStore.requestLotteryCurrentInfo(code),
    ]);
    return isRenewed;
  };

  return (
    <CommonPageLayout title="开奖现场" scrollEnabled={false} contentBackgroundColor={colors.page}>
      <PageList
        pages={{ ...wholeList(posts, forecasts), refresh: code ? refresh : undefined }}
        keyExtractor={(post, index) => post.id ?? String(index)}
        renderItem={({ item }) => <LiveLotteryListItemLottery data={item} />}
        // The player keeps running while it is scrolled out of sight.
        removeClippedSubviews={false}
        ListHeaderComponent={
          <>
            <View style={styles.bar}>
              <GameTypeBar look="chips" />
            </View>
            <LivePlayerArea code={watchedCode} />
            <View style={styles.draw}>
              <HomeLotteryCard />
            </View>
            {!!watchedCode && (
              <HomeLotteryHistoryTitle
                lotteryHistoryDataList={replays.data}
                code={code}
                onRetry={replays.failed ? replays.reload : undefined}
                onMorePress={() => navigation.navigate('LiveLotteryHistoryVideoListView', { type: 'lottery' })}
                onHistoryItemPress={replay => navigation.navigate('LiveLotteryVideoDetail', replay)}
              />
            )}
          </>
        }
      />
    </CommonPageLayout>
  );
});

/** The lottery chosen for the whole app. A choice made on another screen counts once this one is back. */
function useChosenLottery() {
  const chosen = LotteryStore.choseLotteryType ?? '';
  const [code, setCode] = useState(chosen);
  const isFocused = useIsFocused();
  // Setting state while rendering makes React render this component again at once, before its
  // children see the old code. The comparison ends the loop, as both values are equal the second
  // time. Without focus the old code stays, so a choice made elsewhere starts no loads here.
  if (isFocused && chosen !== code) setCode(chosen);
  return code;
}

const styles = scaled({
  bar: { paddingVertical: 4 },
  draw: { marginTop: 20 },
});
