import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { formatDrawDay } from '@/components/lotteries/nextDraw';
import { useNextDraws } from '@/components/lotteries/useNextDraws';
import { colors } from '@/lib/colors';
import type { GameTypeRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { onTypeChange?: (record: GameTypeRecord) => void };

/** The site's lotteries, each with the day of its next draw. A tap chooses one for the whole app. */
export const GameTypeDrawTabs = observer(function GameTypeDrawTabs({ onTypeChange }: Props) {
  const { lotteryCreateData: lotteries, choseGameType } = LotteryStore;
  const draws = useNextDraws(lotteries);
  if (!lotteries) return <View style={styles.room} />;
  if (!lotteries.length) return null;

  const handleTypePress = (record: GameTypeRecord) => {
    LotteryStore.choose(record);
    onTypeChange?.(record);
  };

  // Narrow tabs tell the day in two lines. They keep room for both, so that nothing below moves when the days arrive.
  const isCrowded = lotteries.length > 4;

  return (
    <View style={styles.row} role="tablist">
      {lotteries.map(record => {
        const isChosen = record.gameTypeCode === choseGameType?.gameTypeCode;
        return (
          <Touchable
            key={record.gameTypeCode}
            style={[styles.tab, isChosen && styles.chosenTab]}
            onPress={() => handleTypePress(record)}
            role="tab"
            aria-selected={isChosen}
          >
            <Text style={[styles.name, isChosen && styles.chosenText]} numberOfLines={1}>
              {record.gameTypeShortName}
            </Text>
            <View style={isCrowded ? styles.twoLines : styles.line}>
              {formatDrawDay(draws[record.gameTypeCode])
                .split(/(?=开奖)/)
                .map(part => (
                  <Text key={part} style={[styles.date, isChosen && styles.chosenText]} numberOfLines={1}>
                    {part}
                  </Text>
                ))}
            </View>
          </Touchable>
        );
      })}
    </View>
  );
});

const styles = scaled({
  // As high as a crowded row.
  room: { height: 126 },
  // Above the next row, whose touch areas reach beyond its edges.
  row: { zIndex: 1, flexDirection: 'row', gap: 15, marginHorizontal: 20 },
  tab: {
    flex: 1,
    paddingVertical: 12,
    alignItems: 'center',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.white,
  },
  chosenTab: { backgroundColor: colors.primary },
  name: { paddingHorizontal: 4, fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  line: { flexDirection: 'row' },
  twoLines: { height: 60, justifyContent: 'center' },
  date: { textAlign: 'center', fontSize: 22, lineHeight: 30, color: colors.textFaint },
  chosenText: { color: colors.white },
});
