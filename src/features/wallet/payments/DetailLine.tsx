import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { name: string; color?: string; children: ReactNode };

/** A detail of a payment: what it is at the left, how much it is at the right. */
export const DetailLine = ({ name, color = colors.text, children }: Props) => (
  <View style={styles.line}>
    <Text style={styles.name}>{name}</Text>
    <Text style={[styles.value, { color }]} numberOfLines={1}>
      {children}
    </Text>
  </View>
);

const styles = scaled({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  name: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
  value: { flexShrink: 1, fontSize: 30, lineHeight: 42, fontWeight: '600' },
});
