import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { ApiRouteManager } from './ApiRouteManager';
import { apiConfig } from './apiTable';
import { connectSession, request } from './client';
import { RequestError } from './http';
import { getCurrentBaseUrl, setDynamicBaseUrl } from './settings';
import { save } from './storage';

const kept = vi.hoisted(() => new Map<string, string>());
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (key: string) => kept.get(key) ?? null,
    setItem: async (key: string, value: string) => void kept.set(key, value),
    removeItem: async (key: string) => void kept.delete(key),
  },
}));

type Answer = { status?: number; body?: unknown } | 'lost';

/** Answers by host and path; what no rule covers is lost. */
const answers = new Map<string, Answer>();
let whileAway = () => {};
const sent: { url: string; headers: Record<string, string> }[] = [];

beforeEach(() => {
  answers.clear();
  sent.length = 0;
  kept.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', async (url: string, { headers }: { headers: Record<string, string> }) => {
    sent.push({ url, headers });
    whileAway();
    const answer = answers.get(url) ?? 'lost';
    if (answer === 'lost') throw new TypeError('failed');
    return { status: answer.status ?? 200, text: async () => JSON.stringify(answer.body ?? {}) };
  });
  ApiRouteManager.getInstance().setRouteData({ biz: ['http://one.test', 'http://two.test/'], msecret: [] });
  setDynamicBaseUrl('http://one.test/biz-client');
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const twoAnswers = () => answers.set('http://two.test/biz-client/tk-check', { body: 'ok' });
const asked = (path: string) => sent.map(({ url }) => url).filter(url => url.endsWith(path));

describe('a business call', () => {
  it('moves to the host that answers, once, after a lost or a refused one', async () => {
    twoAnswers();
    answers.set('http://two.test/biz-client/biz/user/self', { body: { success: true, data: { userId: '1' } } });
    expect(await request('useinfoAction')).toMatchObject({ data: { userId: '1' } });
    expect(getCurrentBaseUrl()).toBe('http://two.test/biz-client');

    setDynamicBaseUrl('http://one.test/biz-client');
    answers.set('http://one.test/biz-client/biz/user/self', { body: { success: false, errMessage: 'no' } });
    expect(await request('useinfoAction')).toMatchObject({ success: true });
    expect(asked('/biz/user/self')).toHaveLength(4);
  });

  it('that must not happen twice is not sent again when its answer is lost, but the next call goes elsewhere', async () => {
    twoAnswers();
    await expect(request('buyPurchasesRequest', { id: '7' })).rejects.toMatchObject({ code: 'network' });
    expect(asked('/biz/predict/buy')).toEqual(['http://one.test/biz-client/biz/predict/buy']);
    expect(apiConfig.buyPurchasesRequest.url).toBe('http://two.test/biz-client/biz/predict/buy');
  });

  it('fails with the status alone: no probe, and nothing of the request in the error', async () => {
    await save('accessToken', 'secret-token');
    answers.set('http://one.test/biz-client/biz/user/self', { status: 500 });
    const error: unknown = await request('useinfoAction').catch(reason => reason);
    expect(error).toBeInstanceOf(RequestError);
    expect(JSON.stringify({ ...(error as object) })).not.toContain('secret-token');
    expect(asked('/tk-check')).toEqual([]);
  });
});

it('ends the session on a session code, unless the answer belongs to an earlier session', async () => {
  const end = vi.fn();
  connectSession({ isLogin: () => true, anonymousToken: () => '', end });
  await save('accessToken', 'old');
  answers.set('http://one.test/biz-client/biz/user/self', { body: { success: false, errCode: 10033 } });

  whileAway = () => kept.set('accessToken', 'new');
  await request('useinfoAction');
  expect(end).not.toHaveBeenCalled();

  await request('useinfoAction');
  expect(end).toHaveBeenCalled();
});
