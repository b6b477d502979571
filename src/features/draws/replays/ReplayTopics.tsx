/*
 * Pages through the posts about a lottery, below a header that the parent supplies. Pages come
 * from topicPages, which is given the posts at hand, and pass through a wrapper that notes the
 * rows of the first page for MarkStore. Opening a post or its author calls onLeave first, which is
 * where the parent stops its video.
 */
import { type ReactElement, useEffect, useState } from 'react';

import { openPerson } from '@/components/people/openPerson';
import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import { openTopic } from '@/components/posts/openTopic';
import { topicPages } from '@/components/posts/topicPages';
import type { ForumPostRecord } from '@/lib/records';
import { MarkStore } from '@/stores';
import { PageList } from '@/ui/lists/PageList';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';
import { scaled } from '@/ui/sizing';

type Props = {
  gameType: number;
  /** The latest topics, when they are loaded already. */
  atHand?: ForumPostRecord[];
  header: ReactElement;
  /** Called before a post opens. */
  onLeave: () => void;
};

/** What people write about a lottery. */
export function ReplayTopics({ gameType, atHand, header, onLeave }: Props) {
  // Holds the rows of the last first page that loaded well. Later pages and failed loads leave it
  // as it is.
  const [latest, setLatest] = useState<ForumPostRecord[]>([]);
  // One loader serves as long as the component is mounted. A new gameType or atHand has no effect
  // on it until the parent mounts the list again under another key.
  const [loadPage] = useState(() => topicPages(gameType, atHand));
  const load: LoadPage<ForumPostRecord> = async (page, scrollId) => {
    const outcome = await loadPage(page, scrollId);
    if (page === 1 && outcome.ok) setLatest(outcome.data?.rows ?? []);
    return outcome;
  };
  const pages = usePages(load, { keyOf: ({ id }) => id });
  // Runs after mounting with an empty list, then once for each new first page. What lookUp returns
  // becomes the cleanup of the effect, so it has to be a function or undefined.
  useEffect(() => MarkStore.lookUp(latest), [latest]);

  const open = (post: ForumPostRecord) => {
    onLeave();
    openTopic(post);
  };

  const openAuthor = (userId: string, author: ForumPostRecord) => {
    onLeave();
    openPerson(userId, author);
  };

  return (
    <PageList
      pages={pages}
      emptyText="暂无数据～"
      ListHeaderComponent={header}
      contentContainerStyle={styles.list}
      onEndReachedThreshold={0.2}
      renderItem={({ item }) => <ExpertForumListItem data={item} onGalleryClick={open} onHeadClick={openAuthor} />}
    />
  );
}

const styles = scaled({ list: { gap: 20 } });
