/*
 * Draws a membership card for each level and two small badges, a star and a padlock. Each metal
 * passes through card, which turns its place in the list into a level, lays the ground and two
 * orbits, and calls emblem for the shield and its ornaments. Ornaments that a level lacks are
 * empty strings, which add nothing to the drawing.
 */
import { crown, filled, glyph } from './glyphs';
import { hue } from './palette';
import { picture } from './picture';
import { both, circle, ellipse, fade, glow, group, path, rect, star, stroke, text, turned, twinkle } from './shapes';

/** The card's ground from left to right, its words, and the light and dark of its emblem. */
type Metal = { ground: [string, string]; words: string; emblem: [string, string] };

/**
 * The order is the level, lowest first, and the emblem's thresholds count on it: the ninth entry
 * is the one with the glow. Inserting a metal shifts the level and file name of those after it.
 */
const metals: Metal[] = [
  { ground: ['#FDEEE8', '#EFBDAE'], words: '#B87663', emblem: ['#F2B7A4', '#C4806C'] },
  { ground: ['#FDF0E4', '#EDC29B'], words: '#B57B51', emblem: ['#F3C08F', '#BF8150'] },
  { ground: ['#F8F9FA', '#CFD4DB'], words: '#7F848B', emblem: ['#BCC4CF', '#8A93A1'] },
  { ground: ['#EDF8FF', '#A6D8FC'], words: '#3D8ADC', emblem: ['#8FCBFA', '#3D8ADC'] },
  { ground: ['#F8EFFE', '#D7B0F2'], words: '#9645CF', emblem: ['#C996EC', '#9645CF'] },
  { ground: ['#FFF7E0', '#F2D288'], words: '#B06F28', emblem: ['#FFD77A', '#D6922E'] },
  { ground: ['#45444B', '#232228'], words: '#F5E1B4', emblem: ['#F8E3B0', '#C99A4B'] },
  { ground: ['#3F3B36', '#171512'], words: '#F5E1B4', emblem: ['#FFE9A8', '#D99A2B'] },
  { ground: ['#5A4ACB', '#20155F'], words: '#F5E1B4', emblem: ['#FFE9A8', '#E0A132'] },
];

/** Two branches of laurel with so many leaves each, from the foot upwards. */
const laurel = (leaves: number, paint: string) =>
  both(
    0,
    stroke('M14 98A98 98 0 0 0 84 48', paint, 4),
    ...Array.from({ length: leaves }, (_, i) =>
      turned(158 - i * 17, 0, 0, turned(-32, 0, -98, ellipse(0, -98, 8, 19, paint))),
    ),
  );

/**
 * Three feathers on the left, mirrored to the right. Each next one lies 22 lower and 7 nearer the
 * middle and is fainter: 1, 0.82, 0.64.
 */
const wings = (paint: string) =>
  both(
    0,
    ...[0, 1, 2].map(i =>
      path('M-62 8c-34 4-62-8-78-40 26 12 52 10 78 4Z', paint, {
        transform: `translate(${i * 7} ${i * 22})`,
        opacity: 1 - i * 0.18,
      }),
    ),
  );

/** The shield of a level. With higher levels it gains more stars, laurel, wings, a crown and a glow. */
function emblem(level: number, { emblem: [light, dark] }: Metal) {
  // Expects colours of six hex digits, as the glow appends two more for its opacity. The shapes
  // are drawn about 0,0, which the group moves to 526,152, the centre of the card's orbits. Level
  // 1 has no laurel, level 2 has 3 leaves a side and level 6 has 7; wings replace them from level
  // 7.
  const metal = fade(light, dark);
  return group(
    { transform: 'translate(526 152)' },
    level === 9 ? circle(0, 0, 165, glow(`${light}70`, `${light}00`)) : '',
    level >= 7 ? wings(light) : level > 1 ? laurel(level + 1, light) : '',
    path('M0-70 58-48V2c0 36-24 58-58 72C-34 60-58 38-58 2v-50Z', metal, {
      stroke: '#FFFFFF',
      'stroke-width': 5,
      'stroke-linejoin': 'round',
    }),
    path('M0-56 46-39V2c0 28-19 46-46 58Z', '#FFFFFF', { opacity: 0.22 }),
    text(0, 28, 76, '#FFFFFF', String(level)),
    level >= 5 ? glyph(crown, -32, -124, 64, filled(light, dark), 2) : path(star(0, -88, 12 + level), light),
    level >= 8 ? both(0, path(star(-52, -84, 12), light)) : '',
  );
}

const card = (metal: Metal, index: number) => {
  const level = index + 1;
  const { ground, words } = metal;
  // Fainter from index 6, so on the dark cards of levels 7 to 9, where white lines would stand out
  // too strongly.
  const orbit = (r: number) =>
    ellipse(526, 152, r, r * 0.62, 'none', {
      stroke: '#FFFFFF',
      'stroke-width': 2,
      opacity: index > 5 ? 0.12 : 0.45,
      transform: 'rotate(-20 526 152)',
    });
  return picture(
    `mine/icon_vip_${level}.png`,
    [690, 365],
    [
      rect(0, 0, 690, 365, 30, fade(ground[0], ground[1], 0)),
      orbit(190),
      orbit(255),
      emblem(level, metal),
      text(44, 118, 80, words, `VIP${level}`, { 'text-anchor': 'start' }),
      text(46, 168, 28, words, '星河彩苑会员', { 'text-anchor': 'start', 'font-weight': 400 }),
      ...Array.from({ length: level }, (_, i) => path(star(58 + i * 30, 208, 11), words, { opacity: 0.85 })),
      level >= 4 ? twinkle(400, 66, 15, metal.emblem[0]) + twinkle(660, 240, 12, metal.emblem[0]) : '',
    ],
  );
};

export const levels = [
  ...metals.map(card),
  picture('mine/mine_vip_current.png', 30, [
    circle(15, 15, 14, fade(hue.gold.light, hue.gold.main)),
    path(star(15, 15, 8.5), '#FFFFFF'),
  ]),
  picture('mine/mine_vip_future.png', 30, [
    circle(15, 15, 10, '#FFFFFF', { stroke: '#C0B8B3', 'stroke-width': 2 }),
    rect(10.5, 14, 9, 7, 2, '#C0B8B3'),
    stroke('M12.5 14v-2a2.5 2.5 0 0 1 5 0v2', '#C0B8B3', 1.6),
  ]),
];
