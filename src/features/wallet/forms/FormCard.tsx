/*
 * Puts a title, and at the end of its line a warning, above the field that is passed as children.
 * An empty warning is turned into false before it is rendered, because React Native accepts a
 * string only inside a Text.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = PropsWithChildren<{
  title: string;
  /** Stands at the end of the title's line. */
  warning?: string;
}>;

/** A card for what belongs to one field. */
export const FormCard = ({ title, warning, children }: Props) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      {!!warning && (
        <Text style={styles.warning} role="alert">
          {warning}
        </Text>
      )}
    </View>
    {children}
  </View>
);

/**
 * The warning may shrink, so that a long one wraps within the line and doesn't push out of the
 * card.
 */
const styles = scaled({
  card: { gap: 20, padding: 28, borderRadius: 20, backgroundColor: colors.white },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  title: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  warning: { flexShrink: 1, fontSize: 26, lineHeight: 36, color: colors.accent },
});
