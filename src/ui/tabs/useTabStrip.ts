import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** For tabs in a row that scrolls sideways: brings one of them to the start of the row, `margin` points from its edge. */
export function useTabStrip(margin = 0) {
  const row = useRef<ScrollView>(null);
  const places = useRef(new Map<string, number>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const bringToStart = (key: string, delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const x = places.current.get(key);
      if (x !== undefined) row.current?.scrollTo({ x: x - margin, animated: true });
    }, delay);
  };
  /** The `onLayout` of a tab. */
  const place =
    (key: string) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      void places.current.set(key, nativeEvent.layout.x);
  return { row, place, bringToStart };
}
