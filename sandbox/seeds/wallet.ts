/** What the demo member has earned, spent, paid and withdrawn before the sandbox began. All of it newest first. */
import type { BoundPlatformAccount } from '@/lib/records';

/** How many days ago, what was added or taken, and what for. */
export type Change = [days: number, change: number, text: string];

export const POINT_CHANGES: Change[] = [
  [0.1, 10, '每日签到'],
  [0.4, -188, '购买预测：平特一肖'],
  [0.9, 60, '发帖获赞'],
  [1.2, 10, '每日签到'],
  [1.6, -100, '打赏帖子'],
  [2.3, 888, '出售预测'],
  [4.1, -66, '打赏帖子'],
  [8.2, -288, '购买预测：三中三'],
  [9.3, 50, '投票参与奖励'],
  [13.4, -2000, '兑换星星'],
  [16.2, 1280, '出售预测'],
  [19.7, -88, '打赏帖子'],
  [24.6, 30, '评论被采纳'],
  [27.1, -188, '购买预测：波色'],
  [38.5, 200, '连续签到七天'],
  [44.3, -50, '打赏帖子'],
  [52.8, -1500, '兑换星星'],
  [58.2, 660, '出售预测'],
  [66.9, -366, '购买预测：特码单双'],
  [83.4, 300, '高手竞赛奖励'],
  [97.6, -188, '购买预测：平特一尾'],
  [118.2, -1000, '兑换星星'],
  [126.7, 500, '邀请好友'],
  [149.3, -66, '打赏帖子'],
  [171.5, 1080, '出售预测'],
  [188.4, -288, '购买预测：五行'],
  [203.8, -100, '打赏帖子'],
  [226.1, 500, '邀请好友'],
  [247.3, -1000, '兑换星星'],
  [282.9, -188, '购买预测：头数'],
  [301.2, 200, '连续签到七天'],
  [333.7, -66, '打赏帖子'],
  [361.5, 888, '出售预测'],
  [398.2, -500, '兑换星星'],
  [421.6, -99, '打赏帖子'],
];

/** The exchanges stand among the points too. */
export const STAR_CHANGES: Change[] = [
  [1.4, 18, '幽默竞猜奖励'],
  [3.4, 28, '生肖竞猜奖励'],
  [7.6, 36, '幽默竞猜奖励'],
  [13.4, 200, '积分兑换'],
  [21.3, 18, '生肖竞猜奖励'],
  [29.5, 66, '竞猜榜周奖励'],
  [42.2, 28, '幽默竞猜奖励'],
  [52.8, 150, '积分兑换'],
  [74.6, 18, '生肖竞猜奖励'],
  [91.2, 36, '幽默竞猜奖励'],
  [118.2, 100, '积分兑换'],
  [133.9, 66, '竞猜榜周奖励'],
  [167.4, 28, '生肖竞猜奖励'],
  [209.5, 18, '幽默竞猜奖励'],
  [247.3, 100, '积分兑换'],
  [296.8, 28, '生肖竞猜奖励'],
  [342.1, 36, '幽默竞猜奖励'],
  [398.2, 50, '积分兑换'],
];

/** Stars that went out, and those that came back. */
export const WITHDRAWALS: { days: number; amount: number; state: number; reason?: string }[] = [
  { days: 0.2, amount: -60, state: 3 },
  { days: 12.3, amount: -180, state: 1 },
  { days: 31.4, amount: 80, state: 4 },
  { days: 33.2, amount: -80, state: 2, reason: '平台账号与姓名不符，星星已返还。请核对后重新提现。' },
  { days: 61.5, amount: -200, state: 1 },
  { days: 95.8, amount: -100, state: 1 },
  { days: 140.2, amount: -100, state: 1 },
  { days: 190.6, amount: -120, state: 1 },
  { days: 260.4, amount: -100, state: 1 },
  { days: 380.7, amount: -50, state: 1 },
];

/** In yuan. A hundred points come for each, once it is paid. */
export const TOP_UPS: [days: number, amount: number, state: number][] = [
  [0.3, 10, 0],
  [3.2, 50, 2],
  [3.3, 50, 3],
  [17.5, 6, 2],
  [29.4, 30, 5],
  [47.6, 30, 6],
  [70.1, 30, 2],
  [102.8, 50, 2],
  [144.6, 50, 4],
  [199.2, 10, 1],
  [275.3, 50, 2],
  [412.9, 10, 2],
];

/** The last one is known by its name only. */
export const PLATFORMS = ['星汇钱包', '金湾商城', '海豚会馆', '老友茶座'];

export const BOUND_ACCOUNTS: BoundPlatformAccount[] = [
  { platName: '星汇钱包', platAccount: 'chenguang88', userName: '陈晨光' },
  { platName: '星汇钱包', platAccount: 'axing2026', userName: '陈晨光' },
  { platName: '金湾商城', platAccount: '13800138000', userName: '陈晨光' },
];
