/** Campaigns: the contests in which members earn the standing of an expert. */
import { getShortIssue } from '@/lib/texts';

import { business, forMembers, ok, pageOf, refuse } from '../calls';
import { lastAndNext, lotteryOf, lotteryOfType } from '../draws';
import type { Person } from '../people';
import {
  type Campaign,
  CAMPAIGN_PLAY,
  campaignOfId,
  campaignsOf,
  enter,
  entriesOf,
  type Entry,
  hitOf,
  stateOf,
} from '../seeds/campaigns';

type Paging = { page?: number; size?: number };
type Listing = Paging & { gameType?: number };
type Wanted = Paging & { bizId?: string };

const issueIn = ({ code }: Campaign, issue: number) => getShortIssue(issue, code);

/**
 * A campaign must have at least one draw, and its draws must be in order: the first and last give
 * the range of issues shown.
 */
const summary = (campaign: Campaign) => ({
  campaignId: campaign.id,
  campaignName: campaign.name,
  predictionTypeName: CAMPAIGN_PLAY.predictionTypeName,
  startIssue: issueIn(campaign, campaign.draws[0]!.issue),
  endIssue: issueIn(campaign, campaign.draws.at(-1)!.issue),
  isInProgress: stateOf(campaign, Date.now()),
});

/**
 * The draw that can be entered now: the lottery's next one, if it belongs to the campaign.
 * Otherwise the result is undefined, as when the campaign has ended.
 */
const openDraw = ({ code, draws }: Campaign) => {
  const { next } = lastAndNext(code, Date.now());
  return draws.find(({ issue }) => issue === next.issue);
};

/**
 * Without an open draw the default issue is undefined and matches no entry, so the answer is
 * false. People are compared as objects, not by id, so the caller must be the same object that the
 * entries hold.
 */
const hasEntered = (campaign: Campaign, caller?: Person, issue = openDraw(campaign)?.issue) =>
  entriesOf(campaign, Date.now()).some(({ person, draw }) => person === caller && draw.issue === issue);

/**
 * When no draw is open, the current issue falls back to the campaign's last one.
 */
const wholeRecord = (campaign: Campaign, caller?: Person) => ({
  ...summary(campaign),
  gameTypeLongName: lotteryOf(campaign.code)!.gameTypeLongName,
  currentIssue: issueIn(campaign, (openDraw(campaign) ?? campaign.draws.at(-1)!).issue),
  playTypeCode: CAMPAIGN_PLAY.playTypeCode,
  isParticipated: hasEntered(campaign, caller) ? 'y' : 'n',
});

const entryRow = (campaign: Campaign) => (entry: Entry) => ({
  predictId: entry.id,
  userId: entry.person.userId,
  nickname: entry.person.nickname,
  period: issueIn(campaign, entry.draw.issue),
  predict: entry.predict,
  isHit: hitOf(entry),
});

/**
 * One answer is shared by the handlers that look up a campaign by `bizId`, so none of them may
 * change it.
 */
const GONE = refuse('30001', '竞选活动不存在');

business('/biz/campaign/list', ({ gameType, ...paging }: Listing) =>
  pageOf(campaignsOf(lotteryOfType(gameType).gameTypeCode, Date.now()), paging, summary),
);

forMembers('/biz/campaign/getJoinCampaignWithUser', ({ gameType, ...paging }: Listing, user) => {
  // One moment serves for both the campaigns and their entries, so that a draw taking place in
  // between can't make them disagree.
  const now = Date.now();
  const joined = campaignsOf(lotteryOfType(gameType).gameTypeCode, now).filter(campaign =>
    entriesOf(campaign, now).some(({ person }) => person === user),
  );
  return pageOf(joined, paging, summary);
});

business('/biz/predict/listPlayTypeForCampaign', ({ bizId, ...paging }: Wanted, caller) => {
  const campaign = campaignOfId(bizId, Date.now());
  if (!campaign) return GONE;
  const page = pageOf(entriesOf(campaign, Date.now()), paging, entryRow(campaign));
  // The fields of the page are laid beside those of the campaign. They come last, so they would
  // win if both had a field of the same name.
  return ok({ ...wholeRecord(campaign, caller), ...(page.data as object) });
});

/** One row for everybody who took part: in how many issues, and how many of them were won. The best come first. */
business('/biz/predict/getPredictResult', ({ bizId, ...paging }: Wanted, caller) => {
  const now = Date.now();
  const campaign = campaignOfId(bizId, now);
  if (!campaign) return GONE;
  const entries = entriesOf(campaign, now);
  const results = [...new Set(entries.map(({ person }) => person))].map(person => {
    const own = entries.filter(entry => entry.person === person);
    // An entry whose draw has no result yet adds to the issues but not to the hits. Among people
    // with equal hits, the sort below puts those with more issues first: 4 of 9 goes before 4 of
    // 7.
    return { person, issues: own.length, hits: own.filter(entry => hitOf(entry) === 'y').length };
  });
  // The rows use the field names of `entryRow` with other meanings: `period` is the number of
  // issues and `predict` holds the number of hits. Five entries with two hits give '5' and ['2'].
  const page = pageOf(
    results.sort((a, b) => b.hits - a.hits || b.issues - a.issues),
    paging,
    ({ person, issues, hits }) => ({
      predictId: `${campaign.id}-${person.userId}`,
      userId: person.userId,
      nickname: person.nickname,
      period: String(issues),
      predict: [String(hits)],
    }),
  );
  return ok({ ...wholeRecord(campaign, caller), ...(page.data as object) });
});

forMembers('/biz/predict/listPlayTypeWithUserForCampaign', ({ bizId, ...paging }: Wanted, user) => {
  const campaign = campaignOfId(bizId, Date.now());
  if (!campaign) return GONE;
  const own = entriesOf(campaign, Date.now()).filter(({ person }) => person === user);
  return pageOf(own, paging, entryRow(campaign));
});

forMembers('/biz/predict/createPredict', ({ bizId, predict = [] }: { bizId?: string; predict?: string[] }, user) => {
  const campaign = campaignOfId(bizId, Date.now());
  if (!campaign) return GONE;
  // The open draw is settled before the picks are looked at, and the entry is booked on this same
  // draw. A campaign that exists but has no open draw gets a refusal of its own.
  const draw = openDraw(campaign);
  if (!draw) return refuse('30002', '竞选活动未在进行中');
  // This check keeps a member to one entry per issue, so it must come before `enter`.
  if (hasEntered(campaign, user)) return refuse('30003', '本期您已参与竞选');
  // If the play names no limits, exactly one pick is expected; if it names no options, every pick
  // is refused.
  const { minCount = 1, maxCount = 1, optionList = [] } = CAMPAIGN_PLAY;
  // The set reveals repeated picks: two equal ones leave a size of 1 against a length of 2. Each
  // pick must also be among the options.
  const isKnown = new Set(predict).size === predict.length && predict.every(pick => optionList.includes(pick));
  if (!isKnown || predict.length < minCount || predict.length > maxCount) return refuse('30004', '选择内容有误');
  enter(campaign, draw, user, predict);
  return ok();
});
