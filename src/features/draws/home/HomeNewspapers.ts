import { makeAutoObservable, runInAction } from 'mobx';

import { CommonString } from '@/lib/constants';
import { newest } from '@/lib/newest';
import type {
  GameTypeRecord,
  LotteryTypeCode,
  NewspaperIssueItem,
  NewspaperIssueSearchParams,
  NewspaperSeries,
} from '@/lib/records';
import { request } from '@/services/client';
import { DomainSimpleStore, SingletonStore } from '@/stores';

const PAGE = 10;

export const RECOMMENDED: NewspaperSeries = {
  seriesCode: CommonString.RecommendTab,
  seriesName: CommonString.RecommendTab,
};

/**
 * The newspapers under the draw. The list begins with those recommended for the lottery, which are all known and shown
 * ten at a time, and goes on with all of the lottery's from the server; a series or a filter shows what its search finds.
 * One page is asked for at a time. A page that fails is asked for again at the next end of the list, the first one when the
 * user wants it.
 */
export class HomeNewspapers {
  rows: NewspaperIssueItem[] = [];
  ended = false;
  series: NewspaperSeries[] = [];
  /** The series that the menu marks; none while the first page of a filter is on its way. */
  marked = RECOMMENDED.seriesCode;
  /** What the last filter asked for, in words. */
  chips: string[] = [];

  private lottery?: GameTypeRecord;
  private recommended: NewspaperIssueItem[] = [];
  /** What the list searches for; nothing where it begins with the recommended. */
  private search: NewspaperIssueSearchParams | null = null;
  private pages = 0;
  private found = 0;
  private asking = false;
  /** The recommended newspapers are on their way. */
  private loading = true;
  private newestLottery = newest();
  private newestPage = newest();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** Whether the list is that of the first tab, and not what a search has found. */
  get isRecommended() {
    return !this.search;
  }

  /** There is nothing to show yet, but soon. */
  get waiting() {
    return !this.rows.length && (this.asking || (this.loading && !this.search));
  }

  /** There is nothing to show because it could not be had. */
  get failed() {
    return !this.rows.length && !this.waiting && !this.ended;
  }

  get menu() {
    return this.series.length ? [RECOMMENDED, ...this.series] : [];
  }

  /** Begins anew with another lottery. */
  follow(lottery: GameTypeRecord) {
    this.lottery = lottery;
    this.rows = [];
    this.recommended = [];
    this.chips = [];
    this.begin(null);
    void this.load();
  }

  /** Asks for everything again; what is there stays until then. */
  async reload() {
    if (this.search) void this.ask(1);
    await this.load();
  }

  /** Back to the first recommended newspapers, without asking for them again. */
  restart() {
    this.begin(null);
    this.rows = this.recommended.slice(0, PAGE);
    if (!this.rows.length && !this.loading) void this.ask();
  }

  select({ seriesCode }: NewspaperSeries) {
    if (seriesCode === RECOMMENDED.seriesCode) this.restart();
    else this.find({ seriesCode, gameType: this.lottery?.gameType }, seriesCode);
  }

  /** Shows what a filter finds, and in words what it asks for. Without a search it is given up. */
  filter(search: NewspaperIssueSearchParams | null, chips: string[] = []) {
    this.chips = chips;
    if (search) this.find(search, '');
    else this.restart();
  }

  /** The end of the list has come into view. */
  next() {
    if (this.asking || this.ended || !this.rows.length) return;
    if (!this.search && this.rows.length < this.recommended.length) {
      this.rows = this.recommended.slice(0, this.rows.length + PAGE);
    } else if (this.found < this.pages * PAGE) {
      this.ended = true;
    } else {
      void this.ask();
    }
  }

  /** The rows of the list before stay until the first page is there. */
  private find(search: NewspaperIssueSearchParams, marked: string) {
    this.begin(search);
    this.marked = marked;
    void this.ask();
  }

  /** Whatever is still under way belongs to the list before. */
  private begin(search: NewspaperIssueSearchParams | null) {
    this.newestPage();
    this.asking = false;
    this.search = search;
    this.marked = RECOMMENDED.seriesCode;
    this.pages = 0;
    this.found = 0;
    this.ended = false;
  }

  private async ask(page = this.pages + 1) {
    const isNewest = this.newestPage();
    const search = this.search ?? { gameType: this.lottery?.gameType };
    this.asking = true;
    const list = await findNewspapers({ ...search, page, size: PAGE });
    runInAction(() => {
      if (!isNewest()) return;
      this.asking = false;
      if (!list) {
        // The rows of the list before are not what was chosen.
        if (this.search && !this.pages) this.rows = [];
        return;
      }
      this.rows = page === 1 && this.search ? list : [...this.rows, ...list];
      this.pages = page;
      this.found = page === 1 ? list.length : this.found + list.length;
      this.ended = this.found < PAGE;
      this.marked = search.seriesCode ?? RECOMMENDED.seriesCode;
    });
  }

  private async load() {
    const { manageSiteId } = DomainSimpleStore;
    const code = this.lottery?.gameTypeCode;
    this.loading = !!code && !!manageSiteId && !this.rows.length;
    if (!code || !manageSiteId) return;
    void SingletonStore.requestKvTkIssueList(code);
    void this.loadSeries(manageSiteId, code);
    await this.loadRecommended(manageSiteId, code);
  }

  private async loadSeries(manageSiteId: string, code: LotteryTypeCode) {
    await SingletonStore.requestKvTkSerialList(manageSiteId, code);
    const list = SingletonStore.kvTkSerialList;
    if (list.length) runInAction(() => (this.series = list));
  }

  private async loadRecommended(manageSiteId: string, code: LotteryTypeCode) {
    const isNewest = this.newestLottery();
    await SingletonStore.requestKvTkData(manageSiteId, code, (_, list) => {
      if (isNewest()) this.recommend(list);
    });
  }

  private recommend(list: NewspaperIssueItem[]) {
    this.loading = false;
    if (list.length) this.recommended = list;
    // Whoever has chosen a series in the meantime keeps it, and a list that could not be had again stays.
    if (!this.search && (list.length || !this.rows.length)) this.restart();
  }
}

/** One page of a search; nothing when it could not be had. */
async function findNewspapers(search: NewspaperIssueSearchParams) {
  try {
    const { success, data } = await request('gameTypeNewspaperIssueListRequest', search);
    return success ? (data?.list ?? []) : null;
  } catch (error) {
    console.warn('The newspapers could not be read:', error);
    return null;
  }
}
