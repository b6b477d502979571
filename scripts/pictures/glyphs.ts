/*
 * Draws signs as strings of SVG shapes, with no sign choosing its own colours. A caller makes an
 * ink with outline, filled or twoTone and hands it with a sign to glyph, which turns the ink into
 * a pen, lets the sign draw with it, and wraps the result in a group that moves and scales the box
 * of 48. Line width and round caps and joins sit on that group and are inherited by the shapes
 * inside. Parts are joined in painting order, so later ones lie on top; an outline's bodies are
 * empty, though, and hide nothing drawn before them.
 */
import { circle, group, heart as heartShape, path, rect, star as starShape } from './shapes';

/**
 * Signs for all occasions, each drawn in a box of 48 with its weight in the middle. The same sign serves as a line
 * drawing, filled, or in two tones: that is up to the ink.
 */
export type Ink = { line: string; body: string; detail: string };

export const outline = (paint: string): Ink => ({ line: paint, body: 'none', detail: paint });
/**
 * Line and body share one paint, so the sign becomes a solid shape on which only the details stand
 * out. Pass a detail that contrasts with the ground when a sign has dots outside its body, as wifi
 * does.
 */
export const filled = (paint: string, detail = '#FFFFFF'): Ink => ({ line: paint, body: paint, detail });
/**
 * The default reads the first argument, so details follow the line's colour unless a third one is
 * given.
 */
export const twoTone = (line: string, body: string, detail = line): Ink => ({ line, body, detail });

const pen = (ink: Ink) => ({
  /** A closed part of the thing. */
  body: (d: string) => path(d, ink.body, { stroke: ink.line }),
  disc: (x: number, y: number, r: number) => circle(x, y, r, ink.body, { stroke: ink.line }),
  box: (x: number, y: number, width: number, height: number, r: number) =>
    rect(x, y, width, height, r, ink.body, { stroke: ink.line }),
  /** A line that stands free. */
  line: (d: string) => path(d, 'none', { stroke: ink.line }),
  /** What is drawn on the body: lines, filled marks and dots. */
  detail: (d: string) => path(d, 'none', { stroke: ink.detail }),
  // Has its own line of 1.5 in place of the group's width, so small stars and needles keep their
  // points and grow by only 0.75 all round.
  mark: (d: string) => path(d, ink.detail, { stroke: ink.detail, 'stroke-width': 1.5 }),
  dot: (x: number, y: number, r: number) => circle(x, y, r, ink.detail),
});

/**
 * A sign receives the pen and not the ink, so it can only say what role a part plays. It must
 * return one string, which is why parts are joined with +.
 */
export type Glyph = (p: ReturnType<typeof pen>) => string;

/** Sets a sign into a picture: its box's top left corner, its size, its ink, and the width of its lines in its box. */
export const glyph = (sign: Glyph, x: number, y: number, size: number, ink: Ink, width = 3) =>
  group(
    {
      transform: `translate(${x} ${y}) scale(${size / 48})`,
      'stroke-width': width,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    },
    sign(pen(ink)),
  );

// Plain strokes
export const tick: Glyph = p => p.line('m11 25 9 9 17-19');
/**
 * Pairs after a small m are relative, pairs after a capital M absolute: the first stroke runs from
 * 13,13 to 35,35, the second from 35,13 to 13,35.
 */
export const cross: Glyph = p => p.line('m13 13 22 22M35 13 13 35');
export const plus: Glyph = p => p.line('M24 10v28M10 24h28');
export const right: Glyph = p => p.line('m18 11 13 13-13 13');
export const down: Glyph = p => p.line('m11 18 13 13 13-13');
export const up: Glyph = p => p.line('m11 30 13-13 13 13');
/**
 * Each arrow has half a head. The lower one is the upper one turned half round about 24,24: the
 * tip at 39,18.5 answers the tip at 9,29.5.
 */
export const swap: Glyph = p => p.line('M7 18.5h32l-9-9M41 29.5H9l9 9');
export const menu: Glyph = p => p.line('M8 13h32M8 24h32M8 35h32');
/**
 * Made of dots alone, so its colour is the ink's detail; with filled(paint) that is white unless a
 * second argument is given.
 */
