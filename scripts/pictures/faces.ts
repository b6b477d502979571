import { color } from './palette';
import { both, circle, ellipse, group, stroke } from './shapes';

export type Mood = 'glad' | 'asleep' | 'sorry';

/** Eyes, cheeks and mouth for anything that has a front; `r` is half the width of that front. */
export function face(x: number, y: number, r: number, mood: Mood = 'glad', paint: string = color.ink) {
  const eye = {
    glad: circle(-0.34, -0.08, 0.085, paint),
    asleep: stroke('M-.46-.08q.12.12.24 0', paint, 0.07),
    sorry: circle(-0.34, -0.04, 0.075, paint) + stroke('M-.48-.24q.1-.08.2-.08', paint, 0.05),
  }[mood];
  const mouth = { glad: 'M-.16.14q.16.18.32 0', asleep: 'M-.07.18q.07.06.14 0', sorry: 'M-.13.26q.13-.14.26 0' }[mood];
  return group(
    { transform: `translate(${x} ${y}) scale(${r})` },
    both(0, eye, ellipse(-0.54, 0.14, 0.11, 0.07, '#FF7F6E66')),
    stroke(mouth, paint, 0.07),
  );
}
