/*
 * Shows one of the two balances as a large figure below its caption. The figure is read from
 * UserStore while an observer renders, so a new balance in the store redraws it without a prop
 * changing. Without a login two dashes stand in its place.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { formatNumberWithCommas } from '@/lib/texts';
import { UserStore } from '@/stores';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { unit: 'stars' | 'points'; caption: string };

/** How much there is to spend. */
export const BalanceFigure = observer(function BalanceFigure({ unit, caption }: Props) {
  return (
    <View style={styles.block}>
      <Text style={styles.caption}>{caption}</Text>
      <Text style={styles.count}>{UserStore.isLogin ? formatNumberWithCommas(UserStore[unit]) : '--'}</Text>
    </View>
  );
});

const styles = scaled({
  block: { alignItems: 'center', gap: 8, paddingTop: 48, paddingBottom: 32 },
  caption: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
  count: { fontSize: 64, lineHeight: 80, fontWeight: '700', color: colors.text },
});
