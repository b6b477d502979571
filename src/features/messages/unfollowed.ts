import type { Outcome, TalentRecord } from '@/lib/records';
import { LiveChatStore } from '@/stores';

/** Those of a list whom the user doesn't follow yet, in the order in which the service answers. */
export async function unfollowedAmong(people: TalentRecord[]): Promise<Outcome<TalentRecord[]>> {
  if (!people.length) return { ok: true, data: [] };
  const outcome = await LiveChatStore.relationshipBatchGetList(
    people.map(({ userId }) => userId),
    '1',
  );
  if (!outcome.ok) return outcome;
  const unfollowed = (outcome.data ?? []).filter(({ relationFlag }) => relationFlag === '0');
  return {
    ok: true,
    data: unfollowed.flatMap(({ targetUserId }) => people.filter(each => each.userId === targetUserId)),
  };
}

/** The recommended members whom the user doesn't follow yet. */
export async function loadRecommended(): Promise<Outcome<TalentRecord[]>> {
  const talents = await LiveChatStore.requeSttalentsList();
  return talents.ok ? unfollowedAmong(talents.data ?? []) : talents;
}
