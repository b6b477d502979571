/**
 * The app's screens, dialogs and sheets, each with what it must show and how to get there. Ids are looked up, since the
 * services make new issues every day.
 */
import './device';

import type { RouteName } from '@/lib/routes';

import { lastAndNext } from '../../sandbox/draws';
import { guessesOn } from '../../sandbox/guesses';
import { issueOf, issuesOfPaper, solutionsOn } from '../../sandbox/issues';
import { predictionsOf, purchasesOf } from '../../sandbox/market';
import { allPosts } from '../../sandbox/posts';
import { openRoom, roomOfId, say } from '../../sandbox/rooms';
import { campaignsOf, stateOf } from '../../sandbox/seeds/campaigns';
import { CONTEST_TYPES } from '../../sandbox/seeds/contests';
import { galleryForums, galleryPosts } from '../../sandbox/seeds/gallery';
import { NEWSPAPERS } from '../../sandbox/seeds/newspapers';
import { TALKS } from '../../sandbox/seeds/talks';
import { addressOf } from '../../sandbox/server';
import type { Hand, Words } from './hand';

/**
 * A step gets its hand only when it is run, so the scenes can be listed before there is a phone.
 */
type Step = (hand: Hand) => Promise<void>;
export type Scene = {
  /**
   * What `photos.ts` compares with its arguments. Two scenes of the same name would both be taken.
   */
  name: string;
  /** A text that the screen must show. Web pages have none, since the phone can't draw them. */
  shows?: Words;
  /**
   * Typed by the app's own routes, so a route that is renamed there fails to compile here.
   */
  route: RouteName;
  /**
   * Only an object to the compiler: a misspelt parameter isn't noticed until the screen is opened.
   */
  params?: object;
  /**
   * In the order in which they depend on each other: 'room-posts' must tap 更多 before it can tap 創作
   * in what that opens.
   */
  steps: Step[];
};

/** The member who uses the phone. */
export const MEMBER = '1001';

/**
 * Called while the list of scenes is built, this only remembers the words. The tap itself happens
 * when the returned function gets a hand.
 */
const tap =
  (words: Words): Step =>
  hand =>
    hand.tap(words);
const scroll =
  (place: number): Step =>
  hand =>
    hand.scroll(place);

/**
 * Writing doesn't send anything. The search scenes therefore add `submit`, and the comment and
 * chat scenes tap 发送 afterwards.
 */
const write =
  (words: Words, text: string): Step =>
  hand =>
    hand.write(words, text);
const hold =
  (words: Words): Step =>
  hand =>
    hand.hold(words);
/**
 * This step and the next two need no words or numbers, so they are steps themselves and are listed
 * without being called.
 */
const submit: Step = hand => hand.submit();
const pull: Step = hand => hand.pull();
/**
 * Goes back from whatever the steps before have opened: 'post-back' opens 更多, goes back, and must
 * then show 喜欢 on the post again.
 */
const back: Step = hand => hand.back();

/**
 * The first two issues of each newspaper, so three newspapers give at most six. Where `issueOf`
 * finds nothing, the empty list makes `flatMap` leave that issue out.
 */
const issues = NEWSPAPERS.flatMap(paper =>
  issuesOfPaper(paper)
    .slice(0, 2)
    .flatMap(({ issue }) => issueOf(paper, issue) ?? []),
);
/**
 * The first issue that somebody has explained, since the 'solution' scene opens the first solution
 * on it. There must be one: `onIssue` reads its fields while the module loads.
 */
const read = issues.find(issue => solutionsOn(issue).length)!;
/**
 * Looked for separately, since an issue with solutions needn't have guesses. The guess scenes must
 * use this issue's id and paper and not those of `read`.
 */
const guessed = issues.find(issue => guessesOn(issue).length)!;
/**
 * Shared by 'solution-write' and 'groups'. The number of the draw is passed as text, as it is in
 * the 'votes' scene.
 */
