import { makeObservable, observable, runInAction } from 'mobx';

import { newest } from '@/lib/newest';
import { type Failure, isLost, type Outcome, unanswered } from '@/lib/records';

/** Sent with the request for the next page: a scroll id, or the time at which the list began. */
export type PageMark = string | number;

/**
 * One page of a list and whether more follow. Without a `mark`, that of the page before stays. `isIncomplete` means
 * that data for its rows, such as people's names, could not be loaded: the page is then loaded again.
 */
export type Page<T> = { rows: T[]; more: boolean; mark?: PageMark; isIncomplete?: boolean };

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
  /** The page that has failed; 0 for none. */
  missing: number;
  failure?: Failure;
  /** An answer was lost: the rows may be outdated or incomplete. */
  isStale: boolean;
};

const NOTHING = {
  rows: [],
  page: 0,
  mark: undefined,
  ended: false,
  asking: 0,
  missing: 0,
  failure: undefined,
  isStale: false,
};

/** Identifies a row, so that it shows only once. Rows without a key all show. */
export type KeyOf<T> = (row: T) => string | undefined;

/** Makes the row to show from a reloaded row and the old one, in which the user may have unfolded something. */
export type Renew<T> = (row: T, known: T) => T;

/** Gives a changed row, the same row, or null to remove it. */
type Edit<T> = (row: T) => T | null;

/** After so many pages without new rows the list ends, whatever the service says. */
const MOST_EMPTY_PAGES = 5;

/**
 * A list that is loaded page by page, with one request at a time. After a failed page the rows stay, and it can be
 * retried. A row that was on an earlier page too shows once. Stores use this class, screens use `usePages`.
 */
export class Pager<T> {
  /** Every change replaces the whole record. */
  state: State<T> = NOTHING;
  private load: LoadPage<T> = async () => ({ ok: true, data: undefined });
  private latest = newest();
  /** The next page was asked for during a refresh, and is loaded after it. */
  private wantsNext = false;
  /** What was changed since the request that is under way was sent. */
  private edits: Edit<T>[] = [];

  constructor(
    private keyOf?: KeyOf<T>,
    private renew: Renew<T> = row => row,
  ) {
    makeObservable(this, { state: observable.ref });
  }

  /** The first rows are still under way. */
  get loading() {
    const { rows, asking } = this.state;
    return !rows.length && asking > 0;
  }

  /**
   * A further page is missing, or there is nothing to show at all. When only a refresh has failed, the rows that show
   * are still a whole list, so that is no failure here.
   */
  get failed() {
    const { rows, missing } = this.state;
    return missing > 1 || (missing === 1 && !rows.length);
  }

  /** Begins another list. Answers for the previous one are dropped; `shown` stands until the first page is there. */
  begin = (load: LoadPage<T>, shown: T[] = []) => {
    this.load = load;
    this.wantsNext = false;
    this.set({ ...NOTHING, rows: shown });
    void this.ask(1);
  };

  /**
   * Loads the list again from its first page, and returns whether that came. While the first page is still under way,
   * no second request is sent.
   */
  refresh = () => this.beginAnew(() => this.ask(1));

  /**
   * Reloads all pages that were there, so that the list keeps its length and the user's place. For users who come back,
   * and for news while they read.
   */
  revisit = () => this.beginAnew(() => (this.state.page ? this.askAgain(this.state.page) : this.ask(1)));

  private async beginAnew(load: () => Promise<boolean>) {
    const { asking, page } = this.state;
    if (!page && asking > 0) return true;
    if (asking > 1) this.wantsNext = true;
    const isHere = await load();
    if (this.wantsNext) {
      this.wantsNext = false;
      this.next();
    }
    return isHere;
  }

  /** The end of the list has come into view. */
  next = () => {
    const { asking, ended, page } = this.state;
    // A user who is at the end already can't scroll there again later.
    if (asking === 1 && page) this.wantsNext = true;
    else if (!asking && !ended && page) void this.ask(page + 1);
  };

  /** Asks again for the page that has failed. */
  retry = () => {
    const { missing } = this.state;
    if (missing > 1) void this.ask(missing);
    else if (missing) void this.revisit();
  };

