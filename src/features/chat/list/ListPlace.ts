import type { NativeScrollEvent } from 'react-native';

/** So close to an end the list counts as being there. */
const END = 20;
const TOP = 80;
/** How often the list works out what to mount while it moves by the height of the window. */
const STEPS = 4;

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

type Keyed = { key: string };

/** Where a conversation stands, in points. It changes at every step of the scrolling, so nothing is drawn from it. */
export class ListPlace {
  offset = 0;
  /** Of what shows; 0 while it is not known. */
  height = 0;
  headerHeight = 0;
  /** The offset at its end. */
  end = Infinity;
  isAtEnd = true;
  /** The list is scrolling to its end by itself. */
  isOnTheWay = false;
  private held?: { key: string; below: number; offset: number };

  /** Whatever changes, the end stays in view. */
  get keepsEnd() {
    return this.isAtEnd && !this.isOnTheWay;
  }

  get isAway() {
    return !this.isAtEnd && !this.isOnTheWay;
  }

  get isAtTop() {
    return this.offset <= TOP;
  }

  measureHeader = (height: number) => {
    this.headerHeight = height;
  };

  goToEnd() {
    this.isAtEnd = this.isOnTheWay = true;
  }

  leaveEnd() {
    this.isAtEnd = this.isOnTheWay = false;
  }

  /** Stops the scrolling that the list does by itself. */
  stop() {
    this.isOnTheWay = false;
  }

  /** The user has begun to drag the list, wherever it has got to. */
  takeHold() {
    if (this.isOnTheWay) this.isAtEnd = this.isThere;
    this.stop();
  }

  private get isThere() {
    return this.end - this.offset <= END;
  }

  /** Takes a step of the scrolling. A list that is covered by another screen tells of none that counts. */
  move({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
    if (!layoutMeasurement.height) return false;
    const goesUp = contentOffset.y < this.offset;
    this.offset = contentOffset.y;
    this.height = layoutMeasurement.height;
    this.end = contentSize.height - this.height;
    // A picture that has just grown moves the end away, and not the list.
    if (this.isThere) this.isAtEnd = true;
    else if (goesUp && !this.isOnTheWay) this.isAtEnd = false;
    if (this.isThere) this.stop();
    return true;
  }

  /** Whether the list has been scrolled so far since the last time that other messages may be near. */
  get hasMovedOn() {
    return Math.abs(this.offset - (this.held?.offset ?? 0)) > this.height / STEPS;
  }

  /** Remembers which item is at the top of the window: others may come before it. */
  hold(items: Keyed[], heights: number[]) {
    let top = this.headerHeight;
    const index = heights.findIndex(height => (top += height) > this.offset);
    const item = items[index];
    this.held = item && { key: item.key, below: top - heights[index]! - this.offset, offset: this.offset };
  }

  /** What shows of items of these heights. */
  windowOver(items: Keyed[], heights: number[]) {
    const { height, headerHeight: listTop, held } = this;
    const topOf = (index: number) => listTop + sum(heights.slice(0, index));
    const index = held ? items.findIndex(({ key }) => key === held.key) : -1;
    const offset = index < 0 ? this.offset : topOf(index) - held!.below;
    return { offset: this.keepsEnd ? topOf(items.length) - height : offset, height, listTop };
  }
}
