import type { NativeScrollEvent } from 'react-native';

/** Within so many points of an end, the list counts as being there. */
const END = 20;
const TOP = 80;
/** How often the mounted items are worked out again while the list scrolls by one window height. */
const STEPS = 4;

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

type Keyed = { key: string };

/** The scroll position of a conversation, in points. It changes with every scroll event, so it is no React state. */
export class ListPlace {
  offset = 0;
  /** The height of the visible part; 0 while it is not known. */
  height = 0;
  headerHeight = 0;
  /** The offset at its end. */
  end = Infinity;
  isAtEnd = true;
  /** The list is scrolling to its end by itself. */
  isScrollingToEnd = false;
  private topItem?: { key: string; below: number; offset: number };

  /** Whether the list must stay at its end when its content changes. */
  get keepsEnd() {
    return this.isAtEnd && !this.isScrollingToEnd;
  }

  get isAway() {
    return !this.isAtEnd && !this.isScrollingToEnd;
  }

  get isAtTop() {
    return this.offset <= TOP;
  }

  measureHeader = (height: number) => {
    this.headerHeight = height;
  };

  goToEnd() {
    this.isAtEnd = this.isScrollingToEnd = true;
  }

  leaveEnd() {
    this.isAtEnd = this.isScrollingToEnd = false;
  }

  /** Stops the scrolling that the list does by itself. */
  stop() {
    this.isScrollingToEnd = false;
  }

  /** The user has begun to drag the list, which may be scrolling by itself. */
  startDrag() {
    if (this.isScrollingToEnd) this.isAtEnd = this.isThere;
    this.stop();
  }

  private get isThere() {
    return this.end - this.offset <= END;
  }

  /** Handles a scroll event. Returns false while another screen covers the list: its sizes mean nothing then. */
  move({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
    if (!layoutMeasurement.height) return false;
    const goesUp = contentOffset.y < this.offset;
    this.offset = contentOffset.y;
    this.height = layoutMeasurement.height;
    this.end = contentSize.height - this.height;
    // Only scrolling up leaves the end: a picture that grows moves the end, but not the list.
    if (this.isThere) this.isAtEnd = true;
    else if (goesUp && !this.isScrollingToEnd) this.isAtEnd = false;
    if (this.isThere) this.stop();
    return true;
  }

  /** Whether the list was scrolled far enough that other messages must be mounted. */
  get hasMovedOn() {
    return Math.abs(this.offset - (this.topItem?.offset ?? 0)) > this.height / STEPS;
  }

  /** Remembers which item is at the top of the window: others may come before it. */
  rememberTopItem(items: Keyed[], heights: number[]) {
    let top = this.headerHeight;
    const index = heights.findIndex(height => (top += height) > this.offset);
    const item = items[index];
    this.topItem = item && { key: item.key, below: top - heights[index]! - this.offset, offset: this.offset };
  }

  /** The visible part of the list, for items of these heights. */
  windowOver(items: Keyed[], heights: number[]) {
    const { height, headerHeight: listTop, topItem } = this;
    const topOf = (index: number) => listTop + sum(heights.slice(0, index));
    const index = topItem ? items.findIndex(({ key }) => key === topItem.key) : -1;
    const offset = index < 0 ? this.offset : topOf(index) - topItem!.below;
    return { offset: this.keepsEnd ? topOf(items.length) - height : offset, height, listTop };
  }
}
