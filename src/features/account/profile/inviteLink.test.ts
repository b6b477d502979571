/*
 * Checks how an invitation link is built from a domain and a code.
 */
import { expect, it } from 'vitest';

import { inviteLink } from './inviteLink';

// The third domain begins with the letters http but has no scheme, so one is still put before it.
it.each([
  ['xh66.example', 'http://xh66.example?inviter=88001'],
  ['https://xh66.example/', 'https://xh66.example/?inviter=88001'],
  ['httpbin.example', 'http://httpbin.example?inviter=88001'],
  ['', ''],
])('invites to %j by %j', (domain, link) => expect(inviteLink(domain, '88001')).toBe(link));
