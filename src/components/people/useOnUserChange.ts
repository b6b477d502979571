import { reaction } from 'mobx';
import { useEffect } from 'react';

import { UserStore } from '@/stores';
import { useLatest } from '@/ui/hooks/useLatest';

/**
 * Runs an action when somebody signs in or out while a screen is open: what it shows may differ for that person. Whoever
 * was signed out by the service goes on seeing the same.
 */
export function useOnUserChange(action: () => unknown) {
  const current = useLatest(action);
  useEffect(
    () =>
      reaction(
        () => UserStore.userId,
        () => UserStore.isExpired || void current.current(),
      ),
    [current],
  );
}
