import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How much is left below, in heights of the list, when more is asked for. */
const MARGIN = 0.5;

/**
 * For a list whose rows come in steps: asks for more while they don't fill the list, and when the user scrolls to its
 * end in one go. The platform's own list notices neither.
 */
export function useFullList(next?: () => void) {
  // Rows that are not measured yet are taken to fill it.
  const place = useRef({ offset: 0, list: 0, rows: Infinity });
  const isAtEnd = ({ offset, list, rows }: typeof place.current, margin: number) =>
    rows - offset <= list * (1 + margin);
  const measure = (changed: Partial<typeof place.current>, margin = 0) => {
    Object.assign(place.current, changed);
    if (isAtEnd(place.current, margin)) next?.();
  };
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ list: nativeEvent.layout.height }),
    onContentSizeChange: (_: number, rows: number) => measure({ rows }),
    onScroll: ({ nativeEvent: { contentOffset, contentSize } }: NativeSyntheticEvent<NativeScrollEvent>) =>
      measure({ offset: contentOffset.y, rows: contentSize.height }, MARGIN),
  };
}
