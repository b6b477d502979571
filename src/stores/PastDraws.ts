import { makeAutoObservable, observable, runInAction } from 'mobx';

import { list } from '@/lib/read';
import { draw, type DrawCalendar, type DrawRecord, type LotteryTypeCode } from '@/lib/records';
import { shared } from '@/lib/shared';
import { askAt, attempt, get } from '@/services/client';
import { KV_URL } from '@/services/settings';

type Year = number | string;

/** Milliseconds for which an answer counts as new, so that a screen doesn't ask for what the button to it has loaded. */
const NEW_FOR = 10_000;

/** The past draws of the lotteries by year, and the calendars of their draw days. */
export class PastDraws {
  private held = observable.map<string, DrawRecord[]>({}, { deep: false });
  /** The years that could not be loaded when they were asked for last. */
  private missed = observable.set<string>();
  /** When each year was loaded last. */
  private loaded = new Map<string, number>();
  private calendars = observable.map<LotteryTypeCode, DrawCalendar>({}, { deep: false });

  constructor() {
    makeAutoObservable<PastDraws, 'loaded'>(this, { request: false, loaded: false, isNew: false });
  }

  of(code: LotteryTypeCode, year: Year) {
    return this.held.get(keyOf(code, year)) ?? null;
  }

  hold(code: LotteryTypeCode, year: Year, draws: DrawRecord[] | null) {
    if (draws) this.held.set(keyOf(code, year), draws);
    else this.held.delete(keyOf(code, year));
  }

  /** Whether a year has just been loaded. */
  isNew(code: LotteryTypeCode, year: Year) {
    return performance.now() - (this.loaded.get(keyOf(code, year)) ?? -Infinity) < NEW_FOR;
  }

  hasMissed(code: LotteryTypeCode, year: Year) {
    return this.missed.has(keyOf(code, year));
  }

  request = shared((code: LotteryTypeCode, year: Year) => this.read(code, year));

  private async read(code: LotteryTypeCode, year: Year) {
    const key = keyOf(code, year);
    this.missed.delete(key);
    const outcome = await attempt(get(`${KV_URL}/gr/${code}/history/${year}`, undefined, list(draw)));
    if (outcome.ok) this.loaded.set(key, performance.now());
    runInAction(() => {
      if (outcome.ok && outcome.data) this.held.set(key, outcome.data);
      else this.missed.add(key);
    });
    return outcome;
  }

  calendarOf(code?: LotteryTypeCode | null) {
    return (code && this.calendars.get(code)) || null;
  }

  holdCalendar(code: LotteryTypeCode, calendar: DrawCalendar | null) {
    if (calendar) this.calendars.set(code, calendar);
    else this.calendars.delete(code);
  }

  async requestCalendar(code: LotteryTypeCode) {
    const outcome = await askAt('kvTkLotteryOpenTime', code, 'openTime');
    const calendar = outcome.ok && outcome.data;
    if (calendar) this.holdCalendar(code, calendar);
    return outcome;
  }
}

const keyOf = (code: LotteryTypeCode, year: Year) => `${code}/${year}`;
