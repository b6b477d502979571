/** The medals of the platform, in their groups. */
export const MEDALS = [
  {
    type: '成长勋章',
    list: [
      { id: '001', name: '高手达人' },
      { id: '002', name: '收藏达人' },
      { id: '003', name: '创作达人' },
      { id: '004', name: '收藏新星' },
      { id: '005', name: '人气之星' },
    ],
  },
  {
    type: '生肖勋章',
    list: [
      { id: '015', name: '灵鼠' },
      { id: '017', name: '福牛' },
      { id: '016', name: '猛虎' },
      { id: '006', name: '玉兔' },
      { id: '010', name: '祥龙' },
      { id: '009', name: '金蛇' },
      { id: '008', name: '骏马' },
      { id: '013', name: '吉羊' },
      { id: '012', name: '灵猴' },
      { id: '011', name: '金鸡' },
      { id: '007', name: '旺犬' },
      { id: '014', name: '福猪' },
    ],
  },
];

/** The points for each day of a streak; the last goes for every further day. */
export const DAY_POINTS = [5, 5, 10, 10, 15, 20, 50];

export const TASKS = [
  { name: 'reg_invite', content: '好友用您的邀请码注册', value: 100 },
  { name: 'do_post', content: '每天前三篇帖子', value: 10 },
  { name: 'do_comment', content: '说说您的看法', value: 5 },
  { name: 'do_like', content: '给喜欢的帖子点个赞', value: 2 },
  { name: 'do_vote', content: '参与当期生肖投票', value: 5 },
  { name: 'do_favorite', content: '收藏一张喜欢的图纸或帖子', value: 2 },
];

/** The points that end a level, from the first one on. The last level has no end. */
export const LEVEL_ENDS = [1_000, 2_500, 6_000, 12_000, 20_000, 36_000, 42_000, 50_000];
