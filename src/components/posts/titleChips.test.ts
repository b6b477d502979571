/*
 * Checks which texts titleChips makes of a post, and in which order.
 */
import { expect, test } from 'vitest';

import type { ForumPostRecord } from '@/lib/records';

import { titleChips } from './titleChips';

/**
 * At 40 units a character this is 800 wide, more than one line holds.
 */
const twenty = '一二三四五六七八九十一二三四五六七八九十';

// With 007, 670 - 3 × 21 - 30 leaves 577, room for 14 characters; without an issue 670 holds 16.
test.each<[string, ForumPostRecord, string[]]>([
  [
    'an issue takes room from every piece',
    { shortIssue: '7', title: twenty },
    ['007', twenty.slice(0, 14), '五六七八九十'],
  ],
  ['without one a line holds more', { title: twenty }, [twenty.slice(0, 16), '七八九十']],
  ['the second name of issue and title', { shortIssue: '', issue: '12345', postTitle: 'ab' }, ['12345', 'ab']],
  ['blanks go', { title: '红 波（一）' }, ['红波(一)']],
  ['numbers stay apart', { title: ' 六码 12  24 36 稳 ' }, ['六码12 24 36稳']],
  ['a blank title leaves the tags', { title: ' ', isSelected: 'y', isTop: 'n', predictFlag: 'y' }, ['参赛帖', '精']],
])('%s', (_, post, texts) => {
  expect(titleChips(post, 670).map(({ text }) => text)).toEqual(texts);
});
