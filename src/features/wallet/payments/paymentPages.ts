import { pagesOf } from '@/ui/lists/pagesOf';

import { boundsOf } from '../periods';

const PAGE_SIZE = 10;

/** The user's top-ups of a period, the latest first. */
export const topUpPages = (period = 0) =>
  pagesOf(
    'payOrderListRequest',
    now => {
      const [beginCreateTime, endCreateTime] = boundsOf(period, now);
      return { beginCreateTime, endCreateTime };
    },
    PAGE_SIZE,
    { counted: true },
  );

/** The same for withdrawals. */
export const withdrawalPages = (period = 0) =>
  pagesOf(
    'withdrawalList',
    now => {
      const [startTime, endTime] = boundsOf(period, now);
      return { startTime, endTime };
    },
    PAGE_SIZE,
    { counted: true },
  );
