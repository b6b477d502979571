/*
 * Keeps the graph of animated nodes that React Native builds through `module`, and works out from
 * it which props the views get. Nothing is stored in between: `valueOf` climbs from a view's node
 * through styles, sums and interpolations to the plain values, anew each time. New values from the
 * app, from an event or from a movement go through `set`, which then hands the props of all
 * connected views to `change`. A movement stands in `running` from its start until `stop` takes it
 * out and calls its `end`.
 */
import { type Clock, FRAME } from './Clock';
import type { Props } from './nodes';

type Config = Props & { type: string };
type Step = { property: string; type: string; nodeTag: number; value: unknown };
/**
 * The names lead step by step into the event, such as `contentOffset` and then `y`.
 */
type Path = { nativeEventPath: string[]; animatedValueTag: number };
type End = (result: { finished: boolean; value: number }) => void;
/**
 * An endless movement has no timer.
 */
type Movement = { timer?: number; end: End; node: number };
type Range = {
  inputRange: number[];
  outputRange: (number | string)[];
  extrapolateLeft: string;
  extrapolateRight: string;
};

/** How many milliseconds a movement takes whose length isn't given. */
const SWING = 400;
/**
 * On a way from 0 to -500 an endless movement stops at -100.
 */
const PART_OF_ENDLESS = 0.2;

/**
 * With more than two inputs these run from left to right: a division of 12, 3 and 2 gives 2.
 */
const SUMS: Record<string, (a: number, b: number) => number> = {
  addition: (a, b) => a + b,
  subtraction: (a, b) => a - b,
  multiplication: (a, b) => a * b,
  division: (a, b) => a / b,
};

/**
 * Movements that React Native leaves to the phone. Since pictures show only single moments, each movement waits for its
 * time and then jumps to its end. An endless one stops after a part of its way, so that running texts can be read.
 */
export class Movements {
  private readonly nodes = new Map<number, Config>();
  /**
   * From child to parent. Only interpolations look here, as the other nodes name their inputs in
   * their own config, so one parent for each child is enough.
   */
  private readonly parents = new Map<number, number>();
  private readonly views = new Map<number, number>();
  private readonly running = new Map<number, Movement>();
  private readonly events: { view: number; name: string; path: Path }[] = [];

  constructor(
    private clock: Clock,
    private change: (view: number, props: Props) => void,
  ) {}

  /** Moves what follows an event of a view, such as its scrolling. */
  onEvent = (view: number, type: string, event: Props) => {
    for (const { path, ...from } of this.events) {
      // The app registers `onScroll`, whereas the view's event is called `topScroll`.
      if (from.view !== view || from.name.replace(/^on/, 'top') !== type) continue;
      // If a step of the path is missing, the result is undefined and the value stays as it was.
      const value = path.nativeEventPath.reduce<unknown>((held, name) => (held as Props | undefined)?.[name], event);
      if (typeof value === 'number') this.set(path.animatedValueTag, { value });
    }
  };

  /**
   * Nodes that are unknown or dropped, and types not listed here, count as 0.
   */
  private valueOf(tag: number): unknown {
    const node = this.nodes.get(tag);
    if (!node) return 0;
    const sum = SUMS[node.type];
    if (sum) return (node.input as number[]).map(input => this.valueOf(input) as number).reduce(sum);
    switch (node.type) {
      case 'value':
        return Number(node.value) + Number(node.offset ?? 0);
      case 'interpolation':
        return interpolated(node as unknown as Range, this.valueOf(this.parents.get(tag)!) as number, node.outputType);
      case 'transform':
        // Gives a list with one object for each step, such as a `translateX` of 40 followed by a
        // `scale` of 1; the order matters to the result.
        return (node.transforms as Step[]).map(({ property, type, nodeTag, value }) => ({
          [property]: type === 'animated' ? this.valueOf(nodeTag) : value,
        }));
      case 'style':
        return this.each(node.style as Record<string, number>);
      case 'props': {
        // Views take style props at the top level, so the style is spread out and wins over a prop
        // of the same name.
        const { style, ...props } = this.each(node.props as Record<string, number>);
        return { ...props, ...(style as Props) };
      }
      default:
        return 0;
    }
  }

  private each = (tags: Record<string, number>): Props =>
    Object.fromEntries(Object.entries(tags).map(([name, tag]) => [name, this.valueOf(tag)]));

  private set(tag: number, changed: Props) {
    // For a node that has been dropped meanwhile, the change goes into a throwaway object and has
    // no effect.
    Object.assign(this.nodes.get(tag) ?? {}, changed);
    this.show();
  }

