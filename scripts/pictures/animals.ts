/*
 * Builds each head as a list of SVG fragments that is painted in order, so a later part covers an
 * earlier one: ears and horns come first, then the skull, then muzzle, eyes and mouth. Parts that
 * come in pairs are given once, left of the middle line at 50, and handed to `both`. The small
 * helpers for eyes, cheeks and smile take a height and a spread, which keeps the faces alike while
 * their proportions differ. The badges take the finished lists by name and scale them into medals.
 */
import { color, hue } from './palette';
import { both, circle, ellipse, path, rect, stroke, turned } from './shapes';

/** The heads of the twelve animals of the zodiac, seen from the front, each in a box of 100. */

const ink = '#4A3B34';
const blush = '#FF7F6E66';

/**
 * `apart` is the distance from the middle line, not between the eyes: 12 puts the left one at x
 * 38. The highlight scales with `r`; at 3.4 it sits about 1.2 up and towards the middle, so it
 * stays inside the pupil.
 */
const eyes = (y: number, apart = 12, r = 3.4) =>
  both(50, circle(50 - apart, y, r, ink), circle(50 - apart + r * 0.35, y - r * 0.35, r * 0.32, color.white));
const cheeks = (y: number, apart = 21) => both(50, ellipse(50 - apart, y, 4.5, 3, blush));
/**
 * Two arcs that meet at x 50, so `width` is half of the whole mouth: 6 runs from 44 to 56. A
 * quadratic curve reaches only half as deep as its control point, here 2.1 below `y` instead of
 * 4.2.
 */
const smile = (y: number, width = 6, paint = ink) =>
  stroke(`M${50 - width} ${y}q${width / 2} ${width * 0.7} ${width} 0q${width / 2} ${width * 0.7} ${width} 0`, paint, 2);

const mouse = [
  both(50, circle(25, 32, 17, '#9AA3B0'), circle(25, 32, 10.5, '#F7C4C4')),
  path('M50 26c19 0 30 14 30 30S66 84 50 84 20 72 20 56s11-30 30-30Z', '#B6BEC9'),
  ellipse(50, 69, 15, 12, '#E9ECF0'),
  eyes(54, 13),
  cheeks(66, 22),
  ellipse(50, 63, 4.5, 3.5, '#F08A8A'),
  smile(68.5, 5),
  both(50, stroke('M30 70 14 67M30 74l-14 3', '#7D8794', 1.6)),
];

/**
 * The inner ear gets the same turn about the same point as the outer one, or it would slip out of
 * it. The muzzle comes after the pale blaze because it hides the blaze's lower end, from y 57 to
 * 62.
 */
const cow = [
  both(
    50,
    path('M31 30C18 28 14 18 17 9c4 8 12 9 20 13Z', '#F3E3C8'),
    turned(-14, 16, 42, ellipse(17, 42, 13, 7.5, '#A9745A')),
    turned(-14, 16, 42, ellipse(18, 42, 8, 4, '#F7C4C4')),
  ),
  path('M50 20c19 0 27 12 26 28l-3 22c-2 12-12 18-23 18s-21-6-23-18l-3-22c-1-16 7-28 26-28Z', '#C88C6A'),
  path('M50 20c-5 12-5 26-4 42h8c1-16 1-30-4-42Z', '#FBF3EA'),
  ellipse(50, 73, 24, 16, '#FBDCD2'),
  eyes(49, 14),
  both(50, ellipse(42, 70, 3, 4, '#D68F83')),
  stroke('M43 79q7 5 14 0', '#B96F62', 2),
];

/**
 * The three bars and the upright on the forehead form the character 王. The nose is outlined in its
 * own colour with round joins, which softens the corners of the triangle.
 */
const tiger = [
  both(50, circle(26, 28, 12, '#F49A2E'), circle(26, 28, 6.5, '#FCE3C4')),
  path('M50 18c21 0 33 14 33 33S69 86 50 86 17 70 17 51s12-33 33-33Z', '#FBAE45'),
  both(50, path('M18 62c6 1 12 3 16 8-3 5-7 8-11 9-3-4-5-10-5-17Z', '#FFF6E8')),
  ellipse(50, 70, 17, 12.5, '#FFF6E8'),
  stroke('M41 25h18M43 32h14M41 39h18M50 25v14', ink, 3.4),
  both(50, stroke('M20 44l8 3M18.5 53l8 1', ink, 3.4)),
  eyes(54, 15),
  path('M44.5 62h11L50 68Z', ink, { stroke: ink, 'stroke-width': 2, 'stroke-linejoin': 'round' }),
  smile(71, 6),
];

