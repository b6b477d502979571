import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { scaled } from '../sizing';
import { Text } from '../Text';

/** What is typed, beneath its name where it has one. It takes the room that its row leaves. */
export const Labelled = ({ label, children }: PropsWithChildren<{ label?: string }>) => (
  <View style={styles.field}>
    {!!label && <Text style={styles.label}>{label}</Text>}
    <View style={[styles.line, !!label && styles.lowLine]}>{children}</View>
  </View>
);

const styles = scaled({
  field: { flex: 1 },
  label: { paddingTop: 12, fontSize: 26, color: colors.textSoft },
  line: { height: 80, flexDirection: 'row', alignItems: 'center', gap: 16 },
  lowLine: { height: 72 },
});
