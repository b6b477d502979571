import { useEffect } from 'react';

import { addEventListener, type AppEvents } from '@/lib/events';

import { useLatest } from './useLatest';

/** Hears an app event for as long as the component is mounted. */
export function useAppEvent<N extends keyof AppEvents>(name: N, handler: (payload: AppEvents[N] | undefined) => void) {
  const current = useLatest(handler);
  useEffect(() => {
    const subscription = addEventListener<N>(name, payload => current.current(payload));
    return () => subscription.remove();
  }, [name, current]);
}
