import type { NavigationProp, ParamListBase } from '@react-navigation/native';

import { addEventListener } from '@/lib/events';
import { keepTrying } from '@/services/keepTrying';

/** Milliseconds until a picture that could not be had is asked for again; the pauses double up to the longest. */
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 60_000;

/**
 * Asks for a picture until it is there, and at once when somebody comes back to its screen or pulls that down. Gives the
 * way to stop.
 */
export function keepAsking(ask: () => Promise<boolean>, navigation?: NavigationProp<ParamListBase>) {
  let failed = false;
  const begin = () =>
    keepTrying(
      async () => {
        failed = false;
        const isHere = await ask();
        failed = !isHere;
        return isHere;
      },
      { firstPause: FIRST_PAUSE, longestPause: LONGEST_PAUSE },
    );

  let stop = begin();
  const askNow = () => {
    if (!failed) return;
    stop();
    stop = begin();
  };
  const forgetFocus = navigation?.addListener('focus', askNow);
  const pull = addEventListener('pulledToRefresh', askNow);
  return () => {
    stop();
    forgetFocus?.();
    pull.remove();
  };
}
