import { memo, type ReactNode, startTransition, useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Measured } from '@/platform/Measured';
import { windowHeight } from '@/platform/window';

import { useLatest } from '../hooks/useLatest';
import { type CardPlace, PlaceOfCard } from '../pictures/useShape';
import { ItemHeights } from './ItemHeights';
import { type Slice, sliceNear } from './sliceNear';
import { useHidden } from './useHidden';
import { useScrollWindow } from './WindowedScroll';

/** How often the mounted items are worked out again while the list scrolls by one window height. */
const STEPS = 8;
/** How far down people see a card soon, in windows from the top. */
const SOON = 1.5;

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
 * its room by the heights that were measured. Nothing moves that people see: a card whose picture may have any height
 * shows once that is known, and those below it no sooner. On a slow line it shows with a guess, and keeps that height.
 */
export function MasonryColumns<T extends object>({ usualHeight, columns = 2, ...props }: Props<T>) {
  const [heights] = useState(() => new ItemHeights(usualHeight));
  const [guesses] = useState(() => new Map<string, number>());
  const shared = { ...props, heights, guesses, columns };
  return (
    <View style={styles.columns}>
      <Column {...shared} side={0} />
      {columns === 2 && <Column {...shared} side={1} />}
    </View>
  );
}

type ColumnProps<T extends object> = Omit<Props<T>, 'usualHeight' | 'columns'> & {
  heights: ItemHeights;
  guesses: CardPlace['guesses'];
  side: 0 | 1;
  columns: 1 | 2;
};

function Column<T extends object>(props: ColumnProps<T>) {
  const { items, renderItem, keyOf, heights, guesses, side, columns } = props;
  const window = useScrollWindow();
  const [mounted, setMounted] = useState<Slice>();

  const mine = items.filter((_, index) => index % columns === side);
  const keys = mine.map((item, place) => keyOf(item, columns * place + side));
  const find = (before?: Slice): Slice =>
    window
      ? sliceNear(
          keys.map(key => heights.of(key)),
          window,
          before,
        )
      : { first: 0, last: mine.length, before: 0, after: 0 };
  const slice = find(mounted);

  const current = useLatest({ mine, keys, slice, find });
  const isSeenSoon = useCallback(
    (item: T) => {
      if (!window) return true;
      const { mine: all, keys: known } = current.current;
      const above = known.slice(0, all.indexOf(item)).reduce((height, key) => height + heights.of(key), 0);
      return window.listTop + above < window.offset + SOON * (window.height || windowHeight);
    },
    [window, current, heights],
  );
  const [hidden, hide] = useHidden(isSeenSoon);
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
  const firstHidden = hidden.size ? shown.findIndex(item => hidden.has(item)) : -1;
  return (
    <View style={[styles.column, { paddingTop: slice.before, paddingBottom: slice.after }]}>
      {shown.map((item, place) => {
        const index = columns * (slice.first + place) + side;
        const id = keys[slice.first + place]!;
        return (
          <Item
            key={id}
            {...{ id, item, index, renderItem, heights, guesses, hide }}
            unseen={firstHidden >= 0 && place >= firstHidden}
          />
        );
      })}
    </View>
  );
}

type ItemProps<T extends object> = Pick<ColumnProps<T>, 'renderItem' | 'heights' | 'guesses'> & {
  /** The item's key. */
  id: string;
  item: T;
  index: number;
  hide: (item: T, giveUp: () => void) => () => void;
  unseen: boolean;
};

const Item = memo(function Item<T extends object>(props: ItemProps<T>) {
  const { id, item, index, renderItem, heights, guesses, hide, unseen } = props;
  const keep = useCallback((height: number) => heights.measure(id, height), [heights, id]);
  const place = useMemo(() => ({ guesses, hide: (giveUp: () => void) => hide(item, giveUp) }), [guesses, hide, item]);
  // The card itself is drawn once, however often it is hidden.
  const card = useMemo(() => renderItem(item, index), [renderItem, item, index]);
  return (
    <PlaceOfCard value={place}>
      <Measured onHeight={keep} unseen={unseen}>
        {card}
      </Measured>
    </PlaceOfCard>
  );
}) as <T extends object>(props: ItemProps<T>) => ReactNode;

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  column: { flex: 1 },
});
