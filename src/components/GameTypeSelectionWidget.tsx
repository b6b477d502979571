import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';

import type { GameTypeRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { ColorConfig } from '@/ui/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import { useChoice } from '@/ui/useChoice';

type Props = {
  /** The lottery to mark, whenever it changes. */
  selGame?: GameTypeRecord | null;
  onTabChanged: (record: GameTypeRecord) => void;
};

/** The site's lotteries as tabs of one screen. The choice stays there: the app's chosen lottery doesn't change. */
export const GameTypeSelectionWidget = observer(function GameTypeSelectionWidget({ selGame, onTabChanged }: Props) {
  const lotteries = LotteryStore.lotteryCreateData ?? [];
  const [chosen, choose] = useChoice<GameTypeRecord | null>(selGame, null);
  const marked = chosen ?? lotteries[0];

  return (
    <View style={styles.frame} role="tablist">
      {lotteries.map((record, index) => {
        const isMarked = record.gameTypeCode === marked?.gameTypeCode;
        return (
          <Pressable
            key={record.gameTypeCode}
            style={[styles.tab, index > 0 && styles.divided, isMarked && styles.markedTab]}
            role="tab"
            aria-selected={isMarked}
            onPress={() => {
              choose(record);
              onTabChanged(record);
            }}
          >
            <Text style={[styles.name, isMarked && styles.markedName]} numberOfLines={1}>
              {record.gameTypeShortName}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
});

const primary = ColorConfig.findColor('primary');

const styles = scaled({
  frame: {
    flexDirection: 'row',
    marginHorizontal: 20,
    borderWidth: 2,
    borderColor: primary,
    borderRadius: 10,
    overflow: 'hidden',
  },
  tab: { flex: 1, paddingVertical: 12, alignItems: 'center' },
  divided: { borderLeftWidth: 2, borderLeftColor: primary },
  markedTab: { backgroundColor: primary },
  name: { fontSize: 28, lineHeight: 40, fontWeight: '300', color: ColorConfig.findColor('textPrimary') },
  markedName: { color: '#FFFFFF' },
});
