/*
 * Takes a topic row to the detail screen for its postType, "p" or "g"; other types go nowhere.
 */
import type { ForumPostRecord } from '@/lib/records';
import { throttled } from '@/ui/hooks/useThrottle';
import { navigationRef } from '@/ui/screens/navigation';

/** Opens a row of the topic lists. */
export const openTopic = throttled(({ id, postType, postUserId, forumId = 'userPublic' }: ForumPostRecord) => {
  // A press before the navigator is ready is dropped.
  if (!navigationRef.isReady()) return;
  if (postType === 'p') {
    navigationRef.navigate('BBSUserPublicDetail', { postId: id, postUserId, forumId, showComment: false });
  }
  if (postType === 'g') navigationRef.navigate('GraphicSolutionDetail', { postId: id });
});
