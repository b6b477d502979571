import type { Count, ForumPostRecord, YesNoFlag } from '@/lib/records';
import { isYes, MarkStore, type MarkTarget } from '@/stores';

type Row = {
  likeStatus?: YesNoFlag;
  totalLikeCount?: Count;
  favoriteStatus?: YesNoFlag;
  favoriteCount?: Count;
};

/** The user's current like and favourite of a page or a row. Call it from an observer. */
export function useMarks(target: MarkTarget, row: Row) {
  const like = MarkStore.likeOf(target, { isOn: isYes(row.likeStatus), count: row.totalLikeCount });
  const keep = MarkStore.favouriteOf(target, { isOn: isYes(row.favoriteStatus), count: row.favoriteCount });
  return {
    like,
    keep,
    toggleLike: () => MarkStore.toggleLike(target, like),
    toggleKeep: () => MarkStore.toggleFavourite(target, keep),
  };
}

/** A post's likes and favourites in the form that `useMarks` takes. */
export const marksOfPost = ({ isLike, likeCount, isCollect, favoriteCount }: ForumPostRecord = {}): Row => ({
  likeStatus: isLike,
  totalLikeCount: likeCount,
  favoriteStatus: isCollect,
  favoriteCount,
});
