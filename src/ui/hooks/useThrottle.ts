import { useRef } from 'react';

/**
 * Lets the first tap act and drops those that follow within the interval. A dropped tap does not make the wait longer;
 * a tap exactly `interval` later is still dropped.
 */
export function useThrottle<A extends unknown[]>(action: (...args: A) => void, interval = 1000) {
  const lastRun = useRef(-Infinity);
  return (...args: A) => {
    if (isDue(lastRun, interval)) action(...args);
  };
}

/** The same for an action that belongs to no component. */
export function throttled<A extends unknown[]>(action: (...args: A) => void, interval = 1000) {
  const lastRun = { current: -Infinity };
  return (...args: A) => {
    if (isDue(lastRun, interval)) action(...args);
  };
}

function isDue(lastRun: { current: number }, interval: number) {
  // The phone's own clock may be put back.
  const now = performance.now();
  if (now - lastRun.current <= interval) return false;
  lastRun.current = now;
  return true;
}

/** The same for an action that takes nothing: what the press hands over is not passed on. */
export function usePreventDoubleClick(action: () => void, interval?: number) {
  const throttled = useThrottle(action, interval);
  return () => throttled();
}
