/*
 * Draws one pressable line of the settings: a title, an optional value and a chevron.
 */
import type { ReactElement } from 'react';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { title: string | ReactElement; value?: string; onPress: () => void };

/**
 * A string title gets the row's own text style, while an element such as the avatar is placed as
 * it is and makes the row higher. The value's text is rendered even without a value, because its
 * flex pushes the chevron to the right edge.
 */
export const SettingRow = ({ title, value, onPress }: Props) => (
  <Touchable style={[styles.row, typeof title !== 'string' && styles.highRow]} onPress={onPress} role="button">
    {typeof title === 'string' ? <Text style={styles.title}>{title}</Text> : title}
    <Text style={styles.value} numberOfLines={1}>
      {value}
    </Text>
    <ChevronIcon size={calculateResponsiveWidth(40)} color={colors.disabled} />
  </Touchable>
);

/**
 * In the higher row of 140, an avatar of 100 has 20 free above and below.
 */
const styles = scaled({
  row: {
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 32,
    paddingRight: 20,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  highRow: { height: 140 },
  title: { fontSize: 30, lineHeight: 42, color: colors.text },
  value: { flex: 1, marginLeft: 24, textAlign: 'right', fontSize: 28, lineHeight: 40, color: colors.textFaint },
});
