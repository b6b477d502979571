import { afterEach, expect, it, vi } from 'vitest';

import { http } from './http';

afterEach(() => void vi.unstubAllGlobals());

const answer = (body: string | null, init?: ResponseInit) =>
  vi.stubGlobal('fetch', async () => new Response(body, init));

it.each([
  ['nothing, where something was announced', '', { headers: { 'Content-Length': '120' } }],
  ['nothing, of a packed answer', '', {}],
  ['the beginning of a list', '[{"issue":2026', {}],
])('takes a body that has broken off for a lost answer: %s', async (_, body, init) => {
  answer(body, init);
  await expect(http('http://one.test')).rejects.toMatchObject({ code: 'network' });
});

it('takes an empty answer and a bare text as they are', async () => {
  answer('', { headers: { 'Content-Length': '0' } });
  expect(await http('http://one.test')).toBe('');
  answer(null, { status: 204 });
  expect(await http('http://one.test')).toBe('');
  answer('ok');
  expect(await http('http://one.test')).toBe('ok');
});
