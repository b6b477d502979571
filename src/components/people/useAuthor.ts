/*
 * Gathers what a page needs of an author: two independent loads, and a lookup of the follow mark,
 * which goes to MarkStore and isn't part of the result.
 */
import { useEffect } from 'react';

import { DetailStore, MarkStore, UserStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/** The ranking of the popular. */
const POPULARITY = '6';

/** The profile and the rank of an author. Each loads by itself. */
export function useAuthor(userId = '', isRanked: boolean) {
  const profile = useLoad(userId ? () => DetailStore.requestOtherUserInfoData(userId) : undefined, userId);
  const loadPlaces = () => DetailStore.rankingInfoRequest([POPULARITY], userId);
  const places = useLoad(userId && isRanked ? loadPlaces : undefined, userId);
  const reader = UserStore.userId;
  // A follow belongs to the reader, so another reader means another lookup, and guests need none.
  useEffect(() => {
    if (userId && reader) void MarkStore.lookUpFollows([userId]);
  }, [userId, reader]);
  // The place is undefined while loading and also when there is none; isPlaceAwaited tells the two
  // apart.
  return {
    userId,
    profile: profile.data,
    place: places.data?.[POPULARITY]?.position,
    isPlaceAwaited: isRanked && places.loading,
  };
}

export type Author = ReturnType<typeof useAuthor>;
