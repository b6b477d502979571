/*
 * Shows what one person has published, as one of two paged lists picked by the historyPostType of
 * the route. Both lists ask for pages by the person's id and share keyOf, but differ in request,
 * cell and detail screen. A press on an author's head goes to openPerson in either list.
 */
import { useNavigation } from '@react-navigation/native';

import { openPerson } from '@/components/people/openPerson';
import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import type { ForumPostRecord, GraphicSolutionRecord } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { PageList } from '@/ui/lists/PageList';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { GraphicHistoryCell } from './GraphicHistoryCell';

/** What a person has published before: graphic solutions, or forum posts. */
export default function HistoricalBBSPosts() {
  const { postUserId = '', historyPostType } = useParams<'HistoricalBBSPosts'>();
  // Other values, and a missing one, lead to the forum posts.
  const isGraphic = historyPostType === 'graphicSolution';
  // The two lists are separate components, not branches of one, so each calls its own hooks with
  // its own record type.
  const History = isGraphic ? Solutions : Posts;
  return (
    <CommonPageLayout title={isGraphic ? '历史图解' : '历史帖子'} scrollEnabled={false}>
      <History postUserId={postUserId} />
    </CommonPageLayout>
  );
}

/**
 * With || rather than ??, an empty postId also gives way to id: '' and '7' give '7'.
 */
const keyOf = ({ postId, id }: { postId?: string; id?: string }) => postId || id;

function Solutions({ postUserId }: { postUserId: string }) {
  const navigation = useNavigation();
  // The same request as in SolutionGroup, but narrowed by the author instead of the issue, and
  // without a page size of its own.
  const pages = usePages<GraphicSolutionRecord>(pagesOf('graphicSolutionGroupListRequest', { postUserId }), { keyOf });
  return (
    <PageList
      pages={pages}
      onEndReachedThreshold={0.2}
      renderItem={({ item }) => (
        <GraphicHistoryCell
          cellModel={item}
          contentClick={({ postId }) => navigation.navigate('GraphicSolutionDetail', { postId })}
          headClick={openPerson}
        />
      )}
    />
  );
}

function Posts({ postUserId }: { postUserId: string }) {
  const navigation = useNavigation();
  const pages = usePages<ForumPostRecord>(pagesOf('bbsForumPostList', { postUserId, bbsId: '' }), { keyOf });
  // The time is formatted on a copy of the item, with modifyTime standing in for a missing
  // postTime. The detail screen is opened with keyOf, so a post that has just an id can be opened
  // too.
  return (
    <PageList
      pages={pages}
      onEndReachedThreshold={0.2}
      contentContainerStyle={styles.posts}
      renderItem={({ item }) => (
        <ExpertForumListItem
          data={{ ...item, postTime: formatTimestamp(item.postTime ?? item.modifyTime ?? '') }}
          onGalleryClick={post => navigation.navigate('BBSUserPublicDetail', { postId: keyOf(post), postUserId })}
          onHeadClick={openPerson}
        />
      )}
    />
  );
}

const styles = scaled({ posts: { paddingTop: 20, gap: 20 } });
