import type { ReactNode } from 'react';
import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { useThrottle } from '../hooks/useThrottle';

type Props = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'onLongPress' | 'hitSlop'> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  onPress?: () => void;
  /** Milliseconds in which a tap that follows another is dropped. */
  throttle?: number;
  /** What a tap has begun is still under way: further taps do nothing. */
  busy?: boolean;
  /** Doesn't dim while it is pressed. */
  still?: boolean;
  /** Doesn't enlarge the touch area: for cards, and for what stands close to its neighbours. */
  exact?: boolean;
};

/**
 * Anything that reacts to a tap. It dims while pressed, and its touch area is at least as large as a fingertip. While
 * it is disabled it still takes the taps, so that the card around it doesn't react.
 */
export function Touchable({
  style,
  children,
  onPress,
  throttle = 0,
  busy,
  still,
  exact,
  disabled,
  role,
  ...props
}: Props) {
  const isInactive = !!(disabled || busy);
  const press = useThrottle(() => onPress?.(), throttle);
  return (
    <Pressable
      aria-busy={busy}
      aria-disabled={isInactive}
      {...props}
      // On phones a disabled view would pass its taps on to the card around it. In browsers a disabled button doesn't.
      disabled={Platform.OS === 'web' ? isInactive : undefined}
      role={role ?? (isInactive ? 'button' : undefined)}
      style={({ pressed }) => [style, pressed && !still && !isInactive && styles.pressed]}
      onPress={onPress && !isInactive ? () => (throttle ? press() : onPress()) : undefined}
    >
      {!exact && <View style={styles.reach} collapsable={false} />}
      {children}
    </Pressable>
  );
}

const FINGERTIP = 44;

const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  // An invisible part that enlarges the touch area. Browsers know no other way.
  reach: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: '100%',
    height: '100%',
    minWidth: FINGERTIP,
    minHeight: FINGERTIP,
    transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
  },
});
