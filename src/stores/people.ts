import type { BatchUserInfo, Outcome } from '@/lib/records';
import { ask } from '@/services/client';

import { UserStore } from './UserStore';

/** Whether an id is the signed-in user's. A guest has none. */
export const isMe = (userId?: string) => !!userId && userId === UserStore.userId;

/** People by their ids. Unknown ids are missing. */
export async function peopleOf(ids: (string | undefined)[]): Promise<Outcome<Map<string, BatchUserInfo>>> {
  const wanted = [...new Set(ids.filter(Boolean))];
  const outcome = wanted.length ? await ask('usersBatchListRequest', wanted) : ({ ok: true, data: [] } as const);
  return outcome.ok ? { ok: true, data: new Map(outcome.data?.map(person => [person.userId, person])) } : outcome;
}
