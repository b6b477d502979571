/** Of how many items the heights count for a guess, about. */
const MEMORY = 20;

/**
 * How high a list's items are. One that was never drawn is taken to be as high as those measured lately: columns of which
 * one was measured more often than the other would drift apart. A guess stays, so that nothing moves above the window.
 */
export class ItemHeights<T extends object> {
  private heights = new WeakMap<T, number>();

  constructor(private usual: number) {}

  of(item: T) {
    const height = this.heights.get(item) ?? this.usual;
    this.heights.set(item, height);
    return height;
  }

  measure(item: T, height: number) {
    this.heights.set(item, height);
    this.usual += (height - this.usual) / MEMORY;
  }
}
