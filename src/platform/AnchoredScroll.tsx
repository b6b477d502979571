import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export type AnchoredScrollProps = Omit<ScrollViewProps, 'onScrollBeginDrag' | 'onLayout' | 'onContentSizeChange'> & {
  ref?: Ref<ScrollView>;
  /** Whether it stays at its end now, whatever changes. */
  keepsEnd: () => boolean;
  /** Somebody takes hold of it. */
  onDrag?: () => void;
};

/** What stands above the rows takes this many children, which don't hold the rows in their place. */
export const ABOVE_ROWS = 2;

/** A scroll view of rows: those that show stay where they are when others come, go or grow above them. */
export function AnchoredScroll({ keepsEnd, onDrag, ref, ...props }: AnchoredScrollProps) {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroll.current!);
  const stay = () => {
    if (keepsEnd()) scroll.current?.scrollToEnd({ animated: false });
  };
  return (
    <ScrollView
      {...props}
      ref={scroll}
      maintainVisibleContentPosition={{ minIndexForVisible: ABOVE_ROWS }}
      onScrollBeginDrag={onDrag}
      onLayout={stay}
      onContentSizeChange={stay}
    />
  );
}