  /**
   * Changes rows that are loaded; one for which `edit` returns null is removed. While a request is under way, `edit` is
   * also applied to the rows that it brings: its answer may be older than the change. So `edit` must know its rows by
   * their ids.
   */
  change = (edit: Edit<T>) => {
    if (this.state.asking) this.edits.push(edit);
    this.set({ rows: applyTo(this.state.rows, [edit]) });
  };

  /** Empties the list and drops the answers that are under way. */
  clear = () => {
    this.latest.drop();
    this.set(NOTHING);
  };

  private async ask(page: number, emptyPages = 0): Promise<boolean> {
    const isNewest = this.latest();
    this.edits = [];
    this.set({ asking: page, missing: 0 });
    const outcome = await this.load(page, page > 1 ? this.state.mark : undefined).catch(unanswered);
    if (!isNewest()) return true;
    if (!outcome.ok) {
      // Rows that show before the first page belong to the list before.
      const rows = this.state.page ? this.state.rows : [];
      const isStale = this.state.isStale || (page === 1 && isLost(outcome));
      this.set({ rows, asking: 0, missing: page, failure: outcome.failure, isStale });
      return false;
    }

    const { rows = [], more = false, mark, isIncomplete = false } = outcome.data ?? {};
    const before = page === 1 ? [] : this.state.rows;
    const joined = joinPages(before, applyTo(rows, this.edits), this.keyOf);
    const addsNothing = joined.length === before.length;
    // The user can't scroll to the end of a page without new rows, so the next one is loaded at once.
    const goesOn = more && addsNothing && emptyPages < MOST_EMPTY_PAGES;
    this.set({
      rows: joined,
      page,
      mark: mark ?? (page === 1 ? undefined : this.state.mark),
      ended: !goesOn && (!more || addsNothing),
      asking: 0,
      isStale: isIncomplete || (page > 1 && this.state.isStale),
    });
    return goesOn ? this.ask(page + 1, emptyPages + 1) : true;
  }

  /** Reloads the first pages. They replace the old rows together, after all have loaded. */
  private async askAgain(pages: number) {
    const isNewest = this.latest();
    this.edits = [];
    this.set({ asking: 1, missing: 0 });
    let rows: T[] = [];
    let mark: PageMark | undefined;
    let more = true;
    let isStale = false;
    let page = 0;
    while (more && page < pages) {
      const outcome: Outcome<Page<T>> = await this.load(page + 1, mark).catch(unanswered);
      if (!isNewest()) return true;
      if (!outcome.ok) {
        isStale = this.state.isStale || isLost(outcome);
        this.set({ asking: 0, missing: 1, failure: outcome.failure, isStale });
        return false;
      }
      page++;
      rows = joinPages(rows, outcome.data?.rows ?? [], this.keyOf);
      mark = outcome.data?.mark ?? mark;
      more = outcome.data?.more ?? false;
      isStale ||= outcome.data?.isIncomplete ?? false;
    }
    rows = applyTo(rows, this.edits);
    this.set({ rows: this.joinKnown(rows, more), page, mark, ended: !more, asking: 0, isStale });
    return more && !rows.length ? this.ask(page + 1) : true;
  }

  /** The reloaded rows, followed by old ones that newer rows have pushed onto the next page. */
  private joinKnown(rows: T[], more: boolean) {
    const { keyOf } = this;
    if (!keyOf) return rows;
    const known = this.state.rows;
    const places = new Map(known.map((row, place) => [keyOf(row), place]));
    const placeOf = (row?: T) => (row && places.get(keyOf(row))) ?? -1;
    const last = placeOf(rows.at(-1));
    const renewed = rows.map(row => {
      const place = placeOf(row);
      return place < 0 ? row : this.renew(row, known[place]!);
    });
    return more && last >= 0 ? joinPages(renewed, known.slice(last + 1), keyOf) : renewed;
  }

  private set(changed: Partial<State<T>>) {
    runInAction(() => (this.state = { ...this.state, ...changed }));
  }
}

const applyTo = <T>(rows: T[], edits: Edit<T>[]) =>
  edits.reduce((edited, edit) => edited.map(edit).filter(row => row !== null), rows);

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
