import type { ReactElement, Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

import { PullRefresh } from '@/platform/PullRefresh';

import { useBusy } from '../hooks/useBusy';
import { VelToast } from '../overlays/Toast';
import { scaled } from '../sizing';
import { ListEnd } from './ListEnd';
import { NoContent } from './NoContent';
import { useFullList } from './useFullList';
import type { Pages } from './usePages';

type Taken =
  'data' | 'onEndReached' | 'onScroll' | 'onLayout' | 'onContentSizeChange' | 'refreshControl' | 'ListEmptyComponent';

type Props<T> = Omit<FlatListProps<T>, Taken> & {
  pages: Pages<T>;
  /** What an empty list says. */
  emptyText?: string;
  /** In place of the usual picture with that text. */
  empty?: ReactElement;
  /** What stands over "重试" when the first page could not be had. */
  failedText?: string;
  ref?: Ref<FlatList<T>>;
};

/** A list that pages on by itself, can be pulled to load anew, and says when it is empty, failed or at its end. */
export function PageList<T>({ pages, emptyText, empty, failedText, contentContainerStyle, ...list }: Props<T>) {
  const { rows, keyOf, loading, ended, failed, refresh, next, retry } = pages;
  const [pulled, pull] = useBusy();
  const renew = async () => {
    if (refresh && !(await refresh())) VelToast.toast('下拉刷新失败');
  };
  return (
    <FlatList
      style={styles.list}
      contentContainerStyle={[contentContainerStyle, !rows.length && styles.filled]}
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.5}
      keyExtractor={(row, index) => keyOf?.(row) ?? String(index)}
      ListEmptyComponent={<NoContent {...{ loading, failed, failedText, emptyText, empty }} onRetry={retry} />}
      ListFooterComponent={rows.length ? <ListEnd more={!ended} onRetry={failed ? retry : undefined} /> : null}
      {...list}
      data={rows}
      onEndReached={next}
      // A short list that failed would ask again and again.
      {...useFullList(failed ? undefined : next)}
      refreshControl={refresh && <PullRefresh refreshing={pulled} onRefresh={() => void pull(renew)} />}
    />
  );
}

const styles = scaled({
  list: { flex: 1 },
  filled: { flexGrow: 1 },
});
