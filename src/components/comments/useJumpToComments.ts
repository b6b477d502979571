import { useCallback, useEffect, useRef } from 'react';
import type { FlatList, LayoutChangeEvent } from 'react-native';

const REST = 300;
/** By then the comments are drawn: before, the list may have been too short to move all the way. */
const DRAWN = 1500;
/** What stands over the comments may still grow, but not for longer than this. */
const HOLD = 10_000;

/** Moves a list to its comments when it opens for them: once, and until the user takes over. */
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
    }, REST);
    const correction = setTimeout(() => isHeld.current && jump(false), DRAWN);
    const end = setTimeout(() => (isHeld.current = false), REST + HOLD);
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
        // Browsers move the page by themselves when something grows out of sight: later in this frame, a busy one later still.
        requestAnimationFrame(() => jump(false));
        setTimeout(() => isHeld.current && jump(false), REST);
      },
    },
  };
}
