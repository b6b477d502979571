import type { ReactElement } from 'react';
import { TouchableOpacity } from 'react-native';

import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { title: string | ReactElement; value?: string; onPress: () => void };

export const SettingRow = ({ title, value, onPress }: Props) => (
  <TouchableOpacity
    style={[styles.row, typeof title !== 'string' && styles.highRow]}
    onPress={onPress}
    activeOpacity={0.7}
    role="button"
  >
    {typeof title === 'string' ? <Text style={styles.title}>{title}</Text> : title}
    <Text style={styles.value} numberOfLines={1}>
      {value}
    </Text>
    <ChevronIcon size={calculateResponsiveWidth(40)} color="#BBBBBB" />
  </TouchableOpacity>
);

const styles = scaled({
  row: {
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 32,
    paddingRight: 20,
    borderBottomWidth: pt(1),
    borderBottomColor: '#EEEEEE',
    backgroundColor: '#FFFFFF',
  },
  highRow: { height: 140 },
  title: { fontSize: 30, lineHeight: 42, color: '#333333' },
  value: { flex: 1, marginLeft: 24, textAlign: 'right', fontSize: 28, lineHeight: 40, color: '#999999' },
});
