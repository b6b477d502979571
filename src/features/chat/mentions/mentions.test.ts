/*
 * Checks how mentions are found in a text, completed while typing and read from a message. Ids are
 * joined with commas, so the expectations cover their order too.
 */
import { expect, it } from 'vitest';

import { getAtUsers, getMentionContext, parseAtUserIds, withMention } from './mentions';

const person = (userId: string, nickname: string) => ({ userId, nickname });

it('finds those whose whole name follows an "@"', () => {
  const people = [person('7', 'Ann'), person('8', 'Ann'), person('9', 'Bob'), person('1', 'me'), person('2', '')];
  const found = (text: string) => getAtUsers(text, people, '1').join();
  expect(found('hi @Bob and @Ann @Bob')).toBe('9,7,8');
  expect(['@Ann,', '@ann', '@me', 'Ann', '@ Ann'].map(found).join('')).toBe('');
  expect(found('@Ann@Bob')).toBe('7,8,9');
});

it('knows the mention that is being typed, and completes it', () => {
  expect(['hi @', 'hi @bo', 'hi @bo x', 'a@b', 'hi'].map(text => getMentionContext(text)?.query)).toEqual([
    '',
    'bo',
    undefined,
    'b',
    undefined,
  ]);
  expect([withMention('hello @bo', 'Ann'), withMention('hi', '@@Ann')]).toEqual(['hello @Ann ', 'hi@Ann ']);
});

it('reads the mentioned ids in all their forms', () => {
  const read = (held: object) => parseAtUserIds({ code: 3011, ...held }).join();
  expect(read({ atUserIds: [7, '8', ''] })).toBe('7,8');
  // Blanks divide the ids when they come as one string, and it makes no difference how many stand
  // between them.
  expect(read({ body: { atUserIds: ' 7  8 ' } })).toBe('7,8');
  expect(read({ atUserId: 7 })).toBe('7');
  expect(read({ atUserIds: '', atUserId: 7 })).toBe('');
});
