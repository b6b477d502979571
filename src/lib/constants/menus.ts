/*
 * Holds the app's fixed menus as data, in three shapes. The quick menu keeps its literal types
 * through "as const"; the profile's menus share ProfileMenuItem, which ties their icons to a
 * closed set of pictures; the tab bars are built as newspaper series, mostly by menu(), which
 * numbers the names by position. Order therefore matters in those bars: moving a name also changes
 * its code.
 */
import type { NewspaperSeries } from '../records/newspapers';

/** The ten entries of Home's quick menu; pictures are named by their path among the app's own. */
export const quickMenuItems = [
  { id: 'live', title: '开奖现场', screen: 'LiveScreen', icon: 'icon/button_live.png' },
  { id: 'dataLib', title: '资料大全', screen: 'DataLibraryScreen', icon: 'icon/button_data.png' },
  { id: 'stats', title: '资讯统计', screen: 'StatsScreen', icon: 'icon/button_stats.png' },
  { id: 'assistant', title: '查询助手', screen: 'AssistantScreen', icon: 'icon/button_assistant.png' },
  { id: 'telegram', title: '官方频道', screen: 'Telegram', icon: 'icon/button_channel.png' },
  { id: 'guess', title: '幽默猜测', screen: 'GuessScreen', icon: 'icon/button_guess.png' },
  { id: 'beauty2', title: '六合图库', screen: 'GalleryScreen', icon: 'icon/button_gallery.png' },
  { id: 'expertForum', title: '高手论坛', screen: 'ExpertForumScreen', icon: 'icon/button_forum.png' },
  { id: 'tools', title: '工具宝箱', screen: 'ToolsScreen', icon: 'icon/button_tools.png' },
  { id: 'aiFormula', title: 'AI公式', screen: 'AIFormulaScreen', icon: 'icon/button_ai_formula.png' },
] as const;

/** The pictures of the profile's menus, each under its path among the app's own. */
export type MenuPicture = `images/${
  | 'gift'
  | 'invite_friend'
  | 'chat'
  | 'account'
  | 'user'
  | 'medal'
  | 'promote'
  | 'favorite'
  | 'reviews'
  | 'follow'
  | 'fan'
  | 'good'
  | 'level'
  | 'ranking_level'
  | 'ranking_fan'
  | 'ranking_share'
  | 'service'
  | 'about'
  | 'feedback'
  | 'platform_setting'}.png`;

/**
 * One entry of a profile menu. Within the four lists below each category occurs once, whereas a
 * routeName may repeat, so the category is the one that tells entries apart.
 */
export type ProfileMenuItem = {
  title: string;
  category: string;
  /**
   * A picture has to be added to MenuPicture before an entry can name it; a mistyped path doesn't
   * compile.
   */
  icon: MenuPicture;
  /**
   * Any string compiles here, so a renamed screen has to be changed in these lists by hand.
   */
  routeName: string;
  /**
   * Set only where several entries lead to one screen, which needs to know which of them was
   * chosen.
   */
  param?: { type: string };
};

export const PROFILE_TOOLS_MENU: ProfileMenuItem[] = [
  { title: '活动中心', category: 'activity', icon: 'images/gift.png', routeName: 'ActivityCenter' },
  { title: '邀请好友', category: 'invite', icon: 'images/invite_friend.png', routeName: 'InviteFriends' },
  { title: '聊天室', category: 'chatRoom', icon: 'images/chat.png', routeName: 'SocialChat' },
];

/**
 * AccountCenter is also a key of walletScreens; the two names have to stay equal.
 */
