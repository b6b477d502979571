import { useRef } from 'react';

/**
 * Lets the first tap act and drops those that follow within the interval. A dropped tap does not make the wait longer;
 * a tap exactly `interval` later is still dropped.
 */
export function useThrottle<A extends unknown[]>(action: (...args: A) => void, interval = 1000) {
  return limited(useRef(-Infinity), action, interval);
}

/** The same for an action that belongs to no component. */
export const throttled = <A extends unknown[]>(action: (...args: A) => void, interval = 1000) =>
  limited({ current: -Infinity }, action, interval);

const limited =
  <A extends unknown[]>(lastRun: { current: number }, action: (...args: A) => void, interval: number) =>
  (...args: A) => {
    // The phone's own clock may be put back.
    const now = performance.now();
    if (now - lastRun.current <= interval) return;
    lastRun.current = now;
    action(...args);
  };

/** The same for an action that takes nothing: what the press hands over is not passed on. */
export function usePreventDoubleClick(action: () => void, interval?: number) {
  const throttled = useThrottle(action, interval);
  return () => throttled();
}
