import { useIsFocused, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';

import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
import { colors } from '@/lib/colors';
import { WATCHED_LOTTERIES } from '@/lib/constants';
import { PullRefresh } from '@/platform/PullRefresh';
import { LotteryStore, SingletonStore } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { ListEnd } from '@/ui/lists/ListEnd';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { scaled } from '@/ui/sizing';

import { HomeLotteryCard } from '../home/HomeLotteryCard';
import { HomeLotteryHistoryTitle } from './HomeLotteryHistoryTitle';
import { LiveLotteryListItemLottery } from './LiveLotteryListItemLottery';
import { LivePlayerArea } from './LivePlayerArea';
import { useReplays } from './useReplays';

/** The chosen lottery's draw as it happens, its newest recordings, and the forecasts of the site's editors. */
export default observer(function HomeLiveLottery() {
  const navigation = useNavigation();
  const code = useChosenLottery();
  const watchedCode = WATCHED_LOTTERIES[code] ? code : '';
  const { replays, reload: reloadReplays } = useReplays(watchedCode);
  const posts = SingletonStore.lotteryBettingList.filter(({ gameTypeName }) => gameTypeName === code);
  const [refreshing, run] = useBusy();

  useEffect(() => {
    if (code) void SingletonStore.requestLotteryBettingList(code);
  }, [code]);

  const refresh = () =>
    run(async () => {
      await SingletonStore.requestLotteryBettingList(code);
      await reloadReplays();
    });

  return (
    <CommonPageLayout title="开奖现场" scrollEnabled={false} contentBackgroundColor={colors.page}>
      <FlatList
        data={posts}
        keyExtractor={(post, index) => post.id ?? String(index)}
        renderItem={({ item }) => <LiveLotteryListItemLottery data={item} />}
        showsVerticalScrollIndicator={false}
        // The player goes on while it is scrolled out of sight.
        removeClippedSubviews={false}
        refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}
        ListHeaderComponent={
          <>
            <View style={styles.bar}>
              <GameTypeBar look="chips" />
            </View>
            <LivePlayerArea code={watchedCode} />
            <HomeLotteryCard />
            <HomeLotteryHistoryTitle
              lotteryHistoryDataList={replays}
              code={code}
              onMorePress={() => navigation.navigate('LiveLotteryHistoryVideoListView', { type: 'lottery' })}
              onHistoryItemPress={replay => navigation.navigate('LiveLotteryVideoDetail', replay)}
            />
          </>
        }
        ListFooterComponent={posts.length ? <ListEnd /> : <SystemBarRoom />}
      />
    </CommonPageLayout>
  );
});

/** The lottery chosen for the whole app. A choice made on another screen counts once this one is back. */
function useChosenLottery() {
  const chosen = LotteryStore.choseLotteryType ?? '';
  const [code, setCode] = useState(chosen);
  const isFocused = useIsFocused();
  if (isFocused && chosen !== code) setCode(chosen);
  return code;
}

const styles = scaled({
  bar: { paddingVertical: 4 },
});
