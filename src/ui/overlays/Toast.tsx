/*
 * Shows short messages from code that need not be a component. `VelToast` calls go through
 * `ToastManager`, which hands the message to the subscribed containers; each keeps it in its own
 * state, fades it in and out, then clears it. Nothing is queued: a message sent while no container
 * is mounted is lost.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';

import { colors } from '@/lib/colors';
import { useNativeDriver } from '@/platform/animation';

import { scaled } from '../sizing';
import { Text } from '../Text';

export type ToastMessage = { message: string; duration: number; type: 'info' | 'success' | 'error' | 'warning' };
type Listener = (toast: ToastMessage | null) => void;

/** Passes every toast to every mounted container. */
export const ToastManager = {
  listeners: [] as Listener[],

  getInstance: () => ToastManager,

  subscribe(listener: Listener) {
    // A new array, so that a `show` that is under way finishes its loop over the old one.
    this.listeners = [...this.listeners, listener];
    return () => {
      this.listeners = this.listeners.filter(other => other !== listener);
    };
  },

  show(message: string, duration = 2000, type: ToastMessage['type'] = 'info') {
    // Each call makes new objects, so the same text shown twice still restarts the animation.
    for (const listener of this.listeners) listener({ message, duration, type });
  },
};

/**
 * Without a duration, `undefined` is passed on and the default of 2000 applies.
 */
const toastOf = (type: ToastMessage['type']) => (message: string, duration?: number) =>
  ToastManager.show(message, duration, type);

/** A short message in the middle of the screen. */
export const VelToast = {
  toast: toastOf('info'),
  success: toastOf('success'),
  error: toastOf('error'),
  warning: toastOf('warning'),
};

const FADE = 300;

/** Where toasts show. The root holds one, and so does every layer above it. */
export function ToastContainer() {
  const [toast, setToast] = useState<ToastMessage | null>(null);
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => ToastManager.subscribe(setToast), []);

  useEffect(() => {
    if (!toast) return;
    const fadeTo = (toValue: number) => Animated.timing(opacity, { toValue, duration: FADE, useNativeDriver });
    // The fades count towards the duration: 2000 gives 300 + 1400 + 300. Anything under 600 still
    // takes 600.
    const sequence = Animated.sequence([fadeTo(1), Animated.delay(Math.max(toast.duration - 2 * FADE, 0)), fadeTo(0)]);
    // A stopped sequence reports `finished` as false; without this check it would clear the newer
    // toast that replaced it.
    sequence.start(({ finished }) => finished && setToast(null));
    // A newer toast stops this sequence and runs its own whole time.
    return () => sequence.stop();
  }, [toast, opacity]);

  if (!toast) return null;
  return (
    <View style={styles.layer} pointerEvents="none">
      <Animated.View style={[styles.box, { opacity }]} role="status">
        <Text style={styles.text}>{toast.message}</Text>
      </Animated.View>
    </View>
  );
}

const styles = scaled({
  layer: {
    position: 'absolute',
    inset: 0,
    zIndex: 9999,
    alignItems: 'center',
    justifyContent: 'center',
  },
  box: {
    minWidth: 200,
    maxWidth: 600,
    paddingVertical: 32,
    paddingHorizontal: 48,
    borderWidth: 4,
    borderColor: '#FFFFFF90',
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  text: { color: colors.white, fontSize: 32, lineHeight: 44, fontWeight: '500', textAlign: 'center' },
});
