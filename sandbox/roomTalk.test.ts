/*
 * Checks two promises of the made-up room talk: shared draws lie in the past, and somebody who
 * signs in is not quoted with lines they never typed.
 */
import { expect, it } from 'vitest';

import { MESSAGE_TYPES } from '@/lib/constants/rooms';

import { personOfId, personOfToken, startSession } from './people';
import { rooms } from './rooms';
import { historyOf, speakerOf } from './roomTalk';
import { ROOMS } from './seeds/talks';

const HOUR = 3600_000;

it('people share a draw only after it was made, whenever one looks', () => {
  // Histories are seeded by room and not by time, so moving the clock through a day is what brings
  // the messages to other sides of a draw.
  for (let hour = 0; hour < 24; hour++) {
    const messages = ROOMS.flatMap(room => historyOf(room, Date.now() + hour * HOUR));
    const shared = messages.filter(({ body }) => body.type === MESSAGE_TYPES.LOTTERY);
    expect(shared.length).toBeGreaterThan(0);
    for (const { createTime, body } of shared) expect(JSON.parse(body.msg!).openTime).toBeLessThan(createTime);
  }
});

it('people who are signed in find no words under their name that they have not typed', () => {
  const room = rooms.find(({ roomId }) => roomId === '501')!;
  // A function, because `speakerOf` asks who is signed in at each call: the same messages can name
  // other speakers later.
  const speakers = () => new Set(room.messages.map(said => speakerOf(room, said)));
  expect(speakers()).toContain('1003');
  personOfToken(startSession(personOfId('1003')!).accessToken);
  const others = speakers();
  expect(others).not.toContain('1003');
  expect(others).toContain('1002');
  // Without `isMadeUp` a message counts as typed, and its own user id comes back even while that
  // person is signed in.
  const typed = { msgId: 'typed', code: 3011, createTime: 0, body: { userId: '1003', type: 0, msg: '我说的' } };
  expect(speakerOf(room, typed)).toBe('1003');
});
