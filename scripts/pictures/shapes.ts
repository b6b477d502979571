import { color } from './palette';

/**
 * Small builders of SVG text. Coordinates are those of the picture's box; the look of a shape comes last, as SVG
 * attributes.
 */
export type Look = Record<string, string | number | undefined>;

const attributes = (look: Look) =>
  Object.entries(look)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

export const shape = (tag: string, look: Look, inner = '') => `<${tag}${attributes(look)}>${inner}</${tag}>`;

export const path = (d: string, fill: string, look: Look = {}) => shape('path', { d, fill, ...look });
export const circle = (cx: number, cy: number, r: number, fill: string, look: Look = {}) =>
  shape('circle', { cx, cy, r, fill, ...look });
export const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, look: Look = {}) =>
  shape('ellipse', { cx, cy, rx, ry, fill, ...look });
export const rect = (x: number, y: number, width: number, height: number, rx: number, fill: string, look: Look = {}) =>
  shape('rect', { x, y, width, height, rx, fill, ...look });

/** An open stroke with round ends. */
export const stroke = (d: string, paint: string, width: number, look: Look = {}) =>
  path(d, 'none', {
    stroke: paint,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...look,
  });

export const group = (look: Look, ...inner: string[]) => shape('g', look, inner.join(''));
export const at = (x: number, y: number, scale: number, ...inner: string[]) =>
  group({ transform: `translate(${round(x)} ${round(y)}) scale(${round(scale)})` }, ...inner);
export const turned = (degrees: number, x: number, y: number, ...inner: string[]) =>
  group({ transform: `rotate(${round(degrees)} ${x} ${y})` }, ...inner);
/** The same shapes once more, mirrored at the vertical line x. */
export const both = (x: number, ...inner: string[]) =>
  inner.join('') + group({ transform: `translate(${2 * x} 0) scale(-1 1)` }, ...inner);

/** Text centred on x, with its base line at y. */
export const text = (x: number, y: number, size: number, fill: string, words: string, look: Look = {}) =>
  shape(
    'text',
    {
      x,
      y,
      fill,
      'font-size': size,
      'font-family': 'Noto Sans CJK SC',
      'font-weight': 700,
      'text-anchor': 'middle',
      ...look,
    },
    words,
  );

export const round = (value: number) => Math.round(value * 1000) / 1000;

/** A star with `points` points. With a stroke its tips are round. */
export function star(cx: number, cy: number, radius: number, points = 5, waist = 0.5) {
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    const angle = (i * Math.PI) / points - Math.PI / 2;
    const reach = i % 2 ? radius * waist : radius;
    return `${round(cx + reach * Math.cos(angle))} ${round(cy + reach * Math.sin(angle))}`;
  });
  return `M${corners.join('L')}Z`;
}

/** Places corners given in parts of r around (x, y). */
const around = (x: number, y: number, r: number) => (dx: number, dy: number) =>
  `${round(x + dx * r)} ${round(y + dy * r)}`;

/** Four long rays: a twinkle. */
export function twinkle(x: number, y: number, r: number, fill: string) {
  const p = around(x, y, r);
  const k = 0.16;
  return path(
    `M${p(0, -1)}Q${p(k, -k)} ${p(1, 0)}Q${p(k, k)} ${p(0, 1)}Q${p(-k, k)} ${p(-1, 0)}Q${p(-k, -k)} ${p(0, -1)}Z`,
    fill,
  );
}

/** A heart around (x, y), about as wide as 2r. */
export function heart(x: number, y: number, r: number) {
  const p = around(x, y, r);
  return [
    `M${p(0, 0.9)}C${p(-1.5, -0.05)} ${p(-0.95, -0.95)} ${p(-0.5, -0.85)}`,
    `C${p(-0.22, -0.85)} ${p(-0.05, -0.65)} ${p(0, -0.45)}`,
    `C${p(0.05, -0.65)} ${p(0.22, -0.85)} ${p(0.5, -0.85)}`,
    `C${p(0.95, -0.95)} ${p(1.5, -0.05)} ${p(0, 0.9)}Z`,
  ].join('');
}

/**
 * A paint that runs from one colour to another, downwards (90) or in another direction. It is named by what it does, and
 * `picture` writes its definition into the file.
 */
export const fade = (from: string, to: string, degrees = 90) => `url(#fade_${from.slice(1)}_${to.slice(1)}_${degrees})`;
/** A paint that runs from the middle outwards. */
export const glow = (from: string, to: string) => `url(#glow_${from.slice(1)}_${to.slice(1)})`;
/** Takes the colour out of a group and leaves it pale; `filter: faded` in a look. */
export const faded = 'url(#faded)';
/** A soft shadow; `filter: shadow(4)` in a look. */
export const shadow = (size: number) => `url(#shadow_${size})`;

const stop = (offset: number, paint: string) =>
  shape('stop', {
    offset,
    'stop-color': `#${paint.slice(0, 6)}`,
    'stop-opacity': paint.length > 6 ? round(parseInt(paint.slice(6), 16) / 255) : undefined,
  });

function definition(id: string) {
  const [kind, a = '', b = '', degrees] = id.split('_');
  if (kind === 'fade') {
    const angle = (Number(degrees) * Math.PI) / 180;
    const [x, y] = [Math.cos(angle) / 2, Math.sin(angle) / 2].map(round) as [number, number];
    const ends = { x1: 0.5 - x, y1: 0.5 - y, x2: 0.5 + x, y2: 0.5 + y };
    return shape('linearGradient', { id, ...ends }, stop(0, a) + stop(1, b));
  }
  if (kind === 'glow') return shape('radialGradient', { id }, stop(0, a) + stop(1, b));
  if (kind === 'faded') {
    const grey = '0.15 0.3 0.06 0 0.43';
    const matrix = { type: 'matrix', values: `${grey} ${grey} ${grey} 0 0 0 1 0` };
    return shape('filter', { id, 'color-interpolation-filters': 'sRGB' }, shape('feColorMatrix', matrix));
  }
  const size = Number(a);
  const look = { dx: 0, dy: round(size / 2), stdDeviation: size, 'flood-color': '#1C3A26', 'flood-opacity': 0.2 };
  const area = { x: '-50%', y: '-50%', width: '200%', height: '200%' };
  return shape('filter', { id, ...area }, shape('feDropShadow', look));
}

/** A whole SVG file: `box` is what the shapes are drawn in, `size` what the file measures in pixels. */
export function svg(box: [number, number], size: [number, number], shapes: string[]) {
  const body = shapes.join('');
  const used = [...new Set([...body.matchAll(/url\(#((?:fade|glow|shadow)[^)]*)\)/g)].map(match => match[1]!))];
  const look = {
    xmlns: 'http://www.w3.org/2000/svg',
    width: size[0],
    height: size[1],
    viewBox: `0 0 ${box[0]} ${box[1]}`,
    preserveAspectRatio: 'none',
  };
  return shape('svg', look, shape('defs', {}, used.map(definition).join('')) + body);
}

/** A drawn number: a coloured ball with a white face. */
export const numberBall = (x: number, y: number, r: number, paint: string, number = '') =>
  circle(x, y, r, paint) +
  ellipse(x - r * 0.35, y - r * 0.62, r * 0.3, r * 0.14, '#FFFFFF80', {
    transform: `rotate(-28 ${round(x - r * 0.35)} ${round(y - r * 0.62)})`,
  }) +
  circle(x, y + r * 0.06, r * 0.62, color.white) +
  (number && text(x, round(y + r * 0.36), round(r * 0.8), color.ink, number));
