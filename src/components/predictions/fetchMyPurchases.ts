import type { LoadPage } from '@/ui/lists/Pager';
import { type PagedCall, pagesOf, type RowOf } from '@/ui/lists/pagesOf';
import { VelToast } from '@/ui/overlays/Toast';

/** What a call has for a lottery, such as purchases or campaigns, in pages. */
export function fetchMyPurchases<K extends PagedCall>(call: K, gameType?: number): LoadPage<RowOf<K>> {
  const load = pagesOf(call, { gameType });
  return async (page, mark) => {
    const outcome = await load(page, mark);
    if (!outcome.ok && page > 1) VelToast.toast('上拉加载更多失败');
    return outcome;
  };
}