/**
 * The ears reach down to about y 50 and the head starts at 36, so the head must follow them to
 * hide their lower ends. The smile comes after the tooth and covers its upper edge.
 */
const rabbit = [
  both(
    50,
    turned(-9, 37, 28, ellipse(36, 27, 10, 23, '#F6F1F3')),
    turned(-9, 37, 28, ellipse(36, 29, 5, 16, '#F9BFC6')),
  ),
  ellipse(50, 62, 31, 26, '#FFFBFC'),
  eyes(59, 14),
  cheeks(70, 22),
  ellipse(50, 66, 4, 3, '#F08A9A'),
  rect(46.5, 73, 7, 7, 2, color.white, { stroke: '#D9CDD1', 'stroke-width': 1 }),
  smile(70.5, 6),
];

/**
 * Horns and mane run in under the head, which therefore has to come after them. The whiskers start
 * on the muzzle and must stay behind it in the list to remain visible.
 */
const dragon = [
  both(
    50,
    stroke('M38 30C34 22 30 17 30 7M32.5 19C27 18 23 15 21 10', hue.gold.main, 5),
    path('M24 40 6 34l7 12-9 5 11 7-6 10 17-3Z', '#F7803C', {
      stroke: '#F7803C',
      'stroke-width': 3,
      'stroke-linejoin': 'round',
    }),
  ),
  path('M50 24c18 0 29 11 29 27 0 20-12 35-29 35S21 71 21 51c0-16 11-27 29-27Z', '#37B866'),
  path('m50 22 7 9-7 8-7-8Z', hue.gold.light),
  ellipse(50, 69, 22, 15, '#BFEBC3'),
  both(
    50,
    circle(43, 65, 2.4, '#1F8A48'),
    stroke('M33 73C22 74 17 80 18 89', hue.gold.main, 3),
    stroke('M30 42l10 3', '#1F8A48', 3.5),
  ),
  eyes(52, 13),
  stroke('M40 75q10 7 20 0', '#1F8A48', 2.4),
];

/**
 * The coils go from the lowest to the uppermost, then the neck, whose top the head overlaps from y
 * 45 to 53. The tongue starts at 45, just where the mouth curve is lowest (42 plus half of 6), so
 * the two stay joined if they are moved together.
 */
const snake = [
  ellipse(50, 80, 35, 12, '#2E9E7A'),
  ellipse(50, 70, 27, 11, '#42BD95'),
  ellipse(50, 66, 18, 8, '#2E9E7A'),
  path('M39 45h22v20a11 7 0 0 1-22 0Z', '#42BD95'),
  path('M50 12c16 0 25 9 25 21 0 13-12 20-25 20S25 46 25 33c0-12 9-21 25-21Z', '#5FD0AA'),
  both(50, ellipse(43, 20, 3, 4, '#2E9E7A')),
  stroke('M50 45v10M50 55l-4 5M50 55l4 5', hue.red.deep, 2.4),
  eyes(33, 14, 4),
  cheeks(41, 16),
  stroke('M42 42q8 6 16 0', ink, 2.2),
];

/**
 * The forelock follows skull and blaze, since it falls over both. The muzzle begins at y 63.5 and
 * covers the end of the blaze, which reaches 66.
 */
const horse = [
  both(
    50,
    path('M29 34C24 24 25 14 30 7c6 4 10 11 11 19Z', '#A8643C'),
    path('M31 27c-2-6-1-10 1-14 3 4 4 7 4 11Z', '#F3CDB2'),
  ),
  path('M50 18c16 0 24 10 23 24l-4 28c-1 13-9 20-19 20s-18-7-19-20l-4-28c-1-14 7-24 23-24Z', '#C67E50'),
  path('M50 24c-6 10-6 26-3 42h6c3-16 3-32-3-42Z', '#FFF3E6'),
  path('M50 8c-11 4-14 13-12 25 4-2 6-4 8-7 1 5 2 8 5 11 4-4 8-10 9-17 1-6-3-11-10-12Z', '#5B3A2B'),
  ellipse(50, 77, 19, 13.5, '#EBC3A4'),
  eyes(50, 15),
  both(50, ellipse(43, 74, 2.6, 3.6, '#8C5232')),
  stroke('M44 83q6 4 12 0', '#8C5232', 2),
];

/**
 * The outlined tufts form the woolly rim. The large circle after them has no outline and hides
 * their inner edges, so only the outer bows keep a line; placed earlier, it would leave whole
 * rings showing.
 */
