import type { LetterSection, NewspaperListItem } from '@/lib/records';

/** In points: rows of a known height can be jumped to without being drawn. */
export const HEADER_HEIGHT = 38;
export const ITEM_HEIGHT = 48;

/** A letter, or a newspaper under it, and how far below the list's top it stands. */
export type LetterListRow = { id: string; letter: string; item?: NewspaperListItem; offset: number };

export const heightOf = ({ item }: LetterListRow) => (item ? ITEM_HEIGHT : HEADER_HEIGHT);

export function letterRows(sections: LetterSection[]) {
  const rows: LetterListRow[] = [];
  let offset = 0;
  const add = (row: Omit<LetterListRow, 'offset'>) => {
    rows.push({ ...row, offset });
    offset += heightOf(rows.at(-1)!);
  };
  for (const { title: letter, data } of sections) {
    add({ id: `header-${letter}`, letter });
    data.forEach((item, place) => {
      add({ id: `item-${letter}-${place}-${item.newspaperCode || item.id || place}`, letter, item });
    });
  }
  return rows;
}

/** The first letter of which at least half shows in a window of the list. */
export const letterInView = (rows: LetterListRow[], top: number, height: number) =>
  rows.find(({ item, offset }) => {
    const middle = offset + HEADER_HEIGHT / 2;
    return !item && middle >= top && middle <= top + height;
  })?.letter;
