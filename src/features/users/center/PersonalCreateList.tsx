import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';

import { openPerson } from '@/components/people/openPerson';
import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import { ForumListCard } from '@/components/posts/ForumListCard';
import type { ForumPostRecord } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { ListEnd } from '@/ui/lists/ListEnd';
import { MasonryColumns } from '@/ui/lists/MasonryColumns';
import { NoContent } from '@/ui/lists/NoContent';
import type { Page } from '@/ui/lists/Pager';
import type { Loaded } from '@/ui/lists/useLoad';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

type Props = {
  /** The latest posts of a person. */
  posts: Loaded<Page<ForumPostRecord>>;
  /** As tiles in two columns. */
  inColumns: boolean;
};

/** What somebody has written last. */
export function PersonalCreateList({ posts, inColumns }: Props) {
  const { data, loading, failed, reload } = posts;
  const rows = useMemo(() => data?.rows.map(withTime) ?? [], [data]);
  const navigation = useNavigation();
  const open = useCallback(
    ({ postId, id, postUserId, forumId }: ForumPostRecord) =>
      navigation.navigate('BBSUserPublicDetail', { postId: postId || id, postUserId, forumId, showComment: false }),
    [navigation],
  );
  const renderTile = useCallback((post: ForumPostRecord) => <ForumListCard data={post} contentClick={open} />, [open]);

  if (!rows.length) {
    return (
      <View style={styles.nothing}>
        <NoContent loading={loading} failed={failed} onRetry={reload} emptyText="目前还没有内容~" />
      </View>
    );
  }
  return (
    <>
      {inColumns ? (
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

const keyOf = ({ postId, id }: ForumPostRecord, index: number) => postId || id || String(index);

const TILE_HEIGHT = calculateResponsiveWidth(460);

const styles = scaled({
  nothing: { flex: 1, minHeight: 500 },
  list: { gap: 20, paddingTop: 20 },
});
