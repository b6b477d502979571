import { list, number, record, table, text, textOrNumber } from '../read';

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

/** Somebody as everybody sees them. */
export type UserProfile = {
  userId?: string;
  nickname?: string;
  avatar?: string;
  userMemo?: string;
  tags?: { tagName: string }[];
  followCount?: number;
  fansCount?: number;
  publishCount?: number;
  acquireLikeCount?: number;
  acquireFavoriteCount?: number;
};

export const userProfile = record<UserProfile>({
  userId: text,
  nickname: text,
  avatar: text,
  userMemo: text,
  tags: list(record<{ tagName: string }>({ tagName: text }, 'tagName')),
  followCount: number,
  fansCount: number,
  publishCount: number,
  acquireLikeCount: number,
  acquireFavoriteCount: number,
});

/** Which way a relation is asked for: "1" whom somebody follows, "2" who follows them. */
export type RelationDirection = '1' | '2';
/** Who follows whom: "0" nobody, "1" one way, "2" both; which way depends on the direction that was asked for. */
export type RelationFlag = '0' | '1' | '2';
export type RelationBatchEntry = { targetUserId: string; relationFlag?: RelationFlag };

const relationFlag = (value: unknown) => text(value) as RelationFlag | undefined;

/** Somebody in a list of whom a person follows, or of who follows them. */
export type RelationshipRecord = RelationBatchEntry & {
  targetUserNickname?: string;
  targetUserAvatar?: string;
  targetUserMemo?: string;
  targetUserVipLevel?: number;
  /** When it began. */
  fanTime?: number | string;
};

export const relationship = record<RelationshipRecord>(
  {
    targetUserId: text,
    relationFlag,
    targetUserNickname: text,
    targetUserAvatar: text,
    targetUserMemo: text,
    targetUserVipLevel: number,
    fanTime: textOrNumber,
  },
  'targetUserId',
);

export const relation = record<{ relationFlag?: RelationFlag }>({ relationFlag });
export const relationBatchEntry = record<RelationBatchEntry>({ targetUserId: text, relationFlag }, 'targetUserId');

/** A member whom the site recommends. */
export type TalentRecord = {
  userId: string;
  nickname?: string;
  avatar?: string;
  vipLevel?: string | number;
  /** What the member says of himself. */
  userRemark?: string;
  lastPublishTime?: string | number;
  fans?: number;
  /** Whether the signed-in user follows, once a screen has looked it up. */
  relationFlag?: RelationFlag;
  /** The ids of the first medals, where they have been looked up. */
  medalList?: string[];
};

export const talent = record<TalentRecord>(
  {
    userId: text,
    nickname: text,
    avatar: text,
    vipLevel: textOrNumber,
    userRemark: text,
    lastPublishTime: textOrNumber,
    fans: number,
  },
  'userId',
);

/** A medal, "001" to "017". Lists of all medals mark those that were earned with the number 1, and nothing else. */
export type MedalRecord = { id: string; name?: string; flag?: unknown };

export const medal = record<MedalRecord>({ id: text, name: text }, 'id');

/** "0" nobody follows, "1" the signed-in user does, "2" the other does, "3" both do. */
export type RelationshipState = '0' | '1' | '2' | '3';

/** A user as the batch lookup knows them; of a guest only the id. */
export type BatchUserInfo = {
  userId: string;
  nickname?: string;
  avatar?: string;
  vipLevel?: string;
  userExists?: boolean;
  relationship?: RelationshipState;
  fans?: number;
  likeAndCollectCount?: number;
};

export const batchUser = record<BatchUserInfo>(
  {
    userId: text,
    nickname: text,
    avatar: text,
    vipLevel: text,
    relationship: value => text(value) as RelationshipState | undefined,
    fans: number,
    likeAndCollectCount: number,
  },
  'userId',
);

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
