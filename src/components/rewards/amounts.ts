export type RewardBounds = { balance: number; minReward: number; maxReward: number };

const NOT_ENOUGH = '积分余额不足，去充值';

/** What may be typed as an amount. */
export const amountText = (typed: string) => (/^\d*$/.test(typed) ? typed : typed.replace(/[^\d.]/g, ''));

/** The whole number that a text begins with; not a number when there is none. */
export const amountOf = (text: string) => parseInt(text, 10);

/** Why an amount can't be given; nothing when it can. */
export function amountFault(amount: number, { balance, minReward, maxReward }: RewardBounds) {
  if (amount > balance) return NOT_ENOUGH;
  return amount >= minReward && amount <= maxReward ? undefined : `请输入${minReward}到${maxReward}之间的积分`;
}
