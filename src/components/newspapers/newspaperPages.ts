import type { NewspaperIssueItem, NewspaperIssueSearchParams } from '@/lib/records';
import { ask } from '@/services/client';
import type { LoadPage } from '@/ui/lists/Pager';

const PAGE_SIZE = 10;
/** Follows a page that was not full: the next one would be empty. */
const LAST = 'last';

/** The pages of a newspaper search. A list of several pages says that it has ended only when its end is reached. */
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
