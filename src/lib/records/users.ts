import { list, number, record, table, text } from '../read';

/** The signed-in user's own record, as the business service returns it. */
export type UserInfo = {
  userId?: string;
  nickname?: string;
  name?: string;
  avatar?: string;
  level?: number;
  stars?: number;
  star?: number;
  starBalance?: number;
  score?: number;
  integral?: number;
  /** The first entry is the user's own invitation code. */
  myPromotionCodeList?: string[];
  userMemo?: string;
  mobile?: string;
  followCount?: number;
  fansCount?: number;
  acquireLikeCount?: number;
  acquireFavoriteCount?: number;
  /** Ids of the team above the user; team announcements are matched against it. */
  userPath?: string[] | string;
};

export const userInfo = record<UserInfo>({
  userId: text,
  nickname: text,
  name: text,
  avatar: text,
  level: number,
  stars: number,
  star: number,
  starBalance: number,
  score: number,
  integral: number,
  myPromotionCodeList: list(text),
  userMemo: text,
  mobile: text,
  followCount: number,
  fansCount: number,
  acquireLikeCount: number,
  acquireFavoriteCount: number,
});

/** What a successful sign-in or registration brings. */
export type LoginResult = { accessToken?: string; refreshToken?: string; userId?: string; userInfo?: UserInfo };

export const loginResult = record<LoginResult>({ accessToken: text, refreshToken: text, userId: text, userInfo });

/** What a request for an SMS code answers: the token that goes with the code. */
export type CodeToken = { token?: string; expiresIn?: number };

export const codeToken = record<CodeToken>({ token: text, expiresIn: number });

/** The identity that the chat service gives to guests. */
export type AnonymousToken = { token: string; userId: string };

export const anonymousToken = record<AnonymousToken>({ token: text, userId: text }, 'token');

/** An inviter, as the invitation calls know them. */
export type PromoterRecord = UserInfo & { vipLevel?: number; bindDate?: string };

export const promoter = record<PromoterRecord>(
  { userId: text, nickname: text, avatar: text, vipLevel: number, userMemo: text, bindDate: text },
  'userId',
);

/** Who follows whom: "0" nobody, "1" one way, "2" both; which way depends on the direction that was asked for. */
export type RelationFlag = '0' | '1' | '2';
export type RelationBatchEntry = { targetUserId: string; relationFlag?: RelationFlag };

const relationFlag = (value: unknown) => text(value) as RelationFlag | undefined;

export const relation = record<{ relationFlag?: RelationFlag }>({ relationFlag });
export const relationBatchEntry = record<RelationBatchEntry>({ targetUserId: text, relationFlag }, 'targetUserId');

/** What a like or favourite points at: post, post comment, newspaper issue, issue comment, graphic solution. */
export type LikeTargetFlag = 'p' | 'c' | 't' | 'u' | 'g';

/** What the user owns: points and stars. */
export type ScoreBalance = { score?: number; starBalance?: number };

export const scoreBalance = record<ScoreBalance>({ score: number, starBalance: number });

/** The smallest and the largest number of points that one reward may give. */
export type RewardLimits = { rewardDownLimit?: number; rewardUpLimit?: number };

export const rewardLimits = record<RewardLimits>({ rewardDownLimit: number, rewardUpLimit: number });

/** A person's place in one ranking; without one, `position` is -1 or 0. */
export type RankingPlace = { position?: number; value?: number };

/** The places by the key of their ranking. */
export const rankingPlaces = table(record<RankingPlace>({ position: number, value: number }));
