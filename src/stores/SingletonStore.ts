import { makeAutoObservable, runInAction } from 'mobx';

import { newest } from '@/lib/newest';
import {
  complete,
  forumGroups,
  type IssueYearGroup,
  type LotteryBettingPost,
  type LotteryTypeCode,
  newspaperId,
  type NewspaperIssueItem,
  type NewspaperIssueSearchParams,
  type NewspaperSeries,
  type RequestCallback,
  type SiteRecord,
} from '@/lib/records';
import { holds } from '@/lib/texts';
import { entryUrl } from '@/services/apiTable';
import { ask, askAt } from '@/services/client';
import { http } from '@/services/http';
import { keepTrying } from '@/services/keepTrying';
import { siteIdentity } from '@/services/siteIdentity';
import { joinPages } from '@/ui/lists/Pager';

/** Reads the ids of a site's special forums: groups of forums, of which the last one listed counts. */
export async function lastForumId(url: string) {
  const groups = forumGroups(await http(url))?.data ?? [];
  return groups.flatMap(({ forumList = [] }) => forumList).at(-1)?.forumId;
}

/** The site's content lists: directories, the picture library of a lottery, and the newspaper search. */
class SiteContent {
  forumList: SiteRecord[] = [];
  kvTkRecommendList: NewspaperIssueItem[] = [];
  kvTkCurrentList: NewspaperIssueItem[] = [];
  kvTkAllList: NewspaperIssueItem[] = [];
  /** For which lottery the recommended newspapers were asked last, and whether there are any to show. */
  kvTkAllAnswer: { code: LotteryTypeCode; ok: boolean } | null = null;
  kvTkSerialList: NewspaperSeries[] = [];
  /** The issues of a lottery by year, the newest year first. */
  kvTkIssueList: IssueYearGroup[] = [];
  /** All pages of the current search; null before any search. */
  searchGameTypeNewspaperIssueList: NewspaperIssueItem[] | null = null;
  /** What the last page answered; the very object that its caller passed. */
  saveSearchGameTypeNewspaperIssueListParams: NewspaperIssueSearchParams = {};
  lotteryForumId = '';
  lotteryBettingList: LotteryBettingPost[] = [];
  showTaoLiaoTipView = true;

  /** Whose series and issues these are. */
  private serialsCode: LotteryTypeCode | undefined = undefined;
  private issuesCode: LotteryTypeCode | undefined = undefined;
  private stopAsking = () => {};
  private newestRecommended = newest();
  private newestSerials = newest();
  private newestIssues = newest();
  private newestBetting = newest();
  private newestSearch = newest();

  constructor() {
    makeAutoObservable<SiteContent, 'stopAsking'>(this, { stopAsking: false }, { autoBind: true, deep: false });
  }

  get selectedForumList() {
    return this.forumList.filter(site => site.isSelected === 'y');
  }
  get hotForumList() {
    return this.forumList.filter(site => site.isHot === 'y');
  }
  get recommendedForumList() {
    return this.forumList.filter(site => site.isRecommended === 'y');
  }

  setForumList(list: SiteRecord[]) {
    this.forumList = list;
  }

  /** Replaces the list. `kvTkAllAnswer` tells its lottery only after the next answer. */
  setKvTkAllList(list: NewspaperIssueItem[]) {
    this.kvTkAllList = list;
    this.kvTkAllAnswer = null;
  }

  setKvTkRecommendList(list: NewspaperIssueItem[]) {
    if (!list.length) return;
    this.kvTkRecommendList = list;
    this.kvTkAllList = [...list];
  }

  setKvTkCurrentList(list: NewspaperIssueItem[]) {
    if (list.length) this.kvTkCurrentList = list;
  }

  setSearchGameTypeNewspaperIssueList(list: NewspaperIssueItem[] | null) {
    this.searchGameTypeNewspaperIssueList = list;
  }

  setSaveSearchGameTypeNewspaperIssueListParams(params: NewspaperIssueSearchParams) {
    this.saveSearchGameTypeNewspaperIssueListParams = params;
  }

  setShowTaoLiaoTipView(show: boolean) {
    this.showTaoLiaoTipView = show;
  }

  async requestBBSSiteList(done?: (ok: boolean) => void) {
    const outcome = await askAt('bbsSiteListRequest', siteIdentity.manageSiteId);
    const sites = (outcome.ok && outcome.data) || [];
    if (sites.length) this.setForumList(sites);
    done?.(sites.length > 0);
    return outcome;
  }

  /** The directory's entries that serve a lottery, as copies. */
  getLotteryForumList(code: LotteryTypeCode, gameType: number) {
    return this.forumList.filter(site => holds(site.focusGameType, gameType)).map(site => ({ ...site }));
  }

  /** Returns whether there was an answer. */
  async requestLotteryForumId() {
    try {
      const id = await lastForumId(entryUrl('lotteryForumListRequest', siteIdentity.manageSiteId, 'lottery', 'detail'));
      runInAction(() => (this.lotteryForumId = id ?? this.lotteryForumId));
      return true;
    } catch (error) {
      console.error('requestLotteryForumId error:', error);
      return false;
    }
  }

