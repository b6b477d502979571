/*
 * Checks how colours follow their characters through typing, deleting, pasting, undoing and
 * recolouring, and how the result is encoded for a post. Texts are built from a short notation and
 * read back as one letter per character, so an expectation like "rrb" shows the colours directly.
 * The comparison ignores how the runs are split, which is why joined runs have a test of their
 * own.
 */
import { expect, it } from 'vitest';

import {
  buildPreviewSegments,
  changeText,
  chooseColor,
  type ColoredText,
  encodeColoredContent,
  plainText,
  selectText,
} from './coloredText';

const COLORS: Record<string, string> = { g: '#434343', r: '#FF2C2C', b: '#529FFD' };

/** "r:红 b:蓝": each piece was written in its colour; "-" stands for none. */
function written(pieces: string, color = 'g'): ColoredText {
  let content = plainText();
  // Pieces are split at spaces, so the words themselves can't contain one. The filter drops the
  // empty piece that an empty notation gives.
  for (const piece of pieces.split(' ').filter(Boolean)) {
    const [name = '', words = ''] = piece.split(':');
    const start = content.text.length;
    const runs = name === '-' ? [] : [{ color: COLORS[name]!, start, end: start + words.length }];
    // Runs are appended without joining, so "b:ab b:cd" yields two touching blue runs, a state
    // that the editing functions are expected to join.
    content = { ...content, text: content.text + words, runs: [...content.runs, ...runs] };
  }
  return { ...content, color: COLORS[color]! };
}

/** The colour of each character: "rrb-". */
const colorsOf = ({ text, runs }: ColoredText) =>
  [...Array(text.length).keys()]
    .map(place => {
      const color = runs.find(({ start, end }) => start <= place && place < end)?.color;
      return Object.keys(COLORS).find(name => COLORS[name] === color) ?? '-';
    })
    .join('');

const change = (before: string, start: number, end: number, after: string, color = 'b') =>
  colorsOf(changeText(selectText(written(before, color), { start, end }), after));

// The columns are the text before, the selection's start and end, the text after and the expected
// colours. Among equal letters the caret decides: "aaaa" with the caret at 2 becoming "aaaaa" puts
// the new letter at 2, hence "rrbgg". For "helox" becoming "hellox", the change at the caret would
// count 2 new characters but an unrestricted comparison only 1, so the smaller wins and only the
// added "l" turns blue.
it.each([
  ['typing at the end', 'r:ab', 2, 2, 'abc', 'rrb'],
  ['typing inside a run', 'r:abcd', 2, 2, 'abxcd', 'rrbrr'],
  ['typing between equal letters', 'r:aa g:aa', 2, 2, 'aaaaa', 'rrbgg'],
  ['typing into a text without colours', '-:abcd', 2, 2, 'abxcd', '--b--'],
  ['removing with the back key', 'r:ab g:c', 2, 2, 'ac', 'rg'],
  ['removing one of equal letters', 'r:a g:a b:a', 2, 2, 'aa', 'rb'],
  ['removing a selection', 'r:ab g:cd', 1, 3, 'ad', 'rg'],
  ['removing everything', 'r:ab g:cd', 0, 4, '', ''],
  ['pasting over a selection', 'r:ab g:cd r:ef', 1, 5, 'aXYZf', 'rbbbr'],
  ['pasting the same over a selection', 'r:ab g:cd', 0, 3, 'abcd', 'bbbg'],
  ['an input method replacing letters', 'r:红 b:ni g:后', 3, 3, '红你后', 'rbg'],
  ['an input method replacing as many', 'r:红 b:ni g:后', 3, 3, '红你好后', 'rbbg'],
  ['an input method replacing by more', 'r:红 b:n g:后', 2, 2, '红你好后', 'rbbg'],
  ['letters that were typed in another colour', 'r:红ni', 3, 3, '红你', 'rb'],
  ['a correction before the caret', 'r:helo g:x', 4, 4, 'hellox', 'rrbrrg'],
  ['undoing somewhere else', 'r:ab g:cd', 1, 1, 'abcXd', 'rrgbg'],
  ['one emoji for another', 'r:😀', 2, 2, '😃', 'bb'],
])('keeps the colours on their words: %s', (_, before, start, end, after, colors) => {
  expect(change(before, start, end, after)).toBe(colors);
});

it('gives words that come back by undoing the colours that they had, and leaves the others', () => {
  const removed = changeText(selectText(written('g:ab r:cd b:ef', 'b'), { start: 3, end: 5 }), 'abcf');
  const recolored = chooseColor(selectText(removed, { start: 0, end: 2 }), COLORS.r!);
  // Between "abcf" and "abcdef" the places 3 to 5 are new. They take red and blue from the
  // remembered text, while "ab" keeps the red chosen after the removal.
  const undone = changeText(recolored, 'abcdef', true);
  expect(colorsOf(undone)).toBe('rrrrbb');
  expect(colorsOf(changeText(undone, 'abcf', true))).toBe('rrrb');
  // The same text arriving without the undo flag counts as typing, so "d" becomes blue instead of
  // its former red.
  expect(colorsOf(changeText(selectText(removed, { start: 3, end: 3 }), 'abcdef'))).toBe('ggrbbb');
});

it('keeps its runs in order, joined, and inside the text', () => {
  const between = selectText(written('b:ab b:cd', 'b'), { start: 2, end: 2 });
  expect(changeText(between, 'abxcd').runs).toEqual([{ color: COLORS.b, start: 0, end: 5 }]);
  const gap = selectText(written('r:ab g:x r:cd'), { start: 2, end: 3 });
  // Removing the green "x" makes the red runs 0 to 2 and 2 to 4 touch, and they must become one.
  expect(changeText(gap, 'abcd').runs).toEqual([{ color: COLORS.r, start: 0, end: 4 }]);
});

it('gives a colour to the selection once, else to what comes next', () => {
  const selected = selectText(written('r:abcd'), { start: 1, end: 3 });
  const blue = chooseColor(selected, COLORS.b!);
  expect(colorsOf(blue)).toBe('rbbr');
  // The first choice used up the mark, so green applies only to later typing and the selected
  // letters stay blue.
  expect(colorsOf(chooseColor(blue, COLORS.g!))).toBe('rbbr');
  expect(colorsOf(changeText(selectText(blue, { start: 4, end: 4 }), 'abcde'))).toBe('rbbrb');
  expect(buildPreviewSegments(blue).map(({ text }) => text)).toEqual(['a', 'bc', 'd']);
});

// Once a text has runs, its uncoloured pieces are escaped too, but get no span. Without runs it
// goes out unchanged, unless it contains "<" or something like "&lt;"; then the whole text is
// escaped and wrapped in the current colour.
it.each([
  ['r:ab', '<span style="color: #FF2C2C">ab</span>'],
  ['-:前 r:1<2&"3" -:>\n', '前<span style="color: #FF2C2C">1&lt;2&amp;&quot;3&quot;</span>&gt;\n'],
  ['-:红波&蓝波', '红波&蓝波'],
  ['-:1<2,3>2', '<span style="color: #434343">1&lt;2,3&gt;2</span>'],
  ['-:写作&lt;', '<span style="color: #434343">写作&amp;lt;</span>'],
  ['', ''],
])('lets no typed character become markup: %s', (content, html) => {
  expect(encodeColoredContent(written(content))).toBe(html);
});
