/*
 * Draws one day of the check-in week: the cell's completed and moreThan7 flags choose picture,
 * colour and label, and useBounce supplies the scale of the picture. The animation depends on the
 * cell staying mounted while its completed flag changes, since the hook compares the flag with the
 * one it saw before.
 */
import done from '@assets/growth/day_done.png';
import pending from '@assets/growth/day_pending.png';
import streak from '@assets/growth/day_streak.png';
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';

import { colors } from '@/lib/colors';
import { useNativeDriver } from '@/platform/animation';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { CheckinDayCell } from './checkin';

/** A day of the streak with its points. */
export function DayCell({ cell: { day, points, completed, moreThan7 } }: { cell: CheckinDayCell }) {
  const scale = useBounce(completed, day);
  // Completed comes first, so a last day that is both completed and moreThan7 gets the done
  // picture, while its label still reads 连续.
  const look = completed ? looks.done : moreThan7 ? looks.streak : looks.pending;
  return (
    <View style={styles.cell}>
      <Animated.View style={[styles.place, { transform: [{ scale }] }]}>
        <Image source={look.picture} style={styles.picture} accessibilityLabel={completed ? '已完成' : undefined} />
        <Text style={[styles.points, points > 999 && styles.manyPoints, { color: look.color }]}>+{points}</Text>
      </Animated.View>
      <Text style={[styles.day, moreThan7 && styles.streak]}>{moreThan7 ? '连续' : `${day}天`}</Text>
    </View>
  );
}

const looks = {
  done: { picture: done, color: colors.primary },
  streak: { picture: streak, color: colors.white },
  pending: { picture: pending, color: colors.accent },
};

/** Days that get done jump up, one after the other. */
function useBounce(completed: boolean, place: number) {
  const [scale] = useState(() => new Animated.Value(1));
  // Starts with the first flag, so a cell that mounts already completed doesn't jump.
  const before = useRef(completed);
  useEffect(() => {
    // Has to be worked out before the next line overwrites the remembered flag.
    const isNew = completed && !before.current;
    before.current = completed;
    if (!isNew) return;
    // The picture shrinks at once and waits at 0.7 until its delay is over: 50 ms for day 1, 350
    // ms for day 7.
    scale.setValue(0.7);
    const jump = Animated.spring(scale, { toValue: 1, friction: 4, delay: place * 50, useNativeDriver });
    jump.start();
    return () => jump.stop();
  }, [completed, place, scale]);
  return scale;
}

const styles = scaled({
  // Seven have room; more share it.
  cell: { flexShrink: 1, width: 84, alignItems: 'center', gap: 10 },
  place: { width: '100%' },
  picture: { width: '100%', aspectRatio: 84 / 112 },
  points: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 8,
    textAlign: 'center',
    fontSize: 26,
    lineHeight: 34,
    fontWeight: '600',
  },
  manyPoints: { fontSize: 22 },
  day: { fontSize: 24, lineHeight: 34, color: '#656565' },
  streak: { fontWeight: '600', color: '#FC7E7E' },
});
