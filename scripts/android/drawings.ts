/** Vector drawings, as a web page has them. */
import type { NativeNode, Props } from './nodes';

/**
 * A shape whose name isn't listed here is left out together with its children.
 */
const SHAPES: Record<string, string> = {
  RNSVGGroup: 'g',
  RNSVGPath: 'path',
  RNSVGCircle: 'circle',
  RNSVGEllipse: 'ellipse',
  RNSVGRect: 'rect',
  RNSVGLine: 'line',
  RNSVGText: 'text',
  RNSVGTSpan: 'tspan',
  RNSVGDefs: 'defs',
  RNSVGLinearGradient: 'linearGradient',
};
/**
 * These props have the same name in SVG. Those that a shape lacks are dropped by `element`.
 */
const SIZES = ['d', 'cx', 'cy', 'r', 'rx', 'ry', 'x', 'y', 'x1', 'y1', 'x2', 'y2', 'width', 'height', 'opacity'];
const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];

/**
 * The ampersand must go first, or the ones that the other replacements add would be escaped again.
 */
export const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');

/**
 * Numbers hold alpha, red, green and blue, from the highest byte down, and may come as negative
 * integers: -16777216 is 0xff000000, opaque black. What is neither number nor string gives
 * undefined, so callers can fall back with `??`.
 */
export function colorOf(value: unknown) {
  if (typeof value !== 'number') return typeof value === 'string' ? value : undefined;
  const bits = value >>> 0;
  return `rgba(${(bits >> 16) & 255},${(bits >> 8) & 255},${bits & 255},${(bits >>> 24) / 255})`;
}

export function drawingOf({ props, children }: NativeNode) {
  const { minX = 0, minY = 0, vbWidth, vbHeight, align } = props;
  const view = vbWidth ? { viewBox: `${minX} ${minY} ${vbWidth} ${vbHeight}` } : {};
  return element(
    'svg',
    { ...view, ...(align === 'none' && { preserveAspectRatio: 'none' }) },
    children.map(child => shapeOf(child)),
  );
}

/**
 * Values are escaped here but the content is not, because it is already markup; plain text must be
 * escaped before.
 */
const element = (tag: string, values: Props, content: string[]) => {
  const given = Object.entries(values).filter(([, value]) => value !== undefined && value !== null);
  return `<${tag} ${given.map(([name, value]) => `${name}="${escaped(String(value))}"`).join(' ')}>${content.join('')}</${tag}>`;
};

/** `from` holds the props that a shape inherits from the groups around it. */
function shapeOf({ name, props, children }: NativeNode, from: Props = {}): string {
  const tag = SHAPES[name];
  if (!tag) return '';
  if (tag === 'linearGradient') return gradientOf(props);
  // Only props named in propList were set on the shape itself. The others keep what the groups
  // gave: in a red group, a path that lists just its stroke stays red.
  const own = { ...from, ...Object.fromEntries(((props.propList ?? []) as string[]).map(key => [key, props[key]])) };
  // Sizes come from the shape alone. An inherited opacity would count twice, as the group's
  // element already applies it.
  const values: Props = Object.fromEntries(SIZES.map(key => [key, props[key]]));
  if (tag !== 'g' && tag !== 'defs') Object.assign(values, paintsOf(own));
  if (Array.isArray(props.matrix)) values.transform = `matrix(${props.matrix.join(' ')})`;
  if (tag === 'text') {
    const { fontSize = 12, textAnchor = 'start', fontWeight = 'normal' } = (props.font ?? {}) as Props;
    Object.assign(values, { 'font-size': fontSize, 'text-anchor': textAnchor, 'font-weight': fontWeight });
  }
  const text = typeof props.content === 'string' ? escaped(props.content) : '';
  return element(tag, values, [text, ...children.map(child => shapeOf(child, own))]);
}

function paintsOf(own: Props): Props {
  // A shape without any fill is black, as in SVG, but a fill of null means none.
  const fill = { fill: 'fill' in own ? paintOf(own.fill) : '#000', 'fill-opacity': own.fillOpacity };
  if (!('stroke' in own)) return fill;
  return {
    ...fill,
    stroke: paintOf(own.stroke),
    'stroke-width': own.strokeWidth,
    'stroke-opacity': own.strokeOpacity,
    'stroke-linecap': CAPS[Number(own.strokeLinecap ?? 0)],
    'stroke-linejoin': JOINS[Number(own.strokeLinejoin ?? 0)],
    'stroke-dasharray': (own.strokeDasharray as unknown[] | undefined)?.join(' '),
  };
}

function paintOf(paint: unknown) {
  if (paint === null || paint === undefined) return 'none';
  const { type, payload, brushRef } = paint as { type?: number; payload?: unknown; brushRef?: string };
  // Type 1 refers to a gradient by the name that gradientOf writes as its id. Otherwise the colour
  // is in the payload, or the paint is itself the colour.
  return type === 1 ? `url(#${brushRef})` : (colorOf(payload ?? paint) ?? 'none');
}

function gradientOf({ name, gradient, gradientUnits, x1, y1, x2, y2 }: Props) {
  const stops = gradient as number[];
  const units = gradientUnits ? 'userSpaceOnUse' : 'objectBoundingBox';
  // The list alternates offsets and colours, so [0, red, 1, blue] gives two stops: each odd entry
  // is a colour, and the one before it is its offset.
  const marks = stops.flatMap((color, i) =>
    i % 2 ? [element('stop', { offset: stops[i - 1], 'stop-color': colorOf(color) }, [])] : [],
  );
  return element('linearGradient', { id: name, gradientUnits: units, x1, y1, x2, y2 }, marks);
}
