/*
 * Checks how answers are grouped and ordered and how their id paths are read, on records that
 * carry just an id, a time and a path.
 */
import { expect, test } from 'vitest';

import type { ForumCommentRecord } from '@/lib/records';

import { groupRepliesByThread, isDeeper, parsePostIdPath } from './replies';

const reply = (postId: string, time: string, postIdPath?: unknown): ForumCommentRecord => ({
  postId,
  postTime: `2026-12-20 ${time}`,
  postIdPath,
});
const order = (...replies: ForumCommentRecord[]) => groupRepliesByThread(replies).map(({ postId }) => postId);

test('answers stand below what they answer, and groups go by the time of their first one', () => {
  const [a, b] = [reply('A', '10:00'), reply('B', '11:00', null)];
  // The second id of a path names the group: C goes to A, D to B.
  const [toA, toB] = [reply('C', '12:00', '[x, A ,C]'), reply('D', '10:30', ['x', 'B', 'D'])];
  // B began at 11:00 and A at 10:00, so B's group leads although C, from 12:00, is the newest of
  // all.
  expect(order(a, b, toA, toB)).toEqual(['B', 'D', 'A', 'C']);
  // Without its first answer a group is as new as its newest one.
  expect(order(b, toA, reply('E', '10:10', ['x', 'A', 'E']))).toEqual(['C', 'E', 'B']);
});

test('paths come as lists and as texts', () => {
  expect([[7, 8], '[7,8]', ' [] ', 5].map(parsePostIdPath)).toEqual([['7', '8'], ['7', '8'], [], []]);
  expect(['[1,2]', '[1,2,3]'].map(path => isDeeper(reply('A', '10:00', path)))).toEqual([false, true]);
});
