import { Pressable, View } from 'react-native';

import type { LotteryTypeCode, ReplayVideoRecord } from '@/lib/records';
import { ColorConfig } from '@/ui/colors';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LiveLotteryItemCell } from './LiveLotteryItemCell';

type Props = {
  lotteryHistoryDataList: ReplayVideoRecord[];
  code: LotteryTypeCode;
  onMorePress: () => void;
  onHistoryItemPress: (replay: ReplayVideoRecord) => void;
};

/** The two newest recordings and the way to all others; nothing when there is none. */
export function HomeLotteryHistoryTitle({ lotteryHistoryDataList: replays, code, ...on }: Props) {
  if (!replays.length) return null;
  return (
    <View>
      <View style={styles.header}>
        <Text style={styles.title}>开奖回放</Text>
        <Pressable
          style={({ pressed }) => [styles.more, pressed && styles.pressed]}
          role="button"
          onPress={on.onMorePress}
          hitSlop={8}
        >
          <Text style={styles.moreText}>更多开奖回放</Text>
          <ChevronIcon size={calculateResponsiveWidth(40)} color={primary} />
        </Pressable>
      </View>
      <View style={[styles.cards, replays.length === 1 && styles.single]}>
        {replays.slice(0, 2).map((replay, index) => (
          <LiveLotteryItemCell key={replay.id ?? index} item={replay} code={code} onPress={on.onHistoryItemPress} />
        ))}
      </View>
    </View>
  );
}

const primary = ColorConfig.findColor('primary');

const styles = scaled({
  header: {
    height: 50,
    marginTop: 20,
    marginBottom: 10,
    marginHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 36, fontWeight: '600', color: '#333333' },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: 28, fontWeight: '500', color: primary },
  pressed: { opacity: 0.7 },
  cards: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 20 },
  single: { justifyContent: 'center' },
});
