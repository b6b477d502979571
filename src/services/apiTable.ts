/** Every call of the app to its services, by name. An address is formed when it is read, from the hosts of that moment. */
import {
  BASE_LOTTERY_KV_URL,
  BASE_UPLOAD_URL,
  BASE_URL_VCHAT,
  buildApiUrl,
  getCurrentBaseUrl,
  KV_URL,
} from './settings';

type Method = 'get' | 'post';
/**
 * `once`: never sent again by itself, neither when its answer is lost, for the service may have acted all the same, nor
 * when it was refused. `changes`: may be sent again, but only after the first has ended. All others in this table only
 * read; an address that isn't in it counts as one that changes something.
 */
type Call = readonly [path: string, method: Method, flags?: { once: true } | { changes: true }];

const business = {
  announcementListRequest: ['/biz/announcement/list', 'post'],
  announcementRequest: ['/biz/announcement/query', 'post'],
  myAttentionListRequest: ['/biz/attention/list', 'post'],
  corpusForumList: ['/biz/bbsForum/corpusForumList', 'post'],
  createPostRequest: ['/biz/bbsForumPost/create', 'post', { once: true }],
  createPostWithPredictionRequest: ['/biz/bbsForumPost/createPostWithPrediction', 'post', { once: true }],
  bbsForumPostDetailRequest: ['/biz/bbsForumPost/detail', 'post'],
  postListTreeRequest: ['/biz/bbsForumPost/getPrimaryComment', 'post'],
  replyPostListTreeRequest: ['/biz/bbsForumPost/getReplyComment', 'post'],
  hasNewFindRequest: ['/biz/bbsForumPost/hasNewFind', 'post'],
  lastIssuePostRequest: ['/biz/bbsForumPost/lastIssuePost', 'post'],
  bbsForumPostList: ['/biz/bbsForumPost/list', 'post'],
  myCollectRequest: ['/biz/bbsForumPost/myCollect', 'post'],
  bbsForumPostMyCommentsRequest: ['/biz/bbsForumPost/myComments', 'post'],
  myFindRequest: ['/biz/bbsForumPost/myFind', 'post'],
  myLikeForumListRequest: ['/biz/bbsForumPost/myLike', 'post'],
  myReadPostRequest: ['/biz/bbsForumPost/myRead', 'post'],
  postPredictionRulesRequest: ['/biz/bbsForumPost/postPredictionRules', 'post'],
  predictedCodeRequest: ['/biz/bbsForumPost/predictedCode', 'post'],
  replyPostRequest: ['/biz/bbsForumPost/replyPost', 'post', { once: true }],
  bbsForumPostTopicCountInfo: ['/biz/bbsForumPost/topicCountInfo', 'post'],
  getJoinCampaignWithUserRequest: ['/biz/campaign/getJoinCampaignWithUser', 'post'],
  CampaignExpertListRequest: ['/biz/campaign/list', 'post'],
  requestChatInviteList: ['/biz/chat/invite', 'post', { once: true }],
  checkinpageCheckin: ['/biz/checkinpage/checkin', 'post', { once: true }],
  checkinpageConfig: ['/biz/checkinpage/config', 'get'],
  commentIssuePostsRequest: ['/biz/comment/issuePosts', 'post'],
  myFavoriteIssuesRequest: ['/biz/favorite/myFavoriteIssues', 'post'],
  favoriteToggleRequest: ['/biz/favorite/toggle', 'post', { once: true }],
  gameTypeNewspaperIssueDetailkRequest: ['/biz/gameTypeNewspaperIssue/getDetailById', 'post'],
  getDetailByIndexRequest: ['/biz/gameTypeNewspaperIssue/getDetailByIndex', 'post'],
  newspaperIssueListByNewspaperCode: ['/biz/gameTypeNewspaperIssue/getIssueListByNewspaperCode', 'get'],
  isIssuesHaveDataRuest: ['/biz/gameTypeNewspaperIssue/isIssuesHaveData', 'post'],
  gameTypeNewspaperIssueListRequest: ['/biz/gameTypeNewspaperIssue/list', 'post'],
  selectSeriesCountRequest: ['/biz/gameTypeNewspaperIssue/selectSeriesCount', 'post'],
  a6LotteryHistoryVideoListNew: ['/biz/issueReplayVideo/list', 'post'],
  myLikeIssuesRequest: ['/biz/like/myLikeIssues', 'post'],
  likeToggleRequest: ['/biz/like/toggle', 'post', { once: true }],
  loginoutAction: ['/biz/login/exit', 'post', { changes: true }],
  mobileLoginPassword: ['/biz/login/mobileLogin', 'post', { changes: true }],
  sendCode: ['/biz/login/mobileLoginSendCode', 'post', { once: true }],
  mobileLoginVerify: ['/biz/login/mobileLoginVerify', 'post', { once: true }],
  messageListRequest: ['/biz/message/list', 'post'],
  commentsAndMentionsRequest: ['/biz/message/list/commentsAndMentions', 'post'],
  favoritesAndLikesRequest: ['/biz/message/list/favoritesAndLikes', 'post'],
  messageListFollowersRequest: ['/biz/message/list/followers', 'post'],
  messageMarkAsReadRequest: ['/biz/message/markAsRead', 'post', { changes: true }],
  getPayConfig: ['/biz/payment/getPayConfig', 'get'],
  payOrderListRequest: ['/biz/payment/payOrderList', 'post'],
  buyPurchasesRequest: ['/biz/predict/buy', 'post', { once: true }],
  MyPurchasesRequest: ['/biz/predict/buyList', 'post'],
  continueWinListRequest: ['/biz/predict/continueWinList', 'post'],
  createPredictRequest: ['/biz/predict/createPredict', 'post', { once: true }],
  createPredictForGallery: ['/biz/predict/createPredictForGallery', 'post', { once: true }],
  createPreferredChoicePredict: ['/biz/predict/createPreferredChoicePredict', 'post', { once: true }],
  requestPredictDetailById: ['/biz/predict/detailById', 'post'],
  expertStatisticsRequest: ['/biz/predict/expertStatistics', 'post'],
  getPredictResult: ['/biz/predict/getPredictResult', 'post'],
  historicalChampionRequest: ['/biz/predict/historicalChampion', 'post'],
  listPlayTypeForCampaign: ['/biz/predict/listPlayTypeForCampaign', 'post'],
  listPlayTypeForGalleryRequest: ['/biz/predict/listPlayTypeForGallery', 'post'],
  listPlayTypeWithUserForCampaign: ['/biz/predict/listPlayTypeWithUserForCampaign', 'post'],
  platformSwitchInfoRequest: ['/biz/predict/platformSwitchInfo', 'post'],
  MySalesRequest: ['/biz/predict/saleList', 'post'],
  senseRecommendRequest: ['/biz/predict/senseRecommend', 'post'],
  sixKingRequest: ['/biz/predict/sixKing', 'post'],
  requestPredictList: ['/biz/predict/type/list', 'post'],
  requestListPlayTypeCodeDetail: ['/biz/predict/type/listPlayTypeCodeDetail', 'post'],
  userRelationshipRequest: ['/biz/relationship/add', 'post', { changes: true }],
  relationshipBatchGetList: ['/biz/relationship/batch-get', 'post'],
  delUserRelationshipRequest: ['/biz/relationship/del', 'post', { changes: true }],
  requestRelationship: ['/biz/relationship/get', 'post'],
  relationshipRequest: ['/biz/relationship/list', 'post'],
  otherRelationshipRequest: ['/biz/relationship/other-list', 'post'],
  relationshipTalentsRequest: ['/biz/relationship/talents', 'post'],
  requestRewardDo: ['/biz/reward/do', 'post', { once: true }],
  getUserScoreRewardLimitInfo: ['/biz/reward/get-limit', 'get'],
  searchAll: ['/biz/search/all/query', 'post'],
  searchIssueQuery: ['/biz/search/issue/query', 'post'],
  searchForumPost: ['/biz/search/post/query', 'post'],
  searchTopicQueryRequest: ['/biz/search/topic/query', 'post'],
  searchUserQuery: ['/biz/search/user/query', 'post'],
  canApplyExpertRequest: ['/biz/sense/canApply', 'post'],
  getCurrentSense: ['/biz/sense/currentSense', 'post'],
  expertApplyRequest: ['/biz/sense/expertApply', 'post', { once: true }],
  expertSearchRequest: ['/biz/sense/expertSearch', 'post'],
  guaranteedMultipleRequest: ['/biz/sense/guaranteedMultiple', 'post'],
  getOpenedSense: ['/biz/sense/openedSense', 'post'],
  requestGraphicSolutionDetail: ['/biz/tk/newspaperIssuePost/detailByPostId', 'post'],
  graphicSolutionGroupListRequest: ['/biz/tk/newspaperIssuePost/graphicSolutionGroup', 'post'],
  newspaperIssueListTreeRequest: ['/biz/tk/newspaperIssuePost/listTree', 'post'],
  requestPopularGraphic: ['/biz/tk/newspaperIssuePost/popularGraphic', 'post'],
  replyTKPostRequest: ['/biz/tk/newspaperIssuePost/replyPost', 'post', { once: true }],
  batchResourceFlagRequest: ['/biz/user/batch-resourceFlag', 'post'],
  usersBatchListRequest: ['/biz/user/batchList', 'post'],
  bindPromoter: ['/biz/user/bindPromoter', 'post', { once: true }],
  changeMobileVerify: ['/biz/user/changeMobileVerify', 'post', { once: true }],
  changeMobileSendCode: ['/biz/user/currentMobileSendCode', 'post', { once: true }],
  getMyCustomerCnt: ['/biz/user/myCustomerCnt', 'get'],
  getMyCustomerList: ['/biz/user/myCustomerList', 'post'],
  myPromoter: ['/biz/user/myPromoter', 'get'],
  getOtherCustomerCnt: ['/biz/user/otherCustomerCnt', 'get'],
  getOtherCustomerList: ['/biz/user/otherCustomerList', 'post'],
  getOtherUserinfo: ['/biz/user/profile', 'get'],
  register: ['/biz/user/register', 'post', { once: true }],
  registerSendCode: ['/biz/user/registerSendCode', 'post', { once: true }],
  resetPwd: ['/biz/user/resetPwd', 'post', { once: true }],
  resetPwdSendCode: ['/biz/user/resetPwdSendCode', 'post', { once: true }],
  resetPwdVerify: ['/biz/user/resetPwdVerify', 'post', { changes: true }],
  resourceCntRequest: ['/biz/user/resourceCnt', 'get'],
  searchUserByPromotionCode: ['/biz/user/searchUserByPromotionCode', 'post'],
  useinfoAction: ['/biz/user/self', 'get'],
  updateAvatar: ['/biz/user/updateAvatar', 'post', { changes: true }],
  updateMemo: ['/biz/user/updateMemo', 'post', { changes: true }],
  updateNickname: ['/biz/user/updateNickname', 'post', { changes: true }],
  updatePwd: ['/biz/user/updatePwd', 'post', { once: true }],
  getUserActivityRequest: ['/biz/userActivity/getUserActivity', 'post'],
  UserMedalBatchGet: ['/biz/userMedal/batch-get', 'post'],
  userMedalRequest: ['/biz/userMedal/page', 'get'],
  myRankingRuest: ['/biz/userRanking/myRanking', 'post'],
  rankingInfoRequest: ['/biz/userRanking/rankingInfo', 'post'],
  getUserScoreInfo: ['/biz/userScore/balance', 'get'],
  userScoreDesc: ['/biz/userScore/desc', 'get'],
  getUserExchangeRatio: ['/biz/userScore/exchange-ratio', 'get'],
  sendUserExchangeStar: ['/biz/userScore/exchange-star', 'post', { once: true }],
  userScoreListRequest: ['/biz/userScore/list', 'post'],
  userScoreStarListRequest: ['/biz/userScore/starList', 'post'],
  gameTypeNewspaperIssueGetDetailByIdV1Request: ['/biz/v1/gameTypeNewspaperIssue/getDetailById', 'post'],
  gameTypeNewspaperIssueGetDetailStatsRequest: ['/biz/v1/gameTypeNewspaperIssue/getDetailStats', 'post'],
  addViewhistoryRequest: ['/biz/viewhistory/add', 'post', { changes: true }],
  newspaperList: ['/biz/viewhistory/newspaperList', 'post'],
  myVipRequest: ['/biz/vip/myVip', 'get'],
  addVisitRequest: ['/biz/visit/add', 'post', { changes: true }],
  checkVisitedRequest: ['/biz/visit/checkVisited', 'post'],
  addVoteRequest: ['/biz/vote/add', 'post', { once: true }],
  voteRequest: ['/biz/vote/view', 'post'],
  withdrawalPlatBind: ['/biz/withdrawal/bind-plat', 'post', { once: true }],
  withdrawalPlatDo: ['/biz/withdrawal/do', 'post', { once: true }],
  withdrawalList: ['/biz/withdrawal/list', 'post'],
  withdrawalPlatBindDetail: ['/biz/withdrawal/plat-bind-detail', 'get'],
  withdrawalPlatList: ['/biz/withdrawal/plat-list', 'get'],
} as const satisfies Record<string, Call>;