export const dots: Glyph = p => p.dot(11, 24, 3.5) + p.dot(24, 24, 3.5) + p.dot(37, 24, 3.5);
export const share: Glyph = p =>
  p.line('M21 11h-8a5 5 0 0 0-5 5v19a5 5 0 0 0 5 5h19a5 5 0 0 0 5-5v-8M30 8h10v10M39 9 23 25');
export const exit: Glyph = p => p.line('M20 8h-7a5 5 0 0 0-5 5v22a5 5 0 0 0 5 5h7M19 24h21M31.5 15.5 40 24l-8.5 8.5');
export const scan: Glyph = p =>
  p.line('M7 16v-4a5 5 0 0 1 5-5h4M32 7h4a5 5 0 0 1 5 5v4M41 32v4a5 5 0 0 1-5 5h-4M16 41h-4a5 5 0 0 1-5-5v-4M12 24h24');
export const wifi: Glyph = p => p.line('M6 19.5c10-9.5 26-9.5 36 0M13.5 27.5c6-5.7 15-5.7 21 0') + p.dot(24, 36, 3.5);
/**
 * The second link is the first turned half round about 24,24, with every offset negated. Change
 * both together or the chain loses its symmetry.
 */
export const chain: Glyph = p =>
  p.line('m21.5 15.5 4.3-4.3a7.8 7.8 0 0 1 11 11l-6.3 6.3a7.8 7.8 0 0 1-11 0') +
  p.line('m26.5 32.5-4.3 4.3a7.8 7.8 0 0 1-11-11l6.3-6.3a7.8 7.8 0 0 1 11 0');

// People
export const person: Glyph = p => p.disc(24, 15.5, 7.5) + p.body('M8.5 41c0-8.5 6.5-13 15.5-13s15.5 4.5 15.5 13Z');
/**
 * The person behind is only two open arcs to the right of the front one. They start at x 30.5 and
 * 35.5, beyond the front head (25.5) and shoulders (32), so nothing needs hiding when bodies are
 * empty.
 */
export const people: Glyph = p =>
  p.line('M30.5 9.5a6.8 6.8 0 0 1 0 13M35.5 28.5c4.2 1.7 6.5 5.5 6.5 11.5') +
  p.disc(18.5, 16, 7) +
  p.body('M5 40c0-8 5.5-12 13.5-12S32 32 32 40Z');
export const newPerson: Glyph = p =>
  p.disc(19.5, 15.5, 7.2) + p.body('M5.5 40.5c0-8 5.5-12.5 14-12.5s14 4.5 14 12.5Z') + p.line('M38 12.5v11M32.5 18h11');
/**
 * The shoulders are an open line that stops short of the lens. The handle starts 5.3 right of and
 * 5.3 below the lens's middle, a distance of about 7.5, just outside its radius of 7.
 */
export const soughtPerson: Glyph = p =>
  p.disc(19.5, 15.5, 7.2) + p.line('M6 40.5c0-8 5-12.5 13.5-12.5') + p.disc(31.5, 33, 7) + p.line('m36.8 38.3 4.7 4.7');
export const headset: Glyph = p =>
  p.line('M9 27v-4a15 15 0 0 1 30 0v4') +
  p.line('M39 33c0 5-4.5 8-10.5 8') +
  p.box(6, 25, 8, 11, 3.5) +
  p.box(34, 25, 8, 11, 3.5);
export const male: Glyph = p => p.disc(19.5, 28.5, 11.5) + p.line('M28 20 40 8M30 8h10v10');
export const female: Glyph = p => p.disc(24, 17.5, 11.5) + p.line('M24 29v14M17 36.5h14');
export const smile: Glyph = p =>
  p.disc(24, 24, 17) + p.dot(17.5, 20, 2.4) + p.dot(30.5, 20, 2.4) + p.detail('M15.5 28c4.5 6 12.5 6 17 0');
export const robot: Glyph = p =>
  p.line('M24 14V8M5 23.5v7M43 23.5v7') +
  p.box(10, 14, 28, 25, 8) +
  p.dot(18.5, 24, 2.6) +
  p.dot(29.5, 24, 2.6) +
  p.detail('M19 31.5c3 2 7 2 10 0');

// Talk
export const chat: Glyph = p =>
  p.body('M13 8.5h22a6 6 0 0 1 6 6v14a6 6 0 0 1-6 6H24.5L16 41v-6.5h-3a6 6 0 0 1-6-6v-14a6 6 0 0 1 6-6Z') +
  p.dot(16, 21.5, 2.2) +
  p.dot(24, 21.5, 2.2) +
  p.dot(32, 21.5, 2.2);
