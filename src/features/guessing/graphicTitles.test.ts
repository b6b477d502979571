/*
 * Checks how titles of graphic solutions are worded and how they are cut into chips for a given
 * width.
 */
import { expect, it } from 'vitest';

import { graphicTitleChips, prepareGraphicTitleViewProps, selectArticleTitle } from './graphicTitles';

it('names a solution after its newspaper issue', () => {
  // Seven digits lose the year and keep 087, eight keep 1224, and a lone 7 is padded; without an
  // issue the prefix drops out.
  const titles = [{ issue: '7' }, { issue: '2025087' }, { issue: '20251224' }, {}].map(issue =>
    selectArticleTitle({ issueDTO: { ...issue, newspaperName: '彩虹' } }),
  );
  expect([...titles, selectArticleTitle({})]).toEqual([
    '第007期彩虹图解',
    '第087期彩虹图解',
    '第1224期彩虹图解',
    '彩虹图解',
    '',
  ]);
});

it('breaks a title by the width of its characters, never inside one', () => {
  const chips = (record: Parameters<typeof prepareGraphicTitleViewProps>[0], width = 710) =>
    graphicTitleChips(prepareGraphicTitleViewProps(record), width).map(({ text }) => text);
  const issueDTO = { newspaperName: '彩虹心水' };
  expect(chips({ postIssue: '2025123', issueDTO, isSelected: 'y', isTop: 'y' })).toEqual([
    '第2025123期',
    '第2025123期 彩虹心水',
    '图解',
    '顶',
    '精',
  ]);
  // Each emoji is two code units, so cutting by string index could split it. Here name wins over
  // newspaperName.
  expect(chips({ issueDTO: { ...issueDTO, name: '红😀😀绿' } }, 120)).toEqual(['红😀😀', '绿图解']);
});
