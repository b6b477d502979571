import { afterEach, beforeEach, vi } from 'vitest';

import deviceStorage from './deviceStorage';

type Sent = { url: string; headers: Record<string, string>; body: Record<string, unknown> };
type Answer = object | string | { status: number } | ((request: Sent) => unknown);

/**
 * Services that answer what a test says, by the end of the address; the newest answer counts. A request that nobody
 * answers is lost on the way. Each test starts with an empty device.
 */
export function fakeServices() {
  const answers: [end: string, answer: Answer][] = [];
  const sent: Sent[] = [];

  beforeEach(async () => {
    answers.length = sent.length = 0;
    await deviceStorage.clear();
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    vi.spyOn(console, 'error').mockImplementation(() => {});
    vi.stubGlobal('fetch', async (url: string, options: { headers?: Record<string, string>; body?: string } = {}) => {
      const request = { url, headers: options.headers ?? {}, body: JSON.parse(options.body ?? '{}') };
      sent.push(request);
      const answer = answers.findLast(([end]) => url.endsWith(end))?.[1];
      const body = await (typeof answer === 'function' ? answer(request) : answer);
      if (body === undefined) throw new TypeError('lost');
      const status = (body as { status?: number }).status ?? 200;
      return { status, text: async () => JSON.stringify(body) };
    });
  });

  afterEach(() => {
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  });

  return {
    answer: (end: string, answer: Answer) => void answers.push([end, answer]),
    /** A business reply that succeeds. */
    succeed: (end: string, data: unknown) => void answers.push([end, { success: true, data }]),
    refuse: (end: string, errCode: string, errMessage = '') =>
      void answers.push([end, { success: false, errCode, errMessage }]),
    sent: (end = '') => sent.filter(({ url }) => url.endsWith(end)),
  };
}

/** An answer that comes when the test says so. */
export function delayed<T>() {
  let give: (answer: T) => void = () => {};
  const answer = new Promise<T>(resolve => {
    give = resolve;
  });
  return { answer: () => answer, give: (value: T) => give(value) };
}
