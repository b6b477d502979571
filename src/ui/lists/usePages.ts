import { reaction } from 'mobx';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';

import type { Failure } from '@/lib/records';

import { useLatest } from '../hooks/useLatest';
import { useSecondChance } from '../hooks/useSecondChance';
import { type KeyOf, type LoadPage, Pager, type Renew } from './Pager';

/** What `PageList` shows. */
export type Pages<T> = {
  rows: T[];
  keyOf?: KeyOf<T>;
  /** There is nothing to show yet, but soon. */
  loading: boolean;
  /** The last row has come. */
  ended: boolean;
  /** The first page, or the next one, could not be had. */
  failed: boolean;
  failure?: Failure;
  retry: () => void;
  next?: () => void;
  /** Says whether the list could be had anew. Without it the list can't be pulled. */
  refresh?: () => Promise<boolean>;
};

type Options<T> = {
  /** What the list is made from, such as a filter: another value is another list, which begins anew. */
  key?: unknown;
  /** With it no row shows twice. */
  keyOf?: KeyOf<T>;
  /** What stays of a row that comes anew while somebody reads. */
  renew?: Renew<T>;
  /** The rows of the list before stand until the first page of the new one is there. */
  keepsRows?: boolean;
};

/**
 * A list that comes in pages, for `PageList`. One that is to be fresh at every visit also says `useOnReturn(pages.revisit)`;
 * tabs that keep their lists are a component each.
 */
export function usePages<T>(load: LoadPage<T>, { key = '', keyOf, renew, keepsRows }: Options<T> = {}) {
  const current = useLatest(load);
  const [pager] = useState(() => new Pager<T>(keyOf, renew));
  // Compared by what it says: most filters are made anew with each drawing.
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
  useSecondChance(failed, retry);
  // No "重试" tells of it.
  useSecondChance(isStale && !failed, revisit, true);
  // Before it has begun, too.
  const loading = pager.loading || (!page && !missing);
  /** A further page is on its way. */
  const asksNext = asking > 1;
  return { rows, keyOf, loading, asksNext, ended, failed, failure, refresh, revisit, next, retry, change };
}

/** Draws its component anew with every change of a pager. */
function usePagerState<T>(pager: Pager<T>) {
  const subscribe = useCallback((changed: () => void) => reaction(() => pager.state, changed), [pager]);
  const read = () => pager.state;
  return useSyncExternalStore(subscribe, read, read);
}
