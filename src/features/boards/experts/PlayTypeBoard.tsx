/*
 * Holds a board back until the types of play and the first draw are there, then stacks the tabs,
 * the news, the filter, the caller's rows and the bar of types. The tab, the filter and the type
 * belong to the caller: they come in as props, and taps go back through the callbacks. Since
 * `children` are rendered only after the wait, a list among them starts loading only then.
 */
import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { NoContent } from '@/ui/lists/NoContent';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { NO_ROWS } from './BoardList';
import { BoardNews } from './BoardNews';
import { BoardPage } from './BoardPage';
import { CurrentPublishUsers } from './CurrentPublishUsers';
import { useCurrentDraw } from './issues';
import { PredictBottomView } from './PredictBottomView';
import type { PlayTypes } from './usePlayTypes';

/**
 * `K` ties the tabs, the chosen one and the callback to the same keys. The cast at the end of the
 * component states this generic signature for callers.
 */
type Props<K extends string> = PropsWithChildren<{
  title: string;
  playTypes: PlayTypes;
  tabs: readonly { key: K; title: string }[];
  tab: K;
  onTab: (tab: K) => void;
  isFiltered: boolean;
  onFilterChange: (isFiltered: boolean) => void;
  /** All that the rows are narrowed and sorted by. */
  filters: unknown;
}>;

/** A board for one type of play at a time: filters at the top, then the rows, then the types of play. */
export const PlayTypeBoard = observer(function PlayTypeBoard<K extends string>(props: Props<K>) {
  const { title, playTypes, tabs, tab, onTab, isFiltered, onFilterChange, filters, children } = props;
  const draw = useCurrentDraw();
  // The rows wait for the draw at the first opening only: later it may be asked for again.
  const [awaitsDraw, setAwaitsDraw] = useState(true);
  // Setting state while rendering is fine here because the condition turns false with it, so it
  // happens once. When the draw loads again later, the rows stay mounted. Only `loading` is looked
  // at, so `draw.data` may still be undefined below.
  if (awaitsDraw && !draw.loading) setAwaitsDraw(false);
  if (playTypes.loading || playTypes.failed || awaitsDraw) {
    // Anything but a failure of the types counts as loading, also when they are ready and only the
    // draw is awaited.
    return (
      <BoardPage title={title}>
        <NoContent
          loading={!playTypes.failed}
          failed={playTypes.failed}
          failure={playTypes.failure}
          onRetry={playTypes.reload}
        />
      </BoardPage>
    );
  }
  return (
    <BoardPage title={title}>
      <View style={styles.tabs}>
        <Tabs tabs={tabs} chosen={tab} onPress={onTab} looks={looks} />
      </View>
      <BoardNews filters={filters} />
      <CurrentPublishUsers
        nextIssue={draw.data?.nextShortIssue}
        isFiltered={isFiltered}
        onFilterChange={onFilterChange}
      />
      {playTypes.chosen ? (
        children
      ) : (
        <NoContent loading={false} failed={false} emptyText={NO_ROWS} onRetry={playTypes.reload} />
      )}
      <PredictBottomView playTypes={playTypes} />
    </BoardPage>
  );
}) as <K extends string>(props: Props<K>) => React.ReactNode;

const styles = scaled({ tabs: { padding: 20, paddingBottom: 8, backgroundColor: colors.white } });

const looks = scaled({
  row: {
    height: 64,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: colors.primary,
    overflow: 'hidden',
  },
  chosenTab: { backgroundColor: colors.primary },
  title: { fontSize: 28, color: colors.primary },
  chosenTitle: { color: colors.white },
  line: { height: 0 },
});
