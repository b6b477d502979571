import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useEffect, useState } from 'react';

import { openPerson } from '@/components/people/openPerson';
import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import { topicPages } from '@/components/posts/topicPages';
import type { ForumPostRecord } from '@/lib/records';
import { MarkStore } from '@/stores';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { PageList } from '@/ui/lists/PageList';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';
import { scaled } from '@/ui/sizing';

type Props = {
  gameType: number;
  /** The latest topics, when they are loaded already. */
  atHand?: ForumPostRecord[];
  header: ReactElement;
  /** A post is about to open. */
  onLeave: () => void;
};

/** What people write about a lottery. */
export function ReplayTopics({ gameType, atHand, header, onLeave }: Props) {
  const navigation = useNavigation();
  const [latest, setLatest] = useState<ForumPostRecord[]>([]);
  const [loadPage] = useState(() => topicPages(gameType, atHand));
  const load: LoadPage<ForumPostRecord> = async (page, scrollId) => {
    const outcome = await loadPage(page, scrollId);
    if (page === 1 && outcome.ok) setLatest(outcome.data?.rows ?? []);
    return outcome;
  };
  const pages = usePages(load, { keyOf: ({ id }) => id });
  useEffect(() => MarkStore.lookUp(latest), [latest]);

  const open = useThrottle(({ id, postUserId, postType, forumId }: ForumPostRecord) => {
    onLeave();
    if (postType === 'p') navigation.navigate('BBSUserPublicDetail', { postId: id, postUserId, forumId });
    if (postType === 'g') navigation.navigate('GraphicSolutionDetail', { postId: id });
  });

  const openAuthor = (userId: string) => {
    onLeave();
    openPerson(userId);
  };

  return (
    <PageList
      pages={pages}
      emptyText="暂无数据～"
      failedText={pages.failure?.errMessage || '网络请求失败，请稍后重试'}
      ListHeaderComponent={header}
      contentContainerStyle={styles.list}
      onEndReachedThreshold={0.2}
      renderItem={({ item }) => <ExpertForumListItem data={item} onGalleryClick={open} onHeadClick={openAuthor} />}
    />
  );
}

const styles = scaled({ list: { gap: 20 } });
