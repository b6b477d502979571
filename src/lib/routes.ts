import type {
  BatchUserInfo,
  CampaignRecord,
  CampaignState,
  ChatCreationMsg,
  ChatLotteryMsg,
  CorpusForumRecord,
  DrawRecord,
  MessageRecord,
  NewspaperIssueItem,
  NewspaperSeries,
  PlayRuleStep,
  PostPredictionRule,
  Prediction,
  ReplayVideoRecord,
  RoomChoices,
  RoomInfo,
  RoomRouteParams,
  RoomType,
} from './records';

/** The five tabs at the bottom of the main screen. */
export type TabParamList = {
  Home: undefined;
  Discover: undefined;
  Market: undefined;
  Treasure: undefined;
  Profile: undefined;
};

/**
 * Every screen that can be opened, with its parameters. A route opens nothing until its feature registers a screen for
 * it. `Params` means that the parameters have no type yet.
 */
export type RootStackParamList = {
  // Start and site
  Welcome: Params;
  MainTab: { screen?: keyof TabParamList } | undefined;
  DomainUrls: Params;
  CustomerService: Params;
  Feedback: Params;
  VeltraWebView: {
    requestUrl?: string;
    url?: string;
    title?: string;
    showBackArrow?: boolean;
    showTopNaviBar?: boolean;
  };
  // Draws
  LotteryHistory: undefined;
  LotteryHistoryViewDetail: { data?: DrawRecord } | undefined;
  HomeLiveLottery: undefined;
  LiveLotteryVideoDetail: ReplayVideoRecord;
  LiveLotteryHistoryVideoListView: { type: 'lottery' } | undefined;
  // Account
  Signin: undefined;
  SigninOld: undefined;
  PasswordLogin: undefined;
  Register: undefined;
  PhoneVerification: undefined;
  UserSetting: undefined;
  AboutUs: undefined;
  ModifyUserNickname: undefined;
  ModifyUserIntroduction: undefined;
  ModifyUserPhone: undefined;
  /** With a token that allows a new password for a phone; without one, the old password is asked for. */
  ResetPassword: { fromSettings?: boolean; token?: string; phone?: string; countryCode?: string } | undefined;
  ModifyUserPicture: undefined;
  MyUserInvite: undefined;
  // Picture library
  HomeSearchScreen: undefined;
  // Newspaper issues
  /** The issue by its id. What a card knows of it shows until the rest is there. */
  NewspaperDetail: { targetId?: string; showComment?: boolean; card?: NewspaperIssueItem } | undefined;
  GraphicSolutionDetail: { postId?: string } | undefined;
  /** A prediction, and the issue that it is for. */
  GuessingGroupDetail: { postId?: string; issueId?: string } | undefined;
  // Guessing
  /** Begins with the pictures, unless it is to be the films. */
  HumorVote: { initialGuessType?: 'guessImg' | 'guessVideo' } | undefined;
  VotingRecords: { gameType?: number; year?: number; issue?: string } | undefined;
  TaoliaoArticleComment: IssueParams | undefined;
  PublishDiagram: (IssueParams & { onSubmitPost?: () => void }) | undefined;
  GuessPublishPredict: { issueId?: string; gameType?: number; onSubmitPost?: () => void } | undefined;
  /** Somebody's forum posts, or with "graphicSolution" their graphic solutions. */
  HistoricalBBSPosts: { postUserId?: string; historyPostType?: string } | undefined;
  // Forums
  ExpertForumScreen: undefined;
  CorpusMainView: undefined;
  CorpusListView: { data?: CorpusForumRecord };
  BBSUserPublicDetail: PostParams;
  ExpertSearchScreen: undefined;
  BeautyGallery: undefined;
  BeautyGalleryDetail: PostParams;
  // Composing
  CreatePostViewController: DraftParams;
  ParticipateGame: ContestParams;
  /** With an `articleType` the post may enter a contest. */
  CreateArticleViewController: DraftParams & { articleType?: string; seriesCode?: string };
  // Market
  ApplyExpert: undefined;
  ExpertPage: { targetUserId?: string; userId?: string };
  PublishPredict: { onSubmitPost?: () => void } | undefined;
  MyPurchases: undefined;
  MySales: undefined;
  /** With a seller, the buyer may reward and follow; without one it shows the user's own head. */
  PurchasesSalesDetail: { userId?: string; targetUserId?: string; predictId?: string };
  // Boards and campaigns
  ExpertStatistics: undefined;
  KingofLiuhe: undefined;
  HistoricalChampion: undefined;
  WinningStreak: undefined;
  CampaignExpert: undefined;
  /** The state as the list that it was opened from knows it. */
  CampaignExpertDetail: { campaignId?: string | number; isInProgress?: CampaignState };
  CampaignExpertRecords: { campaignId?: string | number };
  Myparticipation: { campaignId?: string | number };
  SpecialCodeElection: { dataScurce?: CampaignRecord };
  MyCampaign: undefined;
  // Rooms
  SocialChat: undefined;
  CreateChatRoomController: { type: 'chat' | 'vchat' };
  /** The owner of the room that was closed, and its kind. */
  VChatRoomCloseRoomView: { userId?: string; listTypeParam: RoomType };
  /** Leads to one of the targets, and from there back to the room. */
  VChatRoomRoutingView: { backView: RouteName; targetUserId?: string; graphicSolutioId?: string };
  ChatRoomMainView: RoomRouteParams;
  VChatRoomMainView: RoomRouteParams;
  VChatRoomSettingView: VoiceRoomSettings;
  /** The members, or with "invite" the friends who can be invited. */
  VChatRoomUserListView: { roomInfo: RoomInfo; viewType?: 'invite'; roomId?: string };
  /** For a voice room that is being made: the choice, if there is one, goes back through the function. */
  NewspaperListView: {
    choseNewspaper?: NewspaperIssueItem | NewspaperSeries | null;
    createChatRoomData?: { roomText: string; noteText: string };
    onSubmitPost?: (choice: {
      type: 'vchat';
      choseNewspaper?: NewspaperIssueItem | NewspaperSeries;
      createChatRoomData?: { roomText: string; noteText: string };
    }) => void;
  };
  VChatRoomSettingNewspaperListView: VoiceRoomSettings;
  VChatRoomChoseNewspaperListView: {
    roomInfo: RoomInfo;
    choseNewspaper?: NewspaperIssueItem | NewspaperSeries | null;
  };
  VChatRoomSendBackgroundPic: { roomInfo: RoomInfo };
  ChatRoomSettingView: {
    roomInfo: RoomInfo;
    members: BatchUserInfo[];
    first4UserInfo: BatchUserInfo[];
    isMuted: boolean;
    /** Returns whether it was done. */
    onMuteToggle: (mute: boolean) => Promise<boolean>;
  };
  ChatRoomSettingInfoView: { type: 'chat'; roomInfo: RoomInfo };
  ChatRoomBbsForumListView: undefined;
  ChatRoomLotteryHistoryView: undefined;
  ChatRoomChoseNewspaperListView: undefined;
  /** Leads to one of the targets, and from there back to the room. */
  ChatRoomRoutingView: {
    backView: RouteName;
    targetUserId?: string;
    targetPicture?: string;
    targetLottery?: ChatLotteryMsg;
    targetCreation?: ChatCreationMsg;
  };
  // Messages
  FavoritesAndLikes: undefined;
  FollowedList: undefined;
  CommentList: undefined;
  Activity: undefined;
  /** Lists the messages of one type: "t" for invitations to rooms, "s" for all of the system. */
  MessageList: { type?: string };
  MessageListItemDetail: { data?: MessageRecord };
  // User pages
  /** What is known of the person shows at once. */
  PersonalCenter: { targetUserId: string | number; nickname?: string; avatar?: string };
  /** Without an id, the signed-in user's own. */
  FollowFans: { targetUserId?: string | number; screen?: 'follow' | 'fans' | 'recommend' } | undefined;
  /** 1 opens what the user keeps, 2 what the user likes. */
  MineContentPage: { initialTabIndex?: 1 | 2; title?: string; initialSubTabIndex?: 0 | 1 | 2 } | undefined;
  MyComment: undefined;
  // Points and stars
  StarCenter: undefined;
  StarExchange: undefined;
  PointsCenter: undefined;
  TopUpCenter: undefined;
  TopUpRecord: undefined;
  /** A payment that is under way: `amount` in yuan, `orderTime` as it shows. */
  TopUpResult: { amount?: number; orderId?: string; orderTime?: string } | undefined;
  AccountCenter: undefined;
  Withdraw: undefined;
  BindPlatform: undefined;
  // Growth
  MyPromotion: undefined;
  InviteFriends: undefined;
  MyMedal: undefined;
  MyLevel: undefined;
  /** "人气榜", "粉丝榜" or "积分榜". */
  RankingDetail: { type?: string } | undefined;
  SigninTask: undefined;
};

