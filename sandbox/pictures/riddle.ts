/*
 * Scatters animals over a scene, six on the tall format and three on the others, all drawn from
 * one generator seeded by the name.
 */
import { zodiacs } from '@/lib/numbers';

import { chance } from '../random';
import { ANIMALS } from './animals';
import type { Drawing } from './drawing';
import { scene } from './scene';

const WIDTH = 710;

/** A landscape where animals hide; some are printed high like a scroll. */
export function riddle(name: string): Drawing {
  const random = chance(`riddle ${name}`);
  const height = random.pick([480, 560, 620, 1480]);
  const hidden = random.some(zodiacs, height > 1000 ? 6 : 3).map((animal, place, all) => {
    // The remainder runs 1, 0, 2 and repeats, so the columns are 270, 60 and 480, each shifted by
    // up to 20.
    const x = 60 + ((place * 2 + 1) % 3) * 210 + random.between(-20, 20);
    const y = height * (0.3 + (0.5 * place) / all.length);
    // Only the first animal is large and nearly opaque; the rest are small and faint.
    const [size, opacity] = place ? [random.between(6, 9) / 10, 0.45] : [1.5, 0.95];
    return `<g transform="translate(${x} ${y}) scale(${size})" opacity="${opacity}">${ANIMALS[animal]}</g>`;
  });
  return { width: WIDTH, height, svg: scene(random, WIDTH, height) + hidden.join('') };
}
