/*
 * Builds the markup of a landscape as a string without an svg element around it, so that callers
 * can append their own figures on top. Positions are shares of the width and height, and objects
 * scale with the height alone. All variety comes from the caller's generator, which is left
 * further along: what a caller draws afterwards depends on the draws made here.
 */
import type { Chance } from '../random';

type Palette = { sky: [string, string]; sun: string; far: string; near: string; water: string };

const PALETTES: Palette[] = [
  { sky: ['#fde9c8', '#f9b98a'], sun: '#ef5b3c', far: '#c78f86', near: '#7d5a68', water: '#f3c9a5' },
  { sky: ['#dff3fb', '#a9dcee'], sun: '#ffd166', far: '#8fc3b8', near: '#3f8f7f', water: '#c6eaf2' },
  { sky: ['#2b3a67', '#57548a'], sun: '#fdf3c9', far: '#46507f', near: '#272f54', water: '#3d4a7c' },
  { sky: ['#eef7e4', '#cfe8b9'], sun: '#f7a541', far: '#9ecb94', near: '#4d8f57', water: '#d4eedd' },
  { sky: ['#fbe6ee', '#eab7cd'], sun: '#fff6d8', far: '#b889ab', near: '#7b5482', water: '#f2cddc' },
];

/** A landscape with mountains and water, never twice the same. It fills a box of the given size. */
export function scene({ between, pick, some, happens }: Chance, width: number, height: number) {
  const { sky, sun, far, near, water } = pick(PALETTES);
  // The fill finds its gradient by id, and ids count for a whole page, so a fixed one would let
  // several inlined pictures share the first one's sky.
  const id = `sky${between(0, 1e6)}`;
  const shore = height * 0.74;
  const x = (share: number) => Math.round(share * width);

  const ridge = (top: number, roughness: number, fill: string) => {
    const peaks = Array.from({ length: 6 }, (_, index) => {
      // `between` gives whole numbers, hence the division: a peak moves by up to a tenth of the
      // height times the roughness. At height 800 the shore is at 592, and the far ridge peaks at
      // 320, give or take 80.
      const peak = shore - height * (top + (between(-10, 10) / 100) * roughness);
      // Q rises to the middle of the segment and T mirrors its control point to come down
      // smoothly. Each segment ends at half the ridge's height, where the path also starts, so the
      // six join without steps.
      return `Q${x((index + 0.15) / 6)} ${peak} ${x((index + 0.5) / 6)} ${peak + height * 0.02}T${x((index + 1) / 6)} ${shore - height * top * 0.5}`;
    });
    return `<path d="M0 ${shore - height * top * 0.5}${peaks.join('')}V${shore}H0z" fill="${fill}"/>`;
  };

  const boat = `<path d="M-30 0Q0 18 34 0L26 14H-20z" fill="#5b3b2c"/><path d="M0 -2V-46Q26 -30 24 -4z" fill="#fffaf0"/>`;
  const pagoda = [0, 1, 2]
    .map(floor => {
      const [y, half] = [-floor * 26, 30 - floor * 7];
      return `<path d="M${-half - 8} ${y - 16}Q0 ${y - 26} ${half + 8} ${y - 16}L${half} ${y - 12}H${-half}z" fill="#a8322b"/><path d="M${-half + 6} ${y - 12}H${half - 6}V${y}H${-half + 6}z" fill="#f2dcb8"/>`;
    })
    .join('');
  const bamboo = [-14, 0, 12]
    .map(
      (stem, index) =>
        `<path d="M${stem} 20V${-90 + index * 16}" stroke="#4f9a58" stroke-width="5"/><path d="M${stem} ${-60 + index * 12}q18 -14 30 -4q-16 6 -30 4M${stem} ${-36 + index * 9}q-18 -14 -30 -4q16 6 30 4" fill="#6fb871"/>`,
    )
    .join('');
  const pine = `<path d="M-3 16V-40H4V16z" fill="#6a4a35"/><path d="M-34 -22Q0 -50 34 -22zM-28 -44Q0 -70 28 -44zM-18 -64Q0 -86 18 -64z" fill="#2f7a5a"/>`;

  // Parts are drawn around their own origin at the size for a height of 300; `place` puts that
  // origin at the given spot.
  const size = height / 300;
  // Two different spots, in either order. The list is symmetrical, so the boat at `1 - first` lies
  // across from the first object: 0.14 gives 0.86.
  const [first, second] = some([0.14, 0.34, 0.66, 0.86], 2) as [number, number];
  const place = (part: string, at: number, y: number) =>
    `<g transform="translate(${x(at)} ${y}) scale(${size})">${part}</g>`;
  const cloud = (at: number, y: number) =>
    `<path d="M${x(at)} ${height * y}h${90 * size}q10 -18 -14 -20q-6 -22 -30 -14q-26 -8 -30 14q-24 2 -16 20z" fill="#fff" opacity=".75"/>`;

  // Later shapes cover earlier ones, so the sky comes first and the water follows the ridges. The
  // draws in the template run in the same order.
  return `
    <linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient>
    <path d="M0 0H${width}V${height}H0z" fill="url(#${id})"/>
    <circle cx="${x(pick([0.2, 0.5, 0.78]))}" cy="${height * 0.24}" r="${height * 0.1}" fill="${sun}"/>
    ${cloud(0.1, 0.2)}${happens(0.6) ? cloud(0.6, 0.3) : ''}
    ${ridge(0.34, 1, far)}${ridge(0.16, 0.6, near)}
    <path d="M0 ${shore}H${width}V${height}H0z" fill="${water}"/>
    <path d="M${x(0.1)} ${height * 0.84}h${x(0.2)}M${x(0.5)} ${height * 0.8}h${x(0.25)}M${x(0.36)} ${height * 0.92}h${x(0.3)}" stroke="#fff" stroke-width="3" opacity=".6"/>
    ${place(pick([pagoda, pine]), first, shore)}${place(pick([bamboo, pine]), second, shore + 8)}
    ${place(boat, 1 - first, height * 0.86)}`;
}
