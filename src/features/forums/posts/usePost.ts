import { useOnUserChange } from '@/components/people/useOnUserChange';
import { emitEvent } from '@/lib/events';
import type { ForumPostRecord } from '@/lib/records';
import { isEmptyObject } from '@/lib/texts';
import { DetailStore, UserStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/** Loads a post, which also counts the visit, and updates its counts in all lists. */
export function usePost(postId = '') {
  const load = async () => {
    if (!postId) return { ok: true, data: undefined } as const;
    const outcome = await DetailStore.bbsForumPostDetailRequest(postId);
    if (!outcome.ok || isEmptyObject(outcome.data)) return outcome;
    const post: ForumPostRecord = { ...outcome.data, postId: outcome.data?.postId || postId };
    void UserStore.addViewhistoryActions('p', post.forumId ?? '', post.postId ?? '');
    const readCount = Number(post.readCount) || 0;
    tellCounts({ ...post, readCount });
    return { ok: true, data: { ...post, readCount: readCount + 1 } } as const;
  };
  const post = useLoad<ForumPostRecord>(load, postId);
  // The new user may already like the post.
  useOnUserChange(post.reload);
  return post;
}

/** Updates the counts of a post in every list that shows it. */
export const tellCounts = ({ postId, likeCount, threadCount, favoriteCount, readCount }: ForumPostRecord) =>
  emitEvent('DETAIL_BOTTOM_NUM_CHANGES', { postId, likeCount, threadCount, favoriteCount, readCount });
