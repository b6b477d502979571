import { makeAutoObservable, runInAction } from 'mobx';

import { LOTTERY_OPEN_TIME, WATCHED_LOTTERIES } from '@/lib/constants';
import { newest } from '@/lib/newest';
import { list } from '@/lib/read';
import {
  type CurrentDrawInfo,
  currentDrawInfo,
  draw,
  type DrawBall,
  type DrawCalendar,
  type DrawRecord,
  type GameTypeRecord,
  type LotteryTypeCode,
  type Outcome,
  type RequestCallback,
} from '@/lib/records';
import { getShortIssue } from '@/lib/texts';
import { getBeijingTime } from '@/lib/times';
import { entryUrl } from '@/services/apiTable';
import { askAt, attempt, get } from '@/services/client';
import { BASE_LOTTERY_KV_URL, KV_URL } from '@/services/settings';

import { SingletonStore } from './SingletonStore';

const POLL_INTERVAL = 2000;

/** Whether a lottery's draw runs now, by the Beijing clock; nothing for a lottery without a known time. */
function isInDrawWindow(code: LotteryTypeCode) {
  const window = LOTTERY_OPEN_TIME.find(({ lotteryTypes }) => lotteryTypes.includes(code));
  if (!window) return undefined;
  const beijing = getBeijingTime();
  const now = [beijing.getHours(), beijing.getMinutes()].map(part => String(part).padStart(2, '0')).join(':');
  return window.openTimeStart <= now && now <= window.openTimeEnd;
}

/** The lotteries of the site, the chosen one, and its draws; the latest draw stays live while it is being made. */
class Lotteries {
  lotteryCreateData: GameTypeRecord[] | null = null;
  choseGameType: GameTypeRecord | null = null;
  choseLotteryType: LotteryTypeCode | null = null;
  /** The latest draw. It belongs to the lottery that it was asked for: read it with `drawOf`. */
  choseLotteryData: DrawRecord | null = null;
  /** The chosen lottery's draw runs now and can be watched. */
  isLotteryDrawing = false;
  /** The chosen lottery is inside its draw window now. */
  isLotteryDrawingDetail = false;
  /** One year of draws: read it with `historyOf`, and which year it is with `historyYearOf`. */
  lotteryHistory: DrawRecord[] | null = null;
  choseHistoryYear = '';
  historyColorBallSortType = '默認';
  openHistorySearch = false;
  lotteryOpenTime: DrawCalendar | null = null;
  chatRoomChoseLotteryType: LotteryTypeCode | null = null;
  saveWebSocketData: DrawRecord | null = null;

  private drawCode: LotteryTypeCode | null = null;
  private historyCode: LotteryTypeCode | null = null;
  private awaitedHistoryCode: LotteryTypeCode | null = null;
  private missedHistoryCode: LotteryTypeCode | null = null;
  private calendarCode: LotteryTypeCode | null = null;
  private flagsCode: LotteryTypeCode | null = null;
  private choices = 0;
  private timer?: ReturnType<typeof setInterval>;
  private isFetching = false;
  private asked: { code: LotteryTypeCode; answer: Promise<Outcome<DrawRecord>> } | null = null;
  private newestDraw = newest();
  private newestHistory = newest();
  private newestCalendar = newest();
  private newestList = newest();

  constructor() {
    makeAutoObservable<Lotteries, 'choices' | 'timer' | 'isFetching' | 'asked'>(
      this,
      { choices: false, timer: false, isFetching: false, asked: false },
      { autoBind: true, deep: false },
    );
  }

  get currentLotteryData() {
    return this.choseLotteryData;
  }

  /** The latest draw of a lottery, if it is the one that the store holds. */
  drawOf(code?: LotteryTypeCode | null) {
    return code && code === this.drawCode ? this.choseLotteryData : null;
  }

  /** The year of a lottery's latest draw: a new year begins without any. */
  latestYearOf(code: LotteryTypeCode) {
    return this.drawOf(code)?.year || new Date().getFullYear();
  }

  historyOf(code?: LotteryTypeCode | null) {
    return code && code === this.historyCode ? this.lotteryHistory : null;
  }

  /** Empty while the store holds no draws of this lottery: another lottery's year says nothing about it. */
  historyYearOf(code: LotteryTypeCode) {
    return this.historyOf(code) ? this.choseHistoryYear : '';
  }

