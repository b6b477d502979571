import { type ReactElement, type Ref, useState } from 'react';
import { FlatList, type FlatListProps, ScrollView, type ScrollViewProps } from 'react-native';

import { scaled } from '../sizing';
import { ListEnd } from './ListEnd';
import { NoContent } from './NoContent';
import { useFullList } from './useFullList';
import { PullContext } from './useOnPull';
import type { Pages } from './usePages';
import { usePullRefresh } from './usePullRefresh';

type Taken =
  'data' | 'onEndReached' | 'onScroll' | 'onLayout' | 'onContentSizeChange' | 'refreshControl' | 'ListEmptyComponent';

type Props<T> = Omit<FlatListProps<T>, Taken> & {
  ref?: Ref<FlatList<T>>;
  pages: Pages<T>;
  /** What an empty list says. */
  emptyText?: string;
  /** In place of the usual picture with that text. */
  empty?: ReactElement;
  /** What stands over "重试" in place of the reason why the first page could not be loaded. */
  failedText?: string;
  /** What stands under the last row. */
  endText?: string;
};

/**
 * Rows stay where they are read when others come or go above them; at its top the list shows what is new. Browsers do this
 * by themselves.
 */
const holdRows = (props: ScrollViewProps) => (
  <ScrollView {...props} maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 0 }} />
);

/** A list that pages on by itself, can be pulled to load again, and says when it is empty, failed or at its end. */
export function PageList<T>({
  pages,
  emptyText,
  empty,
  failedText,
  endText,
  contentContainerStyle,
  ...list
}: Props<T>) {
  const { rows, keyOf, loading, ended, failed, failure, refresh, next, retry } = pages;
  const [listeners] = useState(() => new Set<() => void>());
  const renew = () => {
    listeners.forEach(tell => tell());
    return refresh!();
  };
  const refreshControl = usePullRefresh(refresh && renew);
  return (
    <PullContext value={listeners}>
      <FlatList
        style={styles.list}
        contentContainerStyle={[contentContainerStyle, !rows.length && styles.filled]}
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.5}
        renderScrollComponent={keyOf && holdRows}
        keyExtractor={(row, index) => keyOf?.(row) ?? String(index)}
        ListEmptyComponent={
          <NoContent {...{ loading, failed, failure, failedText, emptyText, empty }} onRetry={retry} />
        }
        ListFooterComponent={
          rows.length ? (
            <ListEnd more={!ended} text={endText} failure={failure} onRetry={failed ? retry : undefined} />
          ) : null
        }
        {...list}
        data={rows}
        onEndReached={next}
        // A short list that failed would ask again and again.
        {...useFullList(failed ? undefined : next)}
        refreshControl={refreshControl}
      />
    </PullContext>
  );
}

const styles = scaled({
  list: { flex: 1 },
  filled: { flexGrow: 1 },
});
