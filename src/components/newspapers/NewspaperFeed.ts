import { makeAutoObservable } from 'mobx';

import { CommonString } from '@/lib/constants';
import { newest } from '@/lib/newest';
import {
  type GameTypeRecord,
  newspaperId,
  type NewspaperIssueItem,
  type NewspaperIssueSearchParams,
  type NewspaperSeries,
} from '@/lib/records';
import { DomainSimpleStore, isComplete, LotteryStore, SingletonStore } from '@/stores';
import { type LoadPage, Pager } from '@/ui/lists/Pager';

import { isForNextDraw } from './galleryFields';
import { newspaperPages } from './newspaperPages';

const PAGE = 10;

export const RECOMMENDED: NewspaperSeries = {
  seriesCode: CommonString.RecommendTab,
  seriesName: CommonString.RecommendTab,
};

/**
 * The newspapers of a lottery on one screen. The list starts with the recommended ones, ten at a time, and continues
 * with all others from the server. A series or a filter shows search results instead.
 */
export class NewspaperFeed {
  /** The conditions of the last filter, as texts. */
  chips: string[] = [];

  private lottery: GameTypeRecord | undefined = undefined;
  private recommended: NewspaperIssueItem[] = [];
  /** The recommended newspapers are being loaded. */
  private loading = true;
  /** The current search; null while the list starts with the recommended. */
  private search: NewspaperIssueSearchParams | null = null;
  private isFiltered = false;
  private newestLottery = newest();
  // The recommended have no key, since they appear again in the full list behind them.
  private pager = new Pager<NewspaperIssueItem>(paper =>
    this.recommended.includes(paper) ? undefined : newspaperId(paper),
  );

  /** `first` is the menu entry for the recommended. */
  constructor(private first = RECOMMENDED) {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get rows() {
    return this.pager.state.rows;
  }

  get ended() {
    return this.pager.state.ended;
  }

  /** Whether the list starts with the recommended, and isn't the result of a search. */
  get isRecommended() {
    return !this.search;
  }

  /** Whether some of what the lottery recommends is for draws that are over: newspapers come out one by one. */
  get isPast() {
    const isDrawn = isComplete(LotteryStore.latest.of(LotteryStore.choseLotteryType));
    return isDrawn && this.recommended.some(paper => !!paper.issue && !isForNextDraw(paper));
  }

  /** The series that the menu marks; none while the first page of a filter is on its way. */
  get marked() {
    if (!this.search) return this.first.seriesCode;
    return this.isFiltered && !this.pager.state.page ? '' : (this.search.seriesCode ?? '');
  }

  /** The first rows are still being loaded. */
  get waiting() {
    return this.pager.loading || (!this.rows.length && this.loading && !this.search);
  }

  /** The list, or what follows in it, could not be loaded. */
  get failed() {
    return this.pager.failed || (!this.rows.length && !this.waiting && !this.ended);
  }

  get menu() {
    const { kvTkSerialList: series } = SingletonStore;
    return series.length ? [this.first, ...series] : [];
  }

  /** Switches to another lottery and loads its newspapers. */
  follow(lottery: GameTypeRecord) {
    this.expect(lottery);
    void this.load();
  }

  /** Switches to another lottery, whose newspapers another screen is loading. */
  expect(lottery?: GameTypeRecord) {
    this.lottery = lottery;
    this.recommended = [];
    this.chips = [];
    this.search = null;
    this.loading = true;
    this.pager.clear();
  }

  /** Shows the recommended newspapers that another screen has loaded. */
  show(recommended: NewspaperIssueItem[]) {
    this.recommended = recommended;
    this.chips = [];
    this.loading = false;
    this.restart();
  }

  /** Takes recommended newspapers that came late. They show only if the user hasn't chosen a series or scrolled on. */
  recommendLate(list: NewspaperIssueItem[]) {
    if (!list.length) return;
    this.recommended = list;
    if (!this.search && this.pager.state.page <= 1) this.restart();
  }

  /** Asks for everything again; what is there stays until then. */
  async reload() {
    if (this.search) void this.pager.refresh();
    await this.load();
  }

  /** Loads again what has failed. A chosen series stays chosen. */
  retry() {
    if (this.rows.length || (this.search && this.menu.length)) this.pager.retry();
    else void this.reload();
  }

  /** Back to the first recommended newspapers, without asking for them again. */
  restart() {
    this.search = null;
    if (this.loading && !this.recommended.length) this.pager.clear();
    else this.pager.begin(this.recommendedPages(), this.recommended.slice(0, PAGE));
  }

  select({ seriesCode }: NewspaperSeries) {
    if (seriesCode === this.first.seriesCode) this.restart();
    else this.find({ seriesCode, gameType: this.lottery?.gameType });
  }

  /** Shows the results of a filter, with its conditions as `chips`. Without a search the filter is removed. */
  filter(search: NewspaperIssueSearchParams | null, chips: string[] = []) {
    this.chips = chips;
    if (search) this.find(search, true);
    else this.restart();
  }

  /** The end of the list has come into view. */
  next() {
    this.pager.next();
  }

  /** The old rows stay until the first page has loaded. */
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
    const isNewest = this.newestLottery();
    let isLate = false;
    await new Promise<void>(resolve => {
      SingletonStore.requestLibrary(manageSiteId, code, (_, list) => {
        const take = isLate ? this.recommendLate : this.recommend;
        if (isNewest()) take(list);
        isLate = true;
        resolve();
      });
    });
  }

  private recommend(list: NewspaperIssueItem[]) {
    this.loading = false;
    if (list.length) this.recommended = list;
    // Keeps a series that the user has chosen meanwhile, and the old list after a failed reload.
    if (!this.search && (list.length || !this.rows.length)) this.restart();
  }
}