  /** Whether a year of this lottery is on its way. */
  isLoadingHistory(code: LotteryTypeCode) {
    return code === this.awaitedHistoryCode;
  }

  /** Whether the year of this lottery that was asked for last could not be had. */
  hasMissedHistory(code: LotteryTypeCode) {
    return code === this.missedHistoryCode;
  }

  calendarOf(code?: LotteryTypeCode | null) {
    return code && code === this.calendarCode ? this.lotteryOpenTime : null;
  }

  /** Whether a lottery's draw can be watched right now. */
  isDrawingNow(code?: LotteryTypeCode | null) {
    return !!code && code === this.flagsCode && this.isLotteryDrawing;
  }

  setChoseLotteryData(record: DrawRecord | null, code = this.choseLotteryType) {
    this.choseLotteryData = record;
    this.drawCode = code;
  }

  /** Chooses a lottery and follows its draw. */
  setChoseLotteryType(code: LotteryTypeCode | null) {
    this.choices++;
    this.choseLotteryType = code;
    this.updateDrawFlags();
    if (code) this.startApiInterval();
    else this.dispose();
  }

  /** Moves the choice only; the running poll follows it from its next tick on. */
  setChoseGameType(record: GameTypeRecord | null) {
    this.choices++;
    this.choseGameType = record;
    if (record?.gameTypeCode) this.choseLotteryType = record.gameTypeCode;
  }

  setLotteryHistory(list: DrawRecord[] | null, code = this.choseLotteryType) {
    this.lotteryHistory = list;
    this.historyCode = code;
  }

  setChoseHistoryYear(year: string) {
    this.choseHistoryYear = year;
  }

  setOpenHistorySearch(open: boolean) {
    this.openHistorySearch = open;
  }

  setHistoryColorBallSortType(text: string) {
    this.historyColorBallSortType = text;
  }

  setLotteryOpenTime(calendar: DrawCalendar | null, code = this.choseLotteryType) {
    this.lotteryOpenTime = calendar;
    this.calendarCode = code;
  }

  setSaveWebSocketData(record: DrawRecord | null) {
    this.saveWebSocketData = record;
  }

  setChatRoomChoseLotteryType(code: LotteryTypeCode | null) {
    this.chatRoomChoseLotteryType = code;
  }

  setLotteryCreateData(list: GameTypeRecord[]) {
    this.lotteryCreateData = list;
  }

  setIsLotteryDrawing(flag: boolean) {
    this.isLotteryDrawing = flag;
  }

  setIsLotteryDrawingDetail(flag: boolean) {
    this.isLotteryDrawingDetail = flag;
  }

  findLotteryCreateData<K extends keyof GameTypeRecord>(key: K, value: GameTypeRecord[K] | null | undefined) {
    return this.lotteryCreateData?.find(record => record[key] === value);
  }

  /** The same, where ids arrive as numbers or as texts. */
  findGameByType(key: keyof GameTypeRecord, value: string | number | null | undefined) {
    return this.lotteryCreateData?.find(record => String(record[key]) === String(value));
  }

  /** (Re)starts the poll that follows a draw while it is being made. */
  startApiInterval() {
    this.dispose();
    this.timer = setInterval(() => void this.followDraw(), POLL_INTERVAL);
  }

  dispose() {
    clearInterval(this.timer);
    this.timer = undefined;
  }

  /** Whoever asks for the same draw meanwhile waits for the same answer: a change of lottery is heard in many places. */
  requestLotteryCurrentInfo(code: LotteryTypeCode) {
    if (this.asked?.code === code) return this.asked.answer;
    const asked = { code, answer: this.readCurrentInfo(code) };
    this.asked = asked;
    return asked.answer.finally(() => {
      if (this.asked === asked) this.asked = null;
    });
  }

  private async readCurrentInfo(code: LotteryTypeCode) {
    const isNewest = this.newestDraw();
    const outcome = await attempt(get(`${BASE_LOTTERY_KV_URL}/gr/${code}/issue/currentInfo`, undefined, draw));
    if (!outcome.ok || !outcome.data || !isNewest()) return outcome;
    const { openCode = [], ...rest } = outcome.data;
    this.setChoseLotteryData({ ...rest, openCode: openCode.map(withValidity) }, code);
    this.setChatRoomChoseLotteryType(code);
    return outcome;
  }

