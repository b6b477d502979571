/*
 * Feeds mayOpenAddress addresses of both kinds and expects no exceptions, so a failure lists the
 * very addresses that were judged wrongly.
 */
import { expect, it } from 'vitest';

import { mayOpenAddress } from './addresses';

it('opens pages and other apps, but neither code nor files', () => {
  // Only the scheme at the start counts, so "javascript:" inside a query does no harm.
  const opened = [
    'https://site.example/a?next=javascript:1#data:',
    ' HTTP://site.example',
    'https://彩.example/',
    'tg://resolve?domain=channel',
    'mailto:help@site.example',
    'tel:+8613800138000',
    'weixin://dl/chat',
  ];
  // Addresses without a scheme are refused as well: a leading control character or a slash before
  // the colon keeps the pattern from matching.
  const refused = [
    'javascript:alert(1)',
    ' JavaScript:alert(1)',
    'java\tscript:alert(1)',
    'java\r\nscript\n:alert(1)',
    '\u0001javascript:alert(1)',
    'data:text/html,<script>alert(1)</script>',
    'file:///data/data/app/databases/store',
    'fi\nle:///etc/hosts',
    'content://com.android.contacts/contacts',
    'intent://scan/#Intent;scheme=app;end',
    'blob:https://site.example/1',
    'site.example/javascript:alert(1)',
    '//site.example',
    ' ',
    undefined,
  ];
  expect(opened.filter(address => !mayOpenAddress(address))).toEqual([]);
  expect(refused.filter(mayOpenAddress)).toEqual([]);
});
