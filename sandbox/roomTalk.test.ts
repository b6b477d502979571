import { expect, it, vi } from 'vitest';

import { MESSAGE_TYPES } from '@/lib/constants/rooms';

it('people share a draw only after it was made, whenever one looks', async () => {
  vi.useFakeTimers();
  for (const time of ['05:00', '23:30']) {
    vi.setSystemTime(`2026-12-24T${time}+08:00`);
    vi.resetModules();
    await import('./roomTalk');
    const { rooms } = await import('./rooms');
    const shared = rooms.flatMap(({ messages }) => messages).filter(({ body }) => body.type === MESSAGE_TYPES.LOTTERY);
    expect(shared.length).toBeGreaterThan(0);
    for (const { createTime, body } of shared) expect(JSON.parse(body.msg!).openTime).toBeLessThan(createTime);
  }
  vi.useRealTimers();
}, 30_000);
