import type { StyleProp, ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { ChevronIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Touchable } from './Touchable';

type Props = { direction?: 'up' | 'down'; btnAction: () => void; style?: StyleProp<ViewStyle> };

/** Leads to an end of the list. */
export const ScrollArrowButton = ({ direction = 'down', btnAction, style }: Props) => (
  <Touchable
    style={[styles.button, style]}
    role="button"
    aria-label={direction === 'down' ? '回到底部' : '回到顶部'}
    throttle={50}
    onPress={btnAction}
  >
    <ChevronIcon size={calculateResponsiveWidth(48)} color={colors.white} direction={direction} />
  </Touchable>
);

const styles = scaled({
  button: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