/** Read from the key-value service, under the site id. */
const siteContent = {
  kvApiList: ['/api/list', 'get'],
  domainChangeRequest: ['/wm/website/', 'get'],
  kvAboutUS: ['/wm/dict/params/about_us/about_us', 'get'],
  AdsApiRequestByGameType: ['/adv/', 'get'],
  kvAllTopic: ['/post/allTopic/', 'get'],
  kvMyFind: ['/post/myFind/', 'get'],
  kvPostDetail: ['/post/detail/', 'get'],
  kvIssueDetail: ['/issue/detail/', 'get'],
  kvGirlsForumList: ['/girls/forumList', 'get'],
  kvGirlsList: ['/girls/', 'get'],
  kvTkRankData: ['/user/ranking', 'get'],
} as const satisfies Record<string, Call>;

/** Read from the key-value service; callers add the rest of the path. */
const content = {
  annListRequest: ['', 'post'],
  kvBaseRequest: ['/', 'get'],
  kvTkBaseRequestApi: ['/', 'get'],
  kvTkLotteryOpenTime: ['/gr/', 'get'],
  requestGameTypeListWithManageSiteId: ['/gr/gameType/list', 'get'],
  historyStartYearRequest: ['/gr/history/startYear', 'get'],
  kvTkRecommendListRequest: ['/tk/', 'get'],
  kvTkCurrentListRequest: ['/tk/', 'get'],
  kvTkRecentlyIssueListRequest: ['/tk/', 'get'],
  kvTkSerialListRequest: ['/tk', 'get'],
  kvTkIssueListRequest: ['/tk', 'get'],
  bbsSiteListRequest: ['/tk/bbsSiteList/', 'get'],
  websiteListRequest: ['/tk/websiteList/', 'get'],
  guaranteeListRequest: ['/tk/guarantee/', 'get'],
  forumListRequest: ['/bbs/', 'get'],
  userPublicRequest: ['/bbs/', 'get'],
  kvBbsUserPublicTop60Request: ['/bbs/', 'get'],
  kvBBsCorpusList: ['/bbs/', 'get'],
  lotteryForumListRequest: ['/bbs/', 'get'],
  lotteryBettingListRequest: ['/bbs/', 'get'],
  guessDetailRequest: ['/bbs', 'get'],
  domainListRequest: ['/wm/website/domainList/', 'get'],
  domainDetailRequest: ['/wm/domain/', 'get'],
  requestAvatarList: ['/user/pre-avatar-list', 'get'],
  telegramUrlListRequest: ['/chat/telegramUrlList', 'get'],
} as const satisfies Record<string, Call>;

