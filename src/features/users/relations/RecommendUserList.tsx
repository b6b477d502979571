/*
 * Shows recommended people without those whom the user already follows. Loading takes two steps:
 * the people come from LiveChatStore or are requested, then their relations are looked up, and
 * only after that does MarkStore decide who stays. The result is handed to PageList as one
 * complete list, and it is loaded again on return to the screen.
 */
import { colors } from '@/lib/colors';
import type { Outcome, TalentRecord } from '@/lib/records';
import { getTimeDifferenceInMinutesWithTimeStr } from '@/lib/times';
import { LiveChatStore, MarkStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';
import { scaled } from '@/ui/sizing';

import { PersonCell } from './PersonCell';

/** The recommended members whom the user doesn't follow yet. People who are followed here stay until the next visit. */
export function RecommendUserList() {
  const unfollowed = useLoad(loadUnfollowed);
  useOnReturn(unfollowed.reload);
  // Until the first load has brought data, the list gets no rows.
  return (
    <PageList
      pages={wholeList(unfollowed.data ?? [], unfollowed)}
      keyExtractor={({ userId }) => userId}
      style={styles.list}
      renderItem={({ item }) => <RecommendUserCell person={item} />}
    />
  );
}

/** The store's list belongs to another screen too, so it isn't changed. */
async function loadUnfollowed(): Promise<Outcome<TalentRecord[]>> {
  const { excellentPeopleList: held, requeSttalentsList, relationshipBatchGetList } = LiveChatStore;
  // Requests the people only if the store holds none.
  const talents: Outcome<TalentRecord[]> = held.length ? { ok: true, data: held } : await requeSttalentsList();
  // A failed answer and one without data both become an empty array here; the next check tells
  // them apart.
  const people = (talents.ok && talents.data) || [];
  // An empty answer is no failure.
  if (!people.length) return talents.ok || talents.answered ? { ok: true, data: [] } : talents;

  // Must finish before the filter below, which reads MarkStore. If it fails, the failure is
  // returned instead of a list that might contain people already followed.
  const outcome = await relationshipBatchGetList(
    people.map(({ userId }) => userId),
    '1',
  );
  // filter builds a new array and leaves the store's own untouched: of 5 people with 2 followed, 3
  // are returned.
  return outcome.ok ? { ok: true, data: people.filter(({ userId }) => !MarkStore.isFollowed(userId)) } : outcome;
}

/**
 * A level of "3" becomes 3, and a missing or non-numeric one becomes 0. A missing publishing time
 * is passed on as ''.
 */
const RecommendUserCell = ({ person }: { person: TalentRecord }) => (
  <PersonCell
    userId={person.userId}
    nickname={person.nickname}
    avatar={person.avatar}
    vipLevel={Number(person.vipLevel) || 0}
    memo={person.userRemark}
    time={getTimeDifferenceInMinutesWithTimeStr(String(person.lastPublishTime ?? ''))}
  />
);

const styles = scaled({ list: { flex: 1, backgroundColor: colors.white } });
