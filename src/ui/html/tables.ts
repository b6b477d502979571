import type { Element, Node } from '@native-html/render';

/** In letters. Longer texts are broken into lines. */
const WIDEST = 8;
/** In points, at each side of a cell's words. */
export const CELL_PADDING = 6;

/** What a table brings along from the larger page that it was copied from. */
const SIZES = /(^|;)\s*((min-|max-)?(width|height)|(margin|padding)[a-z-]*)\s*:[^;]*/gi;

/**
 * Gives each column of a table the width that its words need, all in points. A table that is narrower than its room fills
 * it; a wider one is for scrolling.
 */
export function layTable(table: Element, room: number, fontSize: number) {
  const rows = table.children.flatMap(part => (isOneOf(part, 'tr') ? part : partsOf(part, 'tr')));
  const cells = rows.flatMap(placeCells());
  const letters: number[] = [];
  for (const { element, column, span } of cells) {
    const wanted = span > 1 ? 0 : Math.min(lettersOf(element), WIDEST);
    for (let place = column; place < column + span; place++) letters[place] = Math.max(letters[place] ?? 0, wanted);
  }
  const widths = letters.map(count => Math.ceil(count * fontSize) + 2 * CELL_PADDING + 2);
  const stretch = Math.max(1, room / sum(widths));
  const widthOf = (from: number, to: number) => sum(widths.slice(from, to).map(width => Math.floor(width * stretch)));

  for (const { element, column, span, begin } of cells) {
    style(element, `width: ${widthOf(column, column + span)}px; margin-left: ${widthOf(begin, column)}px`);
  }
  for (const row of rows) {
    row.children = partsOf(row, 'td', 'th');
    style(row);
  }
  table.children = rows;
  style(table, 'margin-top: 4px; margin-bottom: 4px');
}

/** Finds the columns of the cells row by row: one that reaches down from above pushes those below it to the right. */
function placeCells() {
  const reach: number[] = [];
  return (row: Element) => {
    let column = 0;
    const cells = partsOf(row, 'td', 'th').map(element => {
      const begin = column;
      while (reach[column]) column++;
      const cell = { element, begin, column, span: countOf(element, 'colspan') };
      column += cell.span;
      return cell;
    });
    reach.forEach((count, place) => (reach[place] = Math.max(0, count - 1)));
    for (const { element, column: first, span } of cells) {
      for (let place = first; place < first + span; place++) reach[place] = countOf(element, 'rowspan') - 1;
    }
    return cells;
  };
}

const isOneOf = (node: Node, ...names: string[]): node is Element =>
  'name' in node && names.includes(String(node.name));
const partsOf = (node: Node, ...names: string[]) =>
  'children' in node ? (node.children as Node[]).filter(part => isOneOf(part, ...names)) : [];

const countOf = ({ attribs }: Element, name: 'colspan' | 'rowspan') =>
  Math.min(Math.max(1, parseInt(attribs[name] ?? '', 10) || 1), 50);

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

function style({ attribs }: Element, ours = '') {
  const ground = attribs.bgcolor ? `background-color: ${attribs.bgcolor};` : '';
  attribs.style = `${ground}${(attribs.style ?? '').replace(SIZES, '')};${ours}`;
}

const textOf = (node: Node): string => {
  if ('data' in node) return String(node.data);
  const text = 'children' in node ? (node.children as Node[]).map(textOf).join('') : '';
  return isOneOf(node, 'br', 'div', 'li') ? `${text}\n` : text;
};

/** How many Chinese letters stand in the longest line of a cell, or as many as others take. */
const lettersOf = (cell: Element) =>
  Math.max(
    ...textOf(cell)
      .split('\n')
      .map(line => sum([...line.trim()].map(letter => (letter < '\u0250' ? 0.6 : 1)))),
  );
