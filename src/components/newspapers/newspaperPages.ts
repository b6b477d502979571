import type { NewspaperIssueItem, NewspaperIssueSearchParams } from '@/lib/records';
import { ask } from '@/services/client';
import type { LoadPage } from '@/ui/lists/Pager';

const PAGE_SIZE = 10;
/** The mark after a page that was not full: there is nothing more to request. */
const LAST = 'last';

/**
 * The pages of a newspaper search. A list of several pages ends with an empty page, so that its end is announced only
 * when the user reaches it.
 */
export const newspaperPages =
  (search: NewspaperIssueSearchParams): LoadPage<NewspaperIssueItem> =>
  async (page, mark) => {
    if (mark === LAST) return { ok: true, data: { rows: [], more: false } };
    const outcome = await ask('gameTypeNewspaperIssueListRequest', { ...search, page, size: PAGE_SIZE });
    if (!outcome.ok) return outcome;
    const { list = [], sent = list.length } = outcome.data ?? {};
    const isFull = sent >= PAGE_SIZE;
    return { ok: true, data: { rows: list, more: isFull || page > 1, mark: isFull ? undefined : LAST } };
  };
