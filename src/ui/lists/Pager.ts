import { makeObservable, observable, runInAction } from 'mobx';

import { newest } from '@/lib/newest';

/** One page of a list and whether more follow; nothing when the page could not be had. */
export type Page<T> = { rows: T[]; more: boolean } | null;

/** Pages count from 1. */
export type LoadPage<T> = (page: number) => Promise<Page<T>>;

/** What is under way: the first page with nothing to show yet, the first page anew, or a further one. */
type Asking = 'first' | 'refresh' | 'next' | null;

type State<T> = { rows: T[]; page: number; ended: boolean; failed: boolean; asking: Asking };

const NOTHING = { rows: [], page: 0, ended: false, failed: false, asking: null };

/**
 * A list that comes in pages, one request at a time. A page that fails keeps the rows and is asked for again; a row that
 * stood on an earlier page too shows once. Stores hold one; screens use `usePages`.
 */
export class Pager<T> {
  /** Replaced whole with every change. */
  state: State<T> = NOTHING;
  private load: LoadPage<T> = async () => null;
  private latest = newest();

  /** The key tells a row from the others. */
  constructor(private keyOf?: (row: T) => string | undefined) {
    makeObservable(this, { state: observable.ref });
  }

  /** Begins a list. What is still under way for the one before is dropped. */
  begin = (load: LoadPage<T>) => {
    this.load = load;
    this.set(NOTHING);
    void this.ask(1, 'first');
  };

  refresh = () => this.ask(1, this.state.page ? 'refresh' : 'first');

  /** The end of the list has come into view. */
  next = () => {
    const { asking, ended, page } = this.state;
    if (!asking && !ended && page > 0) void this.ask(page + 1, 'next');
  };

  /** Asks for the page that failed. */
  retry = () => (this.state.page ? this.next() : void this.refresh());

  /** Changes rows that are there; a row for which nothing is given goes. */
  change = (edit: (row: T) => T | null) => {
    const rows = this.state.rows.map(edit).filter(row => row !== null);
    this.set({ rows });
  };

  /** Nobody waits for it any more. */
  stop = () => void this.latest();

  private async ask(page: number, asking: Exclude<Asking, null>) {
    const isNewest = this.latest();
    this.set({ asking, failed: false });
    const answer = await this.load(page).catch((): null => null);
    if (!isNewest()) return;
    if (!answer) return this.set({ asking: null, failed: true });
    const before = page === 1 ? [] : this.state.rows;
    const added = this.without(before, answer.rows);
    this.set({
      rows: [...before, ...added],
      page,
      // A page that brings nothing new would never be scrolled past.
      ended: !answer.more || !added.length,
      asking: null,
    });
  }

  private without(known: T[], rows: T[]) {
    const { keyOf } = this;
    if (!keyOf) return rows;
    const keys = new Set(known.map(keyOf));
    return rows.filter(row => {
      const key = keyOf(row);
      const isNew = key === undefined || !keys.has(key);
      keys.add(key);
      return isNew;
    });
  }

  private set(changed: Partial<State<T>>) {
    runInAction(() => (this.state = { ...this.state, ...changed }));
  }
}
