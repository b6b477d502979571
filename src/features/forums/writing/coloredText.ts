/** A coloured text as its editor holds it. All functions that change it return a new one. */

/** One coloured stretch of the text: from `start` up to `end`, without it. */
export type ColorRun = { color: string; start: number; end: number };

type Stretch = { start: number; end: number };

export type ColoredText = {
  text: string;
  /** In their order; they don't overlap, and two of one colour don't touch. */
  runs: ColorRun[];
  /** The colour of the text that is typed next. */
  color: string;
  /** The caret or the selection, as the field reported it last. */
  selection: Stretch;
  /** The next chosen colour applies to the selection. */
  isMarked: boolean;
  /** The earlier texts with their colours, the latest at the end. */
  past: Pick<ColoredText, 'text' | 'runs'>[];
};

const REMEMBERED = 100;

export const PALETTE = {
  黑色: '#434343',
  绿色: '#34c759',
  青色: '#00DDF5',
  蓝色: '#529FFD',
  紫色: '#BF36FF',
  粉色: '#F6426C',
  红色: '#FF2C2C',
  橙色: '#FF8F28',
};

/** A text without colours. */
export const plainText = (text = ''): ColoredText => ({
  text,
  runs: [],
  color: PALETTE.黑色,
  selection: { start: text.length, end: text.length },
  isMarked: false,
  past: [],
});

export const selectText = (content: ColoredText, { start, end }: Stretch): ColoredText => ({
  ...content,
  selection: { start, end },
  isMarked: start !== end,
});

/**
 * Takes a new text from the field. The old text keeps its colours; new text gets the current one. What comes back by
 * undoing a change gets its old colours again.
 */
export function changeText(content: ColoredText, text: string, isUndone = false): ColoredText {
  const { runs, past, color } = content;
  // It may be undone far from the selection.
  const { start, end, length } = isUndone
    ? difference(content.text, text)
    : findChange(content.text, text, content.selection);
  const changed = shiftColorRuns(runs, { start, end }, length, color);
  const before = isUndone ? past.findLast(each => each.text === text) : undefined;
  return {
    ...content,
    text,
    runs: before ? withColorsOf(before.runs, changed, start, start + length) : changed,
    past: [...past.slice(1 - REMEMBERED), { text: content.text, runs }],
  };
}

/** A colour is chosen: for the selection, and for what is written next. */
export const chooseColor = (content: ColoredText, color: string): ColoredText => ({
  ...content,
  color,
  runs: content.isMarked ? applyColorToSelection(content.runs, content.selection, color) : content.runs,
  isMarked: false,
});

/**
 * Finds the part of the old text that was replaced, and the number of new characters. Input methods and corrections
 * also change text before the caret; among equal letters only the caret tells which one was typed or deleted.
 */
function findChange(old: string, text: string, { start, end }: Stretch): Stretch & { length: number } {
  const atCaret = difference(old, text, start, Math.max(0, old.length - end));
  if (start !== end) return atCaret;
  const anywhere = difference(old, text);
  return anywhere.length < atCaret.length ? anywhere : atCaret;
}

/** The part between a common beginning and a common end, which are at most `before` and `after` characters long. */
function difference(old: string, text: string, before = old.length, after = old.length) {
  const shorter = Math.min(old.length, text.length);
  let same = 0;
  while (same < Math.min(after, shorter) && old.at(-1 - same) === text.at(-1 - same)) same++;
  let start = 0;
  while (start < Math.min(before, shorter - same) && old[start] === text[start]) start++;
  // Many emoji consist of two characters, of which different ones may share one: they are never split.
  if (same && SECOND_HALF.test(old.at(-same) ?? '')) same--;
  if (FIRST_HALF.test(old[start - 1] ?? '')) start--;
  return { start, end: old.length - same, length: text.length - same - start };
}

const FIRST_HALF = /[\uD800-\uDBFF]/;
const SECOND_HALF = /[\uDC00-\uDFFF]/;

/** Replaces a stretch by so many characters of one colour. */
export function shiftColorRuns(runs: ColorRun[], { start, end }: Stretch, length: number, color: string) {
  const shift = start + length - end;
  const kept = without(runs, start, end).map(run =>
    run.start < end ? run : { ...run, start: run.start + shift, end: run.end + shift },
  );
  return joined([...kept, { color, start, end: start + length }]);
}

export const applyColorToSelection = (runs: ColorRun[], { start, end }: Stretch, color: string) =>
  joined([...without(runs, start, end), { color, start, end }]);

/** The colours without those of a stretch. A run around it becomes two. */
const without = (runs: ColorRun[], start: number, end: number) =>
  runs
    .flatMap(run => [
      { ...run, end: Math.min(run.end, start) },
      { ...run, start: Math.max(run.start, end) },
    ])
    .filter(isFilled);

/** Takes the colours of a stretch from other runs. */
const withColorsOf = (source: ColorRun[], runs: ColorRun[], start: number, end: number) =>
  joined([
    ...without(runs, start, end),
    ...source.map(run => ({ ...run, start: Math.max(run.start, start), end: Math.min(run.end, end) })),
  ]);

const isFilled = ({ start, end }: Stretch) => start < end;

function joined(runs: ColorRun[]) {
  const result: ColorRun[] = [];
  for (const run of runs.filter(isFilled).sort((a, b) => a.start - b.start)) {
    const last = result.at(-1);
    if (last?.color === run.color && last.end >= run.start) {
      result[result.length - 1] = { ...last, end: Math.max(last.end, run.end) };
    } else {
      result.push(run);
    }
  }
  return result;
}

/** The text in pieces: those of the runs, and what lies between them without a colour of its own. */
function piecesOf({ text, runs }: ColoredText) {
  const pieces: { text: string; color?: string }[] = [];
  let place = 0;
  for (const { color, start, end } of runs) {
    pieces.push({ text: text.slice(place, start) }, { text: text.slice(start, end), color });
    place = end;
  }
  return [...pieces, { text: text.slice(place) }].filter(piece => piece.text);
}

/** As the editor shows it. */
export const buildPreviewSegments = (content: ColoredText) =>
  piecesOf(content).map(({ text, color = content.color }) => ({ text, color }));

/** As a post holds it. */
export function encodeColoredContent(content: ColoredText) {
  const { text, runs, color } = content;
  if (runs.length) return piecesOf(content).map(toHtml).join('');
  // A text without colours is sent as it is, unless it looks like HTML and must be escaped.
  return LIKE_HTML.test(text) ? toHtml({ text, color }) : text;
}

const LIKE_HTML = /<|&#?\w+;/;

const toHtml = ({ text, color }: { text: string; color?: string }) => {
  const words = text.replace(/[&<>"]/g, character => REFERENCES[character] ?? character);
  return color ? `<span style="color: ${color}">${words}</span>` : words;
};

const REFERENCES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
