import { useEffect, useState } from 'react';

import type { BatchUserInfo, MessageRecord } from '@/lib/records';
import { usePages } from '@/ui/lists/usePages';

import { followerOf, followerPages, type People } from './followerPages';

/** Somebody who follows the user, and the message that told of it. */
export type Follower = MessageRecord & { userInfo: BatchUserInfo };

const FIRST_PAGE = 10;

/** Who follows the user, from the messages about new followers. Those who have unfollowed since are left out. */
export function useFollowers() {
  const [followers, learn] = useState<People>(new Map());
  const [load] = useState(() => followerPages(learn));
  const { rows: messages, ...pages } = usePages(load, { keyOf: followerOf });
  const { ended, failed, next } = pages;

  // After the first page all others load by themselves, since the suggested people stand below the last one.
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