/**
 * The bubble behind is an open line that starts at x 36.5, right of the front bubble's edge at 35,
 * and ends below it. It never runs under the front one, so it also works with empty bodies.
 */
export const chats: Glyph = p =>
  p.line('M36.5 19.5H37a5 5 0 0 1 5 5V32a5 5 0 0 1-5 5h-.5v5l-6-5h-6a5 5 0 0 1-4-2') +
  p.body('M11 7h19a5 5 0 0 1 5 5v11a5 5 0 0 1-5 5H18l-6.5 5v-5H11a5 5 0 0 1-5-5V12a5 5 0 0 1 5-5Z') +
  p.detail('M14 17.5h13');
export const envelope: Glyph = p => p.box(6, 10.5, 36, 27, 5) + p.detail('m12 18 9.3 7.4a4.3 4.3 0 0 0 5.4 0L36 18');
export const megaphone: Glyph = p =>
  p.line('M13.5 30v6.5a3.5 3.5 0 0 0 7 0v-4.5M39 19c2.7 2.7 2.7 7.3 0 10') +
  p.body('M9 18h9l14.5-8.5v29L18 30H9a3 3 0 0 1-3-3v-6a3 3 0 0 1 3-3Z');
export const plane: Glyph = p => p.body('M41.5 7 6 21.5 17.5 27l2 13 6-8 8.5 6Z') + p.detail('m17.5 27 16-13.5-8 18.5');

// Liking and judging
export const heart: Glyph = p => p.body(heartShape(24, 25.5, 18));
export const star: Glyph = p => p.body(starShape(24, 25.5, 18, 5, 0.52));
/**
 * Cuff and hand are 5 apart, from x 14 to 19. Lines of 3 take 1.5 from each side and leave a gap
 * of 2, which is all that parts them when filled; lines of 5 would close it.
 */
export const thumb: Glyph = p =>
  p.box(6.5, 21, 7.5, 19, 2.5) +
  p.body('M19 22.5 25 8.5c3.5 0 5.5 2.2 5.5 5.5v6h7.2a4 4 0 0 1 4 4.7l-2 11.5A4.5 4.5 0 0 1 35.3 40H19Z');
export const question: Glyph = p =>
  p.disc(24, 24, 17) + p.detail('M18.5 19.5a5.5 5.5 0 1 1 8.3 4.7c-1.8 1.1-2.8 2-2.8 4') + p.dot(24, 33.8, 2.2);
export const info: Glyph = p => p.disc(24, 24, 17) + p.detail('M24 22.5v10.5') + p.dot(24, 15.5, 2.2);
export const bulb: Glyph = p =>
  p.body('M24 6a13 13 0 0 0-8.3 23c1.7 1.4 2.8 3 2.8 5h11c0-2 1.1-3.6 2.8-5A13 13 0 0 0 24 6Z') + p.line('M20 41h8');
/**
 * The bowl's sides end at y 21 and its half circle of radius 10 reaches 31, exactly where the stem
 * begins. Moving one means moving the other.
 */
export const trophy: Glyph = p =>
  p.line('M14 12H7c0 7 2.5 10.5 8 11M34 12h7c0 7-2.5 10.5-8 11M24 31v5.5M16 40.5h16') +
  p.body('M14 7.5h20V21a10 10 0 0 1-20 0Z') +
  p.mark(starShape(24, 17.5, 4.2));
/**
 * The ribbon's ends at 17,20 and 31,20 lie about 11.8 from the disc's middle, so they meet its rim
 * of radius 12 instead of crossing the disc.
 */
export const medal: Glyph = p =>
  p.line('M17 20 11.5 7.5h8.5l4 7.5 4-7.5h8.5L31 20') + p.disc(24, 29.5, 12) + p.mark(starShape(24, 29.5, 5.2));
export const crown: Glyph = p =>
  p.body('M7 15.5 16 23 24 9l8 14 9-7.5-3 20.5a3 3 0 0 1-3 2.5H13a3 3 0 0 1-3-2.5Z') + p.detail('M17.5 31.5h13');
