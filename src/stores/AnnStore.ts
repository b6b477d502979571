import { makeAutoObservable, reaction, runInAction } from 'mobx';

import { newest } from '@/lib/newest';
import { record, values } from '@/lib/read';
import {
  type AdRecord,
  announcement,
  type AnnouncementRecord,
  type Failure,
  type LotteryTypeCode,
  type Outcome,
  type PagedList,
  type RequestCallback,
  unanswered,
} from '@/lib/records';
import { holds } from '@/lib/texts';
import { localDate, readTime } from '@/lib/times';
import { ask, askAt, getKvListByKeys } from '@/services/client';
import { siteIdentity } from '@/services/siteIdentity';
import { load } from '@/services/storage';
import { keepMarksOf, loadViewMarks, type ViewMark } from '@/services/viewMarks';

import { UserStore } from './UserStore';

type Test = (record: AnnouncementRecord) => boolean;

/** The site's announcements and the adverts of the chosen lottery. */
class Announcements {
  /** Everything, for the marquee. */
  marqueeAnnouncementList: AnnouncementRecord[] = [];
  /** What the popup may show now. */
  allAnnouncementList: AnnouncementRecord[] = [];
  filteredAdsByGameType: AdRecord[] = [];
  /** The lottery whose adverts are held; none after a failure. */
  private advertsCode: LotteryTypeCode | null = null;
  /** All that the site has, by the key under which it is kept; nothing until it has been read. */
  private entries: Record<string, AnnouncementEntry> | null = null;
  private newestAds = newest();
  private newestChoice = newest();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
    // Team announcements depend on who is signed in.
    reaction(
      () => `${UserStore.isLogin} ${UserStore.userInfo.userPath}`,
      () => void this.chooseForSession(),
    );
  }

  /** Whether an empty list means that there are no announcements. */
  get knowsAnnouncements() {
    return !!this.entries;
  }

  /** Whether the adverts of a lottery are known, be it that it has none. */
  hasAdvertsOf(code: LotteryTypeCode) {
    return code === this.advertsCode;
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
    const outcome = await askAt('AdsApiRequestByGameType', gameTypeCode);
    const adverts = ((outcome.ok && outcome.data) || []).filter(isShown).sort(bySort(0));
    // When a lottery's adverts fail to load again, those that are held stay.
    const staysAsItIs = !outcome.ok && this.hasAdvertsOf(gameTypeCode);
    if (isNewest() && !staysAsItIs) {
      runInAction(() => {
        this.advertsCode = outcome.ok ? gameTypeCode : null;
        this.filteredAdsByGameType = adverts;
      });
    }
    return adverts;
  }

  /** The announcements of one area of the app, for its own marquee. */
  async getAnnouncementRequest(
    params: { page: number; size: number; announcementScope: string },
    done?: RequestCallback<PagedList<AnnouncementRecord>, string | Failure | undefined>,
  ) {
    const outcome = await ask('announcementRequest', params);
    if (outcome.ok) done?.(true, outcome.data ?? {});
    else done?.(false, outcome.answered ? outcome.failure.errMessage : outcome.failure);
    return outcome;
  }

  async requestKvAll(): Promise<Outcome<undefined>> {
    const { manageSiteId, websiteId, domain } = siteIdentity;
    if (!manageSiteId) return unanswered();
    const places = ['global', 'team', `website/${websiteId}`, `domain/${domain}`];
    const entries = await getKvListByKeys(
      places.map(place => `${manageSiteId}/ann/${place}`),
      announcements,
    );
    if (!entries) return unanswered();
    runInAction(() => (this.entries = entries));
    void keepMarksOf(Object.values(entries).flatMap(({ data = [] }) => data));
    await this.chooseForSession();
    return { ok: true, data: undefined };
  }

  /** Selects the announcements for the current user. */
  private async chooseForSession() {
    const isNewest = this.newestChoice();
    const all = Object.entries(this.entries ?? {})
      .flatMap(([key, { data = [] }]) => data.filter(key.endsWith('ann/team') ? isForUsersTeam : () => true))
      .filter(record => record.announcementId != null)
      .sort(bySort(Infinity));
    this.setMarqueeAnnouncementList(all);
    const shown = await this.filter(all);
    if (isNewest()) this.setAllAnnouncementList(shown);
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
  return (
    isDelete !== 'y' && status !== 'n' && readTime(startTime, 'beijing') <= now && now <= readTime(endTime, 'beijing')
  );
}

/** What is kept under one key: a list, or a record of announcements. */
type AnnouncementEntry = { data?: AnnouncementRecord[] };
const announcements = record<AnnouncementEntry>({ data: values(announcement) });

const isForUsersTeam: Test = ({ anTeamUserId }) =>
  UserStore.isLogin && anTeamUserId != null && holds(UserStore.userInfo.userPath, anTeamUserId);

export const AnnStore = new Announcements();
