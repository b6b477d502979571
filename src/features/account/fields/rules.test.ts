/*
 * Checks the rules that clean and judge what is typed into the account forms. Each phone case runs
 * `mobileOf` first and passes its result to `isWholePhone`, so a row covers the cleaned number and
 * the verdict on it.
 */
import { expect, test } from 'vitest';

import { formatPhone } from './phoneTexts';
import { inviteCodeOf, isNickname, isPassword, isWholePhone, mobileOf } from './rules';

test.each([
  // country, number before, text of the field, number after, whole?
  ['86', '', '138 0013 8000', '13800138000', true],
  ['86', '', '+86 138-0013-8000', '13800138000', true],
  ['86', '13800138000', '138001380001', '13800138000', true],
  ['852', '', '123456789', '12345678', true],
  ['65', '', '81234567', '81234567', true],
  // Typed for another country: it shrinks digit by digit, and is wrong until it fits.
  ['852', '13800138000', '1380013800', '1380013800', false],
  ['999', '', '12345678', '12345678', false],
])('+%s: "%s" edited to "%s" gives %s', (countryCode, before, text, after, whole) => {
  // The number before the edit raises the limit: for 852 after eleven digits it is max(8, 11) =
  // 11, so ten digits survive and are not whole. With nothing before, 123456789 is cut to eight.
  const mobile = mobileOf(text, { countryCode, mobile: before });
  expect(mobile).toBe(after);
  expect(isWholePhone({ countryCode, mobile })).toBe(whole);
});

test('a phone number is read in groups', () => {
  expect(formatPhone(' 1380 0138 0009 ')).toBe('138 0013 8000');
  expect(formatPhone('1380')).toBe('138 0');
  expect(formatPhone(undefined)).toBe('');
});

test('an invitation code is cleaned, and never cut off', () => {
  expect(inviteCodeOf('邀请码 88 001', '')).toBe('88001');
  // Eleven digits exceed the limit of ten, so the value before the edit comes back.
  expect(inviteCodeOf('88001123456', '88001')).toBe('88001');
});

test('passwords and nicknames', () => {
  // Five characters are too few and seventeen too many; "abc-123" has a fitting length but fails
  // on its hyphen.
  expect(['abc12', 'abc123', 'abc-123', 'a'.repeat(17)].map(isPassword)).toEqual([false, true, false, false]);
  expect(['星', '星河', 'a/b', '星'.repeat(24), '星'.repeat(25)].map(isNickname)).toEqual([
    false,
    true,
    false,
    true,
    false,
  ]);
});