const onIssue = { issueId: read.id, newspaperName: read.paper.name, issue: String(read.draw.issue) };
/**
 * More than 100 characters, and by somebody other than the member, so that the post scenes show
 * what a reader sees and not what an author sees.
 */
const longPost = allPosts().find(({ postContent, postUserId }) => postContent.length > 100 && postUserId !== MEMBER)!;
const post = { postId: longPost.id, postUserId: longPost.postUserId };
/**
 * The first post of the first gallery forum. Its title is also what 'gallery-post' must show, so
 * the text and the id come from the same post.
 */
const picture = galleryPosts(galleryForums[0]!.forumId)![0]!;
/**
 * Serves only to find an expert: the scenes use its `userId` to open the page of somebody who has
 * a prediction to offer.
 */
const prediction = predictionsOf('a6')[0]!;
/**
 * One that the member has already bought, unlike `prediction`, which is simply the first there is.
 * The 'prediction' scene names both sides: `userId` is the buyer and `targetUserId` the one who
 * made it.
 */
const bought = purchasesOf(MEMBER, 'a6')[0]!.prediction;
/**
 * Taken once, as the module loads. The two searches below go through this same list, so both
 * campaigns come from one state of the sandbox.
 */
const campaigns = campaignsOf('a6', Date.now());
/**
 * The scenes pass the letter searched for here on as `isInProgress`: 'e' with this campaign, 'y'
 * with `running`. Change the letter in both places, or the screen is told something else than the
 * sandbox.
 */
const campaign = campaigns.find(each => stateOf(each, Date.now()) === 'e')!;
/**
 * 'campaign-entry' needs this one, since it taps 立即参与 to take part.
 */
const running = campaigns.find(each => stateOf(each, Date.now()) === 'y')!;
/** Matches whatever was said last in a room, since its members talk on while the screens are looked at. */
const anyTalk = new RegExp(
  `^(${TALKS.flat()
    .map(line => line.replace(/^\d>? /, ''))
    .join('|')})$`,
);
/**
 * If the last draw has place 120, this is 第120期开奖结果. Several scenes must show it, and 'draw' also
 * taps it in the history to open that draw. It is worked out once, when the module loads.
 */
const shownDraw = `第${lastAndNext('a6', Date.now()).last!.place}期开奖结果`;
/**
 * Rooms 501 and 601 aren't opened here, so the sandbox must have them already. The scenes in which
 * the member is a guest use them.
 */
const chat = { roomId: '501', type: 'enterRoom' };
const voice = { roomId: '601', type: 'enterRoom' };
/**
 * For scenes that need the member's own room, such as its settings. This room and the next exist
 * only because the loop below opens them, so the ids must agree.
 */
const ownChat = { roomId: '591', type: 'enterRoom' };
const ownVoice = { roomId: '691', type: 'enterRoom' };

// Runs on import, so both rooms are there before any scene is visited. `as const` keeps 'CHAT' and
// 'VOICE' as exact types instead of plain strings.
for (const [roomId, type] of [
  ['591', 'CHAT'],
  ['691', 'VOICE'],
] as const) {
  // 'room-texts' taps this title and expects to see it, so a new title must be changed there too.
  // Member 1002 is also the one who speaks in `hear`.
  openRoom({ roomId, type, userId: MEMBER, title: '晨光小屋', note: '早起的人先坐。', members: [MEMBER, '1002'] });
}
/** Lets somebody speak in a voice room, which shows only what is said after one has entered. */
const hear =
  ({ roomId }: { roomId: string }): Step =>
  async hand => {
    // The room is looked up when the step runs and not when the scenes are listed. As a step, this
    // comes after the screen has been opened; a message said earlier wouldn't be shown.
    say(roomOfId(roomId)!, '1002', { msg: '大家好，边听边聊。' });
    // Gives the message time to arrive, so that the next step or the picture finds it on the
    // screen.
    await hand.rest();
  };

