import { useEffect, useState } from 'react';
import type { Animated } from 'react-native';

/** In the browser a swipe counts only once the pages have come to rest, a second later: this follows them. */
export function useNearestTab(index: number, position: Animated.AnimatedInterpolation<number>) {
  const [nearest, setNearest] = useState(index);
  useEffect(() => {
    const listener = position.addListener(({ value }) => setNearest(Math.round(value)));
    return () => position.removeListener(listener);
  }, [position]);
  return nearest;
}
