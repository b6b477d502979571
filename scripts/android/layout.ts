/** Lays native views out with the engine that Android uses. */
import {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';

import { SCALE, WINDOW } from './device';
import { isWindow, type NativeNode, type Props } from './nodes';
import { type Paragraph, paragraphOf, runsOf } from './text';

type Engine = Awaited<ReturnType<typeof loadYoga>>;
type YogaNode = ReturnType<Engine['Node']['create']>;

/**
 * Both are unset until `loadLayout` has ended, so `build` and `layOut` would throw before that.
 */
let engine: Engine;
let config: ReturnType<Engine['Config']['create']>;

/** Must have ended before anything is laid out. */
export async function loadLayout() {
  engine = await loadYoga();
  config = engine.Config.create();
  // Keeps the engine's older deviations from the flexbox standard, which would otherwise change
  // sizes and places.
  config.setErrata(Errata.All);
  // Lets the engine round edges to whole physical pixels; with a scale of 2, for instance, boxes
  // fall on half points.
  config.setPointScaleFactor(SCALE);
}

/**
 * The empty name stands for the prop without a side, such as `margin`, and is mapped to
 * `Edge.All`.
 */
const SIDES = ['', 'Horizontal', 'Vertical', 'Left', 'Right', 'Top', 'Bottom', 'Start', 'End'] as const;
const PLACES = ['left', 'right', 'top', 'bottom', 'start', 'end'] as const;

/** "space-between" as the engine writes it: "SpaceBetween". */
const inCapitals = (name: string) => name.replace(/(^|-)(\w)/g, (_, _dash, letter: string) => letter.toUpperCase());
/**
 * A name such as "flex-start" finds `FlexStart`. The cast to `never` lets the result fit each
 * setter, so the compiler won't notice a name that the enum lacks.
 */
const named = <T extends object>(values: T, name: unknown) => values[inCapitals(String(name)) as keyof T] as never;

/** Points that Android's text fields keep free at each side unless the app says otherwise. */
const FIELD_PADDING = { Start: 4, End: 4, Top: 10, Bottom: 11 };

const SWITCH = { width: 47, height: 27 };

/** Views whose native side draws what is in them. */
const DRAWS_ITSELF = /^(RCTText|AndroidTextInput|AndroidProgressBar|AndroidSwitch|RNSVGSvgViewAndroid|RNCWebView)$/;

type Points = number | `${number}%`;
type Length = Points | 'auto';
/**
 * Numbers and texts such as "50%" pass; "auto" and "10px" don't.
 */
const isPoints = (value: unknown): value is Points =>
  typeof value === 'number' || (typeof value === 'string' && /^-?[\d.]+%$/.test(value));
const isLength = (value: unknown): value is Length => value === 'auto' || isPoints(value);

/** How wide and high the text of a field is. */
export function fieldParagraph({ props, children }: NativeNode, width = Infinity) {
  // An empty field is as large as its placeholder, and one without a placeholder still gets the
  // height of a line from the single space.
  const text = props.text || props.placeholder || ' ';
  const runs = runsOf({ tag: 0, name: 'RCTText', props: { ...props, text }, children });
  // Only a multiline field breaks its text at the given width; any other stays on one line however
  // long it grows.
  return paragraphOf(runs, props.multiline ? width : Infinity, Infinity, props.includeFontPadding !== false);
}

export function textParagraph(node: NativeNode, width = Infinity): Paragraph {
  const { numberOfLines, includeFontPadding, adjustsFontSizeToFit } = node.props;
  const maxLines = Number(numberOfLines) || Infinity;
  const hasPadding = includeFontPadding !== false;
  const runs = runsOf(node);
  if (!adjustsFontSizeToFit) return paragraphOf(runs, width, maxLines, hasPadding);
  // Tries 1, 0.96, 0.92 and so on until the text fits into its lines. Without `numberOfLines` the
  // first try already fits. The bound of 0.3 ends the loop for texts that never fit, at about
  // 0.28.
  for (let scale = 1; ; scale -= 0.04) {
    const smaller = runs.map(run => {
      const { fontSize, lineHeight } = run.style;
      return {
        ...run,
        style: { ...run.style, fontSize: fontSize * scale, lineHeight: lineHeight && lineHeight * scale },
      };
    });
    // Laid out without a limit of lines, since a paragraph already cut to `maxLines` couldn't show
    // that it is too long.
    const whole = paragraphOf(smaller, width, Infinity, hasPadding);
    if (whole.lines.length <= maxLines || scale < 0.3) return whole;
  }
}

/**
 * What the engine knows of each view. Views never change, so this stays right for those that are still on the screen.
 */
let items = new Map<NativeNode, YogaNode>();
/**
 * The engine allows an item only one parent, so this tells from where a reused item must be taken
 * out first.
 */
const parents = new Map<YogaNode, YogaNode>();

/**
 * Puts the items of the children into a parent that has just been created, which is why `index`
 * always fits. Children known from the last layout keep their items with all that the engine has
 * worked out for them; only new ones are built.
 */
function insert(parent: YogaNode, children: NativeNode[], known: typeof items) {
  children.forEach((child, index) => {
    const item = known.get(child) ?? build(child, known);
    if (known.has(child)) {
      parents.get(item)?.removeChild(item);
      keep(child, known);
    }
    parents.set(item, parent);
    parent.insertChild(item, index);
  });
}

/**
 * Carries a reused view and all below it over into the new `items`; otherwise `layOut` would free
 * them while they are in use. Views inside of one that draws itself have no item, so the walk ends
 * there.
 */
function keep(node: NativeNode, known: typeof items) {
  const item = known.get(node);
  if (!item) return;
  items.set(node, item);
  for (const child of node.children) keep(child, known);
}

/**
 * Makes the item for a new view. Its children may still be known ones, which `insert` then moves
 * over from their old parent.
 */
function build(node: NativeNode, known: typeof items): YogaNode {
  const item = engine.Node.create(config);
  items.set(node, item);
  const { name, props, children } = node;
  setSpaces(item, props);
  setSize(item, props);
  setFlex(item, props);
  if (props.display === 'none' || name === 'RNSScreenStackHeaderConfig') item.setDisplay(Display.None);
  // A window covers the whole screen and takes no room among its siblings.
  if (isWindow(node)) {
    item.setPositionType(PositionType.Absolute);
    item.setWidth(WINDOW.width);
    item.setHeight(WINDOW.height);
  }
  if (name === 'AndroidSwitch') item.setMeasureFunc(() => SWITCH);
  if (name === 'AndroidTextInput') setFieldPadding(item, props);
  if (name === 'AndroidTextInput' || name === 'RCTText') {
    const measured = name === 'RCTText' ? textParagraph : fieldParagraph;
    // The engine asks this for the size of the text. If 200 points are free and the text is 120
    // wide, the width is 120, but 200 if the mode is `Exactly`. With `Undefined` there is no
    // limit, and `room` is no usable number.
    item.setMeasureFunc((room, mode) => {
      const { width, height } = measured(node, mode === MeasureMode.Undefined ? Infinity : room);
      return { width: mode === MeasureMode.Exactly ? room : width, height };
    });
  }
  // The engine refuses children for an item with a measure function, so texts, fields and switches
  // must stay without them.
  if (!DRAWS_ITSELF.test(name)) insert(item, children, known);
  return item;
}

/**
 * The order of the calls doesn't matter: the engine prefers the narrower edge, so `marginLeft`
 * beats `marginHorizontal`, and that beats `margin`. Only margins may be "auto".
 */
function setSpaces(item: YogaNode, props: Props) {
  for (const side of SIDES) {
    const edge = Edge[side || 'All'];
    const margin = props[`margin${side}`];
    const padding = props[`padding${side}`];
    const border = props[`border${side}Width`];
    if (isLength(margin)) item.setMargin(edge, margin);
    if (isPoints(padding)) item.setPadding(edge, padding);
    if (typeof border === 'number') item.setBorder(edge, border);
  }
  if (isPoints(props.inset)) item.setPosition(Edge.All, props.inset);
  for (const place of PLACES) {
    const points = props[place];
    if (isPoints(points)) item.setPosition(named(Edge, place), points);
  }
  if (typeof props.gap === 'number') item.setGap(Gutter.All, props.gap);
  if (typeof props.rowGap === 'number') item.setGap(Gutter.Row, props.rowGap);
  if (typeof props.columnGap === 'number') item.setGap(Gutter.Column, props.columnGap);
}

function setSize(item: YogaNode, { width, height, minWidth, minHeight, maxWidth, maxHeight, aspectRatio }: Props) {
  if (isLength(width)) item.setWidth(width);
  if (isLength(height)) item.setHeight(height);
  if (isPoints(minWidth)) item.setMinWidth(minWidth);
  if (isPoints(minHeight)) item.setMinHeight(minHeight);
  if (isPoints(maxWidth)) item.setMaxWidth(maxWidth);
  if (isPoints(maxHeight)) item.setMaxHeight(maxHeight);
  if (aspectRatio) {
    // "16/9" becomes 16 divided by 9, and a plain 2 becomes 2 divided by 1.
    const [across = 1, down = 1] = String(aspectRatio).split('/').map(Number);
    item.setAspectRatio(across / down);
  }
}

function setFlex(item: YogaNode, props: Props) {
  if (isLength(props.flexBasis)) item.setFlexBasis(props.flexBasis);
  if (typeof props.flex === 'number') item.setFlex(props.flex);
  if (typeof props.flexGrow === 'number') item.setFlexGrow(props.flexGrow);
  if (typeof props.flexShrink === 'number') item.setFlexShrink(props.flexShrink);
  if (props.flexDirection) item.setFlexDirection(named(FlexDirection, props.flexDirection));
  if (props.flexWrap) item.setFlexWrap(props.flexWrap === 'wrap' ? Wrap.Wrap : Wrap.NoWrap);
  if (props.alignItems) item.setAlignItems(named(Align, props.alignItems));
  if (props.alignSelf) item.setAlignSelf(named(Align, props.alignSelf));
  if (props.alignContent) item.setAlignContent(named(Align, props.alignContent));
  if (props.justifyContent) item.setJustifyContent(named(Justify, props.justifyContent));
  if (props.position === 'absolute') item.setPositionType(PositionType.Absolute);
  if (props.overflow === 'scroll') item.setOverflow(Overflow.Scroll);
  if (props.overflow === 'hidden') item.setOverflow(Overflow.Hidden);
}

/**
 * Fills in only sides that the app leaves open. `Edge.Start` would win over a horizontal or
 * general padding, so each of those has to be looked for first. With `paddingHorizontal: 12` only
 * the 10 above and 11 below are added; a padding of 0 counts as set.
 */
function setFieldPadding(item: YogaNode, props: Props) {
  const isSet = (...sides: string[]) => ['', ...sides].some(side => isPoints(props[`padding${side}`]));
  if (!isSet('Start', 'Left', 'Horizontal')) item.setPadding(Edge.Start, FIELD_PADDING.Start);
  if (!isSet('End', 'Right', 'Horizontal')) item.setPadding(Edge.End, FIELD_PADDING.End);
  if (!isSet('Top', 'Vertical')) item.setPadding(Edge.Top, FIELD_PADDING.Top);
  if (!isSet('Bottom', 'Vertical')) item.setPadding(Edge.Bottom, FIELD_PADDING.Bottom);
}

/** Gives each view its box. */
export function layOut(roots: NativeNode[]) {
  // The old items are set aside, and `items` fills up anew with those that are still needed.
  const known = items;
  items = new Map();
  const top = engine.Node.create(config);
  top.setWidth(WINDOW.width);
  top.setHeight(WINDOW.height);
  insert(top, roots, known);
  top.calculateLayout(WINDOW.width, WINDOW.height, Direction.LTR);
  // The boxes have to be read while the items still exist.
  roots.forEach(read);

  // `top` lives for one layout only. If the roots still named it as their parent, the next
  // `insert` would call `removeChild` on a freed item.
  for (const root of roots) parents.delete(items.get(root)!);
  top.free();
  // The engine's memory isn't garbage collected, so items of views that are gone must be freed by
  // hand.
  for (const [node, item] of known) {
    if (items.has(node)) continue;
    parents.delete(item);
    item.free();
  }
}

/**
 * Copies the results into the views. `x` and `y` count from the parent's corner, not from the
 * screen's.
 */
function read(node: NativeNode) {
  const item = items.get(node);
  if (!item) return;
  const { left: x, top: y, width, height } = item.getComputedLayout();
  node.box = { x, y, width, height };
  node.children.forEach(read);
}
