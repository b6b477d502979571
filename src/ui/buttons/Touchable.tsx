import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useThrottle } from '../hooks/useThrottle';

type Props = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'hitSlop'> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  onPress?: () => void;
  /** Milliseconds in which a tap that follows another is dropped. */
  throttle?: number;
  /** What it has begun is still under way: it takes no further tap. */
  busy?: boolean;
  /** Looks the same while it is pressed, like the ground behind a dialog. */
  still?: boolean;
  /** Answers only where it is drawn: for cards, which are large enough, and for what stands close to its neighbours. */
  exact?: boolean;
};

/** Whatever reacts to a tap: it dims while it is pressed, and answers on a fingertip's area however small it is drawn. */
export function Touchable({ style, children, onPress, throttle = 0, busy, still, exact, disabled, ...props }: Props) {
  const press = useThrottle(() => onPress?.(), throttle);
  return (
    <Pressable
      aria-busy={busy}
      {...props}
      disabled={disabled || busy}
      style={({ pressed }) => [style, pressed && !still && styles.pressed]}
      onPress={onPress && (() => (throttle ? press() : onPress()))}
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
