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
import { DomainSimpleStore, SingletonStore } from '@/stores';
import { type LoadPage, Pager } from '@/ui/lists/Pager';

import { isForNextDraw } from './galleryFields';
import { newspaperPages } from './newspaperPages';

const PAGE = 10;

export const RECOMMENDED: NewspaperSeries = {
  seriesCode: CommonString.RecommendTab,
  seriesName: CommonString.RecommendTab,
};

/**
 * A lottery's newspapers on one screen. The list begins with those recommended for the lottery, which are all known and
 * shown ten at a time, and goes on with all of the lottery's from the server; a series or a filter shows what its search
 * finds.
 */
export class NewspaperFeed {
  /** What the last filter asked for, in words. */
  chips: string[] = [];

  private lottery: GameTypeRecord | undefined = undefined;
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

  /** Takes the first entry of the menu, under which the recommended stand. */
  constructor(private first = RECOMMENDED) {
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

  /** Whether all that the lottery recommends is for draws that are over. */
  get isPast() {
    return this.recommended.length > 0 && !this.recommended.some(isForNextDraw);
  }

  /** The series that the menu marks; none while the first page of a filter is on its way. */
  get marked() {
    if (!this.search) return this.first.seriesCode;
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
    const { kvTkSerialList: series } = SingletonStore;
    return series.length ? [this.first, ...series] : [];
  }

  /** Begins anew with another lottery, and loads what it needs. */
  follow(lottery: GameTypeRecord) {
    this.expect(lottery);
    void this.load();
  }

  /** Begins anew with another lottery that another screen is loading. */
  expect(lottery?: GameTypeRecord) {
    this.lottery = lottery;
    this.recommended = [];
    this.chips = [];
    this.search = null;
    this.loading = true;
    this.pager.clear();
  }

  /** Begins anew with what another screen has loaded. */
  show(recommended: NewspaperIssueItem[]) {
    this.recommended = recommended;
    this.chips = [];
    this.loading = false;
    this.restart();
  }

  /** Some recommended newspapers have come late: whoever has chosen a series, or has gone on in the list, isn't disturbed. */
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

  /** Asks for what could not be had. Whoever has chosen a series stays with it. */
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
    // Whoever has chosen a series in the meantime keeps it, and a list that could not be had again stays.
    if (!this.search && (list.length || !this.rows.length)) this.restart();
  }
}
