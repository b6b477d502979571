/** About how many of the latest heights make up the estimate. */
const MEMORY = 20;

/**
 * The heights of a list's items. An item that was never drawn gets the average of those measured lately, which is the
 * same for all columns. This estimate stays, so that nothing moves above the window.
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
