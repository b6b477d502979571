/*
 * Draws a chevron on a round, half-transparent ground; the scrolling itself is up to `btnAction`,
 * and the place on the page is up to `style`.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { ChevronIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Touchable } from './Touchable';

/**
 * `label` is required because the button has no text that a screen reader could use instead.
 */
type Props = { btnAction: () => void; direction?: 'up' | 'down'; label: string; style?: StyleProp<ViewStyle> };

/** Floats over a page and moves it on. */
export const ScrollArrowButton = ({ btnAction, direction = 'down', label, style }: Props) => (
  <Touchable style={[styles.button, style]} throttle={50} role="button" aria-label={label} onPress={btnAction}>
    <ChevronIcon size={calculateResponsiveWidth(56)} color={colors.white} direction={direction} />
  </Touchable>
);

/**
 * The radius is half of the width and height, which makes the square a circle.
 */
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
