/*
 * Loads the types of play first, then the statistics for the chosen one, and shows one chart cell
 * per issue above the bar of types. A tap in the bar goes through the local `choose`, which
 * changes the type and raises `taps`. Both are dependencies of the second load, and `taps` is the
 * list's key as well, so the list is mounted anew.
 */
import { useState } from 'react';

import type { PlayTypeNode } from '@/lib/records';
import { LotteryStore, TaoLiaoStore } from '@/stores';
import { NoContent } from '@/ui/lists/NoContent';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { ExpertStatisticsCell } from './ExpertStatisticsCell';
import { PredictBottomView } from './PredictBottomView';
import { usePlayTypes } from './usePlayTypes';

/** What the experts pick, issue by issue, and how many of them. */
export default function ExpertStatistics() {
  const playTypes = usePlayTypes();
  // Undefined while no type is chosen. Then `useLoad` gets no function to call, and the list takes
  // its state from `playTypes` instead of `statistics`.
  const playTypeCode = playTypes.chosen?.playTypeCode;
  const [taps, setTaps] = useState(0);
  /** Each tap asks again, also one on the type that shows. */
  const choose = (playType: PlayTypeNode) => {
    playTypes.choose(playType);
    // On the type that already shows, the code stays equal, so only this step, say from 0 to 1,
    // makes the dependencies differ.
    setTaps(taps + 1);
  };
  const load = () =>
    TaoLiaoStore.expertStatisticsRequest({ gameType: LotteryStore.choseGameType?.gameType, playTypeCode });
  const statistics = useLoad(playTypeCode ? load : undefined, [playTypeCode, taps]);
  return (
    <CommonPageLayout title="专家统计" scrollEnabled={false}>
      {playTypes.data ? (
        <>
          <PageList
            // Begins at the top.
            key={taps}
            pages={wholeList(statistics.data?.list ?? [], playTypeCode ? statistics : playTypes)}
            keyExtractor={({ period }, index) => period ?? String(index)}
            contentContainerStyle={styles.list}
            renderItem={({ item }) => <ExpertStatisticsCell item={item} />}
            initialNumToRender={5}
          />
          <PredictBottomView playTypes={{ ...playTypes, choose }} />
        </>
      ) : (
        <NoContent
          loading={playTypes.loading}
          failed={playTypes.failed}
          failure={playTypes.failure}
          onRetry={playTypes.reload}
        />
      )}
    </CommonPageLayout>
  );
}

const styles = scaled({ list: { gap: 20 } });
