import { makeAutoObservable, runInAction } from 'mobx';

import type { IssueChoice } from '@/components/issues/issueChoice';
import { formatGalleryData } from '@/components/newspapers/galleryFields';
import { newest } from '@/lib/newest';
import {
  type IssueDetailRecord,
  type IssueEntry,
  type IssueYearGroup,
  type NewspaperIssueItem,
  type Outcome,
} from '@/lib/records';
import { ask } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';
import { tellFailure, UserStore } from '@/stores';

/** The newspaper issue that a screen shows, and those of the same year to which it can turn. */
export class ShownIssue {
  /** What is known of it by now. As long as it has no `issueId` it can't be liked, kept or talked about. */
  detail: IssueDetailRecord;
  /** The issue is being loaded, for the first time or again. */
  isAsking = true;
  /** Why there is nothing to show. */
  failure = '';
  /** The chosen issue could not be loaded, though it may exist. */
  isMissed = false;
  /** The issues of the opened year; undefined until they have loaded. */
  years: IssueYearGroup[] | undefined = undefined;
  hasMissedYears = false;

  /** How often the screen has turned to another issue. */
  turns = 0;
  private latest = newest();
  private stopAsking = () => {};

  constructor(
    private readonly targetId: string,
    card?: NewspaperIssueItem,
  ) {
    this.detail = knownFrom(card);
    makeAutoObservable<ShownIssue, 'latest' | 'targetId' | 'stopAsking'>(
      this,
      { latest: false, targetId: false, stopAsking: false },
      { autoBind: true, deep: false },
    );
  }

  /** The issue's id. Until its record has loaded, it is the id that the screen was opened with. */
  get id() {
    return this.detail.issueId || (this.turns ? '' : this.targetId);
  }

  /** Which issue it is. */
  get place(): IssueChoice {
    const { year = 0, issue = '' } = this.detail;
    return { year, issue };
  }

  /** Loads the current issue and returns whether that worked. If not, the old data stay. */
  async load(): Promise<boolean> {
    if (this.years && !this.detail.issueId) return this.choose(this.place);
    const isNewest = this.latest();
    this.isAsking = true;
    this.failure = '';
    const outcome = await findIssue(this.detail.issueId || this.targetId);
    if (!isNewest()) return true;
    const found = outcome.ok && outcome.data?.issueId ? outcome.data : undefined;
    runInAction(() => {
      this.isAsking = false;
      if (found) this.detail = found;
      else if (!this.detail.issueId) this.failure = whyMissing(outcome);
    });
    if (!found?.issueId) return false;
    this.askForRest(found.issueId);
    void UserStore.addViewhistoryActions('tk', '', found.issueId);
    return true;
  }

  /** Loads the counts and the list of issues. Each is retried until it succeeds or the screen closes. */
  private askForRest(issueId: string) {
    this.stopAsking();
    const stops = [() => this.loadStats(issueId), this.loadYears].map(ask => keepTrying(ask));
    this.stopAsking = () => stops.forEach(stop => stop());
  }

  /** The screen has closed. */
  close() {
    this.latest.drop();
    this.stopAsking();
  }

  /**
   * Switches to another issue of the newspaper. Until it has loaded, nothing of the old issue shows under the new
   * number.
   */
  async choose({ year, issue }: IssueChoice) {
    const isNewest = this.latest();
    this.turns++;
    const { newspaperCode, newspaperName, gameType, seriesCode } = this.detail;
    const place = { year: Number(year), issue, newspaperCode, gameType, seriesCode };
    this.detail = { ...place, newspaperName };
    this.isAsking = true;
    this.isMissed = false;
    const outcome = await ask('getDetailByIndexRequest', place);
    if (!isNewest()) return true;
    runInAction(() => {
      this.isAsking = false;
      this.isMissed = !outcome.ok;
      if (outcome.ok) this.detail = { ...this.detail, ...outcome.data };
    });
    tellFailure(outcome);
    return outcome.ok;
  }

  /** A comment was written about an issue, which may no longer be the one on show. */
  countComment(issueId?: string) {
    if (issueId !== this.detail.issueId) return;
    this.detail = { ...this.detail, replyCount: (Number(this.detail.replyCount) || 0) + 1 };
  }

  /** The issues to which the screen can turn. */
  async loadYears() {
    const { newspaperCode, year = 0 } = this.detail;
    this.hasMissedYears = false;
    const outcome = await ask('newspaperIssueListByNewspaperCode', { newspaperCode });
    runInAction(() => {
      if (outcome.ok) this.years = groupOfYear(outcome.data, year);
      else this.hasMissedYears = !this.years;
    });
    return outcome;
  }

  private async loadStats(issueId: string) {
    const outcome = await ask('gameTypeNewspaperIssueGetDetailStatsRequest', { issueId });
    const stats = outcome.ok ? outcome.data : undefined;
    if (stats && this.detail.issueId === issueId) runInAction(() => (this.detail = { ...this.detail, ...stats }));
    return outcome;
  }
}

/** Loads an issue. A closed one has no record, so the newspaper's latest issue is loaded instead. */
async function findIssue(issueId: string) {
  const outcome = await ask('gameTypeNewspaperIssueGetDetailByIdV1Request', { issueId, latestIssueIfClose: 0 });
  if (outcome.ok ? outcome.data?.issueId : !outcome.answered) return outcome;
  return ask('gameTypeNewspaperIssueGetDetailByIdV1Request', { issueId, latestIssueIfClose: 1 });
}

function whyMissing(outcome: Outcome<unknown>) {
  if (outcome.ok) return '找不到该期刊';
  return (!outcome.answered && outcome.failure.message) || '请求失败';
}

/** The issues of a year; without any, those of the first year that there is. */
function groupOfYear(years: Record<string, IssueEntry[]> = {}, wanted: number): IssueYearGroup[] {
  const year = years[wanted]?.length ? wanted : Math.min(...Object.keys(years).map(Number));
  const issues = years[year] ?? [];
  return issues.length ? [{ year, issues }] : [];
}

/** What a card says of its issue. */
function knownFrom(card: NewspaperIssueItem = {}): IssueDetailRecord {
  const { title, imgSrc, likeCount } = formatGalleryData(card);
  return {
    newspaperName: title ?? undefined,
    newspaperCode: card.newspaperCode,
    imgPath: imgSrc?.[0],
    totalLikeCount: likeCount ?? undefined,
    gameType: card.gameType,
    year: card.year,
    issue: card.issue,
  };
}
