/*
 * Wraps a scroll view and turns a pull by finger or mouse, begun while that view is at its top,
 * into a refresh. The pull sets the height of a spinner's area laid over the content. Letting go
 * beyond a threshold calls for the refresh, and while the owner says that it is refreshing, the
 * area stays open at that threshold.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';

type Props = { refreshing: boolean; onRefresh: () => void; style?: StyleProp<ViewStyle>; children?: ReactNode };

const ENOUGH = 64;
const FARTHEST = 96;

/** The browser's twin of the pull: the scroll view that it is given to stands inside it. */
export function PullRefresh({ refreshing, onRefresh, style, children }: Props) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useRef(onRefresh);
  // Runs after every render, so that the listeners, attached once, call the latest callback.
  useEffect(() => {
    refresh.current = () => {
      onRefresh();
      emitEvent('pulledToRefresh');
    };
  });

  useEffect(() => {
    const node = frame.current as unknown as HTMLElement;
    let startY: number | null = null;
    let distance = 0;
    const heightOf = (event: Event) =>
      'touches' in event ? ((event as TouchEvent).touches[0]?.clientY ?? 0) : (event as MouseEvent).clientY;
    const start = (event: Event) => {
      // The first child is the scroll view. Away from its top the start stays null, and the moves
      // that follow are left to ordinary scrolling.
      startY = (node.firstElementChild?.scrollTop ?? 0) <= 0 ? heightOf(event) : null;
    };
    const move = (event: Event) => {
      if (startY === null) return;
      // Half the way counts: 100 down gives 50, which is too little, 128 reaches the 64 that
      // refresh, and from 192 on it stays at 96. Pulling up gives 0.
      distance = Math.min(Math.max((heightOf(event) - startY) / 2, 0), FARTHEST);
      // The mouse selects the texts that it passes.
      if (distance) getSelection()?.removeAllRanges();
      setPulled(distance);
    };
    const end = () => {
      // A mouse released anywhere in the window ends up here, so without a pull begun in this view
      // nothing may be refreshed.
      if (startY !== null && distance >= ENOUGH) refresh.current();
      startY = null;
      distance = 0;
      setPulled(0);
    };
    const events: [EventTarget, string, (event: Event) => void][] = [
      [node, 'touchstart', start],
      [node, 'touchmove', move],
      [node, 'touchend', end],
      [node, 'mousedown', start],
      [window, 'mousemove', move],
      [window, 'mouseup', end],
    ];
    for (const [target, name, handler] of events) target.addEventListener(name, handler, { passive: true });
    // Otherwise the browser would drag a picture, and never report the end of the pull.
    const stay = (event: Event) => event.preventDefault();
    node.addEventListener('dragstart', stay);
    return () => {
      node.removeEventListener('dragstart', stay);
      for (const [target, name, handler] of events) target.removeEventListener(name, handler);
    };
  }, []);

  const height = refreshing ? ENOUGH : pulled;
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      {height > 0 && (
        <View style={[styles.spinner, { height }]} pointerEvents="none">
          <View style={styles.disc}>
            <ActivityIndicator
              color={colors.primary}
              animating={refreshing || pulled >= ENOUGH}
              hidesWhenStopped={false}
            />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  spinner: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  // Visible on any background.
  disc: { padding: 8, borderRadius: 18, backgroundColor: colors.white, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)' },
});