export const flame: Glyph = p =>
  p.body('M25 6c1.5 7 12 11.5 12 22.5a13 13 0 0 1-26 0c0-5 2.5-9 5.5-12 .5 3 1.5 4.7 3.5 6C22 17 21 11 25 6Z') +
  p.mark('M24 37.5c-3.5 0-5.5-2.2-5.5-5 0-3 3-4.5 5.5-8 2.5 3.5 5.5 5 5.5 8 0 2.8-2 5-5.5 5Z');
export const wish: Glyph = p =>
  p.line('m15.5 31-8 8M23 36.5 17.5 42M10.5 24.5 6 29') + p.body(starShape(28, 20, 14, 5, 0.52));

// Money and goods
export const coin: Glyph = p => p.disc(24, 24, 17) + p.detail('m17.5 14.5 6.5 8 6.5-8M24 22.5V34M18 24h12M18 29h12');
export const starCoin: Glyph = p => p.disc(24, 24, 17) + p.mark(starShape(24, 24.5, 8.5));
export const wallet: Glyph = p =>
  p.line('M10 11.5 30 7a3 3 0 0 1 3.7 3v1') + p.box(6, 11, 36, 29, 6) + p.detail('M41.5 20.5H34a5 5 0 0 0 0 10h7.5');
export const payOut: Glyph = p =>
  p.line('M13.5 23H11a5 5 0 0 0-5 5v8a5 5 0 0 0 5 5h26a5 5 0 0 0 5-5v-8a5 5 0 0 0-5-5h-2.5M24 32V7M15 15.5 24 7l9 8.5');
export const packet: Glyph = p =>
  p.box(9.5, 6, 29, 36, 5) + p.detail('M10 15.5c8 6.5 20 6.5 28 0') + p.dot(24, 21.5, 4.8);
/**
 * The corners' arcs have sweep flag 1 and bulge outwards; the two side arcs have 0 and bite
 * inwards. Each notch runs from y 19 to 29, a half circle of radius 5 about the middle height of
 * 24.
 */
export const coupon: Glyph = p =>
  p.body(
    'M10 10.5h28a4 4 0 0 1 4 4V19a5 5 0 0 0 0 10v4.5a4 4 0 0 1-4 4H10a4 4 0 0 1-4-4V29a5 5 0 0 0 0-10v-4.5a4 4 0 0 1 4-4Z',
  ) +
  p.detail('m18.5 29.5 11-11') +
  p.dot(18.5, 18.5, 2.6) +
  p.dot(29.5, 29.5, 2.6);
/**
 * Has the same edge as the coupon, written out again; change both if the two are to stay alike.
 */
export const ticket: Glyph = p =>
  p.body(
    'M10 10.5h28a4 4 0 0 1 4 4V19a5 5 0 0 0 0 10v4.5a4 4 0 0 1-4 4H10a4 4 0 0 1-4-4V29a5 5 0 0 0 0-10v-4.5a4 4 0 0 1 4-4Z',
  ) + p.mark(starShape(24, 24.5, 6.5));
/**
 * Z returns to the knot at 24,15 and m0 0 starts the second loop there. The bow is a line, so its
 * loops stay hollow even in a filled ink.
 */
export const gift: Glyph = p =>
  p.line('M24 15c-3.5-8.5-13-10-12.5-4 .3 3 5 4 12.5 4Zm0 0c3.5-8.5 13-10 12.5-4-.3 3-5 4-12.5 4Z') +
  p.body('M10.5 24h27v13a4 4 0 0 1-4 4h-19a4 4 0 0 1-4-4Z') +
  p.box(7, 15, 34, 9, 3) +
  p.detail('M24 15.5V41');
export const bag: Glyph = p =>
  p.body('M13.5 17h21a3 3 0 0 1 3 2.7l1.7 17.5A4 4 0 0 1 35.2 41.5H12.8a4 4 0 0 1-4-4.3l1.7-17.5a3 3 0 0 1 3-2.7Z') +
  p.line('M17 17v-3a7 7 0 0 1 14 0v3') +
  p.mark(starShape(24, 29.5, 5.6));
/**
 * The wheels are nearly solid in any ink: with radius 2 and a line of 3, the stroke covers
 * everything from 0.5 to 3.5 from the middle.
 */
export const cart: Glyph = p =>
  p.line('M5 9h3.8a2.5 2.5 0 0 1 2.4 2l.6 3') +
  p.body('M11.8 14H41l-3 15a3 3 0 0 1-3 2.5H17.8a3 3 0 0 1-3-2.5Z') +
  p.disc(19, 39, 2) +
  p.disc(33, 39, 2);
