/** Breaks texts into lines and measures them as Android does, with its fonts: Roboto, and Noto for Chinese. */
import { readFileSync } from 'node:fs';

import { createCanvas, GlobalFonts } from '@napi-rs/canvas';

import { FONT_SCALE, SCALE } from './device';
import type { NativeNode, Props } from './nodes';

type Style = Props & { fontSize: number; lineHeight?: number; letterSpacing: number; weight: 400 | 500 | 700 };
/** A piece of text with one style. */
export type Run = { text: string; style: Style; width: number };
export type Line = { runs: Run[]; width: number; top: number; height: number; baseline: number };
export type Paragraph = { lines: Line[]; width: number; height: number };

/** Line heights as parts of the font size, for Roboto and for the Chinese font, which makes its lines higher. */
const LATIN = { ascent: 0.928, descent: 0.244, top: 1.057, bottom: 0.271 };
const CHINESE = { ascent: 1.16, descent: 0.288, top: 1.16, bottom: 0.288 };
const HAN = '\\u2e80-\\u9fff\\uf900-\\ufaff\\uff00-\\uffef';
const hasHan = new RegExp(`[${HAN}]`);
/** The shortest pieces that stay on one line: a break, spaces, one Chinese letter, a word. */
const PIECE = new RegExp(`\\n|[^\\S\\n]+|[${HAN}]|[^\\s${HAN}]+`, 'gu');
const MAY_NOT_BEGIN = /^[，。！？、；：）】》」』”’…％%,.!?;:)\]}]/;
const MAY_NOT_END = /[（【《「『“‘([{]$/;
/** Measured widths may be off by so much. */
const TINY = 0.01;

/** The styles that a text hands down to the texts in it. */
const INHERITED = [
  ...'color fontSize fontWeight fontStyle lineHeight letterSpacing textDecorationLine allowFontScaling'.split(' '),
  ...'textShadowColor textShadowOffset textShadowRadius'.split(' '),
];

const canvas = createCanvas(8, 8).getContext('2d');
const widths = new Map<string, number>();

/** The files of Roboto, for the drawing too. */
export const FONT_FILES = ([400, 500, 700] as const).map(weight => {
  const file = readFileSync(require.resolve(`@fontsource/roboto/files/roboto-latin-${weight}-normal.woff2`));
  GlobalFonts.register(file, `Roboto ${weight}`);
  return { weight, base64: file.toString('base64') };
});

const wholePixels = (points: number) => Math.ceil(points * SCALE - TINY) / SCALE;

function widthOf(text: string, { fontSize, letterSpacing, weight }: Style) {
  const key = `${weight} ${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    canvas.font = `${weight === 700 ? 'bold ' : ''}100px "Roboto ${weight}", "Noto Sans CJK SC", "Noto Color Emoji"`;
    widths.set(key, (width = canvas.measureText(text).width / 100));
  }
  return width * fontSize + letterSpacing * [...text].length;
}

const lengthOf = (runs: Run[]) => runs.reduce((sum, { width }) => sum + width, 0);

/** The pieces of a paragraph, each with all styles that apply to it. */
export function runsOf({ name, props, children }: NativeNode, from: Props = {}): Run[] {
  const own = { ...from };
  for (const key of INHERITED) own[key] = props[key] ?? from[key];
  if (name !== 'RCTText') own.backgroundColor = props.backgroundColor ?? from.backgroundColor;
  const scale = own.allowFontScaling === false ? 1 : FONT_SCALE;
  const weight = own.fontWeight === 'bold' ? 700 : Number(own.fontWeight);
  const style: Style = {
    ...own,
    fontSize: Number(own.fontSize ?? 14) * scale,
    lineHeight: typeof own.lineHeight === 'number' ? own.lineHeight * scale : undefined,
    letterSpacing: Number(own.letterSpacing ?? 0) * scale,
    weight: weight >= 600 ? 700 : weight === 500 ? 500 : 400,
  };
  const text = typeof props.text === 'string' ? props.text : '';
  return [...(text ? [{ text, style, width: 0 }] : []), ...children.flatMap(child => runsOf(child, own))];
}

/** `width` is the space that there is, `maxLines` how many lines the paragraph may have. */
export function paragraphOf(runs: Run[], width = Infinity, maxLines = Infinity, hasFontPadding = true): Paragraph {
  const room = Math.floor(width * SCALE + TINY) / SCALE;
  const rows = brokenInto(room, runs);
  if (rows.length > maxLines) {
    const last = rows[maxLines - 1]!;
    rows.length = maxLines;
    rows[maxLines - 1] = withDots(last.length ? last : runs, room);
  }
  const lines: Line[] = [];
  let top = 0;
  for (const [index, row] of rows.entries()) {
    const ends = { first: index === 0, last: index === rows.length - 1 };
    const { height, baseline } = heightOf(row.length ? row : runs.slice(0, 1), hasFontPadding, ends);
    lines.push({ runs: row, width: lengthOf(row), top, height, baseline });
    top += height;
  }
  const widest = Math.max(0, ...lines.map(line => line.width));
  return { lines, width: Math.min(wholePixels(widest), room), height: top };
}

function brokenInto(room: number, runs: Run[]) {
  const pieces = runs.flatMap(({ text, style }) =>
    (text.match(PIECE) ?? []).map(part => ({ text: part, style, width: part === '\n' ? 0 : widthOf(part, style) })),
  );
  const rows: Run[][] = [[]];
  let used = 0;
  const begin = (row: Run[] = []) => {
    rows.push(row);
    used = lengthOf(row);
  };
  const add = (piece: Run) => {
    rows.at(-1)!.push(piece);
    used += piece.width;
  };
  pieces.forEach((piece, index) => {
    const row = rows.at(-1)!;
    if (piece.text === '\n') return begin();
    if (!piece.text.trim()) return add(piece);
    // A mark that may not begin a line stays with the piece before it.
    const next = pieces[index + 1];
    const tail = next && MAY_NOT_BEGIN.test(next.text) ? next.width : 0;
    if (used + piece.width + tail > room + TINY && row.length && !MAY_NOT_BEGIN.test(piece.text)) {
      begin(MAY_NOT_END.test(row.at(-1)!.text) && row.length > 1 ? [row.pop()!] : []);
    }
    if (piece.width <= room) return add(piece);
    // A word longer than the line breaks anywhere.
    for (const letter of lettersOf([piece])) {
      if (used + letter.width > room + TINY && rows.at(-1)!.length) begin();
      add(letter);
    }
  });
  return rows;
}

const lettersOf = (runs: Run[]) =>
  runs.flatMap(({ text, style }) => [...text].map(letter => ({ text: letter, style, width: widthOf(letter, style) })));

function withDots(row: Run[], room: number) {
  const { style } = row.at(-1)!;
  const dots = { text: '…', style, width: widthOf('…', style) };
  const letters = lettersOf(row);
  while (letters.length && lengthOf(letters) + dots.width > room) letters.pop();
  return [...letters, dots];
}

function heightOf(row: Run[], hasFontPadding: boolean, ends: { first: boolean; last: boolean }) {
  let above = 0;
  let below = 0;
  let lineHeight: number | undefined;
  for (const { text, style } of row) {
    const font = hasHan.test(text) ? CHINESE : LATIN;
    const hasPadding = hasFontPadding && !style.lineHeight;
    above = Math.max(above, (ends.first && hasPadding ? font.top : font.ascent) * style.fontSize);
    below = Math.max(below, (ends.last && hasPadding ? font.bottom : font.descent) * style.fontSize);
    lineHeight = style.lineHeight ?? lineHeight;
  }
  if (lineHeight) {
    const leading = wholePixels(lineHeight) - above - below;
    above += leading / 2;
    below += leading / 2;
  }
  return { height: wholePixels(above + below), baseline: above };
}
