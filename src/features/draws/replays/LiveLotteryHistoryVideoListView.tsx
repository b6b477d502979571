import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { request } from '@/services/client';
import { LotteryStore } from '@/stores';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { LiveLotteryItemCell } from '../live/LiveLotteryItemCell';
import { LiveLotteryReplayTypeSwitch } from './LiveLotteryReplayTypeSwitch';

const PAGE_SIZE = 20;

/** All recorded draws of the chosen lottery. */
export default observer(function LiveLotteryHistoryVideoListView() {
  const navigation = useNavigation();
  const code = LotteryStore.choseLotteryType;
  const gameType = LotteryStore.findLotteryCreateData('gameTypeCode', code)?.gameType;
  const pages = usePages(page => loadReplays(page, gameType), gameType);

  return (
    <CommonPageLayout title="开奖回放" scrollEnabled={false}>
      <LiveLotteryReplayTypeSwitch />
      <PageList
        pages={pages}
        numColumns={2}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.list}
        onEndReachedThreshold={0.2}
        keyExtractor={({ id }, index) => (id ? `lottery_${id}` : `lottery_index_${index}`)}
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

/** A page that can't be had ends the list. */
async function loadReplays(page: number, gameType?: number) {
  const body = { page, size: PAGE_SIZE, gameType };
  try {
    const { data } = await request('a6LotteryHistoryVideoListNew', body);
    const rows = data?.list ?? [];
    return { rows, more: rows.length === PAGE_SIZE };
  } catch {
    VelToast.toast('加载失败，请重试');
    return { rows: [], more: false };
  }
}

const styles = scaled({
  list: { paddingTop: 20, gap: 20 },
  row: { gap: 20, paddingHorizontal: 20 },
});
