/*
 * Checks the pure functions behind the letter list: grouping and ordering, text filtering, and the
 * arithmetic of row offsets. The grouped sections are built once and only read; the other tests
 * make their own data.
 */
import { expect, it } from 'vitest';

import { type LetterSection, letterSections } from '@/lib/records';

import { letterInView, letterRows } from './letterRows';
import { filterSections, generateLettersFromData, processNewspaperData } from './sections';

const paper = (newspaperName: string, latestIssue?: boolean) => ({ newspaperName, latestIssue });
/**
 * Joins each section's title and names into one string, so "Bbc" is section B with the papers b
 * and c.
 */
const inShort = (sections: LetterSection[]) =>
  sections.map(({ title, data }) => title + data.map(({ newspaperName }) => newspaperName).join(''));

/**
 * The groups arrive out of order and include an empty letter and a null, neither of which may
 * leave a section behind.
 */
const sections = processNewspaperData(
  letterSections([
    { V: [paper('v')] },
    { B: [paper('b'), paper('c', false)] },
    { A: [paper('a', true)] },
    { '?': [paper('x'), paper('y', false)] },
    { C: [] },
    null,
  ])!,
);

// The late c stands under both B and "#", while y appears only under "#" and x nowhere. V keeps
// its section after the fixed letters but gets no place in the alphabet.
it('lists newspapers by letter, and once more those that have not come out lately', () => {
  expect(inShort(sections)).toEqual(['Aa', 'Bbc', 'Vv', '#cy']);
  expect(generateLettersFromData(sections)).toEqual(['A', 'B', '#']);
  expect(letterSections({ success: true })).toEqual([]);
});

it('finds newspapers by any of their texts, spaces included', () => {
  const papers = [{ newspaperName: '白龙' }, { newspaperName: 'x', seriesName: 'Sign A' }, { content: 'a b' }];
  const found = (text: string) => filterSections([{ title: 'A', data: papers }], text).flatMap(({ data }) => data);
  expect(found('sign')).toEqual([papers[1]]);
  expect(found(' a')).toEqual([papers[1]]);
  expect(found(' ')).toEqual(papers);
  expect(filterSections([{ title: 'A', data: papers }], '无')).toEqual([]);
});

// With headers of 38 and items of 48, B starts at 38 + 2 × 48 = 134 and C at 134 + 38 + 5 × 48 =
// 412.
it('knows where each row stands, and which letter comes first into view', () => {
  const papers = (count: number) => Array.from({ length: count }, () => ({}));
  const rows = letterRows([
    { title: 'A', data: papers(2) },
    { title: 'B', data: papers(5) },
    { title: 'C', data: papers(1) },
  ]);
  expect(rows.find(({ letter }) => letter === 'C')?.offset).toBe(412);
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length);
  // The window is 200 high. A's header has its middle at 19, so it still counts at top 19 but not
  // at 20. At 160 B's middle (153) is above the window and C's (431) below its end at 360, hence
  // no letter.
  const views: [top: number, letter?: string][] = [
    [0, 'A'],
    [19, 'A'],
    [20, 'B'],
    [160, undefined],
    [300, 'C'],
  ];
  for (const [top, letter] of views) expect(letterInView(rows, top, 200)).toBe(letter);
});
