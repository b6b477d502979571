import { useLayoutEffect, useRef } from 'react';

import type { MeasuredProps } from './Measured';

const listeners = new WeakMap<Element, (height: number) => void>();
let observer: ResizeObserver | undefined;

/** The browser tells sizes by itself; `onLayout` would make it lay out the page once more for each, in the middle of scrolling. */
export function Measured({ onHeight, unseen, children }: MeasuredProps) {
  const frame = useRef<HTMLDivElement>(null);
  // Before the next frame: a node that is gone by then would be told to be 0 high.
  useLayoutEffect(() => {
    const node = frame.current!;
    observer ??= new ResizeObserver(entries => {
      for (const { target, borderBoxSize } of entries) listeners.get(target)?.(borderBoxSize[0]!.blockSize);
    });
    listeners.set(node, onHeight);
    observer.observe(node);
    return () => observer?.unobserve(node);
  }, [onHeight]);

  return (
    <div ref={frame} style={unseen ? unseenStyle : style}>
      {children}
    </div>
  );
}

/** The content stretches to the full width, as in any view, and its margins count as part of it. */
const style = { display: 'flex', flexDirection: 'column' } as const;
const unseenStyle = { ...style, visibility: 'hidden' } as const;
