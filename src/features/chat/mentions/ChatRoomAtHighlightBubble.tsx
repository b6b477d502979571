import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, type Ref, useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useNativeDriver } from '@/platform/animation';

type Props = PropsWithChildren<{ active: boolean; style: StyleProp<ViewStyle>; ref?: Ref<View> }>;

const HALF = 2000;

/** A bubble that pulses if it mentions the reader. */
export const ChatRoomAtHighlightBubble = ({ active, style, children, ref }: Props) => (
  <View ref={ref} style={style}>
    {active && <Pulse style={style} />}
    {children}
  </View>
);

function Pulse({ style }: { style: StyleProp<ViewStyle> }) {
  const isSeen = useIsFocused();
  const [golden] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isSeen) return;
    // It never ends. As an interaction it would stop the lists in a browser from drawing more rows.
    const fade = (toValue: number) =>
      Animated.timing(golden, { toValue, duration: HALF, useNativeDriver, isInteraction: false });
    const pulse = Animated.loop(Animated.sequence([fade(1), fade(0)]));
    pulse.start();
    return () => pulse.stop();
  }, [golden, isSeen]);

  // The corners of the bubble itself.
  const corners = Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => name.endsWith('Radius'));
  return (
    <View style={[styles.layer, styles.pale, Object.fromEntries(corners)]} pointerEvents="none">
      <Animated.View style={[styles.layer, styles.golden, { opacity: golden }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, overflow: 'hidden' },
  pale: { backgroundColor: '#fdf3c2' },
  golden: { backgroundColor: '#f8d876' },
});
