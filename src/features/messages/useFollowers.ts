import { useEffect, useState } from 'react';

import type { BatchUserInfo, MessageRecord } from '@/lib/records';
import { usePages } from '@/ui/lists/usePages';

import { followerOf, followerPages, type People } from './followerPages';

/** Somebody who follows the user, and the message that told of it. */
export type Follower = MessageRecord & { userInfo: BatchUserInfo };

const FIRST_PAGE = 10;

/** Who follows the user, by the messages that told of it. Whoever has let go since doesn't show. */
export function useFollowers() {
  const [followers, learn] = useState<People>(new Map());
  const [load] = useState(() => followerPages(learn));
  const { rows: messages, ...pages } = usePages(load, { keyOf: followerOf });
  const { ended, failed, next } = pages;

  // Whoever has gone on once wants to see them all: only below them stands whom one may follow.
  const wantsAll = messages.length > FIRST_PAGE && !ended && !failed;
  useEffect(() => {
    if (wantsAll) next();
  }, [wantsAll, messages.length, next]);

  const rows = messages.flatMap((message): Follower[] => {
    const userInfo = followers.get(followerOf(message));
    return userInfo ? [{ ...message, userInfo }] : [];
  });
  return { ...pages, rows, keyOf: followerOf };
}
