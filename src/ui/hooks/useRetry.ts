import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

import { keepTrying } from '@/services/keepTrying';

import { useLatest } from './useLatest';

/**
 * Tries again what has failed on a screen, when the network is back, the screen shows again or is pulled down. With
 * `keepsTrying` also after pauses.
 */
export function useRetry(failed: boolean, retry: () => unknown, keepsTrying = false) {
  const screen = useContext(NavigationContext);
  const current = useLatest(retry);

  useEffect(() => {
    if (!failed) return;
    // Goes on until `failed` is false. An attempt can't tell whether it has succeeded, since a later request may have
    // taken its place.
    const attempt = async () => {
      const end = current.current();
      // Without pauses nothing waits for the request: one that hangs would miss the moment when the network is back.
      if (keepsTrying) await end;
      return false;
    };
    return keepTrying(attempt, { screen, hasFailed: true, pauses: keepsTrying ? Infinity : 0 });
  }, [failed, keepsTrying, screen, current]);
}
