import type { Element } from '@native-html/render';

const SIZE = /(?:^|;)\s*font-size:\s*([\d.]+)(px|pt|r?em|%)/i;
const POINTS: Record<string, number> = { px: 1, pt: 4 / 3 };
/** How much larger than the text around them these are. */
const HEADINGS: Record<string, number> = { h1: 2, h2: 1.5 };
/** As a part of the letters' height. */
const LINE = 1.4;

/** Lines have one height in a whole text: letters too large for it would run into the line above. All in points. */
export function giveRoom({ name, attribs }: Element, fontSize: number, lineHeight: number) {
  const [, count, unit = ''] = SIZE.exec(attribs.style ?? '') ?? [];
  const size = count
    ? Number(count) * (POINTS[unit.toLowerCase()] ?? (unit === '%' ? fontSize / 100 : fontSize))
    : (HEADINGS[name] ?? 1) * fontSize;
  if (size * LINE > lineHeight && size > fontSize) {
    attribs.style = `${attribs.style ?? ''};line-height: ${Math.ceil(size * LINE)}px`;
  }
}
