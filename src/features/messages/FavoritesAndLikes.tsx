/*
 * Shows a paged list of likes and favorites. usePages calls load for a page, load asks
 * messageStore for it and passes the rows through withFans, and each finished row is drawn by
 * FavoriteLikeCell.
 */
import { PageList } from '@/ui/lists/PageList';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { type PersonalMessage, withFans } from './fans';
import { FavoriteLikeCell } from './FavoriteLikeCell';
import { messageStore } from './MessageStore';

/** Who has liked or kept what the user wrote. */
export default function FavoritesAndLikes() {
  const pages = usePages(load, { keyOf: ({ msgId }) => msgId?.toString() });
  return (
    <CommonPageLayout title="喜欢和收藏" scrollEnabled={false}>
      <PageList
        pages={pages}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <FavoriteLikeCell item={item} />}
        emptyText="暂无收到喜欢和收藏，多发创作可以收获更多~"
      />
    </CommonPageLayout>
  );
}

/**
 * Declared below the component but outside it, so its identity stays the same between renders.
 */
const load: LoadPage<PersonalMessage> = async page => {
  const outcome = await messageStore.favoritesAndLikesRequest(page);
  // A failed or empty page goes back as it came, so withFans gets only pages that have rows.
  if (!outcome.ok || !outcome.data?.rows.length) return outcome;
  return { ok: true, data: await withFans(outcome.data) };
};

const styles = scaled({ list: { padding: 20, gap: 20 } });
