/*
 * Lists recorded draws in two columns, loaded page by page for the lottery that is chosen in
 * LotteryStore. The component observes the store, so another choice renders it again and passes a
 * new gameType to usePages, both in the request and as the key of the list. Pressing a cell opens
 * the detail screen with the whole replay as its parameters.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import type { ReplayVideoRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { PageList } from '@/ui/lists/PageList';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { LiveLotteryItemCell } from '../live/LiveLotteryItemCell';
import { LiveLotteryReplayTypeSwitch } from './LiveLotteryReplayTypeSwitch';

const PAGE_SIZE = 20;
/**
 * The issue stands in only for an id that is null or undefined; an id of 0 still gives "0".
 */
const keyOf = ({ id, issue }: ReplayVideoRecord) => String(id ?? issue);

/** All recorded draws of the chosen lottery. */
export default observer(function LiveLotteryHistoryVideoListView() {
  const navigation = useNavigation();
  const code = LotteryStore.choseLotteryType;
  // Stays undefined when the store finds no lottery for the code, and the request and the key
  // below then both carry undefined.
  const gameType = LotteryStore.findLotteryCreateData('gameTypeCode', code)?.gameType;
  const pages = usePages(pagesOf('a6LotteryHistoryVideoListNew', { gameType }, PAGE_SIZE), { key: gameType, keyOf });

  return (
    <CommonPageLayout title="开奖回放" scrollEnabled={false}>
      <LiveLotteryReplayTypeSwitch />
      <PageList
        pages={pages}
        numColumns={2}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.list}
        onEndReachedThreshold={0.2}
        renderItem={({ item }) => (
          <LiveLotteryItemCell
            item={item}
            code={code}
            onPress={replay => navigation.navigate('LiveLotteryVideoDetail', replay)}
          />
        )}
      />
    </CommonPageLayout>
  );
});

const styles = scaled({
  list: { paddingTop: 20, gap: 20 },
  row: { gap: 20, paddingHorizontal: 20 },
});
