import { useOnUserChange } from '@/components/people/useOnUserChange';
import { emitEvent } from '@/lib/events';
import type { ForumPostRecord } from '@/lib/records';
import { isEmptyObject } from '@/lib/texts';
import { DetailStore, UserStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/** A post that is being read. Its reader counts, and the lists behind learn its latest counts. */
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
  // Whoever signs in here may like the post already.
  useOnUserChange(post.reload);
  return post;
}

/** Lets every list that shows a post know its counts. */
export const tellCounts = ({ postId, likeCount, threadCount, favoriteCount, readCount }: ForumPostRecord) =>
  emitEvent('DETAIL_BOTTOM_NUM_CHANGES', { postId, likeCount, threadCount, favoriteCount, readCount });
