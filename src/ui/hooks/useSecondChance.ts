import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

import { onNetworkBack } from '@/platform/network';
import { keepTrying } from '@/services/keepTrying';

import { useLatest } from './useLatest';

/**
 * Tries again what has failed, as soon as there is a network again or its screen gets the focus. With `keepsTrying` also
 * after pauses that grow, as long as the screen shows.
 */
export function useSecondChance(failed: boolean, retry: () => unknown, keepsTrying = false) {
  const navigation = useContext(NavigationContext);
  const current = useLatest(retry);

  useEffect(() => {
    if (!failed) return;
    const tryAgain = () => current.current();
    // It ends once nothing is missing: an attempt can't tell, since a later one may have taken its place.
    const tryWhileSeen = async () => {
      if (navigation?.isFocused() !== false) await tryAgain();
      return false;
    };
    const network = keepsTrying ? { remove: keepTrying(tryWhileSeen, { hasFailed: true }) } : onNetworkBack(tryAgain);
    const forgetFocus = navigation?.addListener('focus', tryAgain);
    return () => {
      network.remove();
      forgetFocus?.();
    };
  }, [failed, keepsTrying, navigation, current]);
}
