import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { addEventListener } from '@/lib/events';
import { DomainSimpleStore } from '@/stores';
import { fakeServices } from '@/testing/fakeServices';

import { checkAppUpdate } from './checkAppUpdate';

vi.mock(import('@/platform/device'), async original => ({ ...(await original()), appVersion: '1.2.9' }));

const PARAMETER = '/88/wm/dict/params/app_update/android';
const services = fakeServices();
const announced = vi.fn();
addEventListener('showAppUpdate', announced);

beforeEach(() => {
  vi.useFakeTimers();
  announced.mockClear();
  DomainSimpleStore.setData({ manageSiteId: '88' });
});
afterEach(() => vi.useRealTimers());

it('announces a newer version that can be had', async () => {
  const remark = 'https://site/app.apk';
  const cases: [parameter: object | string, versionName?: string][] = [
    [{ value: '1.2.10@force', remark }, '1.2.10'],
    [{ value: '2', remark }, '2'],
    [{ value: '1.2.9@x', remark }],
    [{ value: '1.2.8', remark }],
    [{ value: '@1.3.0', remark }],
    [{ value: '1.3.0', remark: '' }],
    [{ remark }],
    ['<h1>Welcome to the hotel</h1>'],
  ];
  for (const [parameter, versionName] of cases) {
    announced.mockClear();
    services.answer(PARAMETER, parameter);
    await checkAppUpdate();
    const calls = versionName ? [[{ versionName, apkUrl: `${remark}?value=${versionName}` }]] : [];
    expect(announced.mock.calls, JSON.stringify(parameter)).toEqual(calls);
  }
});

it('waits five seconds for the site id', async () => {
  services.answer(PARAMETER, { value: '1.3.0', remark: 'https://site/app.apk' });
  DomainSimpleStore.setData({ manageSiteId: ' ' });
  await checkAppUpdate();
  await vi.advanceTimersByTimeAsync(4500);
  DomainSimpleStore.setData({ manageSiteId: '88' });
  await vi.advanceTimersByTimeAsync(1000);
  expect(announced).toHaveBeenCalledOnce();

  DomainSimpleStore.setData({ manageSiteId: '' });
  await checkAppUpdate();
  await vi.advanceTimersByTimeAsync(6000);
  DomainSimpleStore.setData({ manageSiteId: '88' });
  await vi.advanceTimersByTimeAsync(6000);
  expect(services.sent()).toHaveLength(1);
});
