import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { scaled } from '../sizing';
import { Text } from '../Text';
import { TextInput } from '../TextInput';

type Props = ComponentProps<typeof TextInput> & { label: string; value: string; maxLength: number };

/** A card for a text of several lines. It says how much of its room is used. */
export const LongField = ({ label, value, maxLength, style, ...input }: Props) => (
  <View style={styles.card}>
    <Text style={styles.label}>{label}</Text>
    <TextInput
      aria-label={label}
      multiline
      value={value}
      maxLength={maxLength}
      {...input}
      style={[styles.input, style]}
    />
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
