/*
 * Checks both invitation links for domains with and without a scheme, and that a missing domain or
 * code gives an empty text.
 */
import { expect, it } from 'vitest';

import { inviteLink, inviteLoginLink } from './inviteLinks';

// "httpbin.example" starts with "http" but lacks "://", so it still needs a scheme in front.
it.each([
  ['xh66.example', 'http://xh66.example?inviter=88001', 'https://xh66.example/login?inviter=88001'],
  ['https://xh66.example', 'https://xh66.example?inviter=88001', 'https://xh66.example/login?inviter=88001'],
  ['httpbin.example', 'http://httpbin.example?inviter=88001', 'https://httpbin.example/login?inviter=88001'],
  ['', '', ''],
])('invites to %j by %j and %j', (domain, link, loginLink) => {
  expect(inviteLink(domain, '88001')).toBe(link);
  expect(inviteLoginLink(domain, '88001')).toBe(loginLink);
});

it('invites nobody without a code', () => {
  expect(inviteLink('xh66.example', '')).toBe('');
  expect(inviteLoginLink('xh66.example', '')).toBe('');
});
