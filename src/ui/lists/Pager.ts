import { makeObservable, observable, runInAction } from 'mobx';

import { newest } from '@/lib/newest';
import { type Failure, type Outcome, unanswered } from '@/lib/records';

/** What the next page is asked for with, beside its number: a scroll id, or the time at which the list began. */
export type PageMark = string | number;

/** One page of a list and whether more follow. Without a mark that of the page before stays. */
export type Page<T> = { rows: T[]; more: boolean; mark?: PageMark };

/** Pages count from 1. */
export type LoadPage<T> = (page: number, mark?: PageMark) => Promise<Outcome<Page<T>>>;

type State<T> = {
  rows: T[];
  /** The last page that came. */
  page: number;
  mark?: PageMark;
  ended: boolean;
  /** The page that is under way; 0 for none. */
  asking: number;
  /** The page that could not be had; 0 for none. */
  missing: number;
  failure?: Failure;
};

const NOTHING = { rows: [], page: 0, mark: undefined, ended: false, asking: 0, missing: 0, failure: undefined };

/** What tells a row from the others; those without a key all show. */
export type KeyOf<T> = (row: T) => string | undefined;

/** So many pages in a row that bring nothing new are the end, whatever the service says. */
const BARREN_PAGES = 5;

/**
 * A list that comes in pages, one request at a time. A page that fails keeps the rows and is asked for again; a row that
 * stood on an earlier page too shows once. Stores hold one; screens use `usePages`.
 */
export class Pager<T> {
  /** Replaced whole with every change. */
  state: State<T> = NOTHING;
  private load: LoadPage<T> = async () => ({ ok: true, data: undefined });
  private latest = newest();
  /** A further page was asked for, and has to wait until the list is there anew. */
  private wantsNext = false;

  constructor(private keyOf?: KeyOf<T>) {
    makeObservable(this, { state: observable.ref });
  }

  /** There is nothing to show yet, but soon. */
  get loading() {
    const { rows, asking } = this.state;
    return !rows.length && asking > 0;
  }

  /** Something is missing from what shows. A list that could only not be had anew is whole. */
  get failed() {
    const { rows, missing } = this.state;
    return missing > 1 || (missing === 1 && !rows.length);
  }

  /** Begins a list. What is still under way for the one before is dropped; `shown` stands until the first page is there. */
  begin = (load: LoadPage<T>, shown: T[] = []) => {
    this.load = load;
    this.wantsNext = false;
    this.set({ ...NOTHING, rows: shown });
    void this.ask(1);
  };

  /** Loads the list anew from its first page, and says whether that came. While it comes for the first time that is enough. */
  refresh = () => this.beginAnew(false);

  /** The same for a screen that comes back: as long as the first page is as it was, the rows behind it stay. */
  revisit = () => this.beginAnew(true);

  private async beginAnew(keepsRest: boolean) {
    const { asking, page } = this.state;
    if (!page && asking > 0) return true;
    if (asking > 1) this.wantsNext = true;
    const isHere = await this.ask(1, 0, keepsRest);
    if (this.wantsNext) {
      this.wantsNext = false;
      this.next();
    }
    return isHere;
  }

  /** The end of the list has come into view. */
  next = () => {
    const { asking, ended, page } = this.state;
    // Whoever stands at the end already can't scroll there again later.
    if (asking === 1 && page) this.wantsNext = true;
    else if (!asking && !ended && page) void this.ask(page + 1);
  };

  /** Asks for the page that could not be had. */
  retry = () => {
    const { missing } = this.state;
    if (missing > 1) void this.ask(missing);
    else if (missing) void this.refresh();
  };

  /** Changes rows that are there; a row for which nothing is given goes. */
  change = (edit: (row: T) => T | null) => {
    const rows = this.state.rows.map(edit).filter(row => row !== null);
    this.set({ rows });
  };

  /** Empties the list. Nobody waits for it any more. */
  clear = () => {
    this.latest.drop();
    this.set(NOTHING);
  };

  private async ask(page: number, barren = 0, keepsRest = false): Promise<boolean> {
    const isNewest = this.latest();
    this.set({ asking: page, missing: 0 });
    const outcome = await this.load(page, page > 1 ? this.state.mark : undefined).catch(unanswered);
    if (!isNewest()) return true;
    if (!outcome.ok) {
      // What shows before the first page is no part of this list.
      const rows = this.state.page ? this.state.rows : [];
      this.set({ rows, asking: 0, missing: page, failure: outcome.failure });
      return false;
    }

    const { rows = [], more = false, mark } = outcome.data ?? {};
    if (keepsRest && more && this.beginsWith(rows)) {
      this.set({ rows: [...rows, ...this.state.rows.slice(rows.length)], asking: 0 });
      return true;
    }
    const before = page === 1 ? [] : this.state.rows;
    const joined = joinPages(before, rows, this.keyOf);
    const isBarren = joined.length === before.length;
    // Nobody could scroll to the end of a page that adds nothing.
    const goesOn = more && isBarren && barren < BARREN_PAGES;
    this.set({
      rows: joined,
      page,
      mark: mark ?? (page === 1 ? undefined : this.state.mark),
      ended: !goesOn && (!more || isBarren),
      asking: 0,
    });
    return goesOn ? this.ask(page + 1, barren + 1) : true;
  }

  /** Whether these are the very rows with which a longer list begins. */
  private beginsWith(rows: T[]) {
    const { rows: known, page } = this.state;
    const keyOf = (row: T) => this.keyOf?.(row) ?? JSON.stringify(row);
    return page > 1 && known.length > rows.length && rows.every((row, place) => keyOf(row) === keyOf(known[place]!));
  }

  private set(changed: Partial<State<T>>) {
    runInAction(() => (this.state = { ...this.state, ...changed }));
  }
}

/** The rows of a list with those of its next page, without such as are there already. */
export function joinPages<T>(known: T[], page: T[], keyOf: KeyOf<T> = () => undefined) {
  const keys = new Set(known.map(keyOf));
  const added = page.filter(row => {
    const key = keyOf(row);
    const isNew = key === undefined || !keys.has(key);
    keys.add(key);
    return isNew;
  });
  return [...known, ...added];
}
