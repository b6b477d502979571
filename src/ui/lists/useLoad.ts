import { useCallback, useEffect, useState } from 'react';

import { newest } from '@/lib/newest';
import { type Failure, isLost, type Outcome, unanswered } from '@/lib/records';

import { useLatest } from '../hooks/useLatest';
import { useRetry } from '../hooks/useRetry';

type State<T> = { data?: T; asking: boolean; failure?: Failure; keepsTrying?: boolean };

/**
 * Loads something for a screen: `useLoad(() => ask('getPayConfig'))`. Another `key` loads something else, and outdated
 * answers are ignored. The old data stay during a reload and after a failure. A lost answer is requested again until it
 * comes. Data that are `held` already aren't requested. Without `load` it waits.
 */
export function useLoad<T>(load: (() => Promise<Outcome<T>>) | undefined, key: unknown = '', held?: T) {
  const [state, setState] = useState<State<T>>({ data: held, asking: held === undefined });
  const [latest] = useState(newest);
  const currentRef = useLatest({ load, held });

  /** Returns whether it succeeded. Doesn't show that it is loading. */
  const ask = useCallback(async () => {
    const isNewest = latest();
    const outcome = await currentRef.current.load?.().catch(unanswered);
    if (!outcome || !isNewest()) return true;
    setState(({ data }) =>
      outcome.ok
        ? { data: outcome.data, asking: false }
        : { data, asking: false, failure: outcome.failure, keepsTrying: isLost(outcome) },
    );
    return outcome.ok;
  }, [latest, currentRef]);

  const reload = useCallback(() => {
    setState(({ data }) => ({ data, asking: true }));
    return ask();
  }, [ask]);

  const written = JSON.stringify(key);
  const canLoad = !!load;
  useEffect(() => {
    const { held: data } = currentRef.current;
    setState({ data, asking: data === undefined });
    if (data === undefined) void reload();
    return latest.drop;
  }, [written, canLoad, reload, latest, currentRef]);

  const { data, asking, failure, keepsTrying } = state;
  const failed = !!failure;
  useRetry(failed, ask, keepsTrying);
  return {
    data,
    /** The first answer is still under way: there is nothing to show yet. */
    loading: asking && data === undefined,
    failed,
    failure,
    reload,
  };
}

/** What `useLoad` gives. */
export type Loaded<T> = ReturnType<typeof useLoad<T>>;
