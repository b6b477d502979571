import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
} from 'react';
import { PixelRatio, type ScrollView, View } from 'react-native';

import { PagingScroll } from '@/platform/PagingScroll';

export type PagerHandle = {
  /** Shows an item at once; the pager stays there until it is dragged. */
  show: (index: number) => void;
  /** Turns so many pages on, or back, and goes on turning by itself afterwards. */
  turn: (by: number) => void;
};

type Props<T> = {
  items: readonly T[];
  /** In points. */
  width: number;
  height: number;
  renderItem: (item: T, index: number) => ReactNode;
  /** Milliseconds from one turn to the next; without it the pager turns only by hand. */
  turnEvery?: number;
  onShow?: (index: number) => void;
  ref?: Ref<PagerHandle>;
};

/** Milliseconds without movement after which the pages may jump without being noticed. */
const STILL = 100;

/** Pages that follow each other without end and turn by themselves. */
export function LoopingPager<T>(props: Props<T>) {
  // The key creates a new pager when the number of items changes.
  return props.items.length > 0 && props.width > 0 ? <Pages key={props.items.length} {...props} /> : null;
}

/**
 * The items stand in a row three times. When the user leaves the middle copy, the pager jumps unnoticed to the same
 * item in it, so that there is always a page on either side.
 */
function Pages<T>({ items, width: wantedWidth, height, renderItem, turnEvery, onShow, ref }: Props<T>) {
  const count = items.length;
  const loops = count > 1;
  // Whole pixels, or the pages and the places where the pager rests would drift apart.
  const width = PixelRatio.roundToNearestPixel(wantedWidth);

  const scroll = useRef<ScrollView>(null);
  const first = loops ? count : 0;
  const place = useRef(first);
  /** Where the pages are moving to: the next tap may come before they arrive. */
  const aim = useRef(first);
  const stillness = useRef<ReturnType<typeof setTimeout>>(undefined);
  const turning = useRef<ReturnType<typeof setInterval>>(undefined);
  const [page, setPage] = useState(first);
  const [ready, setReady] = useState(false);
  const [dragging, setDragging] = useState(false);
  const [taps, countTap] = useReducer((count: number) => count + 1, 0);
  const index = page % count;

  const goTo = useCallback(
    (target: number, animated: boolean) => {
      aim.current = target;
      scroll.current?.scrollTo({ x: target * width, animated });
    },
    [width],
  );

  // Hidden until the first item of the middle copy is in its place.
  useEffect(() => {
    const start = setTimeout(() => {
      goTo(place.current, false);
      setReady(true);
    }, STILL);
    return () => clearTimeout(start);
  }, [goTo]);

  useEffect(() => {
    if (!loops || !ready || dragging || !turnEvery) return;
    turning.current = setInterval(() => goTo(place.current + 1, true), turnEvery);
    return () => clearInterval(turning.current);
  }, [loops, ready, dragging, taps, turnEvery, goTo]);

  const report = useEffectEvent((shown: number) => onShow?.(shown));
  useEffect(() => report(index), [index]);
  useEffect(() => () => clearTimeout(stillness.current), []);

  const returnWhenStill = () => {
    clearTimeout(stillness.current);
    stillness.current = setTimeout(() => {
      const twin = count + (place.current % count);
      aim.current = twin;
      if (twin !== place.current) goTo(twin, false);
    }, STILL);
  };

  const move = (offset: number) => {
    place.current = Math.round(offset / width);
    setPage(place.current);
    if (!dragging) returnWhenStill();
  };

  const drag = (begins: boolean) => {
    setDragging(begins);
    if (begins) clearTimeout(stillness.current);
    else returnWhenStill();
  };

  useImperativeHandle(ref, () => ({
    show(item) {
      clearInterval(turning.current);
      goTo(count + item, false);
    },
    turn(by) {
      goTo(Math.min(Math.max(aim.current + by, 0), 3 * count - 1), true);
      countTap();
    },
  }));

  const contents = items.map(renderItem);
  const pageAt = (at: number) => (
    <View key={at} style={{ width, height, overflow: 'hidden' }} aria-hidden={at !== page}>
      {contents[at % count]}
    </View>
  );
  return (
    <View style={{ width, height, opacity: ready ? 1 : 0 }}>
      {loops ? (
        <PagingScroll ref={scroll} pageWidth={width} onMove={move} onDrag={drag}>
          {Array.from({ length: 3 * count }, (_, at) => pageAt(at))}
        </PagingScroll>
      ) : (
        pageAt(0)
      )}
    </View>
  );
}