const sheep = [
  both(50, turned(18, 15, 54, ellipse(15, 54, 12, 6.5, '#EBC7A8'))),
  ...[
    [50, 22, 15],
    [33, 26, 14],
    [67, 26, 14],
    [22, 40, 13],
    [78, 40, 13],
    [24, 58, 10],
    [76, 58, 10],
  ].map(([x, y, r]) => circle(x!, y!, r!, '#FFFDF8', { stroke: '#EDE4D6', 'stroke-width': 1.5 })),
  circle(50, 44, 29, '#FFFDF8'),
  path('M50 36c15 0 22 8 22 20 0 17-10 31-22 31S28 73 28 56c0-12 7-20 22-20Z', '#F3D5BA'),
  both(50, circle(40, 34, 8, '#FFFDF8'), stroke('M24 30c-12-1-17 8-13 15 3 5 10 4 10-1', hue.gold.main, 5)),
  circle(50, 32, 9, '#FFFDF8'),
  eyes(56, 11),
  cheeks(67, 15),
  path('M46 68h8l-4 4Z', '#B97B5E', { stroke: '#B97B5E', 'stroke-width': 2, 'stroke-linejoin': 'round' }),
  smile(74.5, 5),
];

const monkey = [
  both(50, circle(18, 52, 13, '#9A6242'), circle(18, 52, 8, '#F7CFA9')),
  path('M50 16c21 0 33 14 33 34S69 86 50 86 17 70 17 50s12-34 33-34Z', '#A86D4A'),
  path('M50 40c6-9 26-8 26 10 0 8-4 11-3 17 1 9-11 16-23 16s-24-7-23-16c1-6-3-9-3-17 0-18 20-19 26-10Z', '#F9D9B8'),
  path('M45 18c0-6 4-9 8-10-1 3 1 4 4 4-2 2-3 4-3 7Z', '#A86D4A'),
  eyes(51, 13),
  cheeks(63, 19),
  both(50, circle(47, 61, 1.4, ink)),
  stroke('M39 68q11 10 22 0', ink, 2.4),
];

/**
 * The eyes stand wider apart than on most heads to leave room for the beak: with 17 the left pupil
 * ends at x 36.4, and the beak starts at 37.
 */
const chicken = [
  path('M33 32c-6-12 4-20 9-13 1-13 15-13 16 0 6-7 15 2 9 13Z', hue.red.deep),
  path('M50 24c20 0 31 14 31 33S68 87 50 87 19 76 19 57s11-33 31-33Z', '#FFF9EC'),
  path('M50 74c-6 0-9 4-8 9s5 6 8 2c3 4 7 3 8-2s-2-9-8-9Z', hue.red.deep),
  path('M37 62c4-7 9-9 13-9s9 2 13 9c-4 7-9 11-13 11s-9-4-13-11Z', hue.orange.main),
  stroke('M39 62q11 4 22 0', hue.orange.deep, 2),
  eyes(49, 17),
  cheeks(62, 24),
];

/**
 * The brown patch is meant for one side only and so stays out of `both`. The ears come later and
 * lie over its outer edge.
 */
const dog = [
  path('M50 18c20 0 30 13 30 32S68 86 50 86 20 69 20 50s10-32 30-32Z', '#F7DDB5'),
  path('M50 18c17 0 27 9 29 25-7 8-20 9-25 1-3-6-4-16-4-26Z', '#D9A05F'),
  both(50, path('M30 21C16 20 8 30 9 46c0 9 2 17 8 17 8 0 9-14 11-24 1-6 5-11 2-18Z', '#B97B42')),
  ellipse(50, 68, 17, 13, '#FFF8EC'),
  path('M46 76h8v4a4 5 0 0 1-8 0Z', '#F47E7E'),
  eyes(50, 14),
  ellipse(50, 61.5, 6, 4.5, ink),
  smile(70, 8),
];

const pig = [
  both(
    50,
    path('M23 42C14 32 13 20 17 13c10 0 20 5 25 13Z', '#F491A5', {
      stroke: '#F491A5',
      'stroke-width': 4,
      'stroke-linejoin': 'round',
    }),
  ),
  path('M50 20c22 0 34 14 34 32S70 86 50 86 16 70 16 52s12-32 34-32Z', '#FBB6C3'),
  eyes(48, 17),
  cheeks(62, 26),
  ellipse(50, 61, 15, 11, '#F491A5'),
  both(50, ellipse(45, 61, 2.6, 4, '#C25A71')),
  stroke('M43 77q7 5 14 0', '#C25A71', 2.4),
];

/**
 * The keys become part of the badges' file names and must match the keys of `grounds`, so the
 * capital in `Tiger` shows up in a path.
 */
export const animals = { mouse, cow, Tiger: tiger, rabbit, dragon, snake, horse, sheep, monkey, chicken, dog, pig };
