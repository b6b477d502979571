import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { LotteryIcon } from '@/components/lotteries/LotteryIcon';
import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** How rows name their lottery: by its code, by its number, or by the number in place of the code. */
export type LotteryOf = Pick<ForumPostRecord, 'gameTypeCode' | 'postGametypeRef' | 'gameType'>;

const lotteryOf = ({ gameTypeCode, postGametypeRef, gameType }: LotteryOf) => {
  const code = gameTypeCode || postGametypeRef;
  return (
    LotteryStore.findGameByType('gameTypeCode', code) ??
    LotteryStore.findGameByType('gameType', code) ??
    LotteryStore.findGameByType('gameType', gameType)
  );
};

/** The lottery that a row belongs to; nothing when the site has none such. */
export const LotteryPill = observer(function LotteryPill(row: LotteryOf) {
  const lottery = lotteryOf(row);
  if (!lottery) return null;
  return (
    <View style={styles.pill}>
      <LotteryIcon code={lottery.gameTypeCode} size={28} color={colors.white} />
      <Text style={styles.name}>{lottery.gameTypeShortName}</Text>
    </View>
  );
});

const styles = scaled({
  pill: {
    height: 40,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 20,
    backgroundColor: colors.primary,
  },
  name: { fontSize: 22, lineHeight: 32, color: colors.white },
});
