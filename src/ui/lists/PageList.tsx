import { FlatList, type FlatListProps } from 'react-native';

import { CommonString } from '@/lib/constants';
import { PullRefresh } from '@/platform/PullRefresh';

import { imageIcons } from '../icons/imageIcons';
import { scaled } from '../sizing';
import { Spinner } from '../Spinner';
import { Empty } from './Empty';
import { ListEnd } from './ListEnd';
import { LoadErrorView } from './LoadErrorView';
import { useFullList } from './useFullList';
import type { Pages } from './usePages';

type Taken = 'data' | 'onEndReached' | 'onLayout' | 'onContentSizeChange' | 'refreshControl';

type Props<T> = Omit<FlatListProps<T>, Taken> & {
  pages: Pages<T>;
  /** What an empty list says. */
  emptyText?: string;
  /** What stands over "重试" when the first page could not be had. */
  failedText?: string;
};

/** A list that pages on by itself, can be pulled to load anew, and says when it is empty, failed or at its end. */
export function PageList<T>({ pages, emptyText = CommonString.NoDataText, failedText, ...list }: Props<T>) {
  const { rows, loading, refreshing, ended, failed, refresh, next, retry } = pages;
  const instead = loading ? (
    <Spinner style={styles.spinner} />
  ) : failed ? (
    <LoadErrorView errorText={failedText} onRetry={retry} />
  ) : (
    <Empty icon={imageIcons('mine_staremptyt')} tips={emptyText} />
  );
  return (
    <FlatList
      style={styles.list}
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={instead}
      ListFooterComponent={rows.length ? <ListEnd more={!ended} onRetry={failed ? retry : undefined} /> : null}
      {...list}
      data={rows}
      onEndReached={next}
      // A short list that failed would ask again and again.
      {...useFullList(failed ? undefined : next)}
      refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}
    />
  );
}

const styles = scaled({
  list: { flex: 1 },
  spinner: { marginTop: 120 },
});
