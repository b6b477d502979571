/*
 * Lists the forum posts that a search finds, page by page. The search props go to the paging hook,
 * whose result is spread into the list, while onItemPress is held back for the items.
 */
import { openPerson } from '@/components/people/openPerson';
import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import type { ForumPostRecord } from '@/lib/records';
import { PageList } from '@/ui/lists/PageList';
import { scaled } from '@/ui/sizing';

import { searches } from './searches';
import { type SearchProps, useSearchPages } from './useSearchPages';

type Props = SearchProps & { onItemPress: (post: ForumPostRecord) => void };

/**
 * Each post is identified by its id. A press on the post goes to the caller, but one on its author
 * opens the person directly.
 */
export const SearchForumListView = ({ onItemPress, ...props }: Props) => (
  <PageList
    {...useSearchPages(props, searches.posts, ({ id }) => id)}
    endText="没有更多帖子了"
    onEndReachedThreshold={0.2}
    contentContainerStyle={styles.list}
    renderItem={({ item }) => <ExpertForumListItem data={item} onGalleryClick={onItemPress} onHeadClick={openPerson} />}
  />
);

const styles = scaled({ list: { paddingTop: 20, gap: 20 } });
