/** The native views that React makes, and what a view tells by itself. */
export type Box = { x: number; y: number; width: number; height: number };
export type Props = Record<string, unknown>;
export type NativeNode = {
  tag: number;
  name: string;
  props: Props;
  children: NativeNode[];
  /** React's own record of the view. Events are sent to it. */
  handle?: unknown;
  /** In points, from the parent's corner. */
  box?: Box;
};

/** A view where it stands in the window. */
export type Placed = Box & { node: NativeNode; parent?: Placed };

/** What the fields and the lists of the phone need of its views. */
export type Tree = {
  all: () => NativeNode[];
  placeOf: (node?: { tag: number }) => Placed | undefined;
  /** The view as it is now: React's own copy may be an older one. */
  find: (node?: { tag: number }) => NativeNode | undefined;
  /** Tells the app what has happened to a view. */
  emit: (node: NativeNode, type: string, event?: Props) => void;
  patch: (tag: number, props: Props) => void;
  /** Draws the next frame anew, since something has changed. */
  change: () => void;
};

/** The views that a view stands in, from the nearest to the window. */
export function* around({ parent }: Placed) {
  for (let each = parent; each; each = each.parent) yield each;
}

export const NOWHERE: Box = { x: 0, y: 0, width: 0, height: 0 };

export const isScroll = ({ name }: NativeNode) => /^(RCTScrollView|AndroidHorizontalScrollView)$/.test(name);
export const isPicture = ({ name }: NativeNode) => /Image(View)?$/.test(name);
/** A dialog or a sheet has a window of its own above the others. */
export const isWindow = ({ name }: NativeNode) => name === 'RCTModalHostView';

/** All that a text says, with the texts in it. */
export const textOf = ({ props, children }: NativeNode): string =>
  (typeof props.text === 'string' ? props.text : '') + children.map(textOf).join('');

/** Later ones cover earlier ones: first by elevation, then by `zIndex`, then as they come. */
export const inDrawingOrder = (nodes: NativeNode[]) =>
  [...nodes].sort(
    (a, b) => numberOf(a, 'elevation') - numberOf(b, 'elevation') || numberOf(a, 'zIndex') - numberOf(b, 'zIndex'),
  );

const numberOf = ({ props }: NativeNode, name: string) => Number(props[name] ?? 0);

/** How far a view is moved from the place that the layout gave it. */
export function moveOf({ props, box }: NativeNode, axis: 'translateX' | 'translateY') {
  const size = (axis === 'translateX' ? box?.width : box?.height) ?? 0;
  const steps = (Array.isArray(props.transform) ? props.transform : []) as Record<string, number | string>[];
  return steps.reduce(
    (sum, { [axis]: by = 0 }) => sum + (typeof by === 'string' ? (parseFloat(by) / 100) * size : by),
    0,
  );
}
