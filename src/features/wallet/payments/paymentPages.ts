import type { TopUpOrder, WithdrawalRecord } from '@/lib/records';
import { ask } from '@/services/client';
import type { LoadPage } from '@/ui/lists/Pager';

import { boundsOf } from '../periods';

const PAGE_SIZE = 10;

type Calls = { payOrderListRequest: TopUpOrder; withdrawalList: WithdrawalRecord };

/** The pages of a call that tells how many rows there are: the last one need not be short. */
const countedPages =
  <K extends keyof Calls>(call: K, boundsAt: (now: number) => object): LoadPage<Calls[K]> =>
  async (page, begun = Date.now()) => {
    const outcome = await ask(call, { page, size: PAGE_SIZE, ...boundsAt(Number(begun)) });
    if (!outcome.ok) return outcome;
    const { list = [], sent = list.length, total = 0 } = outcome.data ?? {};
    const more = sent >= PAGE_SIZE && page * PAGE_SIZE < total;
    return { ok: true, data: { rows: list, more, mark: begun } };
  };

/** The user's top-ups of a period, the latest first. */
export const topUpPages = (period = 0) =>
  countedPages('payOrderListRequest', now => {
    const [beginCreateTime, endCreateTime] = boundsOf(period, now);
    return { beginCreateTime, endCreateTime };
  });

/** The same for withdrawals. */
export const withdrawalPages = (period = 0) =>
  countedPages('withdrawalList', now => {
    const [startTime, endTime] = boundsOf(period, now);
    return { startTime, endTime };
  });
