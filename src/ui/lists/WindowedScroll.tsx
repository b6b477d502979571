import { createContext, type ReactNode, type Ref, useContext, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

type Listener = () => void;

/**
 * The part of a long page that shows now, in points. It changes with every step of the scrolling, so it is no React
 * state.
 */
export class ScrollWindow {
  /** How far the page has moved. */
  offset = 0;
  /** The height of what shows. */
  height = 0;
  /** The heights of what stands above the list. */
  header = 0;
  stickyHeader = 0;
  private listeners = new Set<Listener>();

  /** Where the list begins. */
  get listTop() {
    return this.header + this.stickyHeader;
  }

  subscribe(listener: Listener) {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  change(values: Partial<Pick<ScrollWindow, 'offset' | 'height' | 'header' | 'stickyHeader'>>) {
    Object.assign(this, values);
    for (const listener of this.listeners) listener();
  }
}

const WindowContext = createContext<ScrollWindow | null>(null);

/** The page that a list stands in; nothing when it stands in a plain scroll view. */
export const useScrollWindow = () => useContext(WindowContext);

/** Whether the page has moved further than so many points. */
export function useScrolledBeyond(points: number, window: ScrollWindow | null) {
  const [isBeyond, setBeyond] = useState(false);
  useEffect(() => window?.subscribe(() => setBeyond(window.offset > points)), [window, points]);
  return isBeyond;
}

type Props = Omit<ScrollViewProps, 'onScroll'> & {
  /** All that stands above the list. It is not drawn again while the page scrolls. */
  header?: ReactNode;
  /** The last of it, which stays at the top once the page has moved that far. */
  stickyHeader?: ReactNode;
  /** Less than two more windows are left below. */
  onEndNear?: () => void;
  scrollWindow?: ScrollWindow;
  ref?: Ref<ScrollView>;
};

/**
 * A page that scrolls as one, with a long list in it: the list, which begins right under the header, mounts only what is
 * near the window.
 */
export function WindowedScroll({ header, stickyHeader, onEndNear, scrollWindow, children, ref, ...props }: Props) {
  const [own] = useState(() => new ScrollWindow());
  const window = scrollWindow ?? own;
  const told = useRef({ offset: 0, height: 0 });

  /**
   * Reports that the end is near, but not with every scroll event: a page that fails would be requested without end.
   */
  const tellEnd = (offset: number, contentHeight: number, height: number) => {
    if (offset + 3 * height < contentHeight) return;
    const last = told.current;
    if (contentHeight === last.height && Math.abs(offset - last.offset) < height / 4) return;
    told.current = { offset, height: contentHeight };
    onEndNear?.();
  };

  return (
    <WindowContext value={window}>
      <ScrollView
        ref={ref}
        showsVerticalScrollIndicator={false}
        {...props}
        stickyHeaderIndices={stickyHeader ? [1] : undefined}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => window.change({ height: nativeEvent.layout.height })}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          window.change({ offset: contentOffset.y });
          tellEnd(contentOffset.y, contentSize.height, layoutMeasurement.height);
        }}
      >
        <View
          style={styles.header}
          onLayout={({ nativeEvent }) => window.change({ header: nativeEvent.layout.height })}
        >
          {header}
        </View>
        {stickyHeader && (
          <View onLayout={({ nativeEvent }) => window.change({ stickyHeader: nativeEvent.layout.height })}>
            {stickyHeader}
          </View>
        )}
        {children}
      </ScrollView>
    </WindowContext>
  );
}

// What unfolds from the header covers the list.
const styles = StyleSheet.create({ header: { zIndex: 1 } });
