import { Image } from 'expo-image';
import type { PropsWithChildren, ReactElement } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { type IconName, imageIcons } from '@/ui/icons/imageIcons';
import { pt, scaled } from '@/ui/sizing';

type Props = PropsWithChildren<{
  /** A picture's short name, or a drawing. */
  icon?: IconName | ReactElement;
  isWrong?: boolean;
  /** Its background, unless it is wrong. A white row has a frame. */
  color?: string;
}>;

/** Where a field of a form stands: a rounded row that turns red when its content is wrong. */
export const FieldRow = ({ icon, isWrong, color = colors.white, children }: Props) => (
  <View style={[styles.row, color === colors.white && styles.framed, { backgroundColor: isWrong ? '#FFECEC' : color }]}>
    {typeof icon === 'string' ? <Image source={imageIcons(icon)} style={styles.icon} contentFit="contain" /> : icon}
    {children}
  </View>
);

const styles = scaled({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingVertical: 8,
    paddingHorizontal: 24,
    borderRadius: 20,
  },
  framed: { borderWidth: pt(1), borderColor: colors.line },
  icon: { width: 44, height: 44 },
});
