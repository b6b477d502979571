import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import type { EndlessSlideProps } from './EndlessSlide';

/** The browser moves the content by itself: an animation in JavaScript would keep the page busy all the time. */
export function EndlessSlide({ from, to, duration, isRunning, onLayout, children }: EndlessSlideProps) {
  const view = useRef<View>(null);
  const moving = useRef<Animation>(null);

  useEffect(() => {
    if (!isRunning) return;
    const node = view.current as unknown as HTMLElement;
    moving.current?.cancel();
    const places = [from, to].map(place => ({ transform: `translateX(${place}px)` }));
    moving.current = node.animate(places, { duration, iterations: Infinity });
    return () => moving.current?.pause();
  }, [from, to, duration, isRunning]);

  // An animation that is only paused would keep the whole screen in memory.
  useEffect(() => () => moving.current?.cancel(), []);

  return (
    <View ref={view} style={{ transform: [{ translateX: from }] }} onLayout={onLayout}>
      {children}
    </View>
  );
}
