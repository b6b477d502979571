/*
 * Shows a board of predictions that can be sorted, filtered and bought. The chosen play type, the
 * lottery, the sort tab and the filter switch together form the request, and `BoardList` gets its
 * pages through `load`. A tap on a card leads to the expert, while its button first asks for a
 * sign-in and then either opens the prediction or offers it for sale.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { isOwned, usePurchase } from '@/components/predictions/usePurchase';
import type { PredictionRecord } from '@/lib/records';
import { LotteryStore, TaoLiaoStore, whenSignedIn } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';
import { navigationRef } from '@/ui/screens/navigation';
import { scaled } from '@/ui/sizing';

import { boardPages, SIZE } from './boardCalls';
import { BoardList } from './BoardList';
import { PlayTypeBoard } from './PlayTypeBoard';
import { useOpenExpert } from './useOpenExpert';
import { usePlayTypes } from './usePlayTypes';
import { WinningStreakCell } from './WinningStreakCell';

/** What the board is sorted by, under the names that the service knows. */
const STREAK_SORT_TABS = [
  { key: 'recent_continue_win_count', title: '连胜' },
  { key: 'update_time', title: '时间' },
  { key: 'predict_read_number', title: '查看数' },
] as const;

type Sort = (typeof STREAK_SORT_TABS)[number]['key'];

/** Predictions by experts who have been right several times in a row. They are bought here. */
export default observer(function WinningStreak() {
  const playTypes = usePlayTypes();
  const [sort, setSort] = useState<Sort>('recent_continue_win_count');
  // Rises with each tab press, even on the tab that is already chosen, which `filters` alone would
  // not show.
  const [taps, setTaps] = useState(0);
  const [isFiltered, setFiltered] = useState(false);
  const openExpert = useOpenExpert();
  const { offer, alert } = usePurchase({
    failed: (failure, open) => {
      // A purchase that fails because the prediction is owned already leads to it instead of to an
      // error.
      if (isOwned(failure)) open();
      else VelToast.toast(failure.errMessage || '购买失败');
    },
  });

  const choose = (next: Sort) => {
    setSort(next);
    setTaps(taps + 1);
  };
  const read = (item: PredictionRecord) => {
    const { predictId = '', userId = '', point } = item;
    // A price of 0 counts as free both as a number and as a string; a missing price does not, so
    // such an item is offered for sale.
    if (isFree(item)) navigationRef.navigate('PurchasesSalesDetail', { targetUserId: userId, predictId });
    else offer({ predictId, sellerId: userId, point });
  };

  // Empty until the play types have loaded, since there is no first one to fall back on before
  // that.
  const code = playTypes.chosen?.playTypeCode ?? '';
  const gameType = LotteryStore.choseGameType?.gameType;
  // The same values that `load` sends beside page and size; keep the two in step.
  const filters = [gameType, code, sort, isFiltered];
  // The total decides whether more follows: of 23 rows, page 2 reaches 10 + 10 = 20 and goes on,
  // page 3 reaches 20 + 3 = 23 and stops. An empty page ends the list whatever the total says.
  const load = boardPages(
    page => TaoLiaoStore.continueWinListRequest(page, SIZE, gameType, code, !isFiltered, sort),
    ({ list = [], total = 0 }, page) => list.length > 0 && (page - 1) * SIZE + list.length < total,
  );
  return (
    <PlayTypeBoard
      title="连胜榜"
      playTypes={playTypes}
      tabs={STREAK_SORT_TABS}
      tab={sort}
      onTab={choose}
      isFiltered={isFiltered}
      onFilterChange={setFiltered}
      filters={filters}
    >
      <BoardList
        load={load}
        filters={filters}
        taps={taps}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <WinningStreakCell item={item} onContentPress={openExpert} onPress={() => whenSignedIn(() => read(item))} />
        )}
      />
      {alert}
    </PlayTypeBoard>
  );
});

/** What the user may read without paying: what is owned, costs nothing, or has been drawn. */
const isFree = ({ isSelf, hasPay, point, isCurrent }: PredictionRecord) =>
  isSelf === 'y' || hasPay === 'y' || String(point) === '0' || isCurrent === false;

const styles = scaled({ list: { gap: 20, padding: 20 } });
