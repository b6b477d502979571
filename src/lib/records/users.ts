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

/** Both ways at once: "0" nobody, "1" the user follows them, "2" they follow the user, "3" both. */
export type RelationshipState = '0' | '1' | '2' | '3';

/** Somebody as the lookup of many people at once answers; guests have an id, but no account. */
export type BatchUserInfo = {
  userId: string;
  nickname?: string;
  avatar?: string;
  vipLevel?: number;
  userExists?: boolean;
  fans?: number;
  likeAndCollectCount?: number;
  relationship?: RelationshipState;
};

export const batchUser = record<BatchUserInfo>(
  {
    userId: text,
    nickname: text,
    avatar: text,
    vipLevel: number,
    fans: number,
    likeAndCollectCount: number,
    relationship: value => text(value) as RelationshipState | undefined,
  },
  'userId',
);

export const nameOfUser = ({ userExists, userId, nickname = '' }: BatchUserInfo) =>
  userExists === false ? `游客 ${userId}` : nickname;

/** Tells the user of a new follower. */
export type FollowerNotice = { msgObj?: { followerUserId?: string } };

export const followerNotice = record<FollowerNotice>({ msgObj: record({ followerUserId: text }) });

export const relation = record<{ relationFlag?: RelationFlag }>({ relationFlag });
export const relationBatchEntry = record<RelationBatchEntry>({ targetUserId: text, relationFlag }, 'targetUserId');

/** What a like or favourite points at: post, post comment, newspaper issue, issue comment, graphic solution. */
export type LikeTargetFlag = 'p' | 'c' | 't' | 'u' | 'g';

/** What the user owns: points and stars. */
export type ScoreBalance = { score?: number; starBalance?: number };

export const scoreBalance = record<ScoreBalance>({ score: number, starBalance: number });

/** A person's place in one ranking; without one, `position` is -1 or 0. */
export type RankingPlace = { position?: number; value?: number };

/** The places by the key of their ranking. */
export const rankingPlaces = table(record<RankingPlace>({ position: number, value: number }));
