import { reaction } from 'mobx';
import { useEffect } from 'react';

import { UserStore } from '@/stores';
import { useLatest } from '@/ui/hooks/useLatest';

/**
 * Runs an action when somebody signs in or out while a screen is open, since each user may see something else. An
 * expired session doesn't count.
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
