import { memo, type ReactNode, useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sliceNear } from './sliceNear';
import { useScrollWindow } from './WindowedScroll';

type Props<T> = {
  items: T[];
  /** Keep it the same function, or every item is drawn anew. */
  renderItem: (item: T, index: number) => ReactNode;
  keyOf: (item: T, index: number) => string;
  /** The height of an item that has not been drawn yet. */
  usualHeight: number;
};

/**
 * Two columns that are filled in turn. Inside a `WindowedScroll` only what is near the window is mounted; the rest keeps
 * its room by the heights that were measured.
 */
export function MasonryColumns<T extends object>(props: Props<T>) {
  return (
    <View style={styles.columns}>
      <Column {...props} side={0} />
      <Column {...props} side={1} />
    </View>
  );
}

function Column<T extends object>({ items, renderItem, keyOf, usualHeight, side }: Props<T> & { side: 0 | 1 }) {
  const window = useScrollWindow();
  const [heights] = useState(() => new WeakMap<T, number>());
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const mine = items.filter((_, index) => index % 2 === side);
  const heightOf = (item: T) => heights.get(item) ?? usualHeight;
  const slice = window ? sliceNear(mine, heightOf, window) : { first: 0, last: mine.length, before: 0, after: 0 };

  const drawn = useRef({ mine, heightOf, slice });
  useEffect(() => {
    drawn.current = { mine, heightOf, slice };
  });
  useEffect(
    () =>
      window?.subscribe(() => {
        const { slice: before, ...column } = drawn.current;
        const now = sliceNear(column.mine, column.heightOf, window);
        if (now.first !== before.first || now.last !== before.last) redraw();
      }),
    [window],
  );

  return (
    <View style={styles.column}>
      <View style={{ height: slice.before }} />
      {mine.slice(slice.first, slice.last).map((item, place) => {
        const index = 2 * (slice.first + place) + side;
        return <Item key={keyOf(item, index)} item={item} index={index} renderItem={renderItem} heights={heights} />;
      })}
      <View style={{ height: slice.after }} />
    </View>
  );
}

type ItemProps<T extends object> = Pick<Props<T>, 'renderItem'> & {
  item: T;
  index: number;
  heights: WeakMap<T, number>;
};

const Item = memo(function Item<T extends object>({ item, index, renderItem, heights }: ItemProps<T>) {
  return (
    <View onLayout={({ nativeEvent }) => heights.set(item, nativeEvent.layout.height)}>{renderItem(item, index)}</View>
  );
}) as <T extends object>(props: ItemProps<T>) => ReactNode;

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  column: { flex: 1 },
});
