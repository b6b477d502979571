import type { PropsWithChildren, Ref } from 'react';
import { ScrollView } from 'react-native';

export type PagingScrollProps = PropsWithChildren<{
  ref: Ref<ScrollView>;
  pageWidth: number;
  /** How far the pages are scrolled at first, in points. */
  start?: number;
  /** Fingers can't move the pages. */
  locked?: boolean;
  /** Gets how far the pages are scrolled, in points. */
  onMove: (offset: number) => void;
  /** A finger begins to drag the pages, or lets go of them. */
  onDrag?: (dragging: boolean) => void;
}>;

/** A row of pages that comes to rest on whole pages. */
export const PagingScroll = ({ ref, pageWidth, start = 0, locked, onMove, onDrag, children }: PagingScrollProps) => (
  <ScrollView
    ref={ref}
    horizontal
    pagingEnabled
    contentOffset={{ x: start, y: 0 }}
    scrollEnabled={!locked}
    style={{ width: pageWidth }}
    overScrollMode="never"
    showsHorizontalScrollIndicator={false}
    scrollEventThrottle={16}
    onScroll={event => onMove(event.nativeEvent.contentOffset.x)}
    onScrollBeginDrag={() => onDrag?.(true)}
    onScrollEndDrag={() => onDrag?.(false)}
  >
    {children}
  </ScrollView>
);
