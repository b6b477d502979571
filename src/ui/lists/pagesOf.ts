import type { PagedList } from '@/lib/records';
import type { ApiKey } from '@/services/apiTable';
import { ask, type Params } from '@/services/client';
import type { ReplyOf } from '@/services/replies';

import type { LoadPage } from './Pager';

type RowOf<K extends ApiKey> = ReplyOf<K> extends PagedList<infer T> ? T : never;

/** The pages of a call that answers them: `usePages(pagesOf('payOrderListRequest', { state }, 20), { key: state })`. */
export const pagesOf =
  <K extends ApiKey>(name: K, params: Params = {}, size = 10): LoadPage<RowOf<K>> =>
  async page => {
    const outcome = await ask(name, { page, size, ...params });
    if (!outcome.ok) return outcome;
    const { list = [], sent = list.length } = (outcome.data ?? {}) as PagedList<RowOf<K>>;
    return { ok: true, data: { rows: list, more: sent >= size } };
  };
