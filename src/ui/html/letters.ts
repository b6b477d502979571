import type { Element } from '@native-html/render';

const SIZE = /(?:^|;)\s*font-size:\s*([\d.]+)(px|pt|r?em|%)/i;
/** Word processors write heights for their own page, which may be less than the letters need here. */
const LINE_HEIGHTS = /(^|;)\s*line-height\s*:[^;]*/gi;
const POINTS: Record<string, number> = { px: 1, pt: 4 / 3 };
/** How much larger than the text around them these are. */
const HEADINGS: Record<string, number> = { h1: 2, h2: 1.5 };
/** As a part of the letters' height. */
const LINE = 1.4;

/** Lines have one height in a whole text: letters too large for it would run into the line above. All in points. */
export function giveRoom({ name, attribs }: Element, fontSize: number, lineHeight: number) {
  const style = (attribs.style ?? '').replace(LINE_HEIGHTS, '');
  const [, count, unit = ''] = SIZE.exec(style) ?? [];
  const size = count
    ? Number(count) * (POINTS[unit.toLowerCase()] ?? (unit === '%' ? fontSize / 100 : fontSize))
    : (HEADINGS[name] ?? 1) * fontSize;
  const isLarge = size > fontSize && size * LINE > lineHeight;
  if (isLarge) attribs.style = `${style};line-height: ${Math.ceil(size * LINE)}px`;
  else if (attribs.style) attribs.style = style;
}
