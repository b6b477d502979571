/*
 * Supplies the small talk of the rooms and the rooms that are there from the start. Conversations
 * that suit any hour are kept apart from those bound to a stretch of the Beijing day. `TALKS`
 * joins both without regard to time, while `talksAt` turns a timestamp into an hour and adds the
 * stretches that hold it. A room says only how many conversations its history has, not which, so
 * choosing them is left to whoever reads the seeds.
 */
import { BEIJING } from '../times';

/**
 * What people say to each other in the rooms: short conversations, each line by the first, second or third of those who
 * take part. "2>" answers the line before it.
 */
const AT_ANY_HOUR: string[][] = [
  [
    '1 上期特码你们谁记了？',
    '2> 我本子上有，等我翻一下。',
    '1 不急。',
    '2 找到了，和我想的差一位😂',
    '3 差一位也是差，哈哈。',
  ],
  [
    '1 红波最近是不是太热了点？',
    '2> 连着三期了，我是不敢再跟。',
    '3 热的时候谁都说冷，冷的时候又没人敢碰。',
    '1 这话我爱听。',
  ],
  ['1 新人报到，请多指教！', '2> 欢迎欢迎🎉', '3> 先看看公告，再听大家聊几天。', '1 好的，谢谢各位前辈。'],
  [
    '1 生肖表有没有好记的办法？',
    '2> 从今年的属相往回数，一天背两行。',
    '3> 我是写在冰箱门上的，每天开门就看到。',
    '1 冰箱这招可以😂',
  ],
  ['1 今天外面下大雨，正好在家看图。', '2 我这边也下，窗都关上了。', '3 雨天适合翻旧图，慢慢对。'],
  [
    '1 有没有人统计过尾数？',
    '2> 我有近五十期的，五尾和八尾最多。',
    '1 能不能发到论坛去？',
    '2 晚点整理好就发。',
    '3 先谢过！',
  ],
  ['1 提醒一下，量力而行，小玩怡情。', '2 群主说得对。', '3 记住了，这个月的零花钱已经用完了。'],
  ['1 这期你们看大还是看小？', '2> 我偏小，最近大数出得多。', '3> 我不猜大小，只看波色。', '1 各有各的路子。'],
  [
    '1 跑狗图今天换了画风，你们发现没有？',
    '2 看到了，颜色鲜亮多了。',
    '3 狗也胖了一圈。',
    '1 这么说会不会和“圆”有关？',
    '2> 你这个想法有点意思。',
  ],
  ['1 我用表格记了一年，今天终于画出走势来了。', '2 佩服，有恒心的人。', '3 结论呢？', '1> 结论是：没有结论😂'],
  ['1 港彩是哪几天开？', '2> 二、四、六，我写在日历上了。', '1 对对，我又记错日子了。'],
  ['1 谁有上周那张玄机图？', '2> 图库里搜名字就有，按期数往回翻。', '1 找到了，多谢。'],
  ['1 讲个笑话：我昨晚梦到一个号码，醒来忘了。', '2 这不是笑话，这是悲剧。', '3 下次枕头边放支笔。'],
  ['1 冷号到底要不要守？', '2> 守可以，别加码。', '3> 我守过二十期，最后是它先认输。', '1 哈哈哈，有耐心。'],
  ['1 刚在论坛看到一篇分析，写得很清楚。', '2 哪一篇？', '1 讲五行循环的那篇，配了图。', '2 去看看，顺手点个赞。'],
  ['1 昨天的语音房好热闹，听到一半睡着了。', '2 我听到你打呼噜了。', '1 不可能，我又没上麦😂'],
  ['1 今天是我入群一百天。', '2 恭喜恭喜👏', '3 时间过得真快，你刚来的时候连波色都分不清。', '1 现在也只分得清颜色。'],
  [
    '1 单双循环你们怎么看？',
    '2> 不要只看一期，拉长一点。',
    '3 我把最近三十期写下来，单双差不多各一半。',
    '1 那就是没有规律，也挺好。',
  ],
  ['1 各位，积分怎么换星星？', '2> 我的页面里，积分中心进去就能换。', '1 原来在这里，谢谢。'],
  ['1 上期谁中了？请出来讲两句。', '2 低调低调。', '3 一看就是中了。', '2 只是小小一注，请大家喝茶🍵'],
  ['1 你们平时记录用纸还是用手机？', '2> 纸，翻起来快。', '3> 手机，字写得丑。', '1 我两样都用，两样都找不到。'],
];

