import { reaction } from 'mobx';
import { useEffect } from 'react';

import { UserStore } from '@/stores';
import { useLatest } from '@/ui/hooks/useLatest';

/** Runs an action when the user signs out or the session ends while a screen is open. */
export function useOnSignOut(action: () => void) {
  const current = useLatest(action);
  useEffect(
    () =>
      reaction(
        () => UserStore.isLogin,
        isLogin => isLogin || current.current(),
      ),
    [current],
  );
}
