import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { delayed, fakeServices } from '@/testing/fakeServices';

import { fetchIpData } from './identity';
import { BASE_URL_IPINFO } from './settings';
import { load, save } from './storage';

const services = fakeServices();
const asked = () => services.sent().length;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('asks once for all writes of a moment, and sends the last answer when the service hangs', async () => {
  await save('ipInfo', 'stored');
  const slow = delayed<object>();
  services.answer(`${BASE_URL_IPINFO}/`, slow.answer);
  const given: string[] = [];
  const write = () => void fetchIpData().then(text => given.push(text));

  write();
  await vi.advanceTimersByTimeAsync(2000);
  write();
  expect(given).toEqual([]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(given).toEqual(['stored', 'stored']);
  write();
  await vi.advanceTimersByTimeAsync(0);
  expect([given.length, asked()]).toEqual([3, 1]);

  slow.give({ ip: '1.2.3.4' });
  await vi.advanceTimersByTimeAsync(0);
  expect(atob((await load('ipInfo')) ?? '')).toBe('{"ip":"1.2.3.4"}');
});

it('tries a second time when the first was lost, but not when it took too long', async () => {
  services.answer(BASE_URL_IPINFO, { ip: '1.2.3.4' });
  expect(atob(await fetchIpData())).toBe('{"ip":"1.2.3.4"}');
  expect(asked()).toBe(2);

  vi.stubGlobal('fetch', (_: string, { signal }: { signal: AbortSignal }) => {
    calls++;
    return new Promise((_, reject) => signal.addEventListener('abort', () => reject(new Error('aborted'))));
  });
  let calls = 0;
  await save('ipInfo', '');
  const answer = fetchIpData();
  await vi.advanceTimersByTimeAsync(3000);
  expect(await answer).toBe('');
  await vi.advanceTimersByTimeAsync(12_000);
  expect(calls).toBe(1);
});
