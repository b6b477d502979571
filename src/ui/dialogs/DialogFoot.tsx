import { Children, type PropsWithChildren } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { pt, scaled } from '../sizing';

/** Plain buttons side by side at the foot of a dialog's card, parted by lines. */
export const DialogFoot = ({ children }: PropsWithChildren) => (
  <View style={styles.row}>
    {Children.toArray(children).map((button, index) => (
      <View key={index} style={[styles.cell, index > 0 && styles.parted]}>
        {button}
      </View>
    ))}
  </View>
);

const styles = scaled({
  row: { alignSelf: 'stretch', height: 100, flexDirection: 'row', borderTopWidth: pt(1), borderTopColor: colors.line },
  cell: { flex: 1, justifyContent: 'center' },
  parted: { borderLeftWidth: pt(1), borderLeftColor: colors.line },
});
