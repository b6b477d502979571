import type { Animated } from 'react-native';

/** The tab that the swiped pages are nearest to. The phone's pager says so itself. */
export const useNearestTab: (index: number, position: Animated.AnimatedInterpolation<number>) => number = index =>
  index;
