import { makeAutoObservable, runInAction } from 'mobx';

import { LOTTERY_OPEN_TIME, WATCHED_LOTTERIES } from '@/lib/constants';
import { newest } from '@/lib/newest';
import {
  complete,
  type CurrentDrawInfo,
  currentDrawInfo,
  draw,
  type DrawCalendar,
  type DrawRecord,
  type GameTypeRecord,
  type LotteryTypeCode,
  type RequestCallback,
} from '@/lib/records';
import { getBeijingTime } from '@/lib/times';
import { entryUrl } from '@/services/apiTable';
import { askAt, attempt, get } from '@/services/client';

import { LatestDraws } from './LatestDraws';
import { PastDraws } from './PastDraws';
import { SingletonStore } from './SingletonStore';

const POLL_INTERVAL = 2000;

/** The site's lotteries and the one that is chosen for the whole app, whose draw stays live while it is being made. */
class Lotteries {
  lotteryCreateData: GameTypeRecord[] | null = null;
  choseGameType: GameTypeRecord | null = null;
  choseLotteryType: LotteryTypeCode | null = null;
  /** The lottery that the pages of the rooms work with: the chosen one. */
  chatRoomChoseLotteryType: LotteryTypeCode | null = null;
  /** The chosen lottery's draw runs now and can be watched. */
  isLotteryDrawing = false;
  /** The chosen lottery is inside its draw window now. */
  isLotteryDrawingDetail = false;
  /** How lists of draws order the six normal numbers, and whether the sheet that changes it is open. */
  historyColorBallSortType = '默認';
  openHistorySearch = false;
  /** The year of past draws that was asked for last. */
  choseHistoryYear = '';

  readonly latest = new LatestDraws();
  readonly past = new PastDraws();

  private choices = 0;
  private timer: ReturnType<typeof setInterval> | undefined = undefined;
  private newestList = newest();

  constructor() {
    makeAutoObservable<Lotteries, 'choices' | 'timer'>(
      this,
      { latest: false, past: false, choices: false, timer: false },
      { autoBind: true, deep: false },
    );
  }

  /** Turns the whole app to a lottery. Its latest draw is asked for by itself. */
  choose(lottery: GameTypeRecord) {
    this.choseGameType = lottery;
    if (lottery.gameTypeCode) this.setChoseLotteryType(lottery.gameTypeCode);
  }

  setChoseLotteryType(code: LotteryTypeCode | null) {
    const isOther = code !== this.choseLotteryType;
    this.choices++;
    this.choseLotteryType = code;
    this.updateDrawFlags();
    if (!code) return this.dispose();
    this.chatRoomChoseLotteryType = code;
    this.startApiInterval();
    if (isOther) void this.requestLotteryCurrentInfo(code);
  }

  findLotteryCreateData<K extends keyof GameTypeRecord>(key: K, value: GameTypeRecord[K] | null | undefined) {
    return this.lotteryCreateData?.find(record => record[key] === value);
  }

  /** The same, where ids arrive as numbers or as texts. */
  findGameByType(key: keyof GameTypeRecord, value: string | number | null | undefined) {
    return this.lotteryCreateData?.find(record => String(record[key]) === String(value));
  }

  /** Loads the site's lotteries and chooses the first, unless the user has chosen since. */
  async requestGameTypeList(manageSiteId: string) {
    const isNewest = this.newestList();
    const choices = this.choices;
    const outcome = await askAt('requestGameTypeListWithManageSiteId', manageSiteId);
    const lotteries = outcome.ok && outcome.data;
    if (!lotteries || !isNewest()) return outcome;
    runInAction(() => {
      this.lotteryCreateData = lotteries;
      const kept = choices !== this.choices && this.findLotteryCreateData('gameTypeCode', this.choseLotteryType ?? '');
      const chosen = kept || lotteries[0];
      if (chosen) this.choose(chosen);
      else this.choseGameType = null;
    });
    return outcome;
  }

  /** Whether the store follows a lottery's draw right now, ball by ball. */
  isFollowing(code?: LotteryTypeCode | null) {
    return !!code && code === this.choseLotteryType && this.isLotteryDrawingDetail;
  }

  /** Whether a lottery's draw can be watched right now. */
  isDrawingNow(code?: LotteryTypeCode | null) {
    return !!code && code === this.choseLotteryType && this.isLotteryDrawing;
  }

  /** (Re)starts the poll that follows the chosen lottery's draw while it is being made. */
  startApiInterval() {
    this.dispose();
    this.timer = setInterval(() => {
      const code = this.choseLotteryType;
      // The flags are renewed before the request, since a slow answer must not make the time of the draw longer. A draw
      // that is late is followed beyond that time.
      if (this.updateDrawFlags() || this.latest.isUnderWay(code)) void this.latest.follow(code!);
    }, POLL_INTERVAL);
  }

  dispose() {
    clearInterval(this.timer);
    this.timer = undefined;
  }

