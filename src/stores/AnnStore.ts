import { makeAutoObservable, runInAction } from 'mobx';

import { newest } from '@/lib/newest';
import type { AdRecord, AnnouncementRecord, Failure, LotteryTypeCode, PagedList } from '@/lib/records';
import { holds } from '@/lib/texts';
import { localDate, readTime } from '@/lib/times';
import { entryUrl } from '@/services/apiTable';
import { get, getKvListByKeys, request } from '@/services/client';
import { siteIdentity } from '@/services/siteIdentity';
import { load } from '@/services/storage';
import { loadViewMarks, type ViewMark } from '@/services/viewMarks';

import { attempt } from './attempt';
import { UserStore } from './UserStore';

type Test = (record: AnnouncementRecord) => boolean;

/** The site's announcements and the adverts of the chosen lottery. */
class Announcements {
  /** Everything, for the marquee. */
  marqueeAnnouncementList: AnnouncementRecord[] = [];
  /** What the popup may show now. */
  allAnnouncementList: AnnouncementRecord[] = [];
  filteredAdsByGameType: AdRecord[] = [];
  private newestAds = newest();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  setAllAnnouncementList(list: AnnouncementRecord[]) {
    this.allAnnouncementList = list;
  }

  setMarqueeAnnouncementList(list: AnnouncementRecord[]) {
    this.marqueeAnnouncementList = list;
  }

  setFilteredAdsByGameType(list: AdRecord[]) {
    this.filteredAdsByGameType = list;
  }

  async requestAdListApiListByGameType(gameTypeCode: LotteryTypeCode) {
    const isNewest = this.newestAds();
    const outcome = await attempt(() => get<AdRecord[]>(entryUrl('AdsApiRequestByGameType', gameTypeCode)));
    const adverts = outcome.ok && Array.isArray(outcome.data) ? outcome.data.filter(isShown).sort(bySort(0)) : [];
    if (isNewest()) this.setFilteredAdsByGameType(adverts);
    return adverts;
  }

  /** The announcements of one area of the app, for its own marquee. */
  async getAnnouncementRequest(
    params: { page: number; size: number; announcementScope: string },
    done?: (ok: boolean, payload: PagedList<AnnouncementRecord> | string | Failure | undefined) => void,
  ) {
    const outcome = await attempt(() => request<PagedList<AnnouncementRecord>>('announcementRequest', params));
    if (outcome.ok) done?.(true, outcome.data ?? {});
    else done?.(false, outcome.answered ? outcome.failure.errMessage : outcome.failure);
  }

  async requestKvAll() {
    const { manageSiteId, websiteId, domain } = siteIdentity;
    const places = ['global', 'team', `website/${websiteId}`, `domain/${domain}`];
    const entries = await getKvListByKeys(places.map(place => `${manageSiteId}/ann/${place}`));
    if (!entries) return;

    const announcements = Object.entries(entries)
      .flatMap(([key, entry]) => recordsOf(entry).filter(key.endsWith('ann/team') ? isForUsersTeam : () => true))
      .filter(record => record.announcementId != null)
      .sort(bySort(Infinity));
    this.setMarqueeAnnouncementList(announcements);
    const shown = await this.filter(announcements);
    runInAction(() => (this.allAnnouncementList = shown));
  }

  /** Which of them the popup may show now. */
  async filter(list: AnnouncementRecord[], extraTest?: Test) {
    if (!list.length) return [];
    const marks = await loadViewMarks();
    if ((await load('annViewNoShowTime')) === localDate(new Date())) return [];
    return list.filter(record => this.baseFilter(record, extraTest, marks));
  }

  baseFilter(record: AnnouncementRecord, extraTest: Test | undefined, marks: ViewMark[]) {
    const now = Date.now();
    const targets = record.anTargets ?? [];
    const mark = marks.find(({ announcementId }) => announcementId === record.announcementId);
    const start = mark ? mark.timestamp : readTime(record.startTime);
    return (
      (extraTest?.(record) ?? true) &&
      record.anStatus === 'y' &&
      (targets.length === 0 || targets.includes('a') || targets.includes('g')) &&
      start < now &&
      now < readTime(record.endTime)
    );
  }
}

const bySort = (missing: number) => (a: { sort?: number }, b: { sort?: number }) => {
  const [first, second] = [a.sort ?? missing, b.sort ?? missing];
  return first === second ? 0 : first - second;
};

function isShown({ isDelete, status, startTime, endTime }: AdRecord) {
  const now = Date.now();
  return isDelete !== 'y' && status !== 'n' && readTime(startTime) <= now && now <= readTime(endTime);
}

function recordsOf(entry: unknown): AnnouncementRecord[] {
  const data = (entry as { data?: unknown } | null)?.data;
  return data && typeof data === 'object' ? Object.values(data).filter(Boolean) : [];
}

const isForUsersTeam: Test = ({ anTeamUserId }) =>
  UserStore.isLogin && anTeamUserId != null && holds(UserStore.userInfo.userPath, anTeamUserId);

export const AnnStore = new Announcements();
