import { expect, it, vi } from 'vitest';

import { save } from '@/services/storage';
import { LotteryStore, UserStore } from '@/stores';
import { fakeServices } from '@/testing/fakeServices';

import { initializeApp } from './boot';

const { waiting } = vi.hoisted(() => ({ waiting: new Set<() => void>() }));
vi.mock('@/platform/network', () => ({
  onNetworkBack: (action: () => void) => {
    waiting.add(action);
    return { remove: () => waiting.delete(action) };
  },
}));

const services = fakeServices();

it('a member who starts without a network is signed in as soon as there is one', async () => {
  vi.useFakeTimers();
  await save('accessToken', 'token');
  await save('DomainSimple', JSON.stringify({ success: true, data: { manageSiteId: '88' } }));
  initializeApp(() => {});
  await vi.advanceTimersByTimeAsync(100_000);
  services.answer('/88/api/list', { biz: ['http://one.test'], msecret: [] });
  services.succeed('/biz/user/self', { userId: '1' });
  for (const tell of [...waiting]) tell();
  await vi.advanceTimersByTimeAsync(100);
  expect(UserStore.isLogin).toBe(true);
  LotteryStore.dispose();
  vi.useRealTimers();
});
