import { ballColor, color, hue } from './palette';
import { at, circle, ellipse, fade, group, path, star, stroke, turned } from './shapes';

/** What the app's mark is made of; quiet pictures use it in one pale colour. */
type Paints = { ball: string; star: string; orbit: string; small: [string, string]; rim?: string };

export const bright: Paints = {
  ball: fade('#FFFFFF', '#E9F7ED'),
  star: fade(hue.green.light, hue.green.main),
  orbit: hue.gold.light,
  small: [ballColor.red, ballColor.blue],
};
/** For white grounds: the ball itself is green. */
export const onWhite: Paints = {
  ball: fade(hue.green.light, hue.green.main),
  star: color.white,
  orbit: hue.gold.main,
  small: [ballColor.red, ballColor.blue],
};
export const quiet = (paint: string, ground: string): Paints => ({
  ball: paint,
  star: ground,
  orbit: paint,
  small: [paint, paint],
  rim: ground,
});

/** The app's mark: a drawn ball as a star of its own, with two more on their way around it. Its box is 100 wide. */
export function mark(x: number, y: number, size: number, paints: Paints = onWhite) {
  const { ball, star: starPaint, orbit, small, rim } = paints;
  const ring = (d: string) => (rim ? stroke(d, rim, 11) : '') + stroke(d, orbit, 5);
  return at(
    x,
    y,
    size / 100,
    turned(
      -24,
      50,
      50,
      stroke('M6 50a44 15 0 0 1 88 0', orbit, 5),
      circle(50, 50, 28, ball),
      turned(
        24,
        50,
        50,
        path(star(50, 46.5, 12.5), starPaint, { stroke: starPaint, 'stroke-width': 3, 'stroke-linejoin': 'round' }),
      ),
      ring('M94 50a44 15 0 0 1-88 0'),
    ),
    smallBall(88, 30, 9, small[0], rim),
    smallBall(14, 70, 6.5, small[1], rim),
  );
}

const smallBall = (x: number, y: number, r: number, paint: string, rim?: string) =>
  group(
    {},
    rim ? circle(x, y, r + 3, rim) : '',
    circle(x, y, r, paint),
    rim ? '' : ellipse(x - r * 0.3, y - r * 0.35, r * 0.32, r * 0.24, '#FFFFFFB0'),
  );
