import { svg } from './shapes';

/** A picture file to be: its path under assets/, and its frames (one, unless it moves). */
export type Picture = { path: string; frames: string[]; delay?: number };

/** Pixels for a design unit: three to a point on a window that is 375 points wide. */
const DENSITY = 1.5;

type Size = number | [number, number];
const pair = (size: Size): [number, number] => (typeof size === 'number' ? [size, size] : size);

/**
 * A picture that the app shows `size` design units large. Its shapes are drawn in design units too, or in a `box` of
 * their own.
 */
export function picture(path: string, size: Size, shapes: string[], box: Size = size): Picture {
  const [width, height] = pair(size);
  return { path, frames: [svg(pair(box), [Math.round(width * DENSITY), Math.round(height * DENSITY)], shapes)] };
}

/** A picture of a fixed number of pixels, as launchers and full screens want them. */
export const pixels = (path: string, size: Size, shapes: string[], box: Size = size): Picture => ({
  path,
  frames: [svg(pair(box), pair(size), shapes)],
});
