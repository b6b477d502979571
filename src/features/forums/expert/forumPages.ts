import { latestTopics, searchTopics } from '@/components/posts/topicPages';
import type { ForumPostRecord } from '@/lib/records';
import type { LoadPage } from '@/ui/lists/Pager';

import { buildFormSearchParams, checkIsAll, type ForumMenuChoice } from './buildFormSearchParams';

/**
 * The forum's topics on a lottery, or with "" on all of them. Without a filter the latest come as a prepared list;
 * everything else comes from the search.
 */
export const forumPages =
  (gameType: number | '', choice: ForumMenuChoice): LoadPage<ForumPostRecord> =>
  (page, scrollId) =>
    page === 1 && checkIsAll(choice)
      ? latestTopics(gameType || 'all')
      : searchTopics({ gameType, scrollId, ...buildFormSearchParams(choice) });
