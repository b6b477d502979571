import { useCallback, useEffect, useRef } from 'react';
import type { FlatList, LayoutChangeEvent } from 'react-native';

const CORRECT_AFTER = 300;
/** Milliseconds until the comments are drawn. Before, the list may be too short to scroll to them. */
const DRAWN = 1500;
/** For how long the content above the comments may grow and push them down. */
const HOLD = 10_000;

/** Scrolls a list to its comments if it was opened for them, and keeps them in place until the user scrolls. */
export function useJumpToComments<T>(isWanted = false, isReady: boolean) {
  const list = useRef<FlatList<T>>(null);
  const place = useRef(0);
  const isHeld = useRef(false);
  const isDue = useRef(isWanted);

  const jump = (animated: boolean) => list.current?.scrollToOffset({ offset: place.current, animated });

  useEffect(() => {
    if (!isDue.current || !isReady) return;
    const start = setTimeout(() => {
      isDue.current = false;
      isHeld.current = true;
      jump(true);
    }, CORRECT_AFTER);
    const correction = setTimeout(() => isHeld.current && jump(false), DRAWN);
    const end = setTimeout(() => (isHeld.current = false), CORRECT_AFTER + HOLD);
    return () => {
      clearTimeout(start);
      clearTimeout(correction);
      clearTimeout(end);
    };
  }, [isReady]);

  const toTop = useCallback(() => {
    isHeld.current = false;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, []);

  return {
    toTop,
    list: { ref: list, onTouchStart: () => void (isHeld.current = false) },
    header: {
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        place.current = nativeEvent.layout.height;
        if (!isHeld.current) return;
        // Browsers adjust the position themselves when something above grows, a little later: so scroll again after
        // that.
        requestAnimationFrame(() => jump(false));
        setTimeout(() => isHeld.current && jump(false), CORRECT_AFTER);
      },
    },
  };
}
