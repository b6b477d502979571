import { useCallback, useState } from 'react';

/** How long a card waits for its picture to tell its height. On a slow line its words come first. */
const PATIENCE = 400;
/** How many times as long it waits where nobody sees it. */
const PATIENCE_UNSEEN = 10;

/**
 * The items of a list that wait for their pictures, and a function that hides one of them. It stays hidden until that
 * function's result is called, or until the wait is over: then `giveUp` is called first.
 */
export function useHidden<T extends object>(isSeenSoon: (item: T) => boolean) {
  const [hidden, setHidden] = useState<ReadonlySet<T>>(new Set());
  const hide = useCallback(
    (item: T, giveUp: () => void) => {
      setHidden(before => new Set(before).add(item));
      const show = () => {
        clearInterval(timer);
        setHidden(before => {
          if (!before.has(item)) return before;
          const rest = new Set(before);
          rest.delete(item);
          return rest;
        });
      };
      let waits = 0;
      const timer = setInterval(() => {
        if (++waits < PATIENCE_UNSEEN && !isSeenSoon(item)) return;
        giveUp();
        show();
      }, PATIENCE);
      return show;
    },
    [isSeenSoon],
  );
  return [hidden, hide] as const;
}
