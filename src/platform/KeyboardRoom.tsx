import { StyleSheet, View } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardFollower } from './KeyboardFollower';

/** Empty room at the end of a page: as high as the keyboard, and without one as the system's bar. */
export const KeyboardRoom = () => (
  // The follower fills its place. In a row that makes it wider, not higher.
  <View style={styles.row}>
    <KeyboardFollower>
      <Room />
    </KeyboardFollower>
  </View>
);

function Room() {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  // The keyboard's height is negative, and includes the system's bar.
  const style = useAnimatedStyle(() => ({ height: Math.max(bottom, -keyboard.height.value) }), [bottom]);
  return <Animated.View style={style} />;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
