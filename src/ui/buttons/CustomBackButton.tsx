/*
 * Draws the arrow in a `Touchable` and leaves going back to the caller: it doesn't navigate
 * itself, and without `onPress` a tap does nothing. No throttle is set, so two quick taps call
 * `onPress` twice.
 */
import { type StyleProp, type ViewStyle } from 'react-native';

import { BackArrow } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Touchable } from './Touchable';

type Props = { onPress?: () => void; color?: string; style?: StyleProp<ViewStyle> };

/** The back arrow for headers that a screen draws itself. */
export const CustomBackButton = ({ onPress, color, style }: Props) => (
  <Touchable onPress={onPress} style={[styles.button, style]} role="button" aria-label="返回">
    <BackArrow size={calculateResponsiveWidth(60)} color={color} />
  </Touchable>
);

const styles = scaled({
  button: { width: 60, height: 60, marginLeft: 20, alignItems: 'center', justifyContent: 'center' },
});
