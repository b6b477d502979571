import { useCallback, useEffect, useState } from 'react';

import { newest } from '@/lib/newest';
import { type Failure, isLost, type Outcome, unanswered } from '@/lib/records';

import { useLatest } from '../hooks/useLatest';
import { useSecondChance } from '../hooks/useSecondChance';

type State<T> = { data?: T; asking: boolean; failure?: Failure; keepsTrying?: boolean };

/**
 * One thing that a screen loads: `useLoad(() => ask('getPayConfig'))`. Another `key` is another thing, and answers that
 * come too late are dropped. What is there stays while it is loaded anew, and when that fails. An answer that got lost is
 * asked for until it comes. What the app has `held` already is not asked for, and as long as there is no way to load it,
 * it is awaited.
 */
export function useLoad<T>(load: (() => Promise<Outcome<T>>) | undefined, key: unknown = '', held?: T) {
  const [state, setState] = useState<State<T>>({ data: held, asking: held === undefined });
  const [latest] = useState(newest);
  const currentRef = useLatest({ load, held });

  /** Says whether it came. What shows meanwhile stays as it is. */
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
  useSecondChance(failed, ask, keepsTrying);
  return {
    data,
    /** The first answer is still under way: there is nothing to show yet. */
    loading: asking && data === undefined,
    failed,
    /** Why it failed. */
    failure,
    reload,
  };
}

/** What `useLoad` gives. */
export type Loaded<T> = ReturnType<typeof useLoad<T>>;
