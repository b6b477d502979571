import { useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { ScrollView } from 'react-native';

import type { AnchoredScrollProps } from './AnchoredScroll';

const ABOVE_ROWS = 2;

/** Holds the rows in place itself: some browsers never do, and none does at the top of the page. */
export function AnchoredScroll({ keepsEnd, onDrag, ref, ...props }: AnchoredScrollProps) {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroll.current!);
  const current = useRef({ keepsEnd, onDrag });
  useLayoutEffect(() => {
    current.current = { keepsEnd, onDrag };
  });

  useLayoutEffect(() => {
    const frame = scroll.current!.getScrollableNode() as HTMLElement;
    const content = frame.firstElementChild as HTMLElement;
    frame.style.setProperty('overflow-anchor', 'none');
    /** Where the rows ended, within the content. */
    let places = new Map<Element, number>();

    const stay = () => {
      // Covered by another screen, it has no size and keeps its place.
      if (!frame.clientHeight) return;
      const start = content.getBoundingClientRect().top;
      const rows = Array.from(content.children).slice(ABOVE_ROWS);
      const now = new Map(rows.map(row => [row, row.getBoundingClientRect().bottom - start]));
      const held = rows.find(row => (places.get(row) ?? 0) > frame.scrollTop);
      if (current.current.keepsEnd()) frame.scrollTop = frame.scrollHeight;
      else if (held) frame.scrollTop += now.get(held)! - places.get(held)!;
      places = now;
    };
    // It reports after the layout, but before the page is drawn.
    const observer = new ResizeObserver(stay);
    observer.observe(content);
    observer.observe(frame);
    return () => observer.disconnect();
  }, []);

  useEffect(() => {
    const frame = scroll.current!.getScrollableNode() as HTMLElement;
    const drag = () => current.current.onDrag?.();
    const events = ['wheel', 'touchmove'] as const;
    for (const name of events) frame.addEventListener(name, drag, { passive: true });
    return () => events.forEach(name => frame.removeEventListener(name, drag));
  }, []);

  return <ScrollView {...props} ref={scroll} />;
}
