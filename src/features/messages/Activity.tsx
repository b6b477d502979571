/*
 * Shows the activities page by page: `usePages` gets them through the store's request, and
 * `PageList` draws each as a card or the text for an empty list.
 */
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { ActivityCard } from './ActivityCard';
import { messageStore } from './MessageStore';

/** What the site has on for its members. */
export default function Activity() {
  // The request is passed as a bare function, so it has to work without being called on
  // `messageStore`.
  const pages = usePages(messageStore.getUserActivityRequest);
  return (
    <CommonPageLayout title="活动" scrollEnabled={false}>
      <PageList
        pages={pages}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <ActivityCard activity={item} />}
        emptyText="暂无活动内容，敬请期待新的活动推出~"
      />
    </CommonPageLayout>
  );
}

const styles = scaled({ list: { padding: 20, gap: 20 } });
