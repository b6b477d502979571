/*
 * Shows a year's draws as a list under a bar of controls. Rows, order and loading state come from
 * `draws`, and both the controls and the end of the list call back into it. The order of the
 * normal numbers lives in `LotteryStore` instead: its control raises the flag that opens the
 * sheet, and the choice comes back through the observer and goes down to each row.
 */
import nothing from '@assets/mine/starEmpty.png';
import { observer } from 'mobx-react-lite';
import { FlatList, View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { CheckIcon, ChevronIcon, SortIcon } from '@/ui/icons/icons';
import { Empty } from '@/ui/lists/Empty';
import { ListEnd } from '@/ui/lists/ListEnd';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { useFullList } from '@/ui/lists/useFullList';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { drawTitle } from './drawTexts';
import { LotteryItem } from './LotteryItem';
import type { DrawYear } from './useDrawYear';

/**
 * `showElements` belongs to the parent: a press calls `onToggleElements`, and the switch moves
 * when the new value comes back.
 */
type Props = {
  code: LotteryTypeCode;
  draws: DrawYear;
  showElements: boolean;
  onToggleElements: () => void;
  onPress: (draw: DrawRecord) => void;
  /** Set where a draw is chosen: the chosen issue, or null. Issues then show their year, too. */
  chosenIssue?: DrawRecord['issue'] | null;
};

/**
 * The icons take their size as a prop, outside the scaled styles, so it is converted once here.
 */
const ICON = calculateResponsiveWidth(32);

/** A year's draws, with the controls that order and label them. */
export const DrawRecords = observer(function DrawRecords(props: Props) {
  const { code, draws, showElements, onToggleElements } = props;
  // Read here because this component is the observer. `DrawList` isn't one, and gets the value as
  // a prop.
  const flatOrder = LotteryStore.historyColorBallSortType;

  // The order of the normal numbers and the elements are left out of the list's key, so changing
  // them relabels the rows and keeps the scroll position.
  return (
    <>
      <View style={styles.bar}>
        <Text style={styles.year} numberOfLines={1}>
          {draws.year && `${draws.year}年`}开奖记录
        </Text>
        <Touchable style={styles.control} onPress={draws.turnOrder} role="button">
          <SortIcon size={ICON} isFalling={draws.newestFirst} />
          <Text style={styles.controlText}>{draws.newestFirst ? '降序' : '升序'}</Text>
        </Touchable>
        <Touchable style={styles.control} onPress={onToggleElements} role="switch" aria-checked={showElements}>
          <CheckIcon size={ICON} isChecked={showElements} />
          <Text style={[styles.controlText, !showElements && styles.off]}>五行</Text>
        </Touchable>
        <Touchable style={styles.control} onPress={() => LotteryStore.setOpenHistorySearch(true)} role="button">
          <Text style={styles.controlText}>{flatOrder}</Text>
          <ChevronIcon size={ICON} direction="down" />
        </Touchable>
      </View>

      <DrawList key={`${code} ${draws.year} ${draws.newestFirst}`} {...props} flatOrder={flatOrder} />
    </>
  );
});

type ListProps = Props & { flatOrder: string };

/** Another lottery, year or order is another list, which begins at its first row. */
function DrawList({ code, draws, showElements, onPress, chosenIssue, flatOrder }: ListProps) {
  // The order of the footer's cases matters. A failure comes first, so that it offers a retry even
  // when there are no rows. The empty notice needs `isComplete`, or it would show while the first
  // rows are still loading. More rows are asked for within 0.05 of the visible height from the
  // end: 40 units in a list 800 high.
  return (
    <FlatList
      data={draws.rows}
      keyExtractor={draw => String(draw.issue)}
      renderItem={({ item }) => (
        <LotteryItem
          draw={item}
          title={chosenIssue === undefined ? drawTitle(item.issue) : `第${item.issue}期开奖结果`}
          flatOrder={flatOrder}
          showElements={showElements}
          isChosen={item.issue === chosenIssue}
          onPress={onPress}
        />
      )}
      bounces={false}
      showsVerticalScrollIndicator={false}
      onEndReached={draws.showMore}
      {...useFullList(draws.showMore)}
      onEndReachedThreshold={0.05}
      ListFooterComponent={
        draws.failed ? (
          <LoadErrorView onRetry={draws.retry} />
        ) : draws.isComplete && !draws.rows.length ? (
          <Empty icon={nothing} tips={CommonString.LoadMoreListNoMore} />
        ) : (
          <ListEnd more={!draws.isComplete} />
        )
      }
    />
  );
}

/**
 * `year` takes the free width and so pushes the controls to the right. Each control fills the
 * height of the bar, which gives it a larger area to press than its text.
 */
const styles = scaled({
  bar: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    gap: 28,
    borderTopWidth: pt(1),
    borderTopColor: colors.page,
    backgroundColor: colors.white,
  },
  year: { flex: 1, fontSize: 28, fontWeight: '600', color: colors.text },
  control: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  controlText: { fontSize: 26, color: colors.text },
  off: { color: colors.textFaint },
});