/** What only some hours hear, by the Beijing clock; what goes on after midnight ends later than 24. */
const BY_HOUR: [from: number, until: number, ...talks: string[][]][] = [
  [
    5,
    10,
    ['1 早上好，今天的豆花特别嫩。', '2 隔着屏幕都闻到香味了。', '3 甜的还是咸的？', '1> 甜咸都有，不要在群里吵起来🤝'],
    ['1 早，昨晚的结果你们对过没有？', '2> 刚对完，差一点点。', '3 每天都差一点点，也算稳定。'],
    ['1 公交车上翻图，坐过了一站。', '2 图好看还是路好走？', '1> 都不耽误，走回去当晨练。'],
  ],
  [
    10,
    15,
    ['1 午休十分钟，先看两张图。', '2 我也是，饭还没凉就看完了。', '3 吃饭要专心。'],
    ['1 南山这边今天晴天，路上拍了张照片。', '2 好看，适合当桌面。', '3 空气看起来很好。'],
  ],
  [
    15,
    19,
    ['1 手上这张图看了一下午，眼睛花了。', '2 休息一会，图不会跑。', '3 跑狗图会跑。', '1 😂😂'],
    ['1 刚才断线了，前面聊到哪了？', '2> 聊到晚饭吃什么。', '1 ……行吧。', '3 我吃面。'],
  ],
  [
    18,
    20,
    [
      '1 大家晚上好，今天来得早的有几位？',
      '2 我在，刚吃完饭。',
      '3 晚上好[茶]，老位置坐下了。',
      '1 今晚人齐，慢慢聊。',
    ],
  ],
  [
    20,
    21.5,
    ['1 快开奖了，大家手别抖。', '2 我先去泡杯茶。', '3 我去把手机充上电。', '1 九点半，老地方见。'],
    ['1 有人一起看今晚的直播吗？', '2 我在，已经打开了。', '3 我开车，听声音就好。', '1 注意安全，到家再看回放。'],
  ],
  [
    22,
    25,
    ['1 孩子刚睡，终于能坐下来聊两句。', '2 辛苦了，我家那个还在闹。', '1 哈哈，都一样。'],
    ['1 时间不早了，先休息，明天接着聊。', '2 晚安。', '3 晚安，好梦🌙'],
  ],
  [
    24,
    29,
    ['1 还有人醒着吗？', '2 夜班，刚歇下来喝口水。', '1> 辛苦，路上慢点开。'],
    ['1 睡不着，起来翻翻老图。', '2 我也是，越翻越精神。', '1 那就一起熬到天亮😂'],
    ['1 这个点安静，正好把本子补齐。', '2> 佩服，我只会数羊。', '1 数羊也能数出尾数来。'],
  ],
];

/**
 * The first two places of an entry are its hours, so they are skipped and the rest is flattened
 * into single conversations. Those for any hour come first, then the others in the order written
 * above.
 */
export const TALKS = [...AT_ANY_HOUR, ...BY_HOUR.flatMap(([, , ...talks]) => talks)];

/** What people may talk about at a time. */
export function talksAt(time: number) {
  // Keeps the fraction, which the stretch ending at 21.5 needs: 13:30 UTC is 21:30 in Beijing and
  // gives 21.5.
  const hour = ((time + BEIJING) / 3_600_000) % 24;
  // The hour is tried a second time with 24 added, to match stretches that run past midnight. Half
  // past midnight is 0.5 and 24.5, and the latter lies in both 22 to 25 and 24 to 29. Stretches
  // may overlap, as at 18.5, where two apply. The end is excluded, so 21.5 itself matches none,
  // nor does anything up to 22.
  const timely = BY_HOUR.filter(([from, until]) => [hour, hour + 24].some(each => each >= from && each < until));
  // A new array each time, though the conversations in it are shared with the tables above. It is
  // never empty: between 21.5 and 22 the talk for any hour remains.
  return [...AT_ANY_HOUR, ...timely.flatMap(([, , ...talks]) => talks)];
}

/** What somebody says to a newcomer who has said something. */
export const GREETINGS = [
  '你好呀，欢迎来聊天！',
  '说得有道理👍',
  '哈哈，同感。',
  '欢迎欢迎，随便坐。',
  '这个问题我也想过。',
];

/**
 * One type serves both sorts of room. Nothing in it ties `lottery` and `series` to VOICE, so a
 * voice room without them would still compile.
 */
