/** Whoever comes to the rooms: members by their session, guests by the token that the chat service gives them. */
import { randomUUID } from 'node:crypto';

import { type Person, personOfToken } from './people';

export type Visitor = { userId: string; person?: Person };

const FIRST_GUEST = 9001;
const guests: string[] = [];

export function welcomeGuest() {
  const token = `anon-${randomUUID()}`;
  guests.push(token);
  return { token, userId: String(FIRST_GUEST + guests.length - 1) };
}

export function visitorOfToken(token = ''): Visitor | undefined {
  const person = personOfToken(token);
  if (person) return { userId: person.userId, person };
  const place = guests.indexOf(token);
  return place < 0 ? undefined : { userId: String(FIRST_GUEST + place) };
}
