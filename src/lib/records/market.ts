import { list, number, type Reader, record, text, textOrNumber } from '../read';
import type { Count } from './forums';
import type { YesNoFlag } from './reply';

/** Whether a prediction hit; "i" until the draw. */
export type HitFlag = YesNoFlag | 'i';

/** A prediction that an expert sells. Which of the names for one thing a row uses depends on its list. */
export type PredictionRecord = {
  /** Its id; on an expert's page `predictionId`. */
  predictId?: string;
  predictionId?: string;
  /** The seller; in the list of the user's own sales, the row's user. */
  userId?: string;
  saleUserId?: string;
  nickname?: string;
  avatar?: string;
  /** On an expert's page `title`. */
  predictTitle?: string;
  title?: string;
  playTypeName?: string;
  playTypeSubName?: string;
  gameName?: string;
  /** On a newspaper issue: the issue, the name of the type, what was picked, and when. */
  bizId?: string;
  predictionTypeName?: string;
  predict?: string[];
  createTime?: Count;
  /** What it costs, in points. */
  point?: Count;
  /** The signed-in user has bought it, or has published it. */
  hasPay?: YesNoFlag;
  isSelf?: YesNoFlag;
  /** False once its issue has been drawn. */
  isCurrent?: boolean;
  isHit?: HitFlag;
  openDate?: string;
  /** How often it was opened. */
  saleCount?: Count;
  /** How often in a row the seller has been right. */
  recentContinueWinCount?: Count;
};

export const prediction = record<PredictionRecord>({
  predictId: text,
  predictionId: text,
  userId: text,
  saleUserId: text,
  nickname: text,
  avatar: text,
  predictTitle: text,
  title: text,
  playTypeName: text,
  playTypeSubName: text,
  gameName: text,
  bizId: text,
  predictionTypeName: text,
  predict: list(text),
  createTime: textOrNumber,
  point: textOrNumber,
  openDate: text,
  saleCount: textOrNumber,
  recentContinueWinCount: textOrNumber,
});

/** What can be predicted: a type of play, or one of its kinds. */
export type PlayTypeNode = {
  predictionTypeName?: string;
  playTypeCode?: string;
  /** How many values a prediction holds, and the fewest where a range is allowed. */
  maxCount?: number;
  minCount?: number;
  /** The lowest and the highest price that a seller may ask. */
  minScore?: number;
  maxScore?: number;
  /** The values to pick from. */
  optionList?: string[];
  isRecommend?: YesNoFlag;
  children?: PlayTypeNode[];
};

export const playType: Reader<PlayTypeNode> = record<PlayTypeNode>({
  predictionTypeName: text,
  playTypeCode: text,
  maxCount: number,
  minCount: number,
  minScore: number,
  maxScore: number,
  optionList: list(text),
  children: value => list(playType)(value),
});

/**
 * A purchase. A guaranteed one costs the price times the guarantee multiple, and is paid back when the prediction
 * misses.
 */
export type BuyPredictionRequest = { predictionId: string; guaranteed: YesNoFlag };

/** A prediction that the user has bought. */
export type PurchaseRecord = {
  id?: string;
  /** The buyer. */
  userId?: string;
  saleUserId?: string;
  saleAvatar?: string;
  saleNickname?: string;
  guaranteed?: YesNoFlag;
  /** What was paid. */
  point?: Count;
  /** "1" for a purchase that stands. */
  payStatus?: string;
  payStatusName?: string;
  createTime?: Count;
  predictionId?: string;
};

export const purchase = record<PurchaseRecord>({
  id: text,
  userId: text,
  saleUserId: text,
  saleAvatar: text,
  saleNickname: text,
  point: textOrNumber,
  payStatus: text,
  payStatusName: text,
  createTime: textOrNumber,
  predictionId: text,
});

/** The user's part in the market, and how much is on its boards. */
export type PlatformSwitchInfo = {
  /** 2 for an expert. */
  talent?: number;
  sixKingCount?: number;
  winnStreakRankingCount?: number;
  pastChampionsCount?: number;
  expertStatisticsCount?: number;
};

export const platformSwitchInfo = record<PlatformSwitchInfo>({
  talent: number,
  sixKingCount: number,
  winnStreakRankingCount: number,
  pastChampionsCount: number,
  expertStatisticsCount: number,
});

type NewPrediction = { fromIp: string; playTypeCode: string; predict: string[] };

