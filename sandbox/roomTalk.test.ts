import { expect, it } from 'vitest';

import { MESSAGE_TYPES } from '@/lib/constants/rooms';

import { historyOf } from './roomTalk';
import { ROOMS } from './seeds/talks';

const HOUR = 3600_000;

it('people share a draw only after it was made, whenever one looks', () => {
  for (let hour = 0; hour < 24; hour++) {
    const messages = ROOMS.flatMap(room => historyOf(room, Date.now() + hour * HOUR));
    const shared = messages.filter(({ body }) => body.type === MESSAGE_TYPES.LOTTERY);
    expect(shared.length).toBeGreaterThan(0);
    for (const { createTime, body } of shared) expect(JSON.parse(body.msg!).openTime).toBeLessThan(createTime);
  }
});
