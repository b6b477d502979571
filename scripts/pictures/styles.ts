import { filled, type Glyph, glyph, outline, twoTone } from './glyphs';
import { color, type Hue, hue } from './palette';
import { picture } from './picture';
import { circle, fade, rect } from './shapes';

// The four ways in which a sign becomes an icon. The size is the place that it has in the app, in design units.

/** A line drawing. */
export const plain = (file: string, size: number, sign: Glyph, paint: string = color.ink, width = 3) =>
  picture(file, size, [glyph(sign, 0, 0, 48, outline(paint), width)], 48);

/** Filled, with its details cut out. */
export const solid = (file: string, size: number, sign: Glyph, paint: string, detail?: string, width = 3) =>
  picture(file, size, [glyph(sign, 0, 0, 48, filled(paint, detail), width)], 48);

/** In colour on a pale round ground. */
export const soft = (file: string, size: number, sign: Glyph, { main, light, pale }: Hue = hue.green) =>
  picture(file, size, [circle(40, 40, 39, pale), glyph(sign, 16, 16, 48, twoTone(main, light))], 80);

/** White on a coloured tile. */
export const tile = (file: string, size: number, sign: Glyph, { light, main }: Hue = hue.green) =>
  picture(
    file,
    size,
    [rect(2, 2, 76, 76, 24, fade(light, main)), glyph(sign, 16, 16, 48, filled(color.white, main))],
    80,
  );

/** A button with its words. */
export const pill = (file: string, [width, height]: [number, number], paint: string, ...inner: string[]) =>
  picture(file, [width, height], [rect(1.5, 1.5, width - 3, height - 3, (height - 3) / 2, paint), ...inner]);
