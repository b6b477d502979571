/*
 * Draws every medal twice from the same layers, once as it is and once through a filter. A medal
 * is 120 wide and centred on 60, and whatever goes on it arrives as finished content in those
 * units. The zodiac heads are scaled down to fit, while the signs for deeds bring a stronger disc
 * of their own.
 */
import { animals } from './animals';
import { filled, bulb, flame, glyph, star, trophy, wish } from './glyphs';
import { type Hue, hue } from './palette';
import { picture } from './picture';
import { at, circle, fade, faded, group, path, round } from './shapes';

/** A disc with a waved edge. */
function rosette(x: number, y: number, r: number, waves = 14) {
  // Points lie alternately outside and inside the radius: for 54, at 57.24 and 51.84. Fourteen
  // waves need 28 of them.
  const points = Array.from({ length: waves * 2 }, (_, i) => {
    const angle = (i * Math.PI) / waves;
    const reach = r * (i % 2 ? 0.96 : 1.06);
    return [round(x + reach * Math.cos(angle)), round(y + reach * Math.sin(angle))] as const;
  });
  // The remainder wraps the last point round to the first, which closes the edge.
  const middle = (i: number) => {
    const [a, b] = [points[i % points.length]!, points[(i + 1) % points.length]!];
    return `${round((a[0] + b[0]) / 2)} ${round((a[1] + b[1]) / 2)}`;
  };
  // The points serve only as control points and the curve runs through the middles between them,
  // so the waves join without corners.
  return `M${middle(points.length - 1)}${points.map(([px, py], i) => `Q${px} ${py} ${middle(i)}`).join('')}Z`;
}

/** Two pictures of a medal: in colour for those who have earned it, pale for all others. */
function medal(name: string, ground: Hue, content: string) {
  const drawing = [
    path(rosette(60, 60, 54), fade(hue.gold.light, hue.gold.main)),
    circle(60, 60, 46, '#FFFFFF'),
    circle(60, 60, 43, fade(ground.pale, ground.light)),
    content,
  ];
  return [
    picture(`mine/icon_badge_${name}.png`, 120, drawing),
    picture(`mine/icon_badge_${name}_off.png`, 120, [group({ filter: faded }, ...drawing)]),
  ];
}

const grounds: Record<keyof typeof animals, Hue> = {
  mouse: hue.blue,
  cow: hue.green,
  Tiger: hue.green,
  rabbit: hue.red,
  dragon: hue.gold,
  snake: hue.purple,
  horse: hue.green,
  sheep: hue.blue,
  monkey: hue.gold,
  chicken: hue.blue,
  dog: hue.blue,
  pig: hue.purple,
};

/**
 * Each key needs a hue under the same name in `hues`, and also ends up in the file name.
 */
const deeds = { master: trophy, collect: star, creation: bulb, newcollect: wish, hot: flame };
const hues = { master: hue.orange, collect: hue.blue, creation: hue.green, newcollect: hue.purple, hot: hue.red };

export const badges = [
  ...Object.entries(animals).flatMap(([name, head]) =>
    medal(name, grounds[name as keyof typeof animals], at(20, 19, 0.8, ...head)),
  ),
  ...Object.entries(deeds).flatMap(([name, sign]) => {
    const tone = hues[name as keyof typeof hues];
    // This disc covers the pale one that `medal` has laid. The sign is centred: 31 + 58 / 2 = 60.
    const content =
      circle(60, 60, 43, fade(tone.light, tone.main)) + glyph(sign, 31, 31, 58, filled('#FFFFFF', tone.main), 2.6);
    return medal(name, tone, content);
  }),
];
