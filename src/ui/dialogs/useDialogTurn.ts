import { useEffect, useState, useSyncExternalStore } from 'react';

type Waiting = { urgency: number };

/** The dialogs that are due: the most urgent first, then those that came first. */
let queue: Waiting[] = [];
const listeners = new Set<() => void>();

function change(next: Waiting[]) {
  queue = next;
  for (const listener of listeners) listener();
}

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Whether a dialog that opens by itself may show now. Only one of them shows at a time, and a more urgent one goes
 * first.
 */
export function useDialogTurn(isDue: boolean, urgency: number) {
  const [own] = useState<Waiting>(() => ({ urgency }));
  const isFirst = useSyncExternalStore(listen, () => queue[0] === own);
  useEffect(() => {
    if (!isDue) return;
    change([...queue, own].sort((a, b) => b.urgency - a.urgency));
    return () => change(queue.filter(other => other !== own));
  }, [isDue, own]);
  return isDue && isFirst;
}
