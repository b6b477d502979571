import { makeAutoObservable, runInAction } from 'mobx';

import type {
  ApiReply,
  IssueYearGroup,
  LotteryBettingPost,
  LotteryTypeCode,
  NewspaperIssueItem,
  NewspaperIssueSearchParams,
  NewspaperSeries,
  PagedList,
  RequestCallback,
  SiteRecord,
} from '@/lib/records';
import { newest } from '@/lib/newest';
import { holds } from '@/lib/texts';
import { entryUrl } from '@/services/apiTable';
import { get, request } from '@/services/client';
import { http } from '@/services/http';
import { siteIdentity } from '@/services/siteIdentity';

type ForumGroups = { data?: { forumList?: { forumId?: string }[] }[] };

/** Reads the ids of a site's special forums: groups of forums, of which the last one listed counts. */
export async function lastForumId(url: string) {
  const body = (await http(url)) as ForumGroups;
  return body.data?.flatMap(group => group.forumList ?? []).at(-1)?.forumId;
}

/** The years of a lottery, as a list or by any key; what has no issues is no year. */
export const issueYears = (data?: Record<string, IssueYearGroup>) =>
  Object.values(data ?? {}).filter(group => Array.isArray(group?.issues));

/** The site's content lists: directories, the picture library of a lottery, and the newspaper search. */
class SiteContent {
  forumList: SiteRecord[] = [];
  kvTkRecommendList: NewspaperIssueItem[] = [];
  kvTkCurrentList: NewspaperIssueItem[] = [];
  kvTkAllList: NewspaperIssueItem[] = [];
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

  private newestRecommended = newest();
  private newestSerials = newest();
  private newestIssues = newest();
  private newestBetting = newest();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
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

  setKvTkAllList(list: NewspaperIssueItem[]) {
    this.kvTkAllList = list;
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
    await this.read<SiteRecord[]>(entryUrl('bbsSiteListRequest', siteIdentity.manageSiteId), ({ data }) => {
      const filled = Array.isArray(data) && data.length > 0;
      if (filled) this.forumList = data;
      done?.(filled);
    });
  }

  /** The directory's entries that serve a lottery, as copies. */
  getLotteryForumList(code: LotteryTypeCode, gameType: number) {
    return this.forumList.filter(site => holds(site.focusGameType, gameType)).map(site => ({ ...site }));
  }

  async requestLotteryForumId() {
    try {
      const id = await lastForumId(entryUrl('lotteryForumListRequest', siteIdentity.manageSiteId, 'lottery/detail'));
      runInAction(() => (this.lotteryForumId = id ?? this.lotteryForumId));
    } catch (error) {
      console.error('requestLotteryForumId error:', error);
    }
  }

  /** The lottery forum's posts for one lottery, the newest draw first. */
  async requestLotteryBettingList(gameTypeName: LotteryTypeCode) {
    const isNewest = this.newestBetting();
    // The start may have missed it.
    if (!this.lotteryForumId) await this.requestLotteryForumId();
    const url = entryUrl('lotteryBettingListRequest', siteIdentity.manageSiteId, 'forum', this.lotteryForumId);
    await this.read<LotteryBettingPost[]>(url, ({ data }) => {
      if (!isNewest() || !Array.isArray(data)) return;
      this.lotteryBettingList = data
        .filter(post => post.gameTypeName === gameTypeName && post.postContent !== '')
        .sort((a, b) => Number(b.postYear) - Number(a.postYear) || Number(b.postIssue) - Number(a.postIssue));
    });
  }

  /** The recommended newspapers of a lottery. */
  async requestKvTkData(manageSiteId: string, code: LotteryTypeCode, done?: RequestCallback<NewspaperIssueItem[]>) {
    const isNewest = this.newestRecommended();
    const list = await this.recommended(manageSiteId, code);
    if (list && isNewest()) {
      runInAction(() => {
        if (list.length) this.kvTkRecommendList = list;
        this.kvTkAllList = [...list];
      });
    }
    if (list?.length) done?.(true, list);
    else done?.(false, []);
  }

  /** The same list for a strip of its own; the store's lists stay as they are. */
  async requestKvTkRecommend(
    manageSiteId: string,
    code: LotteryTypeCode,
    done?: RequestCallback<NewspaperIssueItem[]>,
  ) {
    const list = await this.recommended(manageSiteId, code);
    if (list?.length) done?.(true, list);
    else if (list) done?.(false, []);
  }

  async requestKvTkSerialList(manageSiteId: string, code: LotteryTypeCode) {
    const isNewest = this.newestSerials();
    await this.read<NewspaperSeries[]>(
      entryUrl('kvTkSerialListRequest', manageSiteId, code, 'serialList'),
      ({ data }) => {
        if (isNewest()) this.kvTkSerialList = Array.isArray(data) ? data : [];
      },
    );
  }

  async requestKvTkIssueList(code: LotteryTypeCode) {
    const isNewest = this.newestIssues();
    await this.read<Record<string, IssueYearGroup>>(entryUrl('kvTkIssueListRequest', code, 'issueList'), ({ data }) => {
      if (isNewest()) this.kvTkIssueList = issueYears(data).sort((a, b) => b.year - a.year);
    });
  }

  getKvTkIssueListByYear(year: number) {
    return this.kvTkIssueList.find(group => group.year === year)?.issues ?? [];
  }

  /** Asks for one page of a search. A page that is refused or fails changes nothing, so it can be asked for again. */
  async requestSearchGameTypeNewspaperIssueList(params: NewspaperIssueSearchParams) {
    try {
      const reply = await request<PagedList<NewspaperIssueItem>>('gameTypeNewspaperIssueListRequest', params);
      if (!reply.success) return;
      const rows = reply.data?.list ?? [];
      runInAction(() => {
        this.saveSearchGameTypeNewspaperIssueListParams = params;
        if (Number(params.page) === 1) this.searchGameTypeNewspaperIssueList = rows;
        else if (this.searchGameTypeNewspaperIssueList) {
          this.searchGameTypeNewspaperIssueList = [...this.searchGameTypeNewspaperIssueList, ...rows];
        }
      });
    } catch (error) {
      console.error('requestSearchGameTypeNewspaperIssueList error:', error);
    }
  }

  private async recommended(manageSiteId: string, code: LotteryTypeCode) {
    let list: NewspaperIssueItem[] | undefined;
    const url = entryUrl('kvTkRecommendListRequest', manageSiteId, 'issue', code, 'recommend');
    await this.read<{ issueList?: NewspaperIssueItem[] }>(url, ({ data }) => {
      list = Array.isArray(data?.issueList) ? data.issueList : [];
    });
    return list;
  }

  private async read<T>(url: string, take: (reply: ApiReply<T>) => void) {
    try {
      const reply = await get<T>(url);
      runInAction(() => take(reply));
    } catch (error) {
      console.error('A content list could not be read:', error);
    }
  }
}

export const SingletonStore = new SiteContent();
