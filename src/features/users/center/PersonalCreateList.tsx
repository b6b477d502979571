/*
 * Shows the first ten posts of a person in one forum, as two columns of tiles for `DISCOVER_POSTS`
 * and as a plain list otherwise. The posts load on mounting and again when the screen is returned
 * to or the parent calls `reloadPage`. Loaded rows get a printable time before the cards see them.
 * It doesn't scroll by itself, so it needs a scrolling parent.
 */
import { useNavigation } from '@react-navigation/native';
import { type Ref, useCallback, useImperativeHandle, useMemo } from 'react';
import { View } from 'react-native';

import { openPerson } from '@/components/people/openPerson';
import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import type { ForumPostRecord } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { MasonryColumns } from '@/ui/lists/MasonryColumns';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { DISCOVER_POSTS } from '../forumFilters';
import { ForumListCard } from './ForumListCard';
import { PersonalCenterStore } from './PersonalCenterStore';

/**
 * Lets the parent reload the posts without owning their state.
 */
export type CreateListHandle = { reloadPage: () => void };

type Props = {
  targetUserId: string;
  /** Which of their posts. Another choice is another list: give it another key. */
  forumId: string;
  ref?: Ref<CreateListHandle>;
};

const SIZE = 10;

/** What a person has written last. The list ends with the first page. */
export function PersonalCreateList({ targetUserId, forumId, ref }: Props) {
  // `useLoad` gets no key here, so a new `forumId` alone doesn't start a load. The parent's `key`
  // does that by mounting the list anew.
  const { data, loading, failed, failure, reload } = useLoad(() =>
    PersonalCenterStore.requestPersonalCreateList(1, SIZE, targetUserId, forumId),
  );
  useOnReturn(reload);
  // `void` drops the promise, so callers can't wait for the reload.
  useImperativeHandle(ref, () => ({ reloadPage: () => void reload() }), [reload]);
  // `withTime` copies each post. The memo keeps those copies the same until new data arrives, so
  // that observers like `ForumListCard` needn't render again.
  const rows = useMemo(() => data?.rows.map(withTime) ?? [], [data]);
  const navigation = useNavigation();
  // `forumId` here is the post's own and hides the prop of that name. A post without a `postId` is
  // opened by its `id`.
  const open = useCallback(
    ({ postId, id, postUserId, forumId }: ForumPostRecord) =>
      navigation.navigate('BBSUserPublicDetail', { postId: postId || id, postUserId, forumId, showComment: false }),
    [navigation],
  );
  // Kept stable along with `open`, so the columns get the same function in each render.
  const renderTile = useCallback((post: ForumPostRecord) => <ForumListCard data={post} contentClick={open} />, [open]);

  // Loading, failure and an empty answer all arrive here without rows; `NoContent` tells them
  // apart by its props.
  if (!rows.length) {
    return (
      <View style={styles.nothing}>
        <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} emptyText="目前还没有内容~" />
      </View>
    );
  }
  // The end mark shows only when no more posts exist. If there are more, the list stops without
  // claiming to be complete.
  return (
    <>
      {forumId === DISCOVER_POSTS ? (
        <MasonryColumns items={rows} keyOf={keyOf} usualHeight={TILE_HEIGHT} renderItem={renderTile} />
      ) : (
        <View style={styles.list}>
          {rows.map((post, index) => (
            <ExpertForumListItem key={keyOf(post, index)} data={post} onGalleryClick={open} onHeadClick={openPerson} />
          ))}
        </View>
      )}
      {data?.more ? <SystemBarRoom /> : <ListEnd />}
    </>
  );
}

/** Cards print the time as it is. */
const withTime = (post: ForumPostRecord) => ({
  ...post,
  postTime: (post.postTime && formatTimestamp(post.postTime)) || post.postTime,
});

/**
 * The index is a last resort for a post without ids, and such a key shifts when the order changes.
 */
const keyOf = ({ postId, id }: ForumPostRecord, index: number) => postId || id || String(index);

/**
 * Calculated once when the module loads, as the usual height of a tile for `MasonryColumns`.
 */
const TILE_HEIGHT = calculateResponsiveWidth(460);

const styles = scaled({
  nothing: { flex: 1, minHeight: 500 },
  list: { gap: 20, paddingTop: 20 },
});
