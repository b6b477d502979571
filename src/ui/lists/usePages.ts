import { useCallback, useEffect, useRef, useState } from 'react';

import { newest } from '@/lib/newest';

/** One page of a list and whether more follow; nothing when the page could not be had. */
export type Page<T> = { rows: T[]; more: boolean } | null;

export type Pages<T> = {
  rows: T[];
  /** The first page is on its way and there is nothing to show yet. */
  loading: boolean;
  refreshing: boolean;
  /** The last page has been shown. */
  ended: boolean;
  /** The first page could not be had. */
  failed: boolean;
  refresh: () => void;
  next: () => void;
};

type State<T> = { rows: T[]; page: number; ended: boolean; failed: boolean };

const nothing = { rows: [], page: 0, ended: false, failed: false };

/**
 * A list that comes in pages, one request at a time. A page that fails keeps the rows and is asked for again at the next
 * end of the list; another `key` is another list and begins anew.
 */
export function usePages<T>(load: (page: number) => Promise<Page<T>>, key: unknown = ''): Pages<T> {
  const [state, setState] = useState<State<T>>(nothing);
  const [asking, setAsking] = useState<'first' | 'refresh' | 'next' | null>('first');
  const current = useRef({ load, state: nothing as State<T>, asking: false });
  const [latest] = useState(newest);
  useEffect(() => {
    current.current.load = load;
  });

  const ask = useCallback(
    async (page: number, reason: 'first' | 'refresh' | 'next') => {
      const isNewest = latest();
      current.current.asking = true;
      setAsking(reason);
      const answer = await current.current.load(page).catch((): null => null);
      if (!isNewest()) return;
      const before = current.current.state;
      const after: State<T> = answer
        ? {
            rows: page === 1 ? answer.rows : [...before.rows, ...answer.rows],
            page,
            ended: !answer.more,
            failed: false,
          }
        : { ...before, failed: page === 1 };
      current.current.state = after;
      current.current.asking = false;
      setState(after);
      setAsking(null);
    },
    [latest],
  );

  useEffect(() => {
    current.current.state = nothing;
    setState(nothing);
    void ask(1, 'first');
    // Whatever is still under way belongs to a list that is gone.
    return () => void latest();
  }, [key, ask, latest]);

  const refresh = useCallback(() => void ask(1, 'refresh'), [ask]);
  const next = useCallback(() => {
    const { asking: busy, state: now } = current.current;
    if (!busy && !now.ended && now.page > 0) void ask(now.page + 1, 'next');
  }, [ask]);

  const { rows, ended, failed } = state;
  return { rows, ended, failed, loading: asking === 'first', refreshing: asking === 'refresh', refresh, next };
}
