/*
 * Checks the rules for invitation codes, passwords and nicknames at the edges of their allowed
 * lengths.
 */
import { expect, test } from 'vitest';

import { inviteCodeOf, isNickname, isPassword } from './rules';

test('an invitation code is cleaned, and never cut off', () => {
  expect(inviteCodeOf('邀请码 88 001', '')).toBe('88001');
  // Eleven digits are one more than the limit of ten, so the earlier text stays.
  expect(inviteCodeOf('88001123456', '88001')).toBe('88001');
});

test('passwords and nicknames', () => {
  // Five characters are too few and seventeen too many; the hyphen alone spoils the third.
  expect(['abc12', 'abc123', 'abc-123', 'a'.repeat(17)].map(isPassword)).toEqual([false, true, false, false]);
  expect(['星', '星河', 'a/b', '星'.repeat(24), '星'.repeat(25)].map(isNickname)).toEqual([
    false,
    true,
    false,
    true,
    false,
  ]);
});
