import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { onReturnToApp } from '@/platform/appState';

import { useLatest } from './useLatest';

/**
 * Runs an action whenever the screen shows again after another one, for what may have changed there:
 * `useOnReturn(pages.revisit)`. What a screen loads as it opens it has asked for already. With `alsoToApp` it runs for
 * whoever comes back to the app here, too: what changes with time may be old after a night.
 */
export function useOnReturn(action: () => unknown, { alsoToApp = false } = {}) {
  const current = useLatest(action);
  const hasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasOpened.current) current.current();
      hasOpened.current = true;
      if (!alsoToApp) return;
      const returns = onReturnToApp(() => void current.current());
      return () => returns.remove();
    }, [current, alsoToApp]),
  );
}
