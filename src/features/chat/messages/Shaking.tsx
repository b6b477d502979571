/*
 * Moves a list row left and right when its `itemKey` equals the selection's `shakingKey`. The
 * effect runs the movement and, at its end, sets the key back to null, so that the same row can be
 * shaken again later.
 */
import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

import { useNativeDriver } from '@/platform/animation';
import { calculateResponsiveWidth } from '@/ui/sizing';

import { useChat } from '../room/chatContext';

/**
 * Directions, not points: five steps of 60 ms make 300 ms, and the last 0 brings the row back to
 * its place.
 */
const STEPS = [1, -1, 1, -1, 0];
const STEP = 60;
const WIDTH = calculateResponsiveWidth(12);

type Props = PropsWithChildren<{ itemKey: string; style: StyleProp<ViewStyle> }>;

/** A row that shakes for a moment when the user is led to it. */
export const Shaking = observer(function Shaking({ itemKey, style, children }: Props) {
  const { selection } = useChat();
  const isShaking = selection.shakingKey === itemKey;
  const [shift] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isShaking) return;
    const steps = STEPS.map(toValue => Animated.timing(shift, { toValue, duration: STEP, useNativeDriver }));
    const movement = Animated.sequence(steps);
    // A movement that was stopped reports `finished` as false. So when the key passes from one row
    // to another, the first row doesn't wipe the key of the second.
    movement.start(({ finished }) => finished && selection.shake(null));
    return () => {
      movement.stop();
      shift.setValue(0);
    };
  }, [isShaking, shift, selection]);

  // Turns -1 to 1 into points: 1 is `WIDTH` to the right, 0 no shift.
  const translateX = shift.interpolate({ inputRange: [-1, 1], outputRange: [-WIDTH, WIDTH] });
  return <Animated.View style={[style, { transform: [{ translateX }] }]}>{children}</Animated.View>;
});
