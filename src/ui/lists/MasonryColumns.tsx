import { memo, type ReactNode, startTransition, useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Measured } from '@/platform/Measured';

import { useLatest } from '../hooks/useLatest';
import { AwaitShape } from '../pictures/useShape';
import { ItemHeights } from './ItemHeights';
import { type Slice, sliceNear } from './sliceNear';
import { useAwaited } from './useAwaited';
import { useScrollWindow } from './WindowedScroll';

/** How often the mounted items are worked out again while the list scrolls by one window height. */
const STEPS = 8;

type Props<T> = {
  items: T[];
  /** Pass the same function each time: with a new one every item is drawn again. */
  renderItem: (item: T, index: number) => ReactNode;
  keyOf: (item: T, index: number) => string;
  /** The height of an item that has not been drawn yet. */
  usualHeight: number;
  columns?: 1 | 2;
};

/**
 * Columns that are filled in turn. Inside a `WindowedScroll` only what is near the window is mounted; the rest keeps
 * its room by the heights that were measured. A card whose picture may have any height shows once that is known, and those
 * below it no sooner, so that nothing moves that can be seen.
 */
export function MasonryColumns<T extends object>({ usualHeight, columns = 2, ...props }: Props<T>) {
  const [heights] = useState(() => new ItemHeights<T>(usualHeight));
  return (
    <View style={styles.columns}>
      <Column {...props} heights={heights} side={0} columns={columns} />
      {columns === 2 && <Column {...props} heights={heights} side={1} columns={columns} />}
    </View>
  );
}

type ColumnProps<T extends object> = Omit<Props<T>, 'usualHeight' | 'columns'> & {
  heights: ItemHeights<T>;
  side: 0 | 1;
  columns: 1 | 2;
};

function Column<T extends object>({ items, renderItem, keyOf, heights, side, columns }: ColumnProps<T>) {
  const window = useScrollWindow();
  const [mounted, setMounted] = useState<Slice>();
  const [awaited, awaitItem] = useAwaited<T>();

  const mine = items.filter((_, index) => index % columns === side);
  const find = (before?: Slice): Slice =>
    window
      ? sliceNear(
          mine.map(item => heights.of(item)),
          window,
          before,
        )
      : { first: 0, last: mine.length, before: 0, after: 0 };
  const slice = find(mounted);

  const current = useLatest({ slice, find });
  useEffect(() => {
    let last = { offset: 0, listTop: 0, height: 0 };
    return window?.subscribe(() => {
      const { offset, listTop, height } = window;
      const hasMovedOn = Math.abs(offset - last.offset) >= height / STEPS;
      if (!hasMovedOn && listTop === last.listTop && height === last.height) return;
      last = { offset, listTop, height };
      const { slice: drawn, find: findNow } = current.current;
      const now = findNow(drawn);
      if (now.first === drawn.first && now.last === drawn.last) return;
      // As a transition, so that React draws the new cards between the frames.
      startTransition(() => setMounted(now));
    });
  }, [window, current]);

  const shown = mine.slice(slice.first, slice.last);
  const firstAwaited = awaited.size ? shown.findIndex(item => awaited.has(item)) : -1;
  return (
    <View style={[styles.column, { paddingTop: slice.before, paddingBottom: slice.after }]}>
      {shown.map((item, place) => {
        const index = columns * (slice.first + place) + side;
        return (
          <Item
            key={keyOf(item, index)}
            {...{ item, index, renderItem, heights, awaitItem }}
            unseen={firstAwaited >= 0 && place >= firstAwaited}
          />
        );
      })}
    </View>
  );
}

type ItemProps<T extends object> = Pick<Props<T>, 'renderItem'> & {
  item: T;
  index: number;
  heights: ItemHeights<T>;
  awaitItem: (item: T) => () => void;
  unseen: boolean;
};

const Item = memo(function Item<T extends object>(props: ItemProps<T>) {
  const { item, index, renderItem, heights, awaitItem, unseen } = props;
  const keep = useCallback((height: number) => heights.measure(item, height), [heights, item]);
  const awaitShape = useCallback(() => awaitItem(item), [awaitItem, item]);
  // The card itself is drawn once, however often it is hidden.
  const card = useMemo(() => renderItem(item, index), [renderItem, item, index]);
  return (
    <AwaitShape value={awaitShape}>
      <Measured onHeight={keep} unseen={unseen}>
        {card}
      </Measured>
    </AwaitShape>
  );
}) as <T extends object>(props: ItemProps<T>) => ReactNode;

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  column: { flex: 1 },
});
