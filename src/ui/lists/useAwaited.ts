import { useCallback, useState } from 'react';

/** How long a card waits for its picture to tell its height. On a slow line its words come first. */
const PATIENCE = 400;

/** The items of a list that are not ready to be seen, and what to call when one isn't: that gives what ends it. */
export function useAwaited<T extends object>() {
  const [awaited, setAwaited] = useState<ReadonlySet<T>>(new Set());
  const awaitItem = useCallback((item: T) => {
    setAwaited(before => new Set(before).add(item));
    const end = () => {
      clearTimeout(timer);
      setAwaited(before => {
        if (!before.has(item)) return before;
        const rest = new Set(before);
        rest.delete(item);
        return rest;
      });
    };
    const timer = setTimeout(end, PATIENCE);
    return end;
  }, []);
  return [awaited, awaitItem] as const;
}
