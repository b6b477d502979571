import {
  memo,
  type ReactNode,
  type Ref,
  startTransition,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, StyleSheet, View } from 'react-native';

import { AnchoredScroll } from '@/platform/AnchoredScroll';
import { Measured } from '@/platform/Measured';
import { useLatest } from '@/ui/hooks/useLatest';
import { ItemHeights } from '@/ui/lists/ItemHeights';
import { type Slice, sliceNear } from '@/ui/lists/sliceNear';

import type { ChatDisplayItem } from '../room/displayItems';
import { ListPlace } from './ListPlace';

export type ChatListHandle = {
  scrollToBottom: () => void;
  /** Brings a message into view, and calls back once it is there. */
  jumpTo: (key: string, done: () => void) => void;
};

type Props = {
  items: ChatDisplayItem[];
  /** Keep it the same function, or every message is drawn again. */
  renderItem: (item: ChatDisplayItem) => ReactNode;
  /** Stands above all messages. */
  header?: ReactNode;
  /** While it is set, new messages don't scroll the list. */
  isHeld: boolean;
  onTopNear: () => void;
  onDrag: () => void;
  /** Called when the list leaves its end, and when it is back there. */
  onAwayChange: (isAway: boolean) => void;
  ref?: Ref<ChatListHandle>;
};

const USUAL_HEIGHT = 76;
/** A new message moves the list after so many milliseconds. */
const FOLLOW_AFTER = 100;
/** How long a scroll movement takes at most. */
const MOVEMENT = 600;
/** Milliseconds for a jump to a message; then its position is corrected so many times, at this interval. */
const JUMP = 320;
const CORRECTIONS = 10;
const CORRECTION = 60;

/**
 * The messages of a room, of which only those near the window are mounted. It opens at its end and stays there while
 * messages come, unless somebody reads further up.
 */
export function ChatList({ items, renderItem, header, isHeld, onTopNear, onDrag, onAwayChange, ref }: Props) {
  const scroll = useRef<ScrollView>(null);
  const [place] = useState(() => new ListPlace());
  const [heights] = useState(() => new ItemHeights(USUAL_HEIGHT));
  const [mounted, setMounted] = useState<Slice>();

  const find = (before?: Slice) => {
    const list = items.map(item => heights.of(item.key));
    return sliceNear(list, place.windowOver(items, list), before);
  };
  const slice = find(mounted);

  const current = useLatest({ slice, find, items });
  const mountNear = () => {
    const { slice: drawn, find: findNow, items: shown } = current.current;
    place.rememberTopItem(
      shown,
      shown.map(item => heights.of(item.key)),
    );
    const now = findNow(drawn);
    // As a transition: drawing several messages at once would delay a frame.
    if (now.first !== drawn.first || now.last !== drawn.last) startTransition(() => setMounted(now));
  };

  const tellAway = () => onAwayChange(place.isAway);
  const goToEnd = useCallback(() => {
    place.goToEnd();
    scroll.current?.scrollToEnd({ animated: true });
    // Messages that were mounted meanwhile may be higher than estimated.
    setTimeout(() => {
      if (place.isScrollingToEnd) scroll.current?.scrollToEnd({ animated: false });
      place.stop();
    }, MOVEMENT);
  }, [place]);

  const last = items.at(-1);
  const lastSeen = useRef(last);
  useEffect(() => {
    const isNew = lastSeen.current && last && last !== lastSeen.current;
    lastSeen.current = last;
    if (!isNew || !place.isAtEnd) return;
    // The list doesn't move before the next effect scrolls it.
    place.goToEnd();
  }, [last, place]);
  useEffect(() => {
    if (isHeld) return;
    const timer = setTimeout(() => {
      if (place.isScrollingToEnd) goToEnd();
    }, FOLLOW_AFTER);
    return () => clearTimeout(timer);
  }, [last, isHeld, place, goToEnd]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!place.move(nativeEvent)) return;
    tellAway();
    if (place.hasMovedOn) mountNear();
    if (place.isAtTop) onTopNear();
  };

  const offsetOf = (key: string) => {
    const { items: shown } = current.current;
    const index = shown.findIndex(item => item.key === key);
    if (index < 0) return undefined;
    const above = shown.slice(0, index).reduce((sum, item) => sum + heights.of(item.key), 0);
    return Math.max(0, Math.min(place.headerHeight + above - place.height / 4, place.end));
  };
  /** Corrects the position after a jump: distant messages are measured only after it. */
  const correct = (key: string, done: () => void, attempts = CORRECTIONS) => {
    const offset = offsetOf(key) ?? place.offset;
    if (Math.abs(offset - place.offset) < 2 || !attempts) return done();
    scroll.current?.scrollTo({ y: offset, animated: false });
    setTimeout(() => correct(key, done, attempts - 1), CORRECTION);
  };
  useImperativeHandle(ref, () => ({
    scrollToBottom() {
      goToEnd();
      tellAway();
    },
    jumpTo(key, done) {
      const offset = offsetOf(key);
      if (offset === undefined) return;
      place.leaveEnd();
      const isFar = Math.abs(offset - place.offset) > 3 * place.height;
      scroll.current?.scrollTo({ y: offset, animated: !isFar });
      setTimeout(() => correct(key, done), JUMP);
    },
  }));

  return (
    <AnchoredScroll
      ref={scroll}
      style={styles.list}
      // The space below the rows is padding and not a child: after a fast scroll Android would keep the list at that
      // child.
      contentContainerStyle={[styles.content, { paddingBottom: slice.after }]}
      keepsEnd={() => place.keepsEnd}
      onDrag={() => {
        place.startDrag();
        onDrag();
      }}
      onScroll={follow}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
    >
      <Measured onHeight={place.measureHeader}>{header}</Measured>
      <View style={[styles.before, { minHeight: slice.before }]} />
      {items.slice(slice.first, slice.last).map(item => (
        <Row key={item.key} item={item} renderItem={renderItem} heights={heights} />
      ))}
    </AnchoredScroll>
  );
}

type RowProps = Pick<Props, 'renderItem'> & { item: ChatDisplayItem; heights: ItemHeights };

const Row = memo(function Row({ item, renderItem, heights }: RowProps) {
  const { key } = item;
  const keep = useCallback((height: number) => void (height && heights.measure(key, height)), [heights, key]);
  return <Measured onHeight={keep}>{renderItem(item)}</Measured>;
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
  // A short conversation stands at the bottom.
  before: { flexGrow: 1 },
});
