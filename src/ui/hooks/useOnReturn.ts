import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { useLatest } from './useLatest';

/**
 * Runs an action whenever the screen shows again after another one, for what may have changed there:
 * `useOnReturn(pages.revisit)`. What a screen loads as it opens it has asked for already.
 */
export function useOnReturn(action: () => unknown) {
  const current = useLatest(action);
  const hasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasOpened.current) current.current();
      hasOpened.current = true;
    }, [current]),
  );
}
