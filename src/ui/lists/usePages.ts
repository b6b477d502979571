import { reaction } from 'mobx';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';

import { useSecondChance } from '../hooks/useSecondChance';
import { type LoadPage, Pager } from './Pager';

export type Pages<T> = Pick<Pager<T>, 'refresh' | 'next' | 'retry' | 'change'> & {
  rows: T[];
  /** The first page is on its way and there is nothing to show yet. */
  loading: boolean;
  refreshing: boolean;
  /** The last page has been shown. */
  ended: boolean;
  /** The page that was asked for last could not be had. */
  failed: boolean;
};

type Options<T> = {
  /** What the list is made from, such as a filter: another value is another list, which begins anew. */
  key?: unknown;
  /** What tells a row from the others, so that none shows twice. */
  keyOf?: (row: T) => string | undefined;
};

/** A list that comes in pages, for `PageList`. */
export function usePages<T>(load: LoadPage<T>, { key = '', keyOf }: Options<T> = {}): Pages<T> {
  const current = useRef(load);
  useEffect(() => {
    current.current = load;
  });
  const [pager] = useState(() => new Pager<T>(keyOf));
  // Compared by what it says: most filters are made anew with each drawing.
  const written = JSON.stringify(key);
  useEffect(() => {
    pager.begin(page => current.current(page));
    return pager.stop;
  }, [pager, written]);

  const { rows, ended, failed, asking, page } = usePagerState(pager);
  useSecondChance(failed, pager.retry);
  const { refresh, next, retry, change } = pager;
  const loading = asking === 'first' || (!page && !failed);
  return { rows, ended, failed, loading, refreshing: asking === 'refresh', refresh, next, retry, change };
}

/** Draws its component anew with every change of a pager. */
function usePagerState<T>(pager: Pager<T>) {
  const subscribe = useCallback((changed: () => void) => reaction(() => pager.state, changed), [pager]);
  const read = () => pager.state;
  return useSyncExternalStore(subscribe, read, read);
}
