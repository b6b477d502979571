import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';

import { onNetworkBack } from '@/platform/network';

/** Tries again what has failed, as soon as there is a network again or its screen gets the focus. */
export function useSecondChance(failed: boolean, retry: () => void) {
  const navigation = useContext(NavigationContext);
  const current = useRef(retry);
  useEffect(() => {
    current.current = retry;
  });

  useEffect(() => {
    if (!failed) return;
    const tryAgain = () => current.current();
    const network = onNetworkBack(tryAgain);
    const forgetFocus = navigation?.addListener('focus', tryAgain);
    return () => {
      network.remove();
      forgetFocus?.();
    };
  }, [failed, navigation]);
}
