import { pagesOf } from '@/ui/lists/pagesOf';

import { boundsOf } from '../periods';

/** The user's payments of a period, the latest first. The calls name its bounds each in their own way. */
const paymentsOf = <K extends 'payOrderListRequest' | 'withdrawalList'>(
  call: K,
  period: number,
  [from, to]: [string, string],
) =>
  pagesOf(
    call,
    now => {
      const [begin, end] = boundsOf(period, now);
      return { [from]: begin, [to]: end };
    },
    10,
    { counted: true },
  );

export const topUpPages = (period = 0) =>
  paymentsOf('payOrderListRequest', period, ['beginCreateTime', 'endCreateTime']);
export const withdrawalPages = (period = 0) => paymentsOf('withdrawalList', period, ['startTime', 'endTime']);
