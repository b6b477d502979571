/*
 * Checks the gallery's pure helpers: the order and search of rows, where pictures are found, and
 * how counts are written.
 */
import { expect, it } from 'vitest';

import type { ForumPostRecord } from '@/lib/records';

import { formatCount } from './formatCount';
import { galleryRows, picturesOf, titled } from './galleryRows';

it('shows the newest posts first, and last those without a time', () => {
  const posts: ForumPostRecord[] = [
    { postId: 'old', postTime: '2025-03-01 12:00:00', title: 'Hello 春天' },
    { postId: 'odd', postTime: '昨天' },
    { postId: 'new', postTime: '2025-03-02 08:00:00', attachments: [{ url: 'a.jpg', fileType: 'p' }] },
    { postId: 'twin', postTime: '2025-03-01 12:00:00' },
  ];
  // "twin" has the same time as "old" and stays behind it because sorting is stable. "odd" has an
  // unreadable time, which counts as 0.
  const rows = galleryRows(posts, '清新');
  expect(rows.map(({ id }) => id)).toEqual(['new', 'old', 'twin', 'odd']);
  expect(rows[0]).toMatchObject({ imgPath: 'a.jpg', categoryName: '清新' });
  expect(titled(rows, ' HELLO ').map(({ id }) => id)).toEqual(['old']);
  expect(titled(rows, ' ')).toBe(rows);
});

// Attachments win if one has a url; otherwise img is read, and entries without a path are dropped.
it.each<[pictures: string[], post: unknown]>([
  [['a.jpg', 'b.jpg'], { attachments: [{ url: 'a.jpg' }, {}, { url: 'b.jpg' }], img: ['c.jpg'] }],
  [['c.jpg', 'd.jpg'], { attachments: [{ url: '' }], img: ['c.jpg', { url: 'd.jpg' }, null, {}] }],
  [[], { attachments: [{}] }],
])('finds the pictures %j', (pictures, post) => {
  expect(picturesOf(post as ForumPostRecord)).toEqual(pictures);
});

// 9999 and 10000 stand on either side of the limit for shortening.
it('writes counts', () => {
  expect([0, 9999, 10_000, 12_345].map(formatCount)).toEqual(['0', '9999', '1.0W', '1.2W']);
});