const drawResults = {
  currentInfoRequest: ['', 'get'],
  liveLotteryIssueOpenRequest: ['/gr/', 'get'],
} as const satisfies Record<string, Call>;

const chat = {
  getAnonymousTokenRequest: ['/anonymous/token', 'get'],
  vchatRoomListRequest: ['/voice/room/list', 'post'],
  vchatUserRoomsRequest: ['/voice/room/userRooms', 'post'],
  getRandomRoomNameRequest: ['/voice/room/randomRoomName', 'get'],
  voiceRoomCreateRequest: ['/voice/room/create', 'post'],
  joinChatRoomRequest: ['/voice/room/join', 'post'],
  queryInfoChatRoomRequest: ['/voice/room/query/info', 'get'],
  leaveChatRoomRequest: ['/voice/room/leave', 'get'],
  closeChatRoomRequest: ['/voice/room/close', 'get'],
  roomAddHeatRequest: ['/voice/room/add/heat', 'get'],
  roomApplySpeakRequest: ['/voice/room/apply/speak', 'get'],
  roomDownSpeakRequest: ['/voice/room/down/speak', 'get'],
  roomOpenSpeakRequest: ['/voice/room/open/speak', 'get'],
  roomCloseSpeakRequest: ['/voice/room/close/speak', 'get'],
  roomKickRequest: ['/voice/room/kick', 'post'],
  roomUpdateRequest: ['/voice/room/update', 'post'],
  voiceRoomOnlineUserRequest: ['/voice/room/online/user', 'get'],
  voiceRoomChangeGlobalMuteRequest: ['/voice/room/globalMute', 'post'],
  historyMessagesRequest: ['/voice/room/history/messages', 'post'],
  checkRoomExistRequest: ['/admin/room/exist', 'get'],
  adminWhitelistRequest: ['/admin/whitelist/list', 'post'],
} as const satisfies Record<string, Call>;

