import { useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * For a list whose rows come in steps: asks for more while they don't fill it. By itself it would wait for ever to be
 * scrolled to its end.
 */
export function useFullList(next?: () => void) {
  const heights = useRef({ list: 0, rows: 0 });
  const measure = (changed: Partial<typeof heights.current>) => {
    Object.assign(heights.current, changed);
    if (heights.current.rows <= heights.current.list) next?.();
  };
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ list: nativeEvent.layout.height }),
    onContentSizeChange: (_: number, rows: number) => measure({ rows }),
  };
}
