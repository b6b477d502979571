import { latestTopics, searchTopics } from '@/components/posts/topicPages';
import type { ForumPostRecord } from '@/lib/records';
import type { LoadPage } from '@/ui/lists/Pager';

import { buildFormSearchParams, checkIsAll, type ForumMenuChoice } from './buildFormSearchParams';

/**
 * The forum's topics on a lottery, or with "" on all of them. The latest lie ready as long as nothing is filtered;
 * whatever else is wanted, and what is older, is searched for.
 */
export const forumPages =
  (gameType: number | '', choice: ForumMenuChoice): LoadPage<ForumPostRecord> =>
  (page, scrollId) =>
    page === 1 && checkIsAll(choice)
      ? latestTopics(gameType || 'all')
      : searchTopics({ gameType, scrollId, ...buildFormSearchParams(choice) });