/**
 * The lid's seam stops at x 19.5 and goes on at 28.5, leaving room for the lock between 20 and 28.
 */
export const chest: Glyph = p =>
  p.body('M7 22.5V19a9.5 9.5 0 0 1 9.5-9.5h15A9.5 9.5 0 0 1 41 19v17a4 4 0 0 1-4 4H11a4 4 0 0 1-4-4Z') +
  p.detail('M7 22.5h12.5M28.5 22.5H41M20 19.5h8v5.5a4 4 0 0 1-8 0Z');

// Paper
export const paper: Glyph = p => p.box(9.5, 6, 29, 36, 5) + p.detail('M17 16h14M17 24h14M17 32h7.5');
export const clipboard: Glyph = p =>
  p.box(8.5, 9, 31, 33, 5) + p.box(17, 5.5, 14, 7.5, 3) + p.detail('m17 27 5 5 9.5-10.5');
export const pencil: Glyph = p =>
  p.body('M30.5 9.2a4 4 0 0 1 5.7 0l2.6 2.6a4 4 0 0 1 0 5.7L17.5 38.8 7.5 40.5l1.7-10Z') + p.detail('m26 14 8 8');
/**
 * The sheet's path has no Z on purpose of its shape: the stroke leaves the upper right corner open
 * for the pencil, while a fill closes it with a straight edge from 39,25 to 23,9.
 */
export const draft: Glyph = p =>
  p.body('M23 9H13a5 5 0 0 0-5 5v21a5 5 0 0 0 5 5h21a5 5 0 0 0 5-5V25') +
  p.detail('M36.5 7.5a3.5 3.5 0 0 1 5 5L26 28l-6.5 1.5L21 23Z');
export const picture: Glyph = p =>
  p.box(6, 8.5, 36, 31, 6) + p.dot(16, 18, 3.2) + p.detail('m8 34.5 10.5-9.5 6.5 6 7.5-8 8 8');
export const book: Glyph = p =>
  p.body('M24 12.5c-4.5-3.5-11-4.3-17-3.3V36.5c6-1 12.5-.2 17 3.3 4.5-3.5 11-4.3 17-3.3V9.2c-6-1-12.5-.2-17 3.3Z') +
  p.detail('M24 12.5v27');
export const trash: Glyph = p =>
  p.line('M18 14.5V12a4 4 0 0 1 4-4h4a4 4 0 0 1 4 4v2.5') +
  p.body('M12 15h24l-1.6 22.3a4 4 0 0 1-4 3.7H17.6a4 4 0 0 1-4-3.7Z') +
  p.line('M8 15h32') +
  p.detail('M20.5 22.5v11M27.5 22.5v11');

// Numbers
export const chart: Glyph = p => p.box(7, 25, 8, 16, 2.5) + p.box(20, 8, 8, 33, 2.5) + p.box(33, 17, 8, 24, 2.5);
export const trend: Glyph = p => p.line('M7 8v27a5 5 0 0 0 5 5h29M14.5 30l8-9 6.5 5.5L39.5 14M31 13.5h8.5V22');
/**
 * The middle step is highest at y 12, the left one stands at 25 and the right one at 30. The
 * details carry the middle step's sides down to the foot, from 1 below each neighbour's top, and
 * write a 1 on it.
 */
export const podium: Glyph = p =>
  p.body(
    'M6 38V27a2 2 0 0 1 2-2h9.5V14a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2v16H40a2 2 0 0 1 2 2v6a2.5 2.5 0 0 1-2.5 2.5h-31A2.5 2.5 0 0 1 6 38Z',
  ) +
  p.detail('M17.5 26v14M30.5 31v9') +
  p.detail('m22.5 21 2-1.5v8');
/**
 * The outer pips lie 7.5 to each side of the middle: 24 - 7.5 = 16.5 and 24 + 7.5 = 31.5. The
 * empty join matters, as the default would put commas between the shapes.
 */
export const dice: Glyph = p =>
  p.box(7.5, 7.5, 33, 33, 8) +
  [
    [16.5, 16.5],
    [31.5, 16.5],
    [24, 24],
    [16.5, 31.5],
    [31.5, 31.5],
  ]
    .map(([x, y]) => p.dot(x!, y!, 2.8))
    .join('');