  /** The lottery forum's posts for one lottery, the newest draw first. */
  async requestLotteryBettingList(gameTypeName: LotteryTypeCode) {
    const isNewest = this.newestBetting();
    // The start may have missed it.
    if (!this.lotteryForumId) await this.requestLotteryForumId();
    const { manageSiteId } = siteIdentity;
    const outcome = await askAt('lotteryBettingListRequest', manageSiteId, 'forum', this.lotteryForumId);
    const posts = outcome.ok && outcome.data;
    if (posts && isNewest()) {
      runInAction(() => {
        this.lotteryBettingList = posts
          .filter(post => post.gameTypeName === gameTypeName && post.postContent !== '')
          .sort((a, b) => Number(b.postYear) - Number(a.postYear) || Number(b.postIssue) - Number(a.postIssue));
      });
    }
    return outcome;
  }

  /** The recommended newspapers of a lottery. */
  async requestKvTkData(manageSiteId: string, code: LotteryTypeCode, done?: RequestCallback<NewspaperIssueItem[]>) {
    const isNewest = this.newestRecommended();
    const outcome = await this.recommended(manageSiteId, code);
    const list = outcome.ok ? (outcome.data?.issueList ?? []) : undefined;
    if (isNewest()) {
      runInAction(() => {
        const { kvTkAllAnswer: before } = this;
        this.kvTkAllAnswer = { code, ok: !!list || (before?.code === code && before.ok) };
        if (list?.length) this.kvTkRecommendList = list;
        if (list) this.kvTkAllList = [...list];
      });
    }
    complete(done, !!list?.length, list ?? []);
    return outcome;
  }

  /** The same list for a strip of its own; the store's lists stay as they are. */
  async requestKvTkRecommend(
    manageSiteId: string,
    code: LotteryTypeCode,
    done?: RequestCallback<NewspaperIssueItem[]>,
  ) {
    const outcome = await this.recommended(manageSiteId, code);
    const list = outcome.ok ? (outcome.data?.issueList ?? []) : undefined;
    if (list) complete(done, list.length > 0, list);
    return outcome;
  }

  /**
   * Loads the picture library of another lottery: its recommended newspapers, series and issues. Each is retried until
   * it has loaded or the lottery changes again. `done` gets every result for the recommended.
   */
  requestLibrary(manageSiteId: string, code: LotteryTypeCode, done?: RequestCallback<NewspaperIssueItem[]>) {
    if (this.kvTkAllAnswer?.code !== code) this.setKvTkAllList([]);
    this.stopAsking();
    const stops = [
      () => this.requestKvTkData(manageSiteId, code, done),
      () => this.requestKvTkSerialList(manageSiteId, code),
      () => this.requestKvTkIssueList(code),
    ].map(ask => keepTrying(ask));
    this.stopAsking = () => stops.forEach(stop => stop());
  }

  /** Another lottery's series are removed at once, since they would find nothing. */
  async requestKvTkSerialList(manageSiteId: string, code: LotteryTypeCode) {
    const isNewest = this.newestSerials();
    if (code !== this.serialsCode) this.kvTkSerialList = [];
    this.serialsCode = code;
    const outcome = await askAt('kvTkSerialListRequest', manageSiteId, code, 'serialList');
    if (outcome.ok && isNewest()) runInAction(() => (this.kvTkSerialList = outcome.data ?? []));
    return outcome;
  }

  async requestKvTkIssueList(code: LotteryTypeCode) {
    const isNewest = this.newestIssues();
    if (code !== this.issuesCode) this.kvTkIssueList = [];
    this.issuesCode = code;
    const outcome = await askAt('kvTkIssueListRequest', code, 'issueList');
    if (outcome.ok && isNewest()) {
      runInAction(() => (this.kvTkIssueList = [...(outcome.data ?? [])].sort((a, b) => b.year - a.year)));
    }
    return outcome;
  }

  getKvTkIssueListByYear(year: number) {
    return this.kvTkIssueList.find(group => group.year === year)?.issues ?? [];
  }

  /**
   * Asks for one page of a search, and only the newest question counts. A page that is refused or fails changes nothing,
   * so it can be asked for again.
   */
  async requestSearchGameTypeNewspaperIssueList(params: NewspaperIssueSearchParams) {
    const isNewest = this.newestSearch();
    const outcome = await ask('gameTypeNewspaperIssueListRequest', params);
    if (!outcome.ok || !isNewest()) return outcome;
    const rows = outcome.data?.list ?? [];
    runInAction(() => {
      this.saveSearchGameTypeNewspaperIssueListParams = params;
      if (Number(params.page) === 1) this.searchGameTypeNewspaperIssueList = rows;
      else if (this.searchGameTypeNewspaperIssueList) {
        this.searchGameTypeNewspaperIssueList = joinPages(this.searchGameTypeNewspaperIssueList, rows, newspaperId);
      }
    });
    return outcome;
  }

  private recommended(manageSiteId: string, code: LotteryTypeCode) {
    return askAt('kvTkRecommendListRequest', manageSiteId, 'issue', code, 'recommend');
  }
}

export const SingletonStore = new SiteContent();
