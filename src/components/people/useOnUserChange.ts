import { reaction } from 'mobx';
import { useEffect } from 'react';

import { UserStore } from '@/stores';
import { useLatest } from '@/ui/hooks/useLatest';

/** Runs an action when somebody signs in or out while a screen is open: what it shows may differ for that person. */
export function useOnUserChange(action: () => unknown) {
  const current = useLatest(action);
  useEffect(
    () =>
      reaction(
        () => UserStore.userId,
        () => void current.current(),
      ),
    [current],
  );
}
