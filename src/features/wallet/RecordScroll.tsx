/*
 * Lays a head, a bar and the rows of a paged list into one scroll view. The sticky index 1 means
 * the second child, so head and bar have to stay the first two, in this order. After a failure
 * scrolling no longer asks for the next page, and the way on is the retry at the end of the rows,
 * or in the middle of the page when there are none.
 */
import { Fragment, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { ListEnd } from '@/ui/lists/ListEnd';
import { NoContent } from '@/ui/lists/NoContent';
import { useFullList } from '@/ui/lists/useFullList';
import type { Pages } from '@/ui/lists/usePages';
import { scaled } from '@/ui/sizing';

type Props<T> = { pages: Pages<T>; head: ReactNode; bar: ReactNode; renderRow: (row: T) => ReactNode };

/** A page that scrolls as one: its head goes away, its bar stays at the top, and the rows of a list go on under that. */
export function RecordScroll<T>({ pages, head, bar, renderRow }: Props<T>) {
  const { rows, loading, failed, failure, ended, next, retry } = pages;
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      stickyHeaderIndices={[1]}
      scrollEventThrottle={16}
      {...useFullList(failed ? undefined : next)}
    >
      {head}
      {bar}
      {rows.length ? (
        <>
          {rows.map((row, index) => (
            <Fragment key={index}>{renderRow(row)}</Fragment>
          ))}
          <ListEnd more={!ended} failure={failure} onRetry={failed ? retry : undefined} />
        </>
      ) : (
        <View style={styles.nothing}>
          <NoContent loading={loading} failed={failed} failure={failure} onRetry={retry} />
        </View>
      )}
    </ScrollView>
  );
}

const styles = scaled({ nothing: { minHeight: 560 } });