/**
 * The ring is two half arcs, because an SVG arc that ends where it starts draws nothing. It starts
 * at 24 - 9.5 = 14.5. It is a detail and not a disc, since a disc would take the body's colours
 * and vanish in a filled ink.
 */
export const ball: Glyph = p =>
  p.disc(24, 24, 17) + p.detail('M14.5 24a9.5 9.5 0 1 0 19 0 9.5 9.5 0 1 0-19 0M22.5 21.5l2.2-1.7v8.7');

// Things
export const house: Glyph = p =>
  p.body('M8 21.5 21.4 9.4a4 4 0 0 1 5.2 0L40 21.5V36a5 5 0 0 1-5 5H13a5 5 0 0 1-5-5Z') +
  p.detail('M18 31c3.4 3.2 8.6 3.2 12 0');
export const compass: Glyph = p => p.disc(24, 24, 17) + p.mark('m31.5 16.5-4.6 10.4-10.4 4.6 4.6-10.4Z');
/**
 * The lens is a line and not a disc, so it stays see-through in a filled ink. The handle starts 10
 * right and 10 down from the lens's middle, about 14.1 away, just past the radius of 13.5.
 */
export const search: Glyph = p =>
  p.line('M8 21.5a13.5 13.5 0 1 0 27 0 13.5 13.5 0 1 0-27 0M31.5 31.5l9 9M15.5 21.5a6 6 0 0 1 6-6');
export const clock: Glyph = p => p.disc(24, 24, 17) + p.detail('M24 14v10l7 4.5');
/**
 * The dot sits at the centre of the upper arc: that half circle spans x 10 to 38, so its radius is
 * 14 and its middle 24,20.
 */
export const place: Glyph = p =>
  p.body('M24 42.5C33 34 38 27 38 20a14 14 0 0 0-28 0c0 7 5 14 14 22.5Z') + p.dot(24, 20, 5);
export const gear: Glyph = p =>
  p.body(
    'M21.5 6.3a5 5 0 0 1 5 0l11 6.4a5 5 0 0 1 2.5 4.3v14a5 5 0 0 1-2.5 4.3l-11 6.4a5 5 0 0 1-5 0l-11-6.4A5 5 0 0 1 8 31V17a5 5 0 0 1 2.5-4.3Z',
  ) + p.detail('M18 24a6 6 0 1 0 12 0 6 6 0 1 0-12 0');
export const phone: Glyph = p => p.box(12.5, 5, 23, 38, 5) + p.detail('M21.5 36.5h5');
export const lock: Glyph = p =>
  p.line('M15.5 20v-5a8.5 8.5 0 0 1 17 0v5') + p.box(8.5, 20, 31, 21, 5) + p.detail('M24 27.5v6');
export const eye: Glyph = p =>
  p.body('M5 24c4-8 11-12.5 19-12.5S39 16 43 24c-4 8-11 12.5-19 12.5S9 32 5 24Z') +
  p.detail('M18 24a6 6 0 1 0 12 0 6 6 0 1 0-12 0');
/**
 * Only free lines, so it looks the same in an outline and a filled ink, unlike the open eye.
 */
export const shutEye: Glyph = p =>
  p.line('M6 19c4 6.5 10.5 10 18 10s14-3.5 18-10M24 29v7M13.5 26.5l-3.5 5.5M34.5 26.5l3.5 5.5');
export const qrCode: Glyph = p =>
  p.box(7, 7, 13, 13, 3) +
  p.box(28, 7, 13, 13, 3) +
  p.box(7, 28, 13, 13, 3) +
  p.line('M28 33v-5h5M41 28v4M28 41h4M37 41h4v-4');
/**
 * The aerial's two arms meet at 24,14, on the upper edge of the set; move the box and the aerial
 * has to follow.
 */
export const television: Glyph = p => p.line('m16 6 8 8 8-8') + p.box(6, 14, 36, 26, 6) + p.mark('m20.5 21 10 6-10 6Z');
export const toolbox: Glyph = p =>
  p.line('M16.5 15.5V12A4.5 4.5 0 0 1 21 7.5h6a4.5 4.5 0 0 1 4.5 4.5v3.5') +
  p.box(6, 15.5, 36, 25, 5) +
  p.detail('M6.5 26.5H18M30 26.5h11.5M18 23.5h12v6.5H18Z');
