/*
 * Shows a row of pages that snaps to whole pages and can be dragged with the mouse too. Touch and
 * mouse share one record of the press, which becomes a drag once it has moved far enough. For
 * touch the drag is just reported while the browser scrolls; for the mouse the code also moves the
 * pages and picks the one to rest on.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { ScrollView } from 'react-native';

import type { PagingScrollProps } from './PagingScroll';

/** A press that moves less is a tap. */
const SLACK = 5;

/** Browsers scroll by touch, but not by dragging the mouse, and they don't say when a drag begins and ends. */
export function PagingScroll({ ref, pageWidth, start = 0, locked, onMove, onDrag, children }: PagingScrollProps) {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroll.current as ScrollView);

  // Effect events read the latest props, so the listeners below needn't be attached again when the
  // callback or the lock changes.
  const report = useEffectEvent((dragging: boolean) => onDrag?.(dragging));

  const isLocked = useEffectEvent(() => !!locked);

  useLayoutEffect(() => {
    (scroll.current as unknown as HTMLElement).scrollLeft = start;
  }, [start]);

  useEffect(() => {
    const node = scroll.current as unknown as HTMLElement;
    node.style.userSelect = 'none';
    let start: { x: number; scrolled: number } | null = null;
    let dragging = false;

    const begin = (x: number) => {
      if (isLocked()) return;
      start = { x, scrolled: node.scrollLeft };
    };
    /** How far the pages were pulled to the left, once it is clear that this is no tap. */
    const pulled = (x: number) => {
      // Once a drag has begun, coming back within the slack still counts, so the pages can return
      // to where they started.
      if (!start || (!dragging && Math.abs(start.x - x) < SLACK)) return null;
      if (!dragging) report(true);
      dragging = true;
      return start.x - x;
    };
    const end = () => {
      if (dragging) report(false);
      dragging = false;
      start = null;
    };

    const followMouse = ({ clientX }: MouseEvent) => {
      const distance = pulled(clientX);
      if (!start || distance === null) return;
      // Snapping would pull the small steps of the mouse back to a whole page.
      node.style.scrollSnapType = 'none';
      node.scrollLeft = start.scrolled + distance;
    };
    const releaseMouse = ({ clientX }: MouseEvent) => {
      if (start && dragging) {
        const distance = start.x - clientX;
        // A sixth of a page is enough to turn: with a width of 360, pulling 70 to the left from
        // offset 360 gives page 1 + 1, so 720.
        const turn = Math.abs(distance) > pageWidth / 6 ? Math.sign(distance) : 0;
        const page = Math.round(start.scrolled / pageWidth) + turn;
        scroll.current?.scrollTo({ x: page * pageWidth, animated: true });
        ignoreNextClick();
      }
      end();
    };
    const snapAgain = () => {
      // Clearing the inline value gives the view its own snapping back once the pages rest; a new
      // drag keeps it off.
      if (!dragging) node.style.scrollSnapType = '';
    };

    const listening = new AbortController();
    const { signal } = listening;
    const passive = { signal, passive: true };
    node.addEventListener('touchstart', event => begin(event.touches[0]?.clientX ?? 0), passive);
    node.addEventListener('touchmove', event => void pulled(event.touches[0]?.clientX ?? 0), passive);
    node.addEventListener('touchend', end, passive);
    node.addEventListener('touchcancel', end, passive);
    node.addEventListener('mousedown', event => begin(event.clientX), { signal });
    node.addEventListener('dragstart', event => event.preventDefault(), { signal });
    node.addEventListener('scrollend', snapAgain, { signal });
    // On the window, so that a drag goes on and ends outside the pages too.
    window.addEventListener('mousemove', followMouse, { signal });
    window.addEventListener('mouseup', releaseMouse, { signal });
    return () => listening.abort();
  }, [pageWidth]);

  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      scrollEnabled={!locked}
      style={{ width: pageWidth }}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={event => onMove(event.nativeEvent.contentOffset.x)}
    >
      {children}
    </ScrollView>
  );
}

/** Ignores the click that a browser sends after a drag. */
function ignoreNextClick() {
  const ignore = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
  };
  window.addEventListener('click', ignore, true);
  // The click follows the release at once, so the timer runs after it and later clicks get
  // through.
  setTimeout(() => window.removeEventListener('click', ignore, true));
}
