/*
 * Draws one tab for each lottery in the store and marks the chosen one. A tap writes the choice to
 * the store, and as an observer the row then redraws from there; it holds no choice of its own.
 * The next draws are looked up by lottery code, and the date's font shrinks as tabs are added.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';

import { useNextDraws } from '@/components/useNextDraws';
import type { GameTypeRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { ColorConfig } from '@/ui/colors';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { formatDrawDay } from './nextDraw';

/**
 * For what a parent wants to do beyond the choice itself, which is already made here.
 */
type Props = { onTypeChange?: (record: GameTypeRecord) => void };

/** The site's lotteries, each with the day of its next draw. A tap chooses one for the whole app. */
export const GameTypeDrawTabs = observer(function GameTypeDrawTabs({ onTypeChange }: Props) {
  const { lotteryCreateData: lotteries, choseGameType } = LotteryStore;
  const draws = useNextDraws(lotteries);
  // Has to stay below the hook, which must run on each render. It also keeps a count of zero out
  // of the division in fittingDateSize.
  if (!lotteries?.length) return null;

  const handleTypePress = (record: GameTypeRecord) => {
    // Comes before the callback, so that the callback runs after the choice has been passed to the
    // store.
    LotteryStore.setChoseGameType(record);
    onTypeChange?.(record);
  };

  const dateSize = { fontSize: fittingDateSize(lotteries.length) };

  return (
    <View style={styles.row} role="tablist">
      {lotteries.map(record => {
        // Compared by code, so the tab stays marked even when the list holds a different object
        // for the same lottery.
        const isChosen = record.gameTypeCode === choseGameType?.gameTypeCode;
        return (
          <Pressable
            key={record.gameTypeCode}
            style={[styles.tab, isChosen && styles.chosenTab]}
            onPress={() => handleTypePress(record)}
            role="tab"
            aria-selected={isChosen}
          >
            <Text style={[styles.name, isChosen && styles.chosenText]} numberOfLines={1}>
              {record.gameTypeShortName}
            </Text>
            <Text style={[styles.date, dateSize, isChosen && styles.chosenText]} numberOfLines={1}>
              {formatDrawDay(draws[record.gameTypeCode])}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
});

/**
 * Used in the row's style and in the width sum below; the two must agree.
 */
const GAP = 15;

/** The size at which the longest date, "12月31日开奖", fits into a tab: it is a good six characters wide. */
function fittingDateSize(tabs: number) {
  // Three tabs get (710 - 30) / 3, about 227 each, and keep the full size of 22. Five get (710 -
  // 60) / 5 = 130, and 130 / 6.4 gives about 20.3.
  const width = (710 - (tabs - 1) * GAP) / tabs;
  return calculateResponsiveWidth(Math.min(22, width / 6.4));
}

/**
 * The date has no font size here, because it depends on the number of tabs and is added while
 * rendering.
 */
const styles = scaled({
  row: { flexDirection: 'row', gap: GAP, marginHorizontal: 20 },
  tab: {
    flex: 1,
    paddingVertical: 12,
    alignItems: 'center',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#FFFFFF',
  },
  chosenTab: { backgroundColor: ColorConfig.findColor('primary') },
  name: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: '#333333' },
  date: { lineHeight: 32, color: '#999999' },
  chosenText: { color: '#FFFFFF' },
});
