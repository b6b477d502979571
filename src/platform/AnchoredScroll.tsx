import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

export type AnchoredScrollProps = Omit<ScrollViewProps, 'onScrollBeginDrag' | 'onLayout' | 'onContentSizeChange'> & {
  ref?: Ref<ScrollView>;
  /** Whether the list stays at its end now, whatever changes. */
  keepsEnd: () => boolean;
  /** The user has begun to drag the list. */
  onDrag?: () => void;
};

/** The number of children above the rows. They aren't used to keep the rows in place. */
const ABOVE_ROWS = 2;

/** A scroll view of rows: those that show stay where they are when others come, go or grow above them. */
export function AnchoredScroll({ keepsEnd, onDrag, style, ref, ...props }: AnchoredScrollProps) {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroll.current!);
  // The list is hidden until it has scrolled to its end for the first time.
  const [isInPlace, setInPlace] = useState(false);
  const stay = () => {
    if (keepsEnd()) scroll.current?.scrollToEnd({ animated: false });
  };
  const open = () => {
    stay();
    if (!isInPlace) requestAnimationFrame(() => setInPlace(true));
  };
  return (
    <ScrollView
      {...props}
      ref={scroll}
      style={[style, !isInPlace && styles.hidden]}
      maintainVisibleContentPosition={{ minIndexForVisible: ABOVE_ROWS }}
      onScrollBeginDrag={onDrag}
      onLayout={stay}
      onContentSizeChange={open}
    />
  );
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