  private show() {
    for (const [node, view] of this.views) this.change(view, this.valueOf(node) as Props);
  }

  /**
   * The movement is taken out before `end` is called, so a second stop for the same id, even from
   * within `end`, does nothing.
   */
  private stop(id: number, finished: boolean) {
    const movement = this.running.get(id);
    if (!movement) return;
    this.running.delete(id);
    if (movement.timer) this.clock.cancel(movement.timer);
    movement.end({ finished, value: this.valueOf(movement.node) as number });
  }

  readonly module = {
    startOperationBatch() {},
    finishOperationBatch() {},
    addListener() {},
    removeListeners() {},
    startListeningToAnimatedNodeValue() {},
    stopListeningToAnimatedNodeValue() {},
    restoreDefaultValues() {},
    flattenAnimatedNodeOffset() {},
    extractAnimatedNodeOffset() {},
    disconnectAnimatedNodes() {},
    createAnimatedNode: (tag: number, config: Config) => void this.nodes.set(tag, { ...config }),
    // Replaces the config without showing it; views see the difference at the next change of any
    // value.
    updateAnimatedNodeConfig: (tag: number, config: Config) => void this.nodes.set(tag, { ...config }),
    dropAnimatedNode: (tag: number) => void this.nodes.delete(tag),
    getValue: (tag: number, done: (value: unknown) => void) => done(this.valueOf(tag)),
    setAnimatedNodeValue: (tag: number, value: number) => this.set(tag, { value }),
    setAnimatedNodeOffset: (tag: number, offset: number) => this.set(tag, { offset }),
    connectAnimatedNodes: (parent: number, child: number) => void this.parents.set(child, parent),
    connectAnimatedNodeToView: (node: number, view: number) => {
      this.views.set(node, view);
      this.show();
    },
    disconnectAnimatedNodeFromView: (node: number) => void this.views.delete(node),
    startAnimatingNode: (id: number, node: number, config: Props, end: End) => {
      const {
        frames,
        toValue,
        iterations = 1,
      } = config as { frames?: number[]; toValue?: number; iterations?: number };
      const movement: Movement = { end, node };
      this.running.set(id, movement);
      // A negative count means endless. There is no timer, so `end` is called only when the app
      // stops the movement.
      if (iterations < 0) {
        const from = this.valueOf(node) as number;
        return this.set(node, { value: from + ((toValue ?? from) - from) * PART_OF_ENDLESS });
      }
      // `frames` holds one entry per frame, so 30 frames with 2 iterations last as long as 60
      // frames. Movements without frames, such as springs, take `SWING`.
      movement.timer = this.clock.after(frames ? frames.length * FRAME * iterations : SWING, () => {
        // Set before `stop`, so that `end` reports the final value. A movement without a target
        // leaves the value where it is.
        if (toValue !== undefined) this.set(node, { value: toValue });
        this.stop(id, true);
      });
    },
    stopAnimation: (id: number) => this.stop(id, false),
    addAnimatedEventToView: (view: number, name: string, path: Path) => void this.events.push({ view, name, path }),
    removeAnimatedEventFromView: (view: number, name: string) => {
      const place = this.events.findIndex(event => event.view === view && event.name === name);
      if (place >= 0) this.events.splice(place, 1);
    },
  };
}

function interpolated(
  { inputRange, outputRange, extrapolateLeft, extrapolateRight }: Range,
  value: number,
  type: unknown,
) {
  // Finds the piece of the range for the value. With inputs 0, 100 and 200, a value of 150 gets
  // the second piece and a `part` of 0.5. Values outside of the range use the first or last piece.
  let i = 1;
  while (i < inputRange.length - 1 && value > inputRange[i]!) i++;
  const [from, to] = [inputRange[i - 1]!, inputRange[i]!];
  // Two equal inputs would otherwise divide by zero.
  let part = to === from ? 0 : (value - from) / (to - from);
  // Unless clamped, `part` may leave 0 to 1, and the line goes on beyond the range.
  if (extrapolateLeft === 'clamp') part = Math.max(0, part);
  if (extrapolateRight === 'clamp') part = Math.min(1, part);
  const [a, b] = [outputRange[i - 1]!, outputRange[i]!];
  if (typeof a === 'number' && typeof b === 'number' && type !== 'color') return a + (b - a) * part;
  // Colours and texts such as "90deg" aren't blended: the nearer end is taken, and the second one
  // from the middle on.
  return part < 0.5 ? a : b;
}
