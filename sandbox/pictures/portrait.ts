/*
 * Puts a person with a flower in front of a scene and returns the SVG markup with its size. One
 * generator, seeded by the name, makes every choice, so adding or moving a draw changes all that
 * come after it, the landscape included.
 */
import { chance } from '../random';
import { type Face, face } from './avatars';
import type { Drawing } from './drawing';
import { scene } from './scene';

const SIZES = [
  [600, 800],
  [600, 900],
  [600, 700],
  [800, 600],
] as const;
const STYLES: Face['style'][] = ['long', 'bun', 'curls', 'short'];
const SKINS = ['#fbdcc0', '#f8d3b0', '#f9d6b6', '#f1c8a2'];
const HAIR = ['#2d2326', '#4a3128', '#6b4630', '#3a2b45'];
const CLOTHES = ['#e85d75', '#f4a259', '#5b8e7d', '#4f7cac', '#9a6bd1', '#fff4e6', '#c94c4c'];
const FLOWERS = ['#ff8fab', '#ffd166', '#ffffff', '#b8e0d2'];

/** Somebody before a landscape. */
export function portrait(name: string): Drawing {
  const random = chance(`portrait ${name}`);
  const [width, height] = random.pick(SIZES);
  const [style, petals] = [random.pick(STYLES), random.pick(FLOWERS)];
  const person = face({ style, skin: random.pick(SKINS), hair: random.pick(HAIR), shirt: random.pick(CLOTHES) });
  const flower = [0, 72, 144, 216, 288]
    .map(turn => `<ellipse cx="0" cy="-4" rx="3" ry="4.4" fill="${petals}" transform="rotate(${turn})"/>`)
    .join('');
  // The figure's own y = 111 lands on the bottom edge, and its x = 50 on the picked share of the
  // width. At 600 by 800 with 0.5, size is about 4.71 and x about 64.
  const size = (0.66 * height) / 112;
  const x = width * random.pick([0.36, 0.5, 0.62]) - 50 * size;
  return {
    width,
    height,
    svg: `${scene(random, width, height)}
      <g transform="translate(${x} ${height - 111 * size}) scale(${size})">${person}
        <g transform="translate(72 28)">${flower}<circle r="2.4" fill="#f4a259"/></g></g>`,
  };
}
