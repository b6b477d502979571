import { FlatList, type FlatListProps } from 'react-native';

import { CommonString } from '@/lib/constants';
import { PullRefresh } from '@/platform/PullRefresh';

import { imageIcons } from '../icons/imageIcons';
import { scaled } from '../sizing';
import { Spinner } from '../Spinner';
import { Empty } from './Empty';
import { ListEnd } from './ListEnd';
import { useFullList } from './useFullList';
import type { Pages } from './usePages';

type Taken = 'data' | 'onEndReached' | 'onLayout' | 'onContentSizeChange' | 'refreshControl';

type Props<T> = Omit<FlatListProps<T>, Taken> & {
  pages: Pages<T>;
  /** What an empty list says. */
  emptyText?: string;
};

/** A list that pages on by itself, can be pulled to load anew, and says when it is empty or at its end. */
export function PageList<T>({ pages, emptyText = CommonString.NoDataText, ...list }: Props<T>) {
  const { rows, loading, refreshing, ended, refresh, next } = pages;
  return (
    <FlatList
      style={styles.list}
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={
        loading ? <Spinner style={styles.spinner} /> : <Empty icon={imageIcons('mine_staremptyt')} tips={emptyText} />
      }
      ListFooterComponent={rows.length ? <ListEnd more={!ended} /> : null}
      {...list}
      data={rows}
      onEndReached={next}
      {...useFullList(next)}
      refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}
    />
  );
}

const styles = scaled({
  list: { flex: 1 },
  spinner: { marginTop: 120 },
});
