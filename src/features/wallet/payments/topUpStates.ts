import { colors } from '@/lib/colors';

type State = {
  /** In the list of top-ups. */
  short: string;
  /** In the account centre. */
  long: string;
  result: 'pending' | 'success' | 'failure';
};

/** How far a top-up has come, by its code. */
const states: Record<number, State> = {
  0: { short: '待支付', long: '发起付款待验证', result: 'pending' },
  1: { short: '待支付', long: '已经验证，等待付款', result: 'pending' },
  2: { short: '充值成功', long: '充值成功', result: 'success' },
  3: { short: '超时', long: '支付超时', result: 'failure' },
  4: { short: '异常', long: '支付异常', result: 'failure' },
  5: { short: '人工到账', long: '人工到账', result: 'success' },
  6: { short: '已取消', long: '订单已取消', result: 'failure' },
};
const UNKNOWN: State = { short: '待支付', long: '未知状态', result: 'pending' };

export const topUpState = (code = -1) => states[code] ?? UNKNOWN;

export const resultColors = { pending: colors.accent, success: colors.primary, failure: '#FC7E7E' };
