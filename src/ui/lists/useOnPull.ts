import { createContext, useContext, useEffect } from 'react';

import { useLatest } from '../hooks/useLatest';

/** What runs when a list is pulled down. */
export const PullContext = createContext(new Set<() => void>());

/** Runs an action when the list around a component is pulled down: `useOnPull(draw.reload)`. */
export function useOnPull(action: () => unknown) {
  const listeners = useContext(PullContext);
  const latest = useLatest(action);
  useEffect(() => {
    const listener = () => void latest.current();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, [listeners, latest]);
}
