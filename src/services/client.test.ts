import { beforeEach, describe, expect, it, vi } from 'vitest';

import { pause } from '@/lib/times';
import { fakeServices } from '@/testing/fakeServices';

import { ApiRouteManager } from './ApiRouteManager';
import { apiConfig } from './apiTable';
import { connectSession, request } from './client';
import { RequestError } from './http';
import { getCurrentBaseUrl, setDynamicBaseUrl } from './settings';
import { save } from './storage';

const services = fakeServices();
const one = 'http://one.test/biz-client';
const two = 'http://two.test/biz-client';

beforeEach(() => {
  ApiRouteManager.getInstance().setRouteData({ biz: ['http://one.test', 'http://two.test/'], msecret: [] });
  setDynamicBaseUrl(one);
});

describe('a business call', () => {
  it('moves to the host that answers, once, after a lost or a refused one', async () => {
    services.answer(`${two}/tk-check`, 'ok');
    services.succeed(`${two}/biz/user/self`, { userId: '1' });
    expect(await request('useinfoAction')).toMatchObject({ data: { userId: '1' } });
    expect(getCurrentBaseUrl()).toBe(two);

    setDynamicBaseUrl(one);
    services.refuse(`${one}/biz/user/self`, '1');
    expect(await request('useinfoAction')).toMatchObject({ success: true });
    expect(services.sent('/biz/user/self')).toHaveLength(4);
  });

  it('that must not happen twice is sent once, lost or refused, but the next call goes elsewhere', async () => {
    services.answer(`${two}/tk-check`, 'ok');
    await expect(request('buyPurchasesRequest', { id: '7' })).rejects.toMatchObject({ code: 'network' });
    expect(services.sent('/biz/predict/buy').map(({ url }) => url)).toEqual([`${one}/biz/predict/buy`]);
    expect(apiConfig.buyPurchasesRequest.url).toBe(`${two}/biz/predict/buy`);

    for (const call of ['withdrawalPlatDo', 'sendUserExchangeStar', 'withdrawalPlatBind'] as const) {
      setDynamicBaseUrl(one);
      await expect(request(call)).rejects.toMatchObject({ code: 'network' });
      setDynamicBaseUrl(one);
      // Blank words are none.
      services.refuse(apiConfig[call].url, '1', ' ');
      expect(await request(call)).toMatchObject({ success: false, errMessage: undefined });
      expect(services.sent(apiConfig[call].url.slice(one.length))).toHaveLength(2);
    }
  });

  it('does not count as refused when its answer can’t be read', async () => {
    services.answer(`${two}/tk-check`, 'ok');
    services.succeed(`${two}/biz/user/self`, { userId: '1' });
    for (const answer of ['', '<h1>Welcome to the hotel</h1>', '{"success":tr', [], { code: 502 }]) {
      setDynamicBaseUrl(one);
      services.answer('/biz/user/updatePwd', answer);
      await expect(request('updatePwd', {})).rejects.toMatchObject({ code: 'network' });
      services.answer(`${one}/biz/user/self`, answer);
      setDynamicBaseUrl(one);
      expect(await request('useinfoAction')).toMatchObject({ data: { userId: '1' } });
    }
    expect(services.sent('/biz/user/updatePwd')).toHaveLength(5);
  });

  describe('to a host that stays silent', () => {
    const silence = new Promise(() => {});
    beforeEach(() => {
      vi.useFakeTimers();
      services.answer(`${two}/tk-check`, 'ok');
      services.answer(`${one}/biz/user/self`, () => silence);
      return () => void vi.useRealTimers();
    });

    it('is asked of the fastest one, too, after four seconds, and the first answer counts', async () => {
      services.succeed(`${two}/biz/user/self`, { userId: '2' });
      const answer = request('useinfoAction');
      await vi.advanceTimersByTimeAsync(3900);
      expect(services.sent('/biz/user/self')).toHaveLength(1);
      await vi.advanceTimersByTimeAsync(100);
      expect(await answer).toMatchObject({ data: { userId: '2' } });
      expect(getCurrentBaseUrl()).toBe(two);

      // The host that is slow still wins when the other one never answers.
      setDynamicBaseUrl(one);
      services.answer(`${one}/biz/user/self`, () => pause(6000).then(() => ({ success: true, data: { userId: '1' } })));
      services.answer(`${two}/biz/user/self`, () => silence);
      const late = request('useinfoAction');
      await vi.advanceTimersByTimeAsync(6000);
      expect(await late).toMatchObject({ data: { userId: '1' } });
    });

    it('is sent to nobody else meanwhile when it changes something', async () => {
      for (const call of ['mobileLoginPassword', 'buyPurchasesRequest'] as const) {
        services.answer(apiConfig[call].url, () => silence);
        void request(call, {});
        await vi.advanceTimersByTimeAsync(20_000);
        expect(services.sent(apiConfig[call].url.slice(one.length))).toHaveLength(1);
      }
    });
  });

  it('shares its probe with those that fail at the same time', async () => {
    services.answer(`${two}/tk-check`, 'ok');
    services.answer('/biz/like/myLikeIssues', async ({ body }: { body: { wait?: number } }) => {
      await pause(body.wait ?? 0);
      return { success: false };
    });
    await Promise.all([0, 5, 30].map(wait => request('myLikeIssuesRequest', { wait })));
    expect(services.sent('/tk-check')).toHaveLength(2);

    await request('myLikeIssuesRequest');
    expect(services.sent('/tk-check')).toHaveLength(4);
  });

  it('fails with the status alone: no probe, and nothing of the request in the error', async () => {
    await save('accessToken', 'secret-token');
    services.answer('/biz/user/self', { status: 500 });
    const error: unknown = await request('useinfoAction').catch(reason => reason);
    expect(error).toBeInstanceOf(RequestError);
    expect(JSON.stringify({ ...(error as object) })).not.toContain('secret-token');
    expect(services.sent('/tk-check')).toEqual([]);
  });
});

it('ends the session on a session code, unless the answer belongs to an earlier session', async () => {
  const end = vi.fn();
  connectSession({ isLogin: () => true, anonymousToken: () => '', end });
  await save('accessToken', 'old');
  services.answer(`${one}/biz/user/self`, async () => {
    await save('accessToken', 'new');
    return { success: false, errCode: 10033 };
  });
  await request('useinfoAction');
  expect(end).not.toHaveBeenCalled();

  await request('useinfoAction');
  expect(end).toHaveBeenCalled();
});