  async requestLotteryHistory(code: LotteryTypeCode, year: number | string) {
    const isNewest = this.newestHistory();
    this.awaitedHistoryCode = code;
    this.missedHistoryCode = null;
    const outcome = await attempt(get(`${KV_URL}/gr/${code}/history/${year}`, undefined, list(draw)));
    if (!isNewest()) return outcome;
    runInAction(() => {
      this.awaitedHistoryCode = null;
      if (!outcome.ok || !outcome.data) {
        this.missedHistoryCode = code;
        return;
      }
      this.choseHistoryYear = String(year);
      this.setLotteryHistory(outcome.data, code);
    });
    return outcome;
  }

  async requestLotteryOpenTime(code: LotteryTypeCode) {
    const isNewest = this.newestCalendar();
    const outcome = await askAt('kvTkLotteryOpenTime', code, 'openTime');
    if (outcome.ok && outcome.data && isNewest()) this.setLotteryOpenTime(outcome.data, code);
    return outcome;
  }

  async requestLotteryWithDate(
    code: LotteryTypeCode,
    year: number | string,
    issue: number | string,
    done?: RequestCallback<Partial<DrawRecord>>,
  ) {
    const outcome = await attempt(
      get(entryUrl('kvTkBaseRequestApi', 'gr', code, 'issue', year, issue), undefined, draw),
    );
    if (outcome.ok) done?.(true, outcome.data ?? {});
    else done?.(false, {});
    return outcome;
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
      this.setChoseGameType(chosen ?? null);
      if (chosen) this.setChoseLotteryType(chosen.gameTypeCode);
    });
    return outcome;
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
    if (info) done?.(true, info);
    else done?.(false, {});
    return info;
  }

  /** A room's switch to another lottery. It changes the choice of the whole app. */
  chatRoomReflashApis(code: LotteryTypeCode, manageSiteId: string) {
    this.chatRoomChoseLotteryType = code;
    if (!manageSiteId) return;
    SingletonStore.setKvTkAllList([]);
    void SingletonStore.requestKvTkData(manageSiteId, code);
    void SingletonStore.requestKvTkSerialList(manageSiteId, code);
    void SingletonStore.requestKvTkIssueList(code);
    this.setChoseGameType(this.findLotteryCreateData('gameTypeCode', code) ?? this.lotteryCreateData?.[0] ?? null);
  }

  /** Sets both flags for the chosen lottery and gives whether its draw runs. */
  private updateDrawFlags() {
    const code = this.choseLotteryType;
    const drawing = !!code && isInDrawWindow(code) === true;
    this.flagsCode = code;
    this.isLotteryDrawing = drawing && !!WATCHED_LOTTERIES[code];
    this.isLotteryDrawingDetail = drawing;
    return drawing;
  }

  private async followDraw() {
    const code = this.choseLotteryType;
    // The flags first: a slow answer must not keep the window open.
    if (!code || !this.updateDrawFlags() || this.isFetching) return;
    this.isFetching = true;
    // One that fails is no matter: the next tick asks again.
    const outcome = await askAt('liveLotteryIssueOpenRequest', code, 'issue/open');
    this.isFetching = false;
    const held = this.drawOf(code);
    const live = outcome.ok ? outcome.data : undefined;
    if (held && live?.openCode) runInAction(() => (this.choseLotteryData = merged(held, live, code)));
  }
}

const isDrawn = ({ value }: DrawBall) => Number(value) > 0;

function withValidity(ball: DrawBall) {
  const isValid = isDrawn(ball);
  return isValid ? { ...ball, isValid } : { ...ball, isValid, value: '--', color: 'black' as const };
}

/**
 * The live result over the held draw; what it leaves empty stays. On an evening without a draw the service tells the last
 * one as if it were to come: a number that is known of an issue stays, too.
 */
function merged(held: DrawRecord, live: DrawRecord, code: LotteryTypeCode): DrawRecord {
  const isSameIssue = getShortIssue(live.issue, code) === getShortIssue(held.issue, code);
  const known = isSameIssue ? held.openCode : [];
  return {
    ...held,
    openCode: live.openCode.map((ball, place) => (isDrawn(ball) ? ball : (known[place] ?? ball))),
    year: live.year || held.year,
    issue: live.issue || held.issue,
    openTime: live.openTime || held.openTime,
    nextTime: live.nextTime || held.nextTime,
    nextIssue: live.nextIssue || held.nextIssue,
  };
}

export const LotteryStore = new Lotteries();
