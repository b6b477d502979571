import { useEffect, useRef } from 'react';

import { addEventListener, type AppEvents } from '@/lib/events';

/** Hears an app event for as long as the component is mounted. */
export function useAppEvent<N extends keyof AppEvents>(name: N, handler: (payload: AppEvents[N] | undefined) => void) {
  const current = useRef(handler);
  useEffect(() => {
    current.current = handler;
  });
  useEffect(() => {
    const subscription = addEventListener<N>(name, payload => current.current(payload));
    return () => subscription.remove();
  }, [name]);
}