/** A new prediction: for sale, for a campaign, or on a newspaper. */
export type CreatePredictionRequest =
  | (NewPrediction & { bizFlag: 'r'; gameType?: number; predictTitle: string; predictScore: string })
  | (NewPrediction & { bizFlag: 'p'; bizId: Count })
  | (NewPrediction & { bizFlag: 't'; bizId: Count; playTypeCheckNumberCode: number | string; playTypeSubCode: string });

/** An expert's record in one type of play, with what is on sale in it now. */
export type CurrentSenseGroup = {
  gameName?: string;
  continueWin?: Count;
  total?: Count;
  win?: Count;
  lose?: Count;
  victoryRate?: Count;
  senseList?: PredictionRecord[];
};

export const currentSense = record<CurrentSenseGroup>({
  gameName: text,
  continueWin: textOrNumber,
  total: textOrNumber,
  win: textOrNumber,
  lose: textOrNumber,
  victoryRate: textOrNumber,
  senseList: list(prediction),
});

/** What a prediction says, for those who may read it, and what came of it. */
export type PredictionDetail = {
  predictTitle?: string;
  period?: Count;
  /** When it was published. */
  createTime?: Count;
  openDate?: string;
  /** What was picked, in the order of picking. Whatever counts as true is a hit. */
  predictIsHit?: { value?: string; isHit?: unknown }[];
  /** The numbers drawn, the special one last; none before the draw. */
  numsInfo?: DrawnNumber[];
  // Of a prediction for a newspaper issue
  userId?: string;
  year?: number;
  issue?: string;
  playTypeName?: string;
  playTypeSubName?: string;
  gameType?: number;
  issueDTO?: { imgPath?: string; isHot?: YesNoFlag };
};

export type DrawnNumber = { num?: string; shengxiao?: string; size?: string; oddEven?: string };

export const predictionDetail = record<PredictionDetail>({
  predictTitle: text,
  period: textOrNumber,
  createTime: textOrNumber,
  openDate: text,
  predictIsHit: list(record({ value: text })),
  numsInfo: list(record<DrawnNumber>({ num: text, shengxiao: text, size: text, oddEven: text })),
  userId: text,
  year: number,
  issue: text,
  playTypeName: text,
  playTypeSubName: text,
  gameType: number,
  issueDTO: record({ imgPath: text }),
});

/** An expert's place on a board. */
export type ExpertRankEntry = {
  userId?: string;
  sortNo?: Count;
  avatar?: string;
  nickname?: string;
  predictionTypeName?: string;
  total?: Count;
  winTotal?: Count;
  failTotal?: Count;
  longestWinStreak?: Count;
  winRate?: Count;
};

export const expertRank = record<ExpertRankEntry>({
  userId: text,
  sortNo: textOrNumber,
  avatar: text,
  nickname: text,
  predictionTypeName: text,
  total: textOrNumber,
  winTotal: textOrNumber,
  failTotal: textOrNumber,
  longestWinStreak: textOrNumber,
  winRate: textOrNumber,
});

/** How many experts have picked each value for one issue. */
export type ExpertStatisticsPeriod = {
  period?: string;
  periodName?: string;
  totalUserCount?: Count;
  list?: { value?: string; userCount?: Count; isHit?: HitFlag }[];
};

export const expertStatistics = record<ExpertStatisticsPeriod>({
  period: text,
  periodName: text,
  totalUserCount: textOrNumber,
  list: list(record({ value: text, userCount: textOrNumber })),
});

/** A contest is running, has not started, or is over. */
export type CampaignState = YesNoFlag | 'e';

/** What somebody has entered into a campaign for one issue, or what came of it. */
export type CampaignEntry = {
  predictId?: string;
  userId?: string;
  nickname?: string;
  period?: string;
  predict?: string[];
  isHit?: HitFlag;
};

export const campaignEntry = record<CampaignEntry>({
  predictId: text,
  userId: text,
  nickname: text,
  period: text,
  predict: list(text),
});

/** A contest in which people earn the standing of an expert. */
export type CampaignRecord = {
  /** It goes back as it came. */
  campaignId?: string | number;
  campaignName?: string;
  predictionTypeName?: string;
  startIssue?: string;
  endIssue?: string;
  isInProgress?: CampaignState;
  /** "n" while the user has not entered. */
  isParticipated?: string;
  gameTypeLongName?: string;
  currentIssue?: string;
  playTypeCode?: string;
  list?: CampaignEntry[];
};

export const campaign = record<CampaignRecord>({
  campaignId: textOrNumber,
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
