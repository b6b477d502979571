import { reaction } from 'mobx';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';

import type { Failure } from '@/lib/records';

import { useLatest } from '../hooks/useLatest';
import { useRetry } from '../hooks/useRetry';
import { type KeyOf, type LoadPage, Pager, type Renew } from './Pager';

/** What `PageList` shows. */
export type Pages<T> = {
  rows: T[];
  keyOf?: KeyOf<T>;
  /** The first page is being loaded. */
  loading: boolean;
  /** All rows have loaded. */
  ended: boolean;
  /** The first page, or the next one, could not be loaded. */
  failed: boolean;
  failure?: Failure;
  retry: () => void;
  next?: () => void;
  /** Returns whether the list was reloaded. Without it the list can't be pulled down. */
  refresh?: () => Promise<boolean>;
};

type Options<T> = {
  /** What the list depends on, such as a filter. Another value starts a new list. */
  key?: unknown;
  /** With it no row shows twice. */
  keyOf?: KeyOf<T>;
  /** What to keep of a row that is reloaded while somebody reads. */
  renew?: Renew<T>;
  /** The old rows stay until the first page of the new list has loaded. */
  keepsRows?: boolean;
};

/**
 * A list that is loaded page by page, for `PageList`. To reload it at every visit, add `useOnReturn(pages.revisit)`.
 * Tabs that keep their lists must be separate components.
 */
export function usePages<T>(load: LoadPage<T>, { key = '', keyOf, renew, keepsRows }: Options<T> = {}) {
  const current = useLatest(load);
  const [pager] = useState(() => new Pager<T>(keyOf, renew));
  // Compared as a text, since most filters are new objects each time.
  const written = JSON.stringify(key);
  const before = useRef<T[]>([]);
  useEffect(() => {
    pager.begin((page, mark) => current.current(page, mark), before.current);
    return () => {
      if (keepsRows) before.current = pager.state.rows;
      pager.clear();
    };
  }, [pager, written, keepsRows, current]);

  const { rows, page, ended, asking, missing, failure, isStale } = usePagerState(pager);
  const { failed, refresh, revisit, next, retry, change } = pager;
  useRetry(failed, retry);
  // Outdated rows show no "重试" button, so they are reloaded by themselves, unless a pull or a visit does that already.
  useRetry(isStale && !failed, () => (pager.state.asking ? undefined : revisit()), true);
  // Also true before the first request.
  const loading = pager.loading || (!page && !missing);
  /** A further page is on its way. */
  const asksNext = asking > 1;
  return { rows, keyOf, loading, asksNext, ended, failed, failure, refresh, revisit, next, retry, change };
}

/** Draws its component again with every change of a pager. */
function usePagerState<T>(pager: Pager<T>) {
  const subscribe = useCallback((changed: () => void) => reaction(() => pager.state, changed), [pager]);
  const read = () => pager.state;
  return useSyncExternalStore(subscribe, read, read);
}
