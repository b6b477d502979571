import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { NewspaperIssueItem } from '@/lib/records';
import { ResetAndConfirm } from '@/ui/buttons/ResetAndConfirm';
import { useLatest } from '@/ui/hooks/useLatest';
import { useToTop } from '@/ui/hooks/useToTop';
import { WindowedScroll } from '@/ui/lists/WindowedScroll';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled, SCREEN_HEIGHT } from '@/ui/sizing';

import { type GalleryFilterParams, searchOfFilter } from '../newspapers/galleryOptions';
import { NewspaperList } from '../newspapers/NewspaperList';
import { NewspaperMenu } from '../newspapers/NewspaperMenu';
import { useFilterSheet } from '../newspapers/useFilterSheet';
import { useNewspapersOfLottery } from '../newspapers/useNewspapersOfLottery';
import { RoomLotteryTypeSelector } from './RoomLotteryTypeSelector';
import type { RoomPaper } from './roomPaper';
import { useRoomLottery } from './useRoomLottery';

type Props = {
  /** Draws the newspapers; a tap on one chooses it. */
  children: (rows: NewspaperIssueItem[]) => ReactNode;
  /** Called for each new list (another lottery, series or filter), also for the first. */
  onNewList?: () => void;
  /** The user turns to another lottery or series, or back to the recommended. */
  onTurn?: () => void;
  /** Its series shows first. */
  start?: RoomPaper | null;
  onReset: () => void;
  onSubmit: () => void;
  /** Whether anything is chosen. */
  isReady: boolean;
  /** In place of closing the page. */
  onBack?: () => void;
};

/** A page of a room on which newspapers are chosen: those of one lottery, by series or filter. */
export const NewspaperChooser = observer(function NewspaperChooser(props: Props) {
  const { children, onNewList, onTurn, start, onReset, onSubmit, isReady, onBack } = props;
  const { page, toTop } = useToTop();
  const code = useRoomLottery()?.gameTypeCode;
  const newspapers = useNewspapersOfLottery(code, toTop, start);

  const applyFilter = (params: GalleryFilterParams | null) => {
    toTop();
    if (!params) onTurn?.();
    newspapers.filter(params && searchOfFilter(params));
  };
  const filter = useFilterSheet({ searchList: applyFilter });

  // A list that fits on the screen can't be scrolled, so its next page is loaded at once.
  const fill = (_: number, height: number) => {
    if (height < SCREEN_HEIGHT && !newspapers.failed) newspapers.next();
  };

  // The old rows stay until those of another series have loaded.
  const {
    marked,
    rows: [first],
  } = newspapers;
  const tellNewList = useLatest(onNewList);
  useEffect(() => tellNewList.current?.(), [code, marked, first, tellNewList]);

  return (
    <CommonPageLayout title="选择图纸" scrollEnabled={false} onBack={onBack}>
      <View style={styles.lotteries}>
        <RoomLotteryTypeSelector selectedAction={onTurn} />
      </View>
      <NewspaperMenu
        newspapers={newspapers}
        onSelect={series => {
          toTop();
          onTurn?.();
          newspapers.select(series);
        }}
        onOpenFilter={filter.open}
        showMenuTopRadius={false}
      />
      <WindowedScroll
        ref={page}
        bounces={false}
        onEndNear={newspapers.next}
        onContentSizeChange={fill}
        style={styles.list}
      >
        <NewspaperList newspapers={newspapers}>{children}</NewspaperList>
      </WindowedScroll>
      <BottomBar>
        <ResetAndConfirm onReset={onReset} onConfirm={onSubmit} isReady={isReady} throttle={2000} />
      </BottomBar>
      {filter.sheet}
    </CommonPageLayout>
  );
});

const styles = scaled({
  lotteries: { paddingVertical: 20, backgroundColor: colors.white },
  list: { flex: 1 },
});
