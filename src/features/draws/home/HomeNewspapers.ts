import { makeAutoObservable, runInAction } from 'mobx';

import { newspaperPages } from '@/components/newspapers/newspaperPages';
import { CommonString } from '@/lib/constants';
import { newest } from '@/lib/newest';
import {
  type GameTypeRecord,
  type LotteryTypeCode,
  newspaperId,
  type NewspaperIssueItem,
  type NewspaperIssueSearchParams,
  type NewspaperSeries,
} from '@/lib/records';
import { DomainSimpleStore, SingletonStore } from '@/stores';
import { type LoadPage, Pager } from '@/ui/lists/Pager';

const PAGE = 10;

export const RECOMMENDED: NewspaperSeries = {
  seriesCode: CommonString.RecommendTab,
  seriesName: CommonString.RecommendTab,
};

/**
 * The newspapers under the draw. The list begins with those recommended for the lottery, which are all known and shown
 * ten at a time, and goes on with all of the lottery's from the server; a series or a filter shows what its search finds.
 */
export class HomeNewspapers {
  series: NewspaperSeries[] = [];
  /** What the last filter asked for, in words. */
  chips: string[] = [];

  private lottery?: GameTypeRecord;
  private recommended: NewspaperIssueItem[] = [];
  /** The recommended newspapers are on their way. */
  private loading = true;
  /** What the list searches for; nothing where it begins with the recommended. */
  private search: NewspaperIssueSearchParams | null = null;
  private isFiltered = false;
  private newestLottery = newest();
  // A paper may stand among the recommended and in the list behind them.
  private pager = new Pager<NewspaperIssueItem>(paper =>
    this.recommended.includes(paper) ? undefined : newspaperId(paper),
  );

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get rows() {
    return this.pager.state.rows;
  }

  get ended() {
    return this.pager.state.ended;
  }

  /** Whether the list is that of the first tab, and not what a search has found. */
  get isRecommended() {
    return !this.search;
  }

  /** The series that the menu marks; none while the first page of a filter is on its way. */
  get marked() {
    if (!this.search) return RECOMMENDED.seriesCode;
    return this.isFiltered && !this.pager.state.page ? '' : (this.search.seriesCode ?? '');
  }

  /** There is nothing to show yet, but soon. */
  get waiting() {
    return this.pager.loading || (!this.rows.length && this.loading && !this.search);
  }

  /** The list, or what follows in it, could not be had. */
  get failed() {
    return this.pager.failed || (!this.rows.length && !this.waiting && !this.ended);
  }

  get menu() {
    return this.series.length ? [RECOMMENDED, ...this.series] : [];
  }

  /** Begins anew with another lottery. */
  follow(lottery: GameTypeRecord) {
    this.lottery = lottery;
    this.recommended = [];
    this.chips = [];
    this.search = null;
    this.pager.clear();
    void this.load();
  }

  /** Asks for everything again; what is there stays until then. */
  async reload() {
    if (this.search) void this.pager.refresh();
    await this.load();
  }

  /** Asks for what could not be had. */
  retry() {
    if (this.rows.length) this.pager.retry();
    else void this.reload();
  }

  /** Back to the first recommended newspapers, without asking for them again. */
  restart() {
    this.search = null;
    if (this.loading && !this.recommended.length) this.pager.clear();
    else this.pager.begin(this.recommendedPages(), this.recommended.slice(0, PAGE));
  }

  select({ seriesCode }: NewspaperSeries) {
    if (seriesCode === RECOMMENDED.seriesCode) this.restart();
    else this.find({ seriesCode, gameType: this.lottery?.gameType });
  }

  /** Shows what a filter finds, and in words what it asks for. Without a search it is given up. */
  filter(search: NewspaperIssueSearchParams | null, chips: string[] = []) {
    this.chips = chips;
    if (search) this.find(search, true);
    else this.restart();
  }

  /** The end of the list has come into view. */
  next() {
    this.pager.next();
  }

  /** The rows of the list before stay until the first page is there. */
  private find(search: NewspaperIssueSearchParams, isFiltered = false) {
    this.search = search;
    this.isFiltered = isFiltered;
    this.pager.begin(newspaperPages(search), this.rows);
  }

  private recommendedPages(): LoadPage<NewspaperIssueItem> {
    const { recommended, lottery } = this;
    const known = Math.ceil(recommended.length / PAGE);
    const all = newspaperPages({ gameType: lottery?.gameType });
    return async (page, mark) =>
      page > known
        ? all(page - known, mark)
        : { ok: true, data: { rows: recommended.slice((page - 1) * PAGE, page * PAGE), more: true } };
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
