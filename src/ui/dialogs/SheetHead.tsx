import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { CloseIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Text } from '../Text';

type Props = { title: string; start?: ReactNode; end?: ReactNode; onClose: () => void };

/** The head of a `Sheet`: its title in the middle, and how to leave it. */
export const SheetHead = ({ title, start, end, onClose }: Props) => (
  <View style={styles.row}>
    <View style={styles.side}>{start}</View>
    <Text style={styles.title} numberOfLines={1} role="heading">
      {title}
    </Text>
    <View style={[styles.side, styles.end]}>
      {end ?? (
        <Touchable onPress={onClose} role="button" aria-label="关闭">
          <CloseIcon size={calculateResponsiveWidth(60)} />
        </Touchable>
      )}
    </View>
  </View>
);

const styles = scaled({
  row: { height: 80, marginTop: 10, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  // As wide as each other, so that the title stands in the middle.
  side: { minWidth: 110, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  title: { flex: 1, textAlign: 'center', fontSize: 40, lineHeight: 54, fontWeight: '600', color: colors.text },
});
