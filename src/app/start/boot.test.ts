import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { ApiRouteManager } from '@/services/ApiRouteManager';
import { getCurrentBaseUrl, WEB_DOMAIN } from '@/services/settings';
import { save } from '@/services/storage';
import { LotteryStore, UserStore } from '@/stores';
import { fakeServices } from '@/testing/fakeServices';

import { initializeApp, lookAhead } from './boot';

vi.mock('@/platform/network', () => ({ onNetworkBack: () => ({ remove: () => {} }) }));

const services = fakeServices();
beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2026, 11, 22, 4) }));
afterEach(() => {
  LotteryStore.dispose();
  vi.useRealTimers();
});

it('opens with what there is, looks only for what is missing, and stays on the host that works', async () => {
  services.answer('/com.veltrarnappclient.orvia', { manageSiteId: 88, websiteId: 'w', domain: 'https://d' });
  services.answer('/88/api/list', { biz: ['http://one.test', 'http://two.test'], msecret: [] });
  services.answer('/domainList/d', { 0: { type: 'p', url: 'd' } });
  services.answer('/88/wm/website/w', {});
  services.answer(`/wm/domain/${encodeURIComponent(WEB_DOMAIN)}`, { onlineServiceCode: 'chat' });
  services.answer('/88/lottery/detail', { data: [null, { forumList: [{ forumId: 7 }] }] });
  services.answer('/client/cid', { success: true, data: { cid: 'c' } });
  services.answer('/client/register-cid', { success: true });
  services.answer('http://two.test/biz-client/tk-check', 'ok');
  await save('accessToken', 'token');
  const startHome = vi.fn();
  lookAhead();
  await vi.advanceTimersByTimeAsync(0);
  initializeApp(startHome);
  await vi.advanceTimersByTimeAsync(0);
  expect(startHome).toHaveBeenCalledOnce();
  // What the first look has missed is not asked for again at once.
  expect(services.sent('/gameType/list/88')).toHaveLength(1);
  expect(ApiRouteManager.getInstance().getBizUrl()).toBe('http://two.test/biz-client');

  const askedWithin = async (time: number) => {
    const before = services.sent().length;
    await vi.advanceTimersByTimeAsync(time);
    const asked = services.sent().slice(before);
    return new Set(asked.map(({ url }) => url.split('/').at(-1)));
  };
  const missing = new Set(['88', 'self', 'tk-check']);
  expect(await askedWithin(5000)).toEqual(missing);
  expect(await askedWithin(9000)).toEqual(new Set());
  expect(await askedWithin(1000)).toEqual(missing);

  services.answer('/gameType/list/88', { data: [{ gameType: 1, gameTypeCode: 'a6' }] });
  services.succeed('http://two.test/biz-client/biz/user/self', { userId: '1' });
  await vi.advanceTimersByTimeAsync(20_000);
  expect([LotteryStore.choseLotteryType, UserStore.isLogin]).toEqual(['a6', true]);
  expect(getCurrentBaseUrl()).toBe('http://two.test/biz-client');
  expect(await askedWithin(600_000)).toEqual(new Set());
  expect(startHome).toHaveBeenCalledOnce();
});
