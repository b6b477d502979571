/*
 * Shows the search tabs and, below them, the one list that belongs to the active tab. The parent
 * holds the active tab and the search itself, which is passed unchanged to whichever list is
 * mounted. Presses on posts are turned into navigation here, whereas newspapers go back to the
 * parent.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import type { SearchResultRow } from './rows';
import { SearchForumListView } from './SearchForumListView';
import { SearchGridView } from './SearchGridView';
import { SearchUserListView } from './SearchUserListView';
import type { SearchProps } from './useSearchPages';

/**
 * The literal keys make up the SearchTab type, so a new tab also needs its branch below; without
 * one it would fall through to the grid.
 */
const TABS = [
  { key: 'all', title: '全部' },
  { key: 'newspapers', title: '图纸' },
  { key: 'posts', title: '论坛' },
  { key: 'users', title: '用户' },
] as const;

export type SearchTab = (typeof TABS)[number]['key'];

type Props = SearchProps & {
  activeTab: SearchTab;
  onTabChange: (tab: SearchTab) => void;
  onNewspaperPress: (newspaper: { issueId?: string }) => void;
};

/** What a search finds, by kinds. Each list starts again when its tab is opened. */
export function SearchTabView({ activeTab, onTabChange, onNewspaperPress, ...search }: Props) {
  const navigation = useNavigation();
  // When postUserId is missing or empty, userId stands in as the author.
  const openPost = useCallback(
    ({ id, postUserId, userId, forumId }: Pick<SearchResultRow, 'id' | 'postUserId' | 'userId' | 'forumId'>) =>
      navigation.navigate('BBSUserPublicDetail', { postId: id, postUserId: postUserId || userId, forumId }),
    [navigation],
  );
  // Stays the same function between renders, as the grid requires, provided that the parent's
  // onNewspaperPress does too.
  const openCard = useCallback(
    (row: SearchResultRow) => (row.type === 'post' ? openPost(row) : onNewspaperPress(row)),
    [openPost, onNewspaperPress],
  );

  // "all" and "newspapers" use the same component in the same place, so only the key makes React
  // start a new grid between them.
  return (
    <>
      <Tabs tabs={TABS} chosen={activeTab} onPress={onTabChange} looks={tabLooks} />
      {activeTab === 'posts' ? (
        <SearchForumListView {...search} onItemPress={openPost} />
      ) : activeTab === 'users' ? (
        <SearchUserListView {...search} />
      ) : (
        <SearchGridView key={activeTab} kind={activeTab} {...search} onItemPress={openCard} />
      )}
    </>
  );
}

const tabLooks = scaled({
  row: { height: 88, borderBottomWidth: 1, borderBottomColor: colors.line },
  title: { fontSize: 32 },
});
