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

/** What a successful sign-in or registration brings. */
export type LoginResult = { accessToken?: string; refreshToken?: string; userId?: string; userInfo?: UserInfo };

/** The identity that the chat service gives to guests. */
export type AnonymousToken = { token: string; userId: string };

/** What a like or favourite points at: post, post comment, newspaper issue, issue comment, graphic solution. */
export type LikeTargetFlag = 'p' | 'c' | 't' | 'u' | 'g';
