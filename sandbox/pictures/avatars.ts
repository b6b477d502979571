/*
 * Turns an avatar number into a square picture. A list of heads is built once at load, the people
 * first and the animals after them; the number then picks a head and, by a separate remainder, a
 * ground colour. A face is a stack of SVG layers in which later ones cover earlier ones, so hair
 * that falls behind the neck is painted first and the rest of it last. People and animals share
 * the same coordinates, which lets a single transform fit either onto the ground.
 */
import { ANIMALS } from './animals';
import type { Drawing } from './drawing';

const GROUNDS = ['#cfe9f7', '#ffe3c4', '#d8f3dc', '#fbd9e0', '#e4dcf7', '#fff0b8'];

export type Face = {
  skin: string;
  hair: string;
  shirt: string;
  style: 'short' | 'long' | 'bun' | 'grey' | 'cap' | 'curls';
  glasses?: boolean;
};

const FACES: Face[] = [
  { skin: '#f8d3b0', hair: '#33272a', shirt: '#34c759', style: 'short' },
  { skin: '#fbdcc0', hair: '#4a3128', shirt: '#f2789f', style: 'long' },
  { skin: '#efc09a', hair: '#c3c7cd', shirt: '#5b7db1', style: 'grey', glasses: true },
  { skin: '#f9d6b6', hair: '#2a2430', shirt: '#9a6bd1', style: 'bun', glasses: true },
  { skin: '#e9b48a', hair: '#2d2623', shirt: '#f08a3c', style: 'cap' },
  { skin: '#f6cfab', hair: '#6b4630', shirt: '#3fa7a0', style: 'curls' },
];

/**
 * Painted over the finished face. The Record type demands an entry for each style, so a new style
 * will not compile without its hair; cap ignores the hair colour.
 */
const hairOver: Record<Face['style'], (hair: string) => string> = {
  short: hair => `<path d="M24 46Q20 16 50 15Q80 16 76 46Q72 32 62 30Q46 36 30 32Q26 36 24 46z" fill="${hair}"/>`,
  long: hair => `<path d="M24 50Q20 16 50 15Q80 16 76 50Q74 34 56 26Q40 38 28 38Q25 42 24 50z" fill="${hair}"/>`,
  bun: hair =>
    `<circle cx="50" cy="13" r="11" fill="${hair}"/><path d="M24 46Q22 18 50 18Q78 18 76 46Q68 30 50 30Q32 30 24 46z" fill="${hair}"/>`,
  grey: hair =>
    `<path d="M23 50Q18 30 30 26Q26 40 27 52zM77 50Q82 30 70 26Q74 40 73 52z" fill="${hair}"/><path d="M40 65Q50 58 60 65Q50 68 40 65z" fill="${hair}"/>`,
  cap: () =>
    `<path d="M24 38Q24 14 50 14Q76 14 76 38z" fill="#2f6fd0"/><path d="M22 36H88Q86 44 74 43H24z" fill="#2558a8"/>`,
  curls: hair =>
    [
      [28, 34],
      [34, 23],
      [46, 18],
      [58, 18],
      [68, 25],
      [74, 35],
    ]
      .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="10" fill="${hair}"/>`)
      .join(''),
};

export function face({ skin, hair, shirt, style, glasses }: Face) {
  const behind = style === 'long' ? `<path d="M20 50Q18 14 50 14Q82 14 80 50V86H20z" fill="${hair}"/>` : '';
  // The lenses share their centres with the eyes, 39 and 61 at height 50, so moving one means
  // moving the other.
  const lenses = glasses
    ? `<g fill="#ffffff55" stroke="#3b3036" stroke-width="2"><circle cx="39" cy="50" r="8"/><circle cx="61" cy="50" r="8"/><path d="M47 50H53"/></g>`
    : '';
  return `${behind}
    <path d="M14 112Q14 84 50 82Q86 84 86 112z" fill="${shirt}"/><path d="M42 72H58V86Q50 94 42 86z" fill="${skin}"/>
    <ellipse cx="50" cy="49" rx="26" ry="29" fill="${skin}"/>
    <circle cx="39" cy="50" r="3.4" fill="#3b3036"/><circle cx="61" cy="50" r="3.4" fill="#3b3036"/>
    <ellipse cx="32" cy="59" rx="5" ry="3" fill="#ff8f8f" opacity=".5"/><ellipse cx="68" cy="59" rx="5" ry="3" fill="#ff8f8f" opacity=".5"/>
    <path d="M41 63Q50 72 59 63" fill="none" stroke="#3b3036" stroke-width="2.6" stroke-linecap="round"/>
    ${hairOver[style](hair)}${lenses}`;
}

const HEADS = [...FACES.map(face), ...Object.values(ANIMALS)];

/** The preset avatars: some people and many animals. */
export function avatar(number: number): Drawing {
  // A step of seven mixes people and animals; it meets every head once.
  const head = HEADS[(number * 7) % HEADS.length]!;
  // The transform maps a head's 0 to 100 onto 11 to 89 across and 13 to 91 down. Shirts reach 112,
  // which lands at 13 + 112 × 0.78 = 100.4, so they run off the lower edge without a gap.
  const svg = `<path d="M0 0H100V100H0z" fill="${GROUNDS[number % GROUNDS.length]}"/><g transform="translate(11 13) scale(.78)">${head}</g>`;
  return { width: 100, height: 100, svg };
}
