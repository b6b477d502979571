import type { PagedList } from '@/lib/records';
import type { ApiKey } from '@/services/apiTable';
import { ask, type Params } from '@/services/client';
import type { ReplyOf } from '@/services/replies';

import type { LoadPage } from './Pager';

/** The calls that answer pages. One that is missing here has no reader yet, or no `paged` one, in `replies`. */
export type PagedCall = { [K in ApiKey]: ReplyOf<K> extends PagedList<unknown> ? K : never }[ApiKey];

/** What such a call's pages hold. */
export type RowOf<K extends PagedCall> = ReplyOf<K> extends PagedList<infer T> ? T : never;

type Options<K extends PagedCall, Row> = {
  /** Makes the rows of the list from those that came. */
  read?: (rows: RowOf<K>[]) => Row[] | Promise<Row[]>;
  /** The call tells how many rows there are: its last page need not be short. */
  counted?: boolean;
};

/**
 * The pages of a call that answers them: `usePages(pagesOf('searchForumPost', { text }, 20), { key: text })`.
 * Parameters with a time use that at which the list began, so that its pages fit together:
 * `pagesOf('userScoreListRequest', now => ({ type, endTime: now }))`.
 */
export const pagesOf =
  <K extends PagedCall, Row = RowOf<K>>(
    name: K,
    params: Params | ((now: number) => Params) = {},
    size = 10,
    { read, counted }: Options<K, Row> = {},
  ): LoadPage<Row> =>
  async (page, begun = Date.now()) => {
    const others = typeof params === 'function' ? params(Number(begun)) : params;
    const outcome = await ask(name, { page, size, ...others });
    if (!outcome.ok) return outcome;
    const { list = [], sent = list.length, total = 0 } = (outcome.data ?? {}) as PagedList<RowOf<K>>;
    const more = sent >= size && (!counted || page * size < total);
    return { ok: true, data: { rows: read ? await read(list) : (list as Row[]), more, mark: begun } };
  };
