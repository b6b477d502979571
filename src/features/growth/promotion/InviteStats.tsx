/*
 * Shows two counts side by side, today's and the total, split by a thin line. Both come from the
 * parent and may be undefined.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** How many people have joined through the user, once that is known. */
export const InviteStats = ({ today, total }: { today?: number; total?: number }) => (
  <View style={styles.row}>
    <Count label="今日邀请客户: " count={today} />
    <View style={styles.line} />
    <Count label="总邀请客户: " count={total} />
  </View>
);

/**
 * Tests for undefined rather than falsiness, so a known zero reads 0人 while a count not yet known
 * reads --.
 */
const Count = ({ label, count }: { label: string; count?: number }) => (
  <Text style={styles.label} numberOfLines={1}>
    {label}
    <Text style={styles.count}>{count === undefined ? '--' : `${count}人`}</Text>
  </Text>
);

/**
 * Both labels have flex 1, so the line stays in the middle however long the numbers are.
 */
const styles = scaled({
  row: { height: 88, flexDirection: 'row', alignItems: 'center' },
  line: { width: 2, height: 40, backgroundColor: colors.line },
  label: { flex: 1, textAlign: 'center', fontSize: 28, lineHeight: 40, color: colors.textSoft },
  count: { fontSize: 32, fontWeight: '600', color: colors.primary },
});
