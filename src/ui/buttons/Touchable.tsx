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
  /** Looks the same while it is pressed, like the ground behind a dialog. */
  still?: boolean;
  /** Answers only where it is drawn: for cards, which are large enough, and for what stands close to its neighbours. */
  exact?: boolean;
};

/**
 * Whatever reacts to a tap: it dims while it is pressed, and answers on a fingertip's area however small it is drawn.
 * One that rests keeps its taps to itself: the card around it doesn't take them for its own.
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
  const rests = !!(disabled || busy);
  const press = useThrottle(() => onPress?.(), throttle);
  return (
    <Pressable
      aria-busy={busy}
      aria-disabled={rests}
      {...props}
      // Phones hand on the taps of whatever is disabled, browsers only those of what is no button.
      disabled={Platform.OS === 'web' ? rests : undefined}
      role={role ?? (rests ? 'button' : undefined)}
      style={({ pressed }) => [style, pressed && !still && !rests && styles.pressed]}
      onPress={onPress && !rests ? () => (throttle ? press() : onPress()) : undefined}
    >
      {!exact && <View style={styles.reach} collapsable={false} />}
      {children}
    </Pressable>
  );
}

const FINGERTIP = 44;

const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  // A part of the button that nobody sees: browsers know no other way to make its area larger than its drawing.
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
