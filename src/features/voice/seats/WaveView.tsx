import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, View } from 'react-native';

import { useNativeDriver } from '@/platform/animation';

type Ring = {
  /** Its width and height, in points. */
  size?: number;
  /** How long a ring grows, and how long a cycle of three takes. */
  duration?: number;
  scaleFrom?: number;
  scaleTo?: number;
  borderColor?: string;
  borderWidth?: number;
  /** How bright a new ring is, from 0 to 1. */
  volume?: number;
};
type Props = Ring & {
  isActive?: boolean;
  /** Between the rings of a cycle. */
  delayStep?: number;
};

const MOST_RINGS = 12;
let ringsSoFar = 0;

/** Rings that grow out of the edge of what stands before them and fade: three in a cycle, and one for each new volume. */
export function WaveView({ isActive = true, delayStep = 400, ...ring }: Props) {
  const { size = 100, duration = 2000, scaleFrom, scaleTo, borderColor, borderWidth, volume } = ring;
  const [rings, setRings] = useState<(Ring & { key: number })[]>([]);
  const planned = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    if (!isActive) return;
    const look = { size, duration, scaleFrom, scaleTo, borderColor, borderWidth, volume };
    const add = () => setRings(shown => [...shown.slice(1 - MOST_RINGS), { ...look, key: ++ringsSoFar }]);
    const addLater = (delay: number) => {
      const timer = setTimeout(() => {
        planned.current.delete(timer);
        add();
      }, delay);
      planned.current.add(timer);
    };
    const begin = () => {
      add();
      addLater(delayStep);
      addLater(2 * delayStep);
    };
    begin();
    const cycle = setInterval(begin, duration);
    return () => clearInterval(cycle);
  }, [isActive, size, duration, scaleFrom, scaleTo, borderColor, borderWidth, delayStep, volume]);

  useEffect(() => {
    const timers = planned.current;
    return () => {
      timers.forEach(clearTimeout);
      timers.clear();
      setRings([]);
    };
  }, [isActive]);

  return (
    <View style={{ position: 'absolute', width: size, height: size }} pointerEvents="none">
      {rings.map(({ key, ...look }) => (
        <WaveCircle key={key} {...look} />
      ))}
    </View>
  );
}

function WaveCircle({
  size = 100,
  duration = 2000,
  scaleFrom = 0,
  scaleTo = 1.5,
  borderColor = '#00BFFF',
  borderWidth = 2,
  volume = 1,
}: Ring) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growth = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      useNativeDriver,
      // As an interaction it would stop the lists in a browser from drawing more rows while anybody speaks.
      isInteraction: false,
    });
    growth.start();
    return () => growth.stop();
  }, [progress, duration]);

  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [scaleFrom, scaleTo] });
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [volume, 0] });
  const circle = { width: size, height: size, borderRadius: size / 2, borderWidth, borderColor };
  return <Animated.View style={[{ position: 'absolute', opacity, transform: [{ scale }] }, circle]} />;
}