/**
 * Steps come last, one after the other, so a scene with steps but no parameters must pass
 * `undefined` in between, as 'history-year' does. Left out, the first step would be taken for the
 * parameters.
 */
const scene = (name: string, shows: Words | undefined, route: RouteName, params?: object, ...steps: Step[]): Scene => ({
  name,
  shows,
  route,
  params,
  steps,
});
/**
 * The tabs share one route, and `screen` says which of them opens. `tab('home-papers', '综合推荐',
 * 'Home', scroll(620))` thus becomes the route 'MainTab' with `{ screen: 'Home' }` and a single
 * step.
 */
const tab = (name: string, shows: Words, screen: string, ...steps: Step[]) =>
  scene(name, shows, 'MainTab', { screen }, ...steps);

/**
 * `shows` describes the screen after the last step: 'newspaper-commented' expects 评论成功, which
 * appears only once the comment is sent. Texts that depend on the day or on the sandbox's data are
 * given as patterns or taken from the constants above, so that a new draw doesn't break them.
 * Photographs are taken in this order.
 */
export const scenes: Scene[] = [
  tab('home', shownDraw, 'Home'),
  tab('home-series', '筛选图纸', 'Home', scroll(620), tap('更多')),
  tab('home-papers', '综合推荐', 'Home', scroll(620)),
  tab('discover', '推荐', 'Discover'),
  tab('discover-writing', '创作一条想法', 'Discover', tap('创作')),
  tab('discover-turned', '创作一条想法', 'Discover', tap('推荐'), hand => hand.turn(1)),
  tab('discover-messages', '喜欢和收藏', 'Discover', tap('消息')),
  tab('market', /第三方/, 'Market'),
  tab('treasure', '图纸之家', 'Treasure'),
  tab('treasure-guaranteed', '磐石担保', 'Treasure', tap('担保平台')),
  tab('profile', '必备工具', 'Profile'),
  tab('profile-code', '我的邀请码:', 'Profile', tap('我的二维码')),
  tab('profile-below', '平台信息', 'Profile', scroll(600)),

  scene('history', shownDraw, 'LotteryHistory'),
  scene('history-year', '2025年', 'LotteryHistory', undefined, tap('选择年份')),
  scene('history-days', /^\d{4} - \d+$/, 'LotteryHistory', undefined, tap('开奖日期')),
  scene('draw', /第.*期/, 'LotteryHistory', undefined, tap(shownDraw)),
  scene('live', shownDraw, 'HomeLiveLottery'),
  scene('replays', /^第\d+期$/, 'LiveLotteryHistoryVideoListView', { type: 'lottery' }),
  scene('replay', /开奖回放视频$/, 'LiveLotteryHistoryVideoListView', { type: 'lottery' }, tap(/^第\d+期$/)),

  scene('newspaper', read.paper.name, 'NewspaperDetail', { targetId: read.id }),
  scene('newspaper-below', '热门图解', 'NewspaperDetail', { targetId: read.id }, scroll(600)),
  scene('newspaper-comment', '发送', 'NewspaperDetail', { targetId: read.id }, tap('评论'), tap('请输入...')),
  scene(
    'newspaper-commented',
    '评论成功',
    'NewspaperDetail',
    { targetId: read.id },
    tap('评论'),
    write('请输入...', '三人同行，好图。'),
    tap('发送'),
  ),
  scene('newspaper-issues', '确认', 'NewspaperDetail', { targetId: read.id }, tap('请选择▼')),
  scene('newspaper-vote', '投票', 'NewspaperDetail', { targetId: read.id }, scroll(600), tap(/^展开投票/)),
  scene('solution', /图解/, 'GraphicSolutionDetail', { postId: solutionsOn(read)[0]!.id }),
  scene('solution-write', '发布', 'PublishDiagram', onIssue),
  scene('guess', new RegExp(`^${guessed.paper.name}`), 'GuessingGroupDetail', {
    postId: guessesOn(guessed)[0]!.id,
    issueId: guessed.id,
  }),
  scene('guess-write', '发布竞猜', 'GuessPublishPredict', { issueId: guessed.id }),
  scene('groups', '图解小组', 'TaoliaoArticleComment', onIssue),
  scene('humour', /^幽默竞猜/, 'HumorVote'),
  scene('humour-films', /^幽默竞猜/, 'HumorVote', { initialGuessType: 'guessVideo' }),
  scene('votes', '投票记录', 'VotingRecords', { gameType: 1, year: read.draw.year, issue: String(read.draw.issue) }),

  scene('post', longPost.title, 'BBSUserPublicDetail', post),
  scene('post-below', '热门评论', 'BBSUserPublicDetail', post, scroll(900)),
  scene('post-more', '举报', 'BBSUserPublicDetail', post, tap('更多')),
  scene('post-back', '喜欢', 'BBSUserPublicDetail', post, tap('更多'), back),
  scene('post-reward', /打赏/, 'BBSUserPublicDetail', post, tap('打赏')),
  scene('post-emoji', '表情', 'BBSUserPublicDetail', post, tap('评论'), tap('表情')),
  scene('post-write', '选择平台:', 'CreatePostViewController', { forumId: 'userPublic' }),
  scene('post-writing', '选择文字变色:', 'CreatePostViewController', { forumId: 'userPublic' }, tap('请输入内容')),
  scene('contest', '提交', 'ParticipateGame', {
    selectedRule: CONTEST_TYPES[0],
    postPredictionRules: CONTEST_TYPES,
    predictedCode: [],
  }),
  scene('article-write', '发布', 'CreateArticleViewController', { forumId: 'myForum', title: '我的论坛' }),
  scene('posts-of', '历史帖子', 'HistoricalBBSPosts', { postUserId: longPost.postUserId }),
  scene('forum', '高手论坛', 'ExpertForumScreen'),
  scene('forum-pulled', /^\d+$/, 'ExpertForumScreen', undefined, pull),
  scene('texts', '资料大全', 'CorpusMainView'),
  scene('texts-list', '平特一肖', 'CorpusMainView', undefined, tap('平特一肖')),
  scene('gallery', '清新', 'BeautyGallery'),
  scene('gallery-post', picture.title, 'BeautyGalleryDetail', { postId: picture.id, postUserId: picture.postUserId }),
  scene('search', '彩色', 'HomeSearchScreen'),
  scene('search-found', /跑狗图/, 'HomeSearchScreen', undefined, write(/^请输入/, '跑狗'), submit),
  scene('search-people', '老船长说码', 'HomeSearchScreen', undefined, write(/^请输入/, '老'), submit, tap('用户')),

  scene('expert', '查看', 'ExpertPage', { targetUserId: prediction.userId }),
  scene('expert-buy', /积分/, 'ExpertPage', { targetUserId: prediction.userId }, tap('查看')),
  scene('expert-apply', '申请专家', 'ApplyExpert'),
  scene('expert-search', '推荐专家', 'ExpertSearchScreen'),
  scene('prediction', '查看资料', 'PurchasesSalesDetail', {
    userId: MEMBER,
    targetUserId: bought.userId,
    predictId: bought.id,
  }),
  scene('prediction-write', '玩法:', 'PublishPredict'),
  scene('purchases', /^积分/, 'MyPurchases'),
  scene('sales', '我的卖料', 'MySales'),
  scene('statistics', '专家统计', 'ExpertStatistics'),
  scene('king', '六合王', 'KingofLiuhe'),
  scene('champions', /冠军$/, 'HistoricalChampion'),
  scene('streaks', '连胜榜', 'WinningStreak'),
  scene('campaigns', /专家竞选$/, 'CampaignExpert'),
  scene('campaign', /竞选/, 'CampaignExpertDetail', { campaignId: campaign.id, isInProgress: 'e' }),
  scene(
    'campaign-entry',
    '提交',
    'CampaignExpertDetail',
    { campaignId: running.id, isInProgress: 'y' },
    tap('立即参与'),
  ),
  scene('campaign-records', /期/, 'CampaignExpertRecords', { campaignId: campaign.id }),
  scene('campaign-entries', '我的参与', 'Myparticipation', { campaignId: campaign.id }),
  scene('campaigns-own', /竞选/, 'MyCampaign'),

  scene('rooms', '去聊天', 'SocialChat'),
  scene('rooms-voice', /五行老周开讲/, 'SocialChat', undefined, tap('语音房')),
  scene('room-new', '创建聊天室', 'CreateChatRoomController', { type: 'chat' }),
  scene('voice-new', '创建语音房', 'CreateChatRoomController', { type: 'vchat' }),
  scene('room', '发送', 'ChatRoomMainView', chat),
  scene('room-draw', /开奖/, 'ChatRoomMainView', chat, tap('最新开奖')),
  scene('room-settings', '全員禁言', 'ChatRoomMainView', ownChat, tap('聊天室设置')),
  scene('room-texts', '晨光小屋', 'ChatRoomMainView', ownChat, tap('聊天室设置'), tap('晨光小屋')),
  scene('room-more', '圖紙', 'ChatRoomMainView', chat, tap('更多')),
  scene('room-back', '发送', 'ChatRoomMainView', chat, tap('更多'), back),
  scene('room-posts', '提交', 'ChatRoomMainView', chat, tap('更多'), tap('創作')),
  scene('room-newspapers', '提交', 'ChatRoomMainView', chat, tap('更多'), tap('圖紙')),
  scene('room-draws', '提交', 'ChatRoomMainView', chat, tap('更多'), tap('開獎')),
  scene('room-emoji', '表情', 'ChatRoomMainView', chat, tap('表情')),
  scene('room-writing', '发送', 'ChatRoomMainView', chat, tap('聊点什么...')),
  scene('room-person', '用户主页', 'ChatRoomRoutingView', { backView: 'ChatRoomMainView', targetUserId: '1002' }),
  scene('room-said', '晚上好，各位。', 'ChatRoomMainView', chat, write('聊点什么...', '晚上好，各位。'), tap('发送')),
  scene('room-menu', '回复', 'ChatRoomMainView', chat, hold(anyTalk)),
  scene('room-closed', /关闭|结束/, 'VChatRoomCloseRoomView', { userId: '1002', listTypeParam: 'CHAT' }),
  scene('voice', '申请连麦', 'VChatRoomMainView', voice, hear(voice)),
  scene('voice-person', '用户主页', 'VChatRoomRoutingView', { backView: 'VChatRoomMainView', targetUserId: '1002' }),
  scene('voice-interact', '互动', 'VChatRoomMainView', voice, hear(voice), tap('互动')),
  scene('voice-history', /^\d{4}年 第\d+期$/, 'VChatRoomMainView', voice, hear(voice), tap('互动'), tap('历史开奖')),
  scene('voice-members', '语音房成员', 'VChatRoomMainView', voice, hear(voice), tap('更多成员')),
  scene('voice-leave', '确认离开', 'VChatRoomMainView', voice, hear(voice), tap('离开语音房')),
  scene('voice-more', '语音房资料', 'VChatRoomMainView', ownVoice, hear(ownVoice), tap('更多')),
  scene('voice-new-newspaper', '选择图纸', 'CreateChatRoomController', { type: 'vchat' }, tap('请选择')),
  scene(
    'voice-newspaper',
    '选择图纸',
    'VChatRoomMainView',
    ownVoice,
    hear(ownVoice),
    tap('更多'),
    tap('语音房资料'),
    tap('请选择'),
  ),
  scene('voice-choice', '选择图纸', 'VChatRoomMainView', ownVoice, hear(ownVoice), tap('互动'), tap('讲图纸')),
  scene('voice-background', /背景/, 'VChatRoomMainView', ownVoice, hear(ownVoice), tap('更多'), tap('上传背景图片')),
  scene('voice-settings', /关联图纸/, 'VChatRoomMainView', ownVoice, hear(ownVoice), tap('更多'), tap('语音房资料')),

  scene('likes', /^(赞|收藏)了你/, 'FavoritesAndLikes'),
  scene('followed', '关注了你', 'FollowedList'),
  scene('comments', /^(评论|回复)了你/, 'CommentList'),
  scene('activity', /签到/, 'Activity'),
  scene('messages', '图库更新通知', 'MessageList', { type: 's' }),
  scene('message', '签到有礼', 'MessageList', { type: 's' }, tap('查看更多')),

  scene('person', '用户主页', 'PersonalCenter', { targetUserId: '1002' }),
  scene('fans', '已关注', 'FollowFans'),
  scene('favourites', '六合图库', 'MineContentPage', { initialTabIndex: 1 }),
  scene('comments-own', '我的评论', 'MyComment'),
  scene('stars', '当前星星', 'StarCenter'),
  scene('stars-help', '星星说明', 'StarCenter', undefined, tap('星星说明')),
  scene('stars-exchange', '兑换', 'StarExchange'),
  scene('points', '当前积分', 'PointsCenter'),
  scene('top-up', '充值记录', 'TopUpCenter'),
  scene('top-up-amount', '请输入充值金额', 'TopUpCenter', undefined, tap('输入金额')),
  scene('top-up-record', '充值成功', 'TopUpRecord'),
  scene('top-up-result', /订单/, 'TopUpResult', { amount: 10, orderId: '720318', orderTime: '2026-12-24 12:00:00' }),
  scene('wallet', '我的积分', 'AccountCenter'),
  scene('withdraw', '兑换平台：', 'Withdraw'),
  scene('bind', /平台/, 'BindPlatform'),

  scene('promotion', '我的推广', 'MyPromotion'),
  scene('invite', '复制邀请链接', 'InviteFriends'),
  scene('medals', '成长勋章', 'MyMedal'),
  scene('level', /^升级进度/, 'MyLevel'),
  scene('ranking', '人气榜', 'RankingDetail', { type: '人气榜' }),
  scene('check-in', '签到领取', 'SigninTask'),
  scene('check-in-rules', /规则/, 'SigninTask', undefined, tap('领取规则')),

  scene('sign-in', '账号密码登录', 'Signin'),
  scene('sign-in-code', /登录/, 'SigninOld'),
  scene('password', /登录/, 'PasswordLogin'),
  scene('register', /注册/, 'Register'),
  scene('register-writing', /注册/, 'Register', undefined, tap(/^请输入您的邀请码/)),
  scene('verify', /验证/, 'PhoneVerification'),
  scene('settings', '退出登录', 'UserSetting'),
  scene('sign-out', '是否要退出登录？', 'UserSetting', undefined, tap('退出登录')),
  scene('about', '关于我们', 'AboutUs'),
  scene('nickname', /昵称/, 'ModifyUserNickname'),
  scene('introduction', /简介/, 'ModifyUserIntroduction'),
  scene('phone', /手机/, 'ModifyUserPhone'),
  scene('reset', /密码/, 'ResetPassword'),
  scene('avatar', '确定更换', 'ModifyUserPicture'),
  scene('inviter', /邀请/, 'MyUserInvite'),
  scene('addresses', '官方永久链接', 'DomainUrls'),
  scene('feedback', '在线客服', 'Feedback'),
  scene('service', '在线客服', 'CustomerService'),
  scene('web-page', undefined, 'VeltraWebView', { url: `${addressOf('web')}/statistic/formula` }),
];
