import { list, record, text } from '../read';

/** "y" running, "n" not begun, "e" over. */
export type CampaignState = 'y' | 'n' | 'e';

/** Whether a prediction hit: yes, no, or not drawn yet. */
export type HitFlag = 'y' | 'n' | 'i';

/** What one member picked for one issue; once the campaign is over, what became of all the member's picks. */
export type CampaignEntry = {
  predictId?: string;
  userId?: string;
  nickname?: string;
  /** The issue; in results, the issues that the member took part in. */
  period?: string;
  predict?: string[];
  isHit?: HitFlag;
};

/** A contest of predictions over some issues. Who wins it may become an expert of the market. */
export type CampaignRecord = {
  campaignId?: string;
  campaignName?: string;
  predictionTypeName?: string;
  startIssue?: string;
  endIssue?: string;
  isInProgress?: CampaignState;
  /** "n" as long as the user has not entered for the current issue. */
  isParticipated?: string;
  gameTypeLongName?: string;
  /** The issue that is open for entries. */
  currentIssue?: string;
  playTypeCode?: string;
  /** One page of entries, or of results. */
  list?: CampaignEntry[];
};

export const campaignEntry = record<CampaignEntry>({
  predictId: text,
  userId: text,
  nickname: text,
  period: text,
  predict: list(text),
});

export const campaign = record<CampaignRecord>({
  campaignId: text,
  campaignName: text,
  predictionTypeName: text,
  startIssue: text,
  endIssue: text,
  isParticipated: text,
  gameTypeLongName: text,
  currentIssue: text,
  playTypeCode: text,
  list: list(campaignEntry),
});
