import { reaction } from 'mobx';
import { useEffect, useRef } from 'react';

import { UserStore } from '@/stores';

/** Runs an action when somebody signs in or out while a screen is open: what it shows may differ for that person. */
export function useOnUserChange(action: () => unknown) {
  const current = useRef(action);
  useEffect(() => {
    current.current = action;
  });
  useEffect(
    () =>
      reaction(
        () => UserStore.userId,
        () => void current.current(),
      ),
    [],
  );
}
