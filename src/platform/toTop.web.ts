import type { ScrollView } from 'react-native';

/** By then a browser has moved a page all the way. */
const MOVED = 1500;
const GESTURES = ['wheel', 'touchstart', 'mousedown', 'keydown'];

/** A browser may stop on its way when the page changes a lot meanwhile: it goes on then, unless somebody scrolls. */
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
