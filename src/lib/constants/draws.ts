/** The zodiac animals in their order; 1900 is a year of the first. */
export const zodiacs = ['鼠', '牛', '虎', '兔', '龙', '蛇', '马', '羊', '猴', '鸡', '狗', '猪'];
export const animalType = zodiacs;

/** The five elements. */
export const wxsx = ['金', '木', '水', '火', '土'];

/** When the lotteries draw, by the Beijing clock; both ends belong to it. */
export const LOTTERY_OPEN_TIME = [
  { lotteryTypes: ['a6', 'xa6', 'tw6', 'sg6'], openTimeStart: '21:32', openTimeEnd: '21:38' },
  { lotteryTypes: ['hk6', 'kl8'], openTimeStart: '21:30', openTimeEnd: '21:38' },
];

/** The lotteries whose draws are shown live and recorded, with their names there. */
export const WATCHED_LOTTERIES: Record<string, string> = { a6: '澳门六合彩', hk6: '香港六合彩' };

// Kept for later: nothing in the app uses what follows yet.

/** What the flags of a newspaper issue say; the first that is set counts. */
export const TAG_MAP = {
  isTop: '置顶',
  isSelected: '精选',
  isRecommended: '推荐',
  isBloom: '爆款',
  isHot: '热门',
} as const;