export const PROFILE_CHANNEL_MENU: ProfileMenuItem[] = [
  { title: '我的账户', category: 'account', icon: 'images/account.png', routeName: 'AccountCenter' },
  { title: '我的主页', category: 'main', icon: 'images/user.png', routeName: 'PersonalCenter' },
  { title: '我的勋章', category: 'medal', icon: 'images/medal.png', routeName: 'MyMedal' },
  { title: '我的推广', category: 'promotion', icon: 'images/promote.png', routeName: 'MyPromotion' },
  { title: '我的收藏', category: 'collection', icon: 'images/favorite.png', routeName: 'MyCollection' },
  { title: '我的评论', category: 'comment', icon: 'images/reviews.png', routeName: 'MyComment' },
  { title: '我的关注', category: 'focus', icon: 'images/follow.png', routeName: 'MyFollow' },
  { title: '我的粉丝', category: 'fans', icon: 'images/fan.png', routeName: 'MyFans' },
  { title: '我的点赞', category: 'like', icon: 'images/good.png', routeName: 'MyLike' },
  { title: '我的等级', category: 'level', icon: 'images/level.png', routeName: 'MyLevel' },
];

/**
 * All three entries open RankingDetail and differ for it only in param.type. Those texts are the
 * same as the names in ExpertForumRankTopMenuDefault, so a change of wording concerns both places.
 */
export const PROFILE_RANKING_MENU: ProfileMenuItem[] = [
  {
    title: '人气排行榜',
    category: 'hot',
    icon: 'images/ranking_level.png',
    routeName: 'RankingDetail',
    param: { type: '人气榜' },
  },
  {
    title: '粉丝排行榜',
    category: 'fan',
    icon: 'images/ranking_fan.png',
    routeName: 'RankingDetail',
    param: { type: '粉丝榜' },
  },
  {
    title: '积分排行榜',
    category: 'score',
    icon: 'images/ranking_share.png',
    routeName: 'RankingDetail',
    param: { type: '积分榜' },
  },
];

export const PROFILE_PLATFORM_MENU: ProfileMenuItem[] = [
  { title: '联系客服', category: 'service', icon: 'images/service.png', routeName: 'CustomerService' },
  { title: '关于我们', category: 'about', icon: 'images/about.png', routeName: 'AboutUs' },
  { title: '意见反馈', category: 'feedback', icon: 'images/feedback.png', routeName: 'Feedback' },
  { title: '平台设置', category: 'setting', icon: 'images/platform_setting.png', routeName: 'PlatformSetting' },
];

/** Fixed menus in the form of newspaper series, so that the same bars show both. */
const menu = (...names: string[]): NewspaperSeries[] =>
  names.map((seriesName, index) => ({ seriesName, icon: null, seriesCode: String(index) }));

/**
 * The codes run from "0" for 全部 to "4" for 爆款. A new name belongs at the end, since one put in the
 * middle would shift the codes after it.
 */
export const ExpertForumMenuRuleDefault = menu('全部', '推荐', '热门', '精选', '爆款');
export const ExpertForumTopMenuDefault = menu('全部主题', '参赛贴', '图解小组');
/**
 * Written out because the codes don't follow the order shown: 高手论坛 comes first with "1". menu()
 * would give it "0" and swap the two.
 */
export const LiveLotteryViedoDetailTab: NewspaperSeries[] = [
  { seriesName: '高手论坛', icon: null, seriesCode: '1' },
  { seriesName: '网址大全', icon: null, seriesCode: '0' },
];

// Kept for later: nothing in the app uses what follows yet.

export const ExpertForumRankTopMenuDefault = menu('人气榜', '粉丝榜', '积分榜');
/**
 * From "0" for 总榜 to "3" for 月榜.
 */
export const ExpertForumRankMidMenuDefault = menu('总榜', '日榜', '周榜', '月榜');
export const LiveLotteryTopMenuDefault = menu('推荐牛人', '热聊语音房', '聊天室');
/**
 * Equal in names and codes to ExpertForumMenuRuleDefault, but an array of its own: a change to one
 * leaves the other as it was.
 */
export const LiveLotteryMenuRuleDefault = menu('全部', '推荐', '热门', '精选', '爆款');