type RoomSeed = {
  roomId: string;
  type: 'CHAT' | 'VOICE';
  /**
   * In the rooms below, this person is also the first of the residents. One person may have
   * several rooms, as 1003 has 502 and 604.
   */
  userId: string;
  title: string;
  note: string;
  /** Who is there, whatever the hour. */
  residents: string[];
  /** How many conversations its history holds. */
  talks: number;
  /** Of a voice room: its lottery and the place of its newspaper series. */
  lottery?: string;
  /**
   * Counted from 0, and 0 is in use, so a check for a missing series has to compare with undefined
   * instead of testing for truth.
   */
  series?: number;
};

/**
 * The voice rooms have no written history, hence their 0 talks; the quiet chat room 505 has none
 * either. Room ids must stay unique across both types, since they share this one list.
 */
export const ROOMS: RoomSeed[] = [
  {
    roomId: '501',
    type: 'CHAT',
    userId: '1002',
    title: '九点半老地方',
    note: '开奖前聊走势，开奖后聊人生。',
    residents: ['1002', '1003', '1005', '1008', '1012', '1015'],
    talks: 30,
  },
  {
    roomId: '502',
    type: 'CHAT',
    userId: '1003',
    title: '小满图解茶馆',
    note: '一张图，一壶茶，慢慢看。',
    residents: ['1003', '1007', '1013'],
    talks: 12,
  },
  {
    roomId: '503',
    type: 'CHAT',
    userId: '1008',
    title: '三色波研究所',
    note: '只谈红蓝绿，数据说话。',
    residents: ['1008', '1004', '1012', '1014'],
    talks: 9,
  },
  {
    roomId: '504',
    type: 'CHAT',
    userId: '1014',
    title: '夜班同路人',
    note: '凌晨还醒着的，都进来坐坐。',
    residents: ['1014', '1009'],
    talks: 5,
  },
  {
    roomId: '505',
    type: 'CHAT',
    userId: '1016',
    title: '安静看图',
    note: '少说话，多看图。',
    residents: ['1016'],
    talks: 0,
  },
  {
    roomId: '601',
    type: 'VOICE',
    userId: '1005',
    title: '平特一肖夜谈',
    note: '一期一肖，边听边聊。',
    residents: ['1005', '1010', '1002', '1007', '1011'],
    talks: 0,
    lottery: 'a6',
    series: 8,
  },
  {
    roomId: '602',
    type: 'VOICE',
    userId: '1012',
    title: '五行老周开讲',
    note: '金木水火土，从头讲起。',
    residents: ['1012', '1013', '1004'],
    talks: 0,
    lottery: 'a6',
    series: 9,
  },
  {
    roomId: '603',
    type: 'VOICE',
    userId: '1010',
    title: '港彩等开奖',
    note: '二四六晚上，一起守着。',
    residents: ['1010', '1006'],
    talks: 0,
    lottery: 'hk6',
    series: 0,
  },
  {
    roomId: '604',
    type: 'VOICE',
    userId: '1003',
    title: '新澳跑狗夜读',
    note: '跑狗图里藏着什么，一起找。',
    residents: ['1003', '1015', '1011'],
    talks: 0,
    lottery: 'xa6',
    series: 0,
  },
  {
    roomId: '605',
    type: 'VOICE',
    userId: '1007',
    title: '听雨说台彩',
    note: '一三六晚上，泡茶等开奖。',
    residents: ['1007', '1009'],
    talks: 0,
    lottery: 'tw6',
    series: 5,
  },
  {
    roomId: '606',
    type: 'VOICE',
    userId: '1015',
    title: '新彩老图新讲',
    note: '翻翻旧图，说说新彩。',
    residents: ['1015', '1006', '1014'],
    talks: 0,
    lottery: 'sg6',
    series: 1,
  },
  {
    roomId: '607',
    type: 'VOICE',
    userId: '1013',
    title: '快乐八算盘声',
    note: '边记账边聊快乐八。',
    residents: ['1013', '1016'],
    talks: 0,
    lottery: 'kl8',
    series: 10,
  },
];

/** Names for rooms whose owner can't think of one. */
export const ROOM_NAMES = {
  CHAT: ['月下闲谈', '今晚开奖聊', '三五好友', '茶余饭后', '老地方见', '图纸研究社', '彩友会客厅', '不见不散'],
  VOICE: ['听风说码', '深夜电台', '开奖前半小时', '老友语音房', '边听边聊', '今晚谁上麦'],
};
