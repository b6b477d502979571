import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { scaled, SCREEN_HEIGHT } from '../sizing';
import { ListEnd } from './ListEnd';
import { MasonryColumns } from './MasonryColumns';
import { NoContent } from './NoContent';
import type { Pages } from './usePages';
import { usePullRefresh } from './usePullRefresh';
import { WindowedScroll } from './WindowedScroll';

type Props<T> = {
  pages: Pages<T>;
  /** Pass the same function each time: with a new one every item is drawn again. */
  renderItem: (item: T) => ReactNode;
  /** The height of an item that has not been drawn yet, in points. */
  usualHeight: number;
  emptyText?: string;
  failedText?: string;
  columns?: 1 | 2;
  contentContainerStyle?: StyleProp<ViewStyle>;
} & Pick<ComponentProps<typeof WindowedScroll>, 'header' | 'stickyHeader' | 'ref'>;

/** A `PageList` in columns that are filled in turn, for cards of different heights. A part of its head can stay in sight. */
export function MasonryPageList<T extends object>({
  pages,
  renderItem,
  usualHeight,
  emptyText,
  failedText,
  columns = 2,
  contentContainerStyle,
  ...page
}: Props<T>) {
  const { rows, keyOf, loading, ended, failed, failure, refresh, next, retry } = pages;
  const refreshControl = usePullRefresh(refresh);
  // A list that fits on the screen can't be scrolled, so its next page is loaded at once.
  const fill = (_: number, height: number) => {
    if (rows.length && !failed && height < SCREEN_HEIGHT) next?.();
  };
  return (
    <WindowedScroll
      {...page}
      onEndNear={next}
      onContentSizeChange={fill}
      refreshControl={refreshControl}
      contentContainerStyle={[contentContainerStyle, !rows.length && styles.filled]}
    >
      {rows.length ? (
        <>
          <View style={columns === 2 && styles.columns}>
            <MasonryColumns
              columns={columns}
              items={rows}
              renderItem={renderItem}
              keyOf={(row, index) => `${index} ${keyOf?.(row)}`}
              usualHeight={usualHeight}
            />
          </View>
          <ListEnd more={!ended} failure={failure} onRetry={failed ? retry : undefined} />
        </>
      ) : (
        <View style={styles.rest}>
          <NoContent {...{ loading, failed, failure, failedText, emptyText }} onRetry={retry} />
        </View>
      )}
    </WindowedScroll>
  );
}

const styles = scaled({
  filled: { flexGrow: 1 },
  // What the heads leave of the page.
  rest: { flex: 1, minHeight: 480 },
  columns: { paddingHorizontal: 10, paddingTop: 10 },
});
