import type { ComponentProps, PropsWithChildren } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { scaled } from '../sizing';
import { Text } from '../Text';
import { TextInput } from '../TextInput';

type Props = ComponentProps<typeof TextInput> & { label: string; value: string; maxLength: number };

/** A card for a text of several lines. */
export const LongField = ({ style, ...field }: Props) => (
  <CountedCard {...field}>
    <TextInput aria-label={field.label} multiline {...field} style={[styles.input, style]} />
  </CountedCard>
);

type CardProps = PropsWithChildren<Pick<Props, 'label' | 'value' | 'maxLength'>>;

/** Where a text is written, beneath its name. It says how much of its room is used. */
export const CountedCard = ({ label, value, maxLength, children }: CardProps) => (
  <View style={styles.card}>
    <Text style={styles.label}>{label}</Text>
    {children}
    <Text style={styles.count}>
      {value.length}/{maxLength}
    </Text>
  </View>
);

const styles = scaled({
  card: { padding: 28, borderRadius: 20, backgroundColor: colors.white },
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  // Five lines.
  input: { height: 230, marginTop: 16, fontSize: 30, lineHeight: 46, textAlignVertical: 'top', color: colors.text },
  count: { marginTop: 8, textAlign: 'right', fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
