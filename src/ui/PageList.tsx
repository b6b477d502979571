/*
 * Draws the rows of a `Pages` object in a `FlatList` and passes the list's events back to it:
 * nearing the end calls `next`, pulling down calls `refresh`. The component holds no paging state
 * of its own.
 */
import { ActivityIndicator, FlatList, type FlatListProps, View } from 'react-native';

import { CommonString } from '@/lib/constants';
import { PullRefresh } from '@/platform/PullRefresh';

import { Empty } from './Empty';
import { imageIcons } from './imageIcons';
import { scaled } from './sizing';
import { Text } from './Text';
import type { Pages } from './usePages';

/**
 * The three omitted props come from `pages`, so callers can't set them. Any other prop replaces
 * the default below; a `style`, for instance, takes the place of `flex: 1` and isn't merged with
 * it.
 */
type Props<T> = Omit<FlatListProps<T>, 'data' | 'onEndReached' | 'refreshControl'> & {
  pages: Pages<T>;
  /** What an empty list says. */
  emptyText?: string;
};

/** A list that pages on by itself, can be pulled to load anew, and says when it is empty or at its end. */
export function PageList<T>({ pages, emptyText = CommonString.NoDataText, ...list }: Props<T>) {
  const { rows, loading, refreshing, ended, refresh, next } = pages;
  // Order matters: what stands before `{...list}` is a default, what stands after it can't be
  // overridden. Without rows there is no footer, so the end-of-list text never appears beneath the
  // empty message.
  return (
    <FlatList
      style={styles.list}
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={
        loading ? (
          <ActivityIndicator style={styles.spinner} color="#34C759" />
        ) : (
          <Empty icon={imageIcons('mine_staremptyt')} tips={emptyText} />
        )
      }
      ListFooterComponent={
        rows.length ? (
          <View style={styles.footer}>
            <Text style={styles.footerText}>{ended ? CommonString.LoadMoreListNoMore : CommonString.LoadMoreList}</Text>
          </View>
        ) : null
      }
      {...list}
      data={rows}
      onEndReached={next}
      refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}
    />
  );
}

const styles = scaled({
  list: { flex: 1 },
  spinner: { marginTop: 120 },
  footer: { paddingVertical: 30, alignItems: 'center' },
  footerText: { fontSize: 24, color: '#999999' },
});
