import { useEffect, useState } from 'react';

import type { BatchUserInfo, MessageRecord, RelationBatchEntry } from '@/lib/records';
import { ask } from '@/services/client';
import { FollowFansStore, MarkStore } from '@/stores';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';

/** Somebody who follows the user, and the message that told of it. */
export type Follower = MessageRecord & { userInfo: BatchUserInfo };

type People = ReadonlyMap<string, BatchUserInfo>;

const FIRST_PAGE = 10;

/** Who follows the user, by the messages that told of it. Whoever has let go since doesn't show. */
export function useFollowers() {
  const [followers, learn] = useState<People>(new Map());
  const [load] = useState(() => followerPages(learn));
  const { rows: messages, ...pages } = usePages(load, { keyOf: idOf });
  const { ended, failed, next } = pages;

  // Whoever has gone on once wants to see them all: only below them stands whom one may follow.
  const wantsAll = messages.length > FIRST_PAGE && !ended && !failed;
  useEffect(() => {
    if (wantsAll) next();
  }, [wantsAll, messages.length, next]);

  const rows = messages.flatMap((message): Follower[] => {
    const userInfo = followers.get(idOf(message));
    return userInfo ? [{ ...message, userInfo }] : [];
  });
  return { ...pages, rows, keyOf: idOf };
}

const idOf = ({ msgObj }: MessageRecord) => msgObj?.followerUserId ?? '';

/** With every page, all who have shown up so far are looked up again. */
function followerPages(learn: (followers: People) => void): LoadPage<MessageRecord> {
  let known: string[] = [];
  return async page => {
    const outcome = await FollowFansStore.requestMessageListFollowersRequest(page);
    if (!outcome.ok) return outcome;
    const { rows = [], more = false } = outcome.data ?? {};
    const before = page === 1 ? [] : known;
    const ids = [...new Set([...before, ...rows.map(idOf).filter(Boolean)])];
    if (!ids.length) return { ok: true, data: { rows: [], more } };

    const answer = ask('usersBatchListRequest', ids);
    await MarkStore.learnFollows(answer.then(found => ((found.ok && found.data) || []).map(followOf)));
    const found = await answer;
    if (!found.ok) return found;
    known = ids;
    const followers = new Map((found.data ?? []).filter(followsUser).map(person => [person.userId, person]));
    learn(followers);
    return { ok: true, data: { rows: rows.filter(message => followers.has(idOf(message))), more } };
  };
}

const followsUser = ({ relationship }: BatchUserInfo) => relationship !== '0' && relationship !== '1';

const followOf = ({ userId, relationship }: BatchUserInfo): RelationBatchEntry => ({
  targetUserId: userId,
  relationFlag: relationship === '1' || relationship === '3' ? '1' : '0',
});
