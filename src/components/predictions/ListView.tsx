import type { ComponentProps } from 'react';

import { PageList } from '@/ui/lists/PageList';
import type { KeyOf } from '@/ui/lists/Pager';
import type { PagedCall, RowOf } from '@/ui/lists/pagesOf';
import { PulledEnd } from '@/ui/lists/PulledEnd';
import { usePages } from '@/ui/lists/usePages';

import { fetchMyPurchases } from './fetchMyPurchases';

type Props<K extends PagedCall> = Omit<ComponentProps<typeof PageList<RowOf<K>>>, 'pages'> & {
  /** What is listed. */
  call: K;
  /** The lottery, by its number. Another one is another list, which begins at its top. */
  tab?: number;
  keyOf: KeyOf<RowOf<K>>;
  /** What the last line says while the next page is on its way. */
  waiting?: string;
};

/**
 * What the market has for one lottery, in pages:
 *
 *     <ListView call="MySalesRequest" tab={LotteryStore.choseGameType?.gameType} keyOf={…} renderItem={…} />
 */
export function ListView<K extends PagedCall>({ call, tab, keyOf, waiting, ...list }: Props<K>) {
  const pages = usePages(fetchMyPurchases(call, tab), { key: tab, keyOf });
  return <PageList {...list} pages={pages} ListFooterComponent={<PulledEnd pages={pages} waiting={waiting} />} />;
}
