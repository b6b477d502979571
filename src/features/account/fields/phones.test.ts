import { expect, test } from 'vitest';

import { formatPhone, isWholePhone, mobileOf } from './phones';

test.each([
  // country, number before, text of the field, number after, whole?
  ['86', '', '138 0013 8000', '13800138000', true],
  ['86', '', '+86 138-0013-8000', '13800138000', true],
  ['86', '', '8613800138000', '13800138000', true],
  ['86', '', '0086 13800138000', '13800138000', true],
  ['86', '', '013800138000', '13800138000', true],
  ['86', '13800138000', '138001380001', '13800138000', true],
  ['44', '', '+44 (0)7911 123456', '7911123456', true],
  ['852', '', '123456789', '12345678', true],
  ['65', '', '81234567', '81234567', true],
  // It may begin like the calling code.
  ['65', '', '65123456', '65123456', true],
  // Typed for another country: it shrinks digit by digit, and is wrong until it fits.
  ['852', '13800138000', '1380013800', '1380013800', false],
  ['999', '', '12345678', '12345678', false],
])('+%s: "%s" edited to "%s" gives %s', (countryCode, before, text, after, whole) => {
  const mobile = mobileOf(text, { countryCode, mobile: before });
  expect(mobile).toBe(after);
  expect(isWholePhone({ countryCode, mobile })).toBe(whole);
});

test.each([
  ['86', '8613800138000', '13800138000'],
  ['86', '008613800138000', '13800138000'],
  ['84', '0912345678', '912345678'],
])('+%s: %s, typed digit by digit, loses nothing at its end', (countryCode, typed, whole) => {
  let mobile = '';
  for (const digit of typed) mobile = mobileOf(mobile + digit, { countryCode, mobile });
  expect(mobile).toBe(whole);
});

test('a phone number is read in groups', () => {
  expect(formatPhone(' 1380 0138 0009 ')).toBe('138 0013 8000');
  expect(formatPhone('1380')).toBe('138 0');
  expect(formatPhone(undefined)).toBe('');
});
