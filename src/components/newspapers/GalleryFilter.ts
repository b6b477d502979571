import { makeAutoObservable, runInAction } from 'mobx';

import { newest } from '@/lib/newest';
import { isLost, type IssueEntry, type NewspaperSeries } from '@/lib/records';
import { toggled } from '@/lib/toggled';
import { ask } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';
import { LotteryStore, SingletonStore } from '@/stores';

import { COLOURS, type GalleryFilterParams, searchOfLook, type Tag, TAGS } from './galleryOptions';

/** Which sections a sheet shows. */
export type FilterSections = { issue?: boolean; color?: boolean; tag?: boolean; showAllSeries?: boolean };

const PERIODS = 8;
const MOST_TAGS = 3;

/** How many options show at first, and after each tap on the "more" button, which takes the place of one option. */
const firstOf = (total: number, page: number) => (total > page ? page - 1 : total);
const moreOf = (shown: number, total: number, page: number) => (total - shown > page + 1 ? shown + page : total);

/** What is chosen in the filter sheet, and how many newspapers each series has under it. */
export class GalleryFilter {
  isOpen = false;
  years: number[] = [];
  year = 0;
  periods: IssueEntry[] = [];
  period: IssueEntry | undefined = undefined;
  shownPeriods = 0;
  colour = COLOURS[0]!;
  /** In the order in which they were chosen. */
  tags: Tag[] = [];
  text = '';
  /** The series that match the text. When the sheet opens, all are listed, even if a text is left. */
  matching: NewspaperSeries[] = [];
  shownSeries = 0;
  serial: NewspaperSeries | undefined = undefined;
  counts = new Map<string, number>();

  private preselected = '';
  private sections: FilterSections;
  private newestCounts = newest();

  constructor(sections: FilterSections) {
    this.sections = sections;
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  show(seriesCode?: string) {
    if (seriesCode) this.preselected = seriesCode;
    this.isOpen = true;
    this.loadSeries();
    this.loadPeriods();
  }

  hide() {
    this.isOpen = false;
  }

  /** For issues that arrive while the sheet is open. */
  renewPeriods() {
    if (this.isOpen) this.loadPeriods();
  }

  /** For series that arrive while the sheet is open. */
  renewSeries() {
    if (!this.isOpen) return;
    this.loadSeries();
    this.count();
  }

  /** Takes the issues of the newest two years; the first issue of the newest is chosen. */
  private loadPeriods() {
    const years = SingletonStore.kvTkIssueList.slice(0, 2).flatMap(({ year }) => (Number.isFinite(year) ? year : []));
    this.years = years;
    this.listPeriods([]);
    this.chooseYear(years[0] ?? 0);
  }

  private loadSeries() {
    this.list(SingletonStore.kvTkSerialList);
  }

  chooseYear(year: number) {
    this.year = year;
    const periods = SingletonStore.getKvTkIssueListByYear(year);
    if (periods.length) this.listPeriods(periods);
    this.count();
  }

  choosePeriod(period: IssueEntry) {
    this.period = period;
    this.count();
  }

  showMorePeriods() {
    this.shownPeriods = moreOf(this.shownPeriods, this.periods.length, PERIODS);
  }

  chooseColour(colour: string) {
    this.colour = colour;
    this.count();
  }

  /** Selects or deselects a tag; a fourth one is refused. */
  toggleTag(tag: Tag) {
    const before = this.tags;
    this.tags = toggled(before, tag, MOST_TAGS);
    if (this.tags !== before) this.count();
  }

  /** A text without matches changes neither the options nor the selection. */
  search(text: string) {
    this.text = text;
    const found = SingletonStore.kvTkSerialList.filter(({ seriesName }) => seriesName.includes(text));
    if (found.length) this.list(found);
    else this.matching = [];
  }

  chooseSeries(series: NewspaperSeries) {
    this.serial = series;
    this.preselected = '';
  }

  showMoreSeries() {
    this.preselected = '';
    this.shownSeries = moreOf(this.shownSeries, this.matching.length, this.seriesPage);
  }

  resetAllData() {
    this.text = '';
    this.colour = COLOURS[0]!;
    this.tags = [];
    this.loadSeries();
    this.loadPeriods();
  }

  /** The selection; null without a series. */
  get result(): GalleryFilterParams | null {
    if (!this.serial) return null;
    return {
      page: 1,
      size: 10,
      ...(this.period && { issue: Number(this.period.issue) }),
      year: this.year,
      ...this.look,
      seriesCodeData: this.serial,
    };
  }

  /** Colour and tags, as far as the sheet shows them. */
  private get look() {
    return {
      ...(this.sections.color && { isColorfulType: this.colour }),
      ...(this.sections.tag && { tagSelected: TAGS.filter(tag => this.tags.includes(tag)) }),
    };
  }

  private get seriesPage() {
    return this.sections.showAllSeries ? 24 : 9;
  }

  private listPeriods(periods: IssueEntry[]) {
    this.periods = periods;
    this.shownPeriods = firstOf(periods.length, PERIODS);
    this.period = periods[0];
  }

  private list(series: NewspaperSeries[]) {
    this.matching = series;
    this.shownSeries = firstOf(series.length, this.seriesPage);
    this.serial = series.slice(0, this.shownSeries).find(({ seriesCode }) => seriesCode === this.preselected);
  }

  /**
   * Loads how many newspapers each series has with the other choices. Retries until it succeeds or a choice changes.
   */
  private count() {
    const gameType = LotteryStore.choseGameType?.gameType;
    const size = SingletonStore.kvTkSerialList.length;
    if (!this.isOpen || !this.periods.length || !gameType || !size) return;
    const isNewest = this.newestCounts();
    const { isColorfulType, tagSelected } = this.look;
    const choices = {
      sortOrder: 'DESC',
      issue: this.period && Number(this.period.issue),
      year: this.year,
      ...searchOfLook(isColorfulType, tagSelected),
    };
    const body = { gameType, page: 1, size, ...(!this.sections.showAllSeries && choices) };
    keepTrying(async () => {
      if (!isNewest() || !this.isOpen) return true;
      const outcome = await ask('selectSeriesCountRequest', body);
      const list = (outcome.ok && outcome.data?.list) || [];
      const counts = new Map(list.map(({ seriesCode, issueSize }) => [seriesCode, issueSize]));
      if (isNewest() && !isLost(outcome)) runInAction(() => (this.counts = counts));
      return outcome;
    });
  }
}
