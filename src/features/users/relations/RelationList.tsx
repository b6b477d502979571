import { type ReactElement, useState } from 'react';
import { Keyboard } from 'react-native';

import { colors } from '@/lib/colors';
import type { RelationDirection, RelationshipRecord } from '@/lib/records';
import { FollowFansStore, MarkStore, tellRefusal, UserStore } from '@/stores';
import { VelSearchBar } from '@/ui/forms/VelSearchBar';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { PageList } from '@/ui/lists/PageList';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';
import { scaled } from '@/ui/sizing';

type Props = {
  direct: RelationDirection;
  /** Empty for the signed-in user's own list. */
  targetUserId: string;
  searchHint: string;
  renderRow: (row: RelationshipRecord) => ReactElement;
};

/**
 * People who follow a person, or whom that person follows. The search looks through the rows that are loaded, and asks
 * for no more.
 */
export function RelationList({ direct, targetUserId, searchHint, renderRow }: Props) {
  const [text, setText] = useState('');
  const load: LoadPage<RelationshipRecord> = page =>
    targetUserId ? othersPage(page, direct, targetUserId) : FollowFansStore.requestRelationship(page, direct);
  const pages = usePages(load, { key: [direct, targetUserId], keyOf: row => row.targetUserId });
  useOnReturn(pages.revisit);

  const found = pages.rows.filter(
    ({ targetUserNickname = '', targetUserMemo = '' }) =>
      targetUserNickname.includes(text) || targetUserMemo.includes(text),
  );
  return (
    <>
      <VelSearchBar
        placeholder={searchHint}
        value={text}
        onChangeText={setText}
        onPress={Keyboard.dismiss}
        canClear
        style={styles.search}
      />
      <PageList
        pages={text ? { ...pages, rows: found, next: undefined } : pages}
        renderItem={({ item }) => renderRow(item)}
        style={styles.list}
        keyboardShouldPersistTaps="handled"
        {...(text && !pages.ended && { ListFooterComponent: null })}
      />
    </>
  );
}

/** These rows tell how the people relate to another person. Whom the user follows is looked up before they show. */
async function othersPage(page: number, direct: RelationDirection, targetUserId: string) {
  const outcome = await FollowFansStore.otherRelationshipRequest(page, direct, targetUserId);
  const rows = (outcome.ok && outcome.data?.rows) || [];
  const follows = rows.length ? await MarkStore.lookUpFollows(rows.map(row => row.targetUserId)) : outcome;
  // For guests this request is always refused.
  if (UserStore.isLogin) tellRefusal(follows);
  return outcome;
}

const styles = scaled({
  search: { height: 120, paddingVertical: 20, backgroundColor: colors.white },
  list: { flex: 1, backgroundColor: colors.white },
});
