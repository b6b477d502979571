/*
 * Shows the people found by a search as a paged list: useSearchPages gets the search props and
 * takes the user id from a row, PageList gets all that the hook returns, and a press on a row goes
 * to the caller's onItemPress.
 */
import { PageList } from '@/ui/lists/PageList';

import type { SearchUserRow } from './rows';
import { searches } from './searches';
import { SearchUserItem } from './SearchUserItem';
import { type SearchProps, useSearchPages } from './useSearchPages';

type Props = SearchProps & { onItemPress: (person: SearchUserRow) => void };

/** The people whom a search finds. */
export const SearchUserListView = ({ onItemPress, ...props }: Props) => (
  <PageList
    {...useSearchPages(props, searches.users, ({ userId }) => userId)}
    endText="没有更多用户了"
    onEndReachedThreshold={0.2}
    renderItem={({ item }) => <SearchUserItem person={item} onPress={onItemPress} />}
  />
);