/** The room, and what its owner has changed so far: that comes back from the page on which a newspaper is chosen. */
type VoiceRoomSettings = {
  type: 'vchat';
  roomInfo: RoomInfo;
  asyncStorageRoomInfoData?: RoomChoices;
  comeView?: string;
  /** Null once it was taken away. */
  choseNewspaper?: NewspaperIssueItem | null;
  choseSeriesData?: NewspaperSeries;
  roomText?: string;
  noteText?: string;
};

type Params = Record<string, unknown> | undefined;

/** An issue of a newspaper: its whole number or the last digits of it. */
type IssueParams = { issueId?: string; newspaperName?: string; gameType?: number; issue?: string };

type PostParams = {
  postId?: string;
  /** Its author. */
  postUserId?: string;
  /** "myForum" for a post of Discover, which begins with its picture. */
  forumId?: string;
  /** Begins at the comments. */
  showComment?: boolean;
};

/** What a post begins with: the forum, and perhaps the path of a picture, a title and a text. */
type DraftParams = {
  forumId?: string;
  gameType?: number | string | null;
  imgPath?: string;
  title?: string;
  content?: string;
};

type ContestParams = {
  selectedRule: PostPredictionRule;
  postPredictionRules: PostPredictionRule[];
  /** The types that the user has entered with already. */
  predictedCode: string[];
  /** What was picked on an earlier visit. */
  pageDataSource?: PlayRuleStep[];
  onSubmitPost?: (predictions: Prediction[], rule: PostPredictionRule, steps: PlayRuleStep[]) => void;
};

export type RouteName = keyof RootStackParamList;

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RootStackParamList {}
  }
}
