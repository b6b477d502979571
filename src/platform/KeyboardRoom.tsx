import { StyleSheet, View } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardFollower } from './KeyboardFollower';

/** Empty room at the end of a page: as high as the keyboard, and without one as the system's bar. */
export const KeyboardRoom = () => (
  // In a row the follower, which fills its place, grows sideways and not up.
  <View style={styles.row}>
    <KeyboardFollower>
      <Room />
    </KeyboardFollower>
  </View>
);

function Room() {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  // The keyboard's height counts from below the system's bar, and downwards.
  const style = useAnimatedStyle(() => ({ height: Math.max(bottom, -keyboard.height.value) }), [bottom]);
  return <Animated.View style={style} />;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
