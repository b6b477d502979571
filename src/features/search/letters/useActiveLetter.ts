import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { letterInView, type LetterListRow } from './letterRows';

/** Milliseconds for which the list lies still before a letter moves to its top. */
const STILL_FOR = 50;

type Motion = {
  /** A finger is on the list. */
  isHeld: boolean;
  /** Where the last jump went, until the user scrolls on from there. */
  landing?: number;
  /** The letter that is to move to the top. */
  next?: string;
  timer?: ReturnType<typeof setTimeout>;
};

/**
 * The letter that the user is looking at. It follows the scrolling: the first letter that comes into view moves to the
 * top of the list, but not before the list is let go and lies still.
 */
export function useActiveLetter(rows: LetterListRow[], list: RefObject<FlatList<LetterListRow> | null>) {
  const [active, setActive] = useState(rows[0]?.letter);
  const motion = useRef<Motion>({ isHeld: false });
  useEffect(() => {
    const { current } = motion;
    return () => clearTimeout(current.timer);
  }, [rows]);

  const scrollToLetter = useCallback(
    (letter: string) => {
      const header = rows.find(row => row.letter === letter);
      if (!header) return;
      clearTimeout(motion.current.timer);
      Object.assign(motion.current, { landing: header.offset, next: undefined });
      setActive(letter);
      list.current?.scrollToOffset({ offset: header.offset, animated: false });
    },
    [rows, list],
  );

  const settle = () => {
    const { isHeld, next, timer } = motion.current;
    clearTimeout(timer);
    if (next && !isHeld) motion.current.timer = setTimeout(() => scrollToLetter(next), STILL_FOR);
  };
  const hold = () => {
    motion.current.isHeld = true;
    settle();
  };
  const letGo = () => {
    motion.current.isHeld = false;
    settle();
  };

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { landing } = motion.current;
    // Near its end the list can't bring a letter to the top.
    const lowest = contentSize.height - layoutMeasurement.height;
    if (landing !== undefined && Math.abs(Math.min(landing, lowest) - contentOffset.y) <= 1) return;
    motion.current.landing = undefined;

    const letter = letterInView(rows, contentOffset.y, layoutMeasurement.height);
    // In the middle of a long letter the list stays where it is.
    if (!letter) motion.current.next = undefined;
    else if (letter !== active) {
      motion.current.next = letter;
      setActive(letter);
    }
    settle();
  };

  // On phones a scrolling finger counts as a drag, which ends its touch. Browsers report only touches.
  const listeners = {
    onScroll: follow,
    onTouchStart: hold,
    onTouchEnd: letGo,
    onTouchCancel: letGo,
    onScrollBeginDrag: hold,
    onScrollEndDrag: letGo,
  };
  return { active, scrollToLetter, listeners };
}
