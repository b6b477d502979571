/** What the site writes to everybody, and what it has on for them. */
import { beijingText } from '../times';

type SystemMessage = { type: 's' | 'z'; title: string; content: string };

/** Newest first; one comes up every other day. */
export const SYSTEM_MESSAGES: SystemMessage[] = [
  {
    type: 's',
    title: '图库更新通知',
    content:
      '<p>各位彩友，六大彩种的<strong>本期图纸</strong>已全部上架，新增跑狗图、玄机图等三百余份。</p><p>喜欢哪张就点个赞，编辑会按大家的喜好排序。</p><p>如发现图纸模糊或缺期，请到“我的－意见反馈”告诉我们。</p>',
  },
  {
    type: 'z',
    title: '社区公约提醒',
    content:
      '<p>近期有用户在评论区留下联系方式，已作<span style="color: #ff3b30">禁言三天</span>处理。</p><p>请大家友善交流，尊重原创，不要抄帖。</p>',
  },
  {
    type: 's',
    title: '谨防冒充客服',
    content:
      '<p><span style="color: #ff8f28">安全提醒：</span>官方客服不会向您索要密码或验证码，也不会要求转账。</p><p>遇到可疑消息，请截图后联系在线客服核实。</p>',
  },
  {
    type: 's',
    title: '签到有礼',
    content: '<p>连续签到七天可得双倍积分，漏签不补，记得每天来看看。</p>',
  },
  {
    type: 'z',
    title: '语音房试运行',
    content: '<p>语音房每晚八点开放，欢迎边听边聊。房主可以设置主题和讲解的图纸。</p>',
  },
  {
    type: 's',
    title: '开奖时间调整',
    content: '<p>受节假日影响，部分彩种开奖时间略有调整，请以首页倒计时为准。</p>',
  },
  {
    type: 's',
    title: '高手论坛招募',
    content: '<p>历史战绩稳定、乐于分享的彩友，可在“淘料市场”申请成为专家，通过后发布推荐可得积分。</p>',
  },
  {
    type: 's',
    title: '版本更新说明',
    content: '<p>本次更新加快了图纸的打开速度，并修复了几处显示问题。感谢反馈的每一位朋友！</p>',
  },
  { type: 'z', title: '昵称规范', content: '<p>昵称中请勿包含电话、网址和广告用语，违规昵称将被重置。</p>' },
  {
    type: 's',
    title: '积分规则说明',
    content: '<p>发帖、评论、签到都能得积分，积分可在商城兑换星星。详细规则见“我的积分”。</p>',
  },
  {
    type: 's',
    title: '走势图上新',
    content: '<p>资讯统计新增<strong>尾数走势</strong>和<strong>波色冷热</strong>两张图，每期开奖后十分钟更新。</p>',
  },
  {
    type: 's',
    title: '欢迎加入',
    content:
      '<p>欢迎来到星河彩苑！这里可以看开奖、查图纸、聊走势。</p><p>建议先到“我的”完善头像和昵称，让大家认识您。</p>',
  },
];

/** The rooms into which everybody is invited, the latest first. */
export const INVITATIONS = ['501', '601'];

/**
 * 24 × 60 × 60 × 1000 milliseconds, to match the unit of `Date.now()`.
 */
const DAY = 86_400_000;

/** Newest first. Some come in the form of messages. */
export const activities = (addressOf: (number: number) => string) =>
  (
    [
      [4, '签到七天乐，双倍积分等你拿'],
      [1, '高手擂台：连中五期赢勋章'],
      [3, '邀请好友，共享千元积分'],
      [5, '开奖之夜：语音房整点抽奖'],
      [2, '晒图有奖，评选本周最佳图解'],
    ] as const
  ).map(([picture, name], place) => {
    // The id follows the place in the list, not the picture: the first entry shows picture 4 but
    // has id 1 and leads to `addressOf(1)`. A new entry at the top moves all later ids on by one.
    const id = place + 1;
    const path = `ad/activity-${picture}.jpg`;
    // Counted back from the moment of the call, six days per place: the first is from now, the
    // fifth from 4 × 6 = 24 days ago. The list thus stays newest first without sorting.
    const time = Date.now() - place * 6 * DAY;
    // Places 1 and 3, so ids 2 and 4, take the form of messages, the others that of activities.
    // Whoever reads the list has to tell them apart by their fields: the address sits inside
    // `msgObj` or at the top, and the time is a number of milliseconds or Beijing text.
    return place % 2
      ? { id, title: name, siteLogo: path, msgObj: { url: addressOf(id) }, msgTime: time }
      : { activityId: id, activityName: name, imgPath: path, url: addressOf(id), createTime: beijingText(time) };
  });
