import { list, number, record, text, textOrNumber } from '../read';
import { medal, type MedalRecord } from './users';

/** How many people have joined through the user, in one of the two groups that the service keeps. */
export type CustomerCountInfo = { dailyCnt?: number; totalCnt?: number };

export const customerCounts = record<CustomerCountInfo>({ dailyCnt: number, totalCnt: number });

/** Somebody who has joined through the user. */
export type CustomerRecord = {
  userId: string;
  nickname?: string;
  avatar?: string;
  /** How many people the customer has invited. */
  cnt?: string;
  bindDate?: string;
};

export const customer = record<CustomerRecord>(
  { userId: text, nickname: text, avatar: text, cnt: text, bindDate: text },
  'userId',
);

export type MedalGroup = { type?: string; list?: MedalRecord[] };
export type MedalPage = {
  platformGroups?: MedalGroup[];
  /** What the user has, the latest last. */
  myAll?: MedalRecord[];
};

export const medalPage = record<MedalPage>({
  platformGroups: list(record<MedalGroup>({ type: text, list: list(medal) })),
  myAll: list(medal),
});

export type VipLevelInfo = {
  userCurrentVip?: number;
  maxVip?: number;
  userCurrentScore?: number;
  theScoreOfNextVipLevel?: number;
};

export const vipLevel = record<VipLevelInfo>({
  userCurrentVip: number,
  maxVip: number,
  userCurrentScore: number,
  theScoreOfNextVipLevel: number,
});

/** A day or a task that brings points. */
type Reward = { value?: string | number };
type TaskRecord = Reward & { name: string; content?: string };

/** The days of a check-in streak and the tasks. */
export type CheckinPageConfig = {
  isCheckedIn?: boolean;
  /** Today counts once it is checked in. */
  continuousCheckInDays?: number;
  checkinConfigList?: Reward[];
  taskConfigList?: TaskRecord[];
};

export const checkinConfig = record<CheckinPageConfig>({
  continuousCheckInDays: number,
  checkinConfigList: list(record<Reward>({ value: textOrNumber })),
  taskConfigList: list(record<TaskRecord>({ name: text, content: text, value: textOrNumber }, 'name')),
});

/** One person of a ranking, with a value for each kind of it. */
export type RankingEntry = {
  userId?: string;
  avatar?: string;
  nickname?: string;
  heat?: number;
  fans?: number;
  score?: number;
};

export const rankingEntry = record<RankingEntry>({
  userId: text,
  avatar: text,
  nickname: text,
  heat: number,
  fans: number,
  score: number,
});
