import { createContext, useContext, useEffect } from 'react';

import { useLatest } from '../hooks/useLatest';

/** What a list tells when it is pulled. */
export const PullContext = createContext(new Set<() => void>());

/** Runs an action when the list is pulled over whose rows a component stands: `useOnPull(draw.reload)`. */
export function useOnPull(action: () => unknown) {
  const listeners = useContext(PullContext);
  const latest = useLatest(action);
  useEffect(() => {
    const listener = () => void latest.current();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, [listeners, latest]);
}
