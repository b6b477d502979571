import type { ReactNode } from 'react';

import { colors } from '@/lib/colors';

import { scaled } from '../sizing';
import { Text } from '../Text';
import { Touchable } from './Touchable';

type Props = { icon: ReactNode; title: string; onPress: () => void };

/** A small picture over its name, at the end of a page's header. */
export const HeaderButton = ({ icon, title, onPress }: Props) => (
  <Touchable style={styles.button} role="button" throttle={1000} onPress={onPress}>
    {icon}
    <Text style={styles.title}>{title}</Text>
  </Touchable>
);

const styles = scaled({
  button: { alignItems: 'center', gap: 2 },
  title: { fontSize: 20, lineHeight: 26, color: colors.primary },
});