const uploads = { uploadSingle: ['/upload/single', 'post'] } as const satisfies Record<string, Call>;

/** Finds the flags by the address, since many callers send by address. A GET call may have more steps behind its path. */
function flagsOf(url: string) {
  const sent = url.match(/\/biz\/[^?#]*/)?.[0] ?? '';
  const isSent = ([path, method]: Call) => sent === path || (method === 'get' && sent.startsWith(`${path}/`));
  const call = Object.values<Call>(business).find(isSent);
  return call ? (call[2] ?? {}) : { changes: true };
}

export const sentOnce = (url: string) => 'once' in flagsOf(url);
export const onlyReads = (url: string) => Object.keys(flagsOf(url)).length === 0;

const groups: [calls: Record<string, Call>, urlOf: (path: string) => string][] = [
  [business, path => getCurrentBaseUrl() + path],
  [siteContent, path => buildApiUrl(KV_URL, path)],
  [content, path => KV_URL + path],
  [drawResults, path => BASE_LOTTERY_KV_URL + path],
  [chat, path => BASE_URL_VCHAT + path],
  [uploads, path => BASE_UPLOAD_URL + path],
];

export type ApiKey =
  | keyof typeof business
  | keyof typeof siteContent
  | keyof typeof content
  | keyof typeof drawResults
  | keyof typeof chat
  | keyof typeof uploads;

export type ApiEntry = { name: ApiKey; url: string; method: Method };

/** The table: reading a name gives its entry as it is at that moment. */
export const apiConfig = Object.defineProperties(
  {},
  Object.fromEntries(
    groups.flatMap(([calls, urlOf]) =>
      Object.entries(calls).map(([name, [path, method]]) => [
        name,
        { enumerable: true, get: () => ({ name, url: urlOf(path), method }) },
      ]),
    ),
  ),
) as Readonly<Record<ApiKey, ApiEntry>>;

/**
 * An entry's address with more path steps. Each is encoded, so that an id from outside can't change the path. Dots are
 * encoded twice: ".." would lead up even when it is encoded once.
 */
export function entryUrl(name: ApiKey, ...steps: (string | number)[]) {
  const written = steps.map(step => encodeURIComponent(step).replace(/^\.+$/, dots => dots.replaceAll('.', '%252E')));
  return [apiConfig[name].url.replace(/\/$/, ''), ...written].join('/');
}

// Kept for later: nothing in the app uses what follows yet.

/** A copy of the whole table as it is now. */
export const generateApiConfig = (): Record<ApiKey, ApiEntry> => ({ ...apiConfig });
