import { type PropsWithChildren, useEffect } from 'react';
import { Animated, Easing, type LayoutChangeEvent, useAnimatedValue } from 'react-native';

export type EndlessSlideProps = PropsWithChildren<{
  /** Places in points. */
  from: number;
  to: number;
  /** Milliseconds for each pass. */
  duration: number;
  /** Stops where it is; it starts again from the beginning. */
  isRunning: boolean;
  onLayout: (event: LayoutChangeEvent) => void;
}>;

/** Moves its content sideways at an even pace, over and over. */
export function EndlessSlide({ from, to, duration, isRunning, onLayout, children }: EndlessSlideProps) {
  const place = useAnimatedValue(from);

  useEffect(() => {
    if (!isRunning) return;
    place.setValue(from);
    const pass = Animated.timing(place, { toValue: to, duration, easing: Easing.linear, useNativeDriver: true });
    const run = Animated.loop(pass);
    run.start();
    return () => run.stop();
  }, [place, from, to, duration, isRunning]);

  return (
    <Animated.View style={{ transform: [{ translateX: place }] }} onLayout={onLayout}>
      {children}
    </Animated.View>
  );
}
