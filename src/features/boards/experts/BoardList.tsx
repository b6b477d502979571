import { type ComponentProps, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

import { PageList } from '@/ui/lists/PageList';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';

type Props<T> = Omit<ComponentProps<typeof PageList<T>>, 'pages' | 'ref'> & {
  load: LoadPage<T>;
  /** What the rows are narrowed and sorted by. */
  filters: unknown;
  /** Another value brings the list to its top too. */
  taps?: number;
};

/** What a board without rows says. */
export const NO_ROWS = '没有更多数据了';

/** The rows of a board. Other filters bring it to its top; the old rows stay until the new ones have loaded. */
export function BoardList<T>({ load, filters, taps, ...list }: Props<T>) {
  const pages = usePages(load, { key: filters, keepsRows: true });
  const view = useRef<FlatList<T>>(null);
  const written = JSON.stringify(filters);
  useEffect(() => view.current?.scrollToOffset({ offset: 0, animated: true }), [written, taps]);
  return <PageList {...list} ref={view} pages={pages} emptyText={NO_ROWS} />;
}
