import type { ScrollView } from 'react-native';

/** Milliseconds in which a browser scrolls all the way. */
const MOVED = 1500;
const GESTURES = ['wheel', 'touchstart', 'mousedown', 'keydown'];

/**
 * Scrolls a page to its top. A browser may stop halfway when the page changes: then it continues, unless the user
 * scrolls.
 */
export function toTop(page: ScrollView | null, animated = true) {
  page?.scrollTo({ y: 0, animated });
  const node = page?.getScrollableNode() as HTMLElement | undefined;
  if (!node || !animated) return;
  const way = new AbortController();
  for (const gesture of GESTURES)
    node.addEventListener(gesture, () => way.abort(), { signal: way.signal, passive: true });
  setTimeout(() => {
    if (!way.signal.aborted) node.scroll({ top: 0 });
    way.abort();
  }, MOVED);
}
