import type { Outcome, PagedList } from '@/lib/records';
import type { LoadPage } from '@/ui/lists/Pager';

export const SIZE = 10;

/** The pages of a board. By default one that is not full is the last. */
export const boardPages =
  <T>(
    ask: (page: number) => Promise<Outcome<PagedList<T>>>,
    hasMore = ({ list = [] }: PagedList<T>, _page: number) => list.length === SIZE,
  ): LoadPage<T> =>
  async page => {
    const outcome = await ask(page);
    if (!outcome.ok) return outcome;
    const reply = outcome.data ?? {};
    return { ok: true, data: { rows: reply.list ?? [], more: hasMore(reply, page) } };
  };
