import { useEffect } from 'react';

import { addEventListener, type AppEvents } from '@/lib/events';

import { useLatest } from './useLatest';

/** Listens to an app event while the component is mounted. */
export function useAppEvent<N extends keyof AppEvents>(name: N, handler: (payload: AppEvents[N] | undefined) => void) {
  const current = useLatest(handler);
  useEffect(() => {
    const subscription = addEventListener<N>(name, payload => current.current(payload));
    return () => subscription.remove();
  }, [name, current]);
}
