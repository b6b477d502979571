/** About how many of the latest heights make up the estimate. */
const MEMORY = 20;

/**
 * The heights of a list's items. An item that was never drawn gets the average of those measured lately, which is the
 * same for all columns. This estimate stays, so that nothing moves above the window.
 */
export class ItemHeights {
  /** By key: a list that is loaded again brings new records for the same items. */
  private heights = new Map<string, number>();

  constructor(private usual: number) {}

  of(key: string) {
    const height = this.heights.get(key) ?? this.usual;
    this.heights.set(key, height);
    return height;
  }

  measure(key: string, height: number) {
    this.heights.set(key, height);
    this.usual += (height - this.usual) / MEMORY;
  }
}
