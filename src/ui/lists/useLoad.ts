import { useCallback, useEffect, useRef, useState } from 'react';

import { newest } from '@/lib/newest';
import type { Failure, Outcome } from '@/lib/records';

import { useSecondChance } from '../hooks/useSecondChance';

type State<T> = { data?: T; asking: boolean; failure?: Failure };

/**
 * One thing that a screen loads: `useLoad(() => ask('getPayConfig'))`. Another `key` is another thing, and answers that
 * come too late are dropped. What is there stays while it is loaded anew, and when that fails.
 */
export function useLoad<T>(load: () => Promise<Outcome<T>>, key: unknown = '') {
  const [state, setState] = useState<State<T>>({ asking: true });
  const [latest] = useState(newest);
  const current = useRef(load);
  useEffect(() => {
    current.current = load;
  });

  const reload = useCallback(async () => {
    const isNewest = latest();
    setState(({ data }) => ({ data, asking: true }));
    const outcome = await current.current();
    if (!isNewest()) return;
    setState(({ data }) =>
      outcome.ok ? { data: outcome.data, asking: false } : { data, asking: false, failure: outcome.failure },
    );
  }, [latest]);

  const written = JSON.stringify(key);
  useEffect(() => {
    setState({ asking: true });
    void reload();
    return () => void latest();
  }, [written, reload, latest]);

  const { data, asking, failure } = state;
  const failed = !!failure;
  useSecondChance(failed, reload);
  return {
    data,
    /** It is on its way, and there is nothing to show yet. */
    loading: asking && data === undefined,
    refreshing: asking && data !== undefined,
    failed,
    /** Why it failed. */
    failure,
    reload,
  };
}
