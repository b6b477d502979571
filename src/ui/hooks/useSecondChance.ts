import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

import { onNetworkBack } from '@/platform/network';

import { useLatest } from './useLatest';

/** Tries again what has failed, as soon as there is a network again or its screen gets the focus. */
export function useSecondChance(failed: boolean, retry: () => void) {
  const navigation = useContext(NavigationContext);
  const current = useLatest(retry);

  useEffect(() => {
    if (!failed) return;
    const tryAgain = () => current.current();
    const network = onNetworkBack(tryAgain);
    const forgetFocus = navigation?.addListener('focus', tryAgain);
    return () => {
      network.remove();
      forgetFocus?.();
    };
  }, [failed, navigation, current]);
}
