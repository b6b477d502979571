/**
 * The reader for the data of each call, so that odd records get no further. The data of a call without a reader are
 * `unknown`: write its record type with a reader into `lib/records`, and its line here.
 */
import { list, number, paged, record, table, text, values } from '@/lib/read';
import * as records from '@/lib/records';

import type { ApiKey } from './apiTable';

/**
 * Passes a real boolean and turns everything else into undefined: true stays true and false stays
 * false, but 0, 1, "true" and null all become undefined. It tests the type and not the truth of
 * the value, because false is a full answer here: `hasNewFindRequest` may say that there is
 * nothing new, and that must stay distinct from an answer that could not be understood. Callers
 * should therefore compare with undefined where that difference matters, since a plain truth test
 * treats both alike.
 */
const flag = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

/**
 * Each entry is a function from the raw data to the value that the app may use, and `readerOf`
 * picks it by the call's name; a call without an entry gets its data back untouched. `satisfies`
 * checks that each name is a known `ApiKey` and each reader takes an unknown value, yet keeps the
 * reader's own return type. With a plain annotation instead, the readers would all count as
 * returning unknown, and `ReplyOf` could no longer tell one call's data from another's. `Partial`
 * allows calls to be left out, so the compiler does not report a call that lacks a reader.
 */
const replies = {
  // Site
  kvApiList: records.routeList,
  requestGameTypeListWithManageSiteId: list(records.gameType),
  domainListRequest: records.domainList,
  domainChangeRequest: records.domainChange,
  domainDetailRequest: record<{ onlineServiceCode?: string }>({ onlineServiceCode: text }),
  telegramUrlListRequest: table(text),
  bbsSiteListRequest: list(records.site),
  websiteListRequest: list(records.site),
  guaranteeListRequest: list(records.site),
  AdsApiRequestByGameType: list(records.advert),
  announcementRequest: paged(records.announcement),

  // Draws
  historyStartYearRequest: list(records.startYear),
  kvTkLotteryOpenTime: records.drawCalendar,
  liveLotteryIssueOpenRequest: records.draw,
  a6LotteryHistoryVideoListNew: paged(records.replay),

  // Newspapers
  gameTypeNewspaperIssueListRequest: paged(records.newspaperIssue),
  kvTkRecommendListRequest: record<{ issueList?: records.NewspaperIssueItem[] }>({
    issueList: list(records.newspaperIssue),
  }),
  kvTkSerialListRequest: list(records.newspaperSeries),
  kvTkIssueListRequest: records.issueYears,
  selectSeriesCountRequest: paged(records.seriesCount),

  // Newspaper issues
  gameTypeNewspaperIssueGetDetailByIdV1Request: records.issueDetail,
  gameTypeNewspaperIssueGetDetailStatsRequest: records.issueDetail,
  getDetailByIndexRequest: records.issueDetail,
  newspaperIssueListByNewspaperCode: records.issuesByYear,
  newspaperIssueListTreeRequest: records.issuePostPage,
  requestPopularGraphic: records.graphicSolution,
  requestGraphicSolutionDetail: records.graphicSolution,
  kvIssueDetail: records.graphicSolution,
  graphicSolutionGroupListRequest: paged(records.graphicSolution),
  listPlayTypeForGalleryRequest: paged(records.prediction),
  voteRequest: records.voteTally,

  // Forums
  kvAllTopic: list(records.forumPost),
  kvPostDetail: records.forumPost,
  bbsForumPostDetailRequest: records.forumPost,
  bbsForumPostList: paged(records.forumPost),
  // An odd answer is an empty one, but none at all is a failure.
  corpusForumList: (forums: unknown) => (forums == null ? undefined : (list(records.corpusForum)(forums) ?? [])),
  kvGirlsForumList: list(records.galleryForum),
  postListTreeRequest: paged(records.forumComment),
  replyPostListTreeRequest: paged(records.forumComment),
  searchForumPost: paged(records.foundPost),
  searchTopicQueryRequest: records.topicSearch,
  bbsForumPostTopicCountInfo: list(records.topicCounts),
  lotteryBettingListRequest: list(records.bettingPost),
  hasNewFindRequest: flag,
  lastIssuePostRequest: paged(records.forumPost),
  predictedCodeRequest: list(text),
  postPredictionRulesRequest: list(records.postPredictionRule),

  // The user's own
  myFavoriteIssuesRequest: paged(records.issueSummary),
  myLikeIssuesRequest: paged(records.issueSummary),
  newspaperList: paged(records.issueSummary),
  myCollectRequest: paged(records.forumPost),
  myLikeForumListRequest: paged(records.forumPost),
  myReadPostRequest: paged(records.forumPost),
  commentIssuePostsRequest: paged(records.myIssueComment),
  bbsForumPostMyCommentsRequest: paged(records.myForumComment),
  // Discover
  kvMyFind: list(records.discoverFeedItem),
  myFindRequest: paged(records.discoverFeedItem),
  myAttentionListRequest: paged(records.discoverFeedItem),

  // Messages
  messageListRequest: paged(records.message),
  favoritesAndLikesRequest: paged(records.message),
  messageListFollowersRequest: paged(records.message),
  commentsAndMentionsRequest: paged(records.message),
  getUserActivityRequest: paged(records.activity),
  batchResourceFlagRequest: list(record<{ isLike?: boolean }>({ isLike: flag })),

  // Searches of the whole app
  searchAll: records.foundEntries,
  searchIssueQuery: records.foundNewspapers,
  searchUserQuery: paged(records.foundUser),

  // People
  useinfoAction: records.userInfo,
  getOtherUserinfo: records.userProfile,
  updateNickname: records.userInfo,
  updateMemo: records.userInfo,
  updateAvatar: records.userInfo,
  changeMobileVerify: records.userInfo,
  requestRelationship: records.relation,
  relationshipBatchGetList: list(records.relationBatchEntry),
  relationshipRequest: paged(records.relationship),
  otherRelationshipRequest: paged(records.relationship),
  usersBatchListRequest: list(records.batchUser),
  UserMedalBatchGet: table(list(records.medal)),
  relationshipTalentsRequest: paged(records.talent),
  myPromoter: records.promoter,
  searchUserByPromotionCode: records.promoter,
  getAnonymousTokenRequest: records.anonymousToken,
  getUserScoreInfo: records.scoreBalance,
  userScoreDesc: records.scoreDescription,
  userScoreListRequest: paged(records.scoreChange),
  userScoreStarListRequest: paged(records.scoreChange),
  getUserExchangeRatio: number,
  getPayConfig: records.payConfig,
  payOrderListRequest: paged(records.topUpOrder),
  withdrawalList: paged(records.withdrawal),
  withdrawalPlatList: list(records.withdrawalPlatform),
  withdrawalPlatBindDetail: list(records.boundPlatformAccount),
  getUserScoreRewardLimitInfo: records.rewardLimits,
  rankingInfoRequest: records.rankingPlaces,

  // Growth
  getMyCustomerCnt: records.customerCounts,
  getOtherCustomerCnt: records.customerCounts,
  getMyCustomerList: paged(records.customer),
  getOtherCustomerList: paged(records.customer),
  userMedalRequest: records.medalPage,
  myVipRequest: records.vipLevel,
  checkinpageConfig: records.checkinConfig,
  kvTkRankData: values(records.rankingEntry),
  // Rooms
  vchatRoomListRequest: paged(records.roomInfo),
  gameTypeNewspaperIssueDetailkRequest: records.newspaperIssue,
  queryInfoChatRoomRequest: records.roomInfo,
  joinChatRoomRequest: records.roomJoinResult,
  // Checks only that the answer is an array. The rows themselves pass unread and stay `unknown`,
  // so whoever takes them has to check each one before using its fields. The cast matters:
  // `Array.isArray` narrows an unknown value to `any[]`, and without the cast that `any` would
  // reach callers through `ReplyOf` and switch off their type checks. An empty array stays an
  // empty array, meaning no messages, while null, a text or an object with the rows inside gives
  // undefined.
  historyMessagesRequest: (rows: unknown) => (Array.isArray(rows) ? (rows as unknown[]) : undefined),
  voiceRoomOnlineUserRequest: paged(record<{ userId: string }>({ userId: text }, 'userId')),
  voiceRoomCreateRequest: text,
  getRandomRoomNameRequest: text,
  checkRoomExistRequest: text,
  adminWhitelistRequest: list(record<{ setId: string }>({ setId: text }, 'setId')),
  // Market and boards
  platformSwitchInfoRequest: records.platformSwitchInfo,
  requestPredictList: paged(records.playType),
  canApplyExpertRequest: flag,
  guaranteedMultipleRequest: number,
  getCurrentSense: list(records.currentSense),
  getOpenedSense: record<{ senseList?: records.PredictionRecord[] }>({ senseList: list(records.prediction) }),
  requestPredictDetailById: records.predictionDetail,
  continueWinListRequest: paged(records.prediction),
  MyPurchasesRequest: paged(records.purchase),
  MySalesRequest: paged(records.prediction),
  sixKingRequest: paged(records.expertRank),
  expertSearchRequest: paged(records.talent),
  historicalChampionRequest: paged(records.expertRank),
  expertStatisticsRequest: paged(records.expertStatistics),
  CampaignExpertListRequest: paged(records.campaign),
  getJoinCampaignWithUserRequest: paged(records.campaign),
  listPlayTypeForCampaign: records.campaign,
  getPredictResult: records.campaign,
  listPlayTypeWithUserForCampaign: paged(records.campaignEntry),

  // Signing in
  sendCode: records.codeToken,
  registerSendCode: records.codeToken,
  resetPwdSendCode: records.codeToken,
  changeMobileSendCode: records.codeToken,
  resetPwdVerify: records.codeToken,
  mobileLoginVerify: records.loginResult,
  mobileLoginPassword: records.loginResult,
  register: records.loginResult,
} satisfies Partial<Record<ApiKey, (value: unknown) => unknown>>;

/**
 * Taken from the table itself, so that a call's type follows from its reader and is written
 * nowhere else. `ReplyOf` looks the name up here, takes what the reader returns and strips null
 * and undefined; `readerOf` then adds undefined back for data that could not be read. For example,
 * `hasNewFindRequest` has `flag` as its reader, which returns boolean or undefined, so its
 * `ReplyOf` is boolean and its reader gives boolean or undefined. Taking a line out of the table
 * turns that call's type into `unknown` wherever it is used.
 */
type Replies = typeof replies;

/** The data that a call's reply holds. */
export type ReplyOf<K extends ApiKey> = K extends keyof Replies ? NonNullable<ReturnType<Replies[K]>> : unknown;

/** The reader of a call's data. */
export const readerOf = <K extends ApiKey>(name: K) =>
  (Object.hasOwn(replies, name) ? replies[name as keyof Replies] : (value: unknown) => value) as (
    value: unknown,
  ) => ReplyOf<K> | undefined;
