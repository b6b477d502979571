/*
 * Feeds the pages of the user search to a list, keyed by each person's `userId`, and draws the
 * rows with `SearchUserItem`.
 */
import { PageList } from '@/ui/lists/PageList';

import { searches } from './searches';
import { SearchUserItem } from './SearchUserItem';
import { type SearchProps, useSearchPages } from './useSearchPages';

export const SearchUserListView = (props: SearchProps) => (
  <PageList
    {...useSearchPages(props, searches.users, ({ userId }) => userId)}
    endText="没有更多用户了"
    onEndReachedThreshold={0.2}
    renderItem={({ item }) => <SearchUserItem person={item} />}
  />
);
