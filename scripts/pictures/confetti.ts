/*
 * Places the snippets by a fixed rule instead of by chance, so the same arguments give the same
 * picture.
 */
import { ballColor, hue } from './palette';
import { circle, group, type Look, rect, round, turned } from './shapes';

/** Paper snippets and stars in the air, strewn evenly over a field. */
export const confetti = (width: number, height: number, count: number, look: Look = {}) =>
  group(
    look,
    ...Array.from({ length: count }, (_, i) => {
      // The remainder keeps centres inside the field: with a width of 100 they fall at 20, 81.8,
      // 43.6.
      const x = round((i * 0.618034 * width + 20) % width);
      const y = round((i * 0.754878 * height + 14) % height);
      const paint = [hue.gold.light, ballColor.red, ballColor.blue, ballColor.green, hue.orange.light][i % 5]!;
      return i % 3 ? turned(i * 37, x, y, rect(x, y, 11, 5, 2, paint)) : circle(x, y, 4, paint);
    }),
  );