  /** Sets both flags for the chosen lottery and returns whether its draw runs. */
  private updateDrawFlags() {
    const code = this.choseLotteryType;
    this.isLotteryDrawingDetail = !!code && isInDrawWindow(code);
    this.isLotteryDrawing = this.isLotteryDrawingDetail && !!WATCHED_LOTTERIES[code!];
    return this.isLotteryDrawingDetail;
  }

  requestLotteryCurrentInfo(code: LotteryTypeCode) {
    return this.latest.request(code);
  }

  requestLotteryHistory(code: LotteryTypeCode, year: number | string) {
    this.choseHistoryYear = String(year);
    return this.past.request(code, year);
  }

  requestLotteryOpenTime(code: LotteryTypeCode) {
    return this.past.requestCalendar(code);
  }

  /** The year of a lottery's latest draw: a new year begins without any. */
  latestYearOf(code: LotteryTypeCode) {
    return this.latest.of(code)?.year || new Date().getFullYear();
  }

  /** The issue that is open for a lottery. */
  async requestCurrentPeriodResult(code: LotteryTypeCode, done?: RequestCallback<CurrentDrawInfo>) {
    if (!code) {
      console.error('Error: gameType is required for requestCurrentPeriodResult');
      done?.(false, {});
      return undefined;
    }
    const url = entryUrl('kvTkBaseRequestApi', 'gr', code, 'current');
    const outcome = await attempt(get(url, undefined, currentDrawInfo));
    const info = outcome.ok ? outcome.data : undefined;
    complete(done, !!info, info ?? {});
    return info;
  }

  /** A room's switch to another lottery. It changes the choice of the whole app. */
  chatRoomReflashApis(code: LotteryTypeCode, manageSiteId: string) {
    this.chatRoomChoseLotteryType = code;
    if (!manageSiteId) return;
    SingletonStore.requestLibrary(manageSiteId, code);
    const lottery = this.findLotteryCreateData('gameTypeCode', code) ?? this.lotteryCreateData?.[0];
    if (lottery) this.choose(lottery);
  }

  setOpenHistorySearch(open: boolean) {
    this.openHistorySearch = open;
  }

  setHistoryColorBallSortType(text: string) {
    this.historyColorBallSortType = text;
  }

  // Kept for later: nothing in the app uses what follows yet.

  saveWebSocketData: DrawRecord | null = null;

  /** The chosen lottery's latest draw. */
  get choseLotteryData() {
    return this.latest.of(this.choseLotteryType);
  }

  get currentLotteryData() {
    return this.choseLotteryData;
  }

  get lotteryHistory() {
    return this.choseLotteryType && this.past.of(this.choseLotteryType, this.choseHistoryYear);
  }

  get lotteryOpenTime() {
    return this.past.calendarOf(this.choseLotteryType);
  }

  setChoseGameType(record: GameTypeRecord | null) {
    if (record) this.choose(record);
    else this.choseGameType = null;
  }

  setChatRoomChoseLotteryType(code: LotteryTypeCode | null) {
    this.chatRoomChoseLotteryType = code;
  }

  setLotteryCreateData(list: GameTypeRecord[]) {
    this.lotteryCreateData = list;
  }

  setChoseLotteryData(record: DrawRecord | null) {
    if (this.choseLotteryType) this.latest.hold(this.choseLotteryType, record);
  }

  setLotteryHistory(list: DrawRecord[] | null) {
    if (this.choseLotteryType) this.past.hold(this.choseLotteryType, this.choseHistoryYear, list);
  }

  setChoseHistoryYear(year: string) {
    this.choseHistoryYear = year;
  }

  setLotteryOpenTime(calendar: DrawCalendar | null) {
    if (this.choseLotteryType) this.past.holdCalendar(this.choseLotteryType, calendar);
  }

  setSaveWebSocketData(record: DrawRecord | null) {
    this.saveWebSocketData = record;
  }

  setIsLotteryDrawing(flag: boolean) {
    this.isLotteryDrawing = flag;
  }

  setIsLotteryDrawingDetail(flag: boolean) {
    this.isLotteryDrawingDetail = flag;
  }

  async requestLotteryWithDate(
    code: LotteryTypeCode,
    year: number | string,
    issue: number | string,
    done?: RequestCallback<Partial<DrawRecord>>,
  ) {
    const url = entryUrl('kvTkBaseRequestApi', 'gr', code, 'issue', year, issue);
    const outcome = await attempt(get(url, undefined, draw));
    complete(done, outcome.ok, (outcome.ok && outcome.data) || {});
    return outcome;
  }
}

/** Whether a lottery's draw runs now, by the Beijing clock. One without a known time never does. */
function isInDrawWindow(code: LotteryTypeCode) {
  const window = LOTTERY_OPEN_TIME.find(({ lotteryTypes }) => lotteryTypes.includes(code));
  if (!window) return false;
  const beijing = getBeijingTime();
  const now = [beijing.getHours(), beijing.getMinutes()].map(part => String(part).padStart(2, '0')).join(':');
  return window.openTimeStart <= now && now <= window.openTimeEnd;
}

export const LotteryStore = new Lotteries();
