/*
 * Shows suggested people in two forms, a paged list and a block for the end of another list, both
 * fed by one hook. The hook chooses its loader by batch number: 0 takes the recommended members,
 * any later number pages through other talents. Both loaders keep just the people whom the user
 * doesn't follow yet, and the hook then drops the user's own row before the cells are drawn. The
 * block stays at batch 0, so it shows recommended members only.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { TalentRecord } from '@/lib/records';
import { isMe, UserStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { NoContent } from '@/ui/lists/NoContent';
import { PageList } from '@/ui/lists/PageList';
import type { LoadPage } from '@/ui/lists/Pager';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { loadRecommended, unfollowedAmong } from './unfollowed';
import { TalentUserCell } from './TalentUserCell';

/** Suggested people to follow: those whom the site recommends, and others after a tap. */
export function TalentList() {
  // The first tap, from 0 to 1, changes the loader; the next, from 1 to 2, keeps it and changes
  // only the key of the pages.
  const [batch, setBatch] = useState(0);
  const pages = useTalents(batch);
  return (
    <PageList
      pages={{ ...pages, refresh: undefined }}
      contentContainerStyle={styles.list}
      ListHeaderComponent={<Heading action="换一批" onPress={() => setBatch(batch + 1)} />}
      renderItem={({ item }) => <TalentUserCell item={item} />}
      emptyText={NOBODY}
    />
  );
}

/** The same list for the end of another list. */
export function TalentBlock({ onClose }: { onClose: () => void }) {
  const { rows, loading, failed, retry } = useTalents();
  return (
    <View style={styles.block}>
      <Heading action="关闭" onPress={onClose} />
      {rows.map(person => (
        <TalentUserCell key={person.userId} item={person} />
      ))}
      {rows.length ? <ListEnd /> : <NoContent loading={loading} failed={failed} onRetry={retry} emptyText={NOBODY} />}
    </View>
  );
}

const NOBODY = '暂无更多大牛';

const Heading = ({ action, onPress }: { action: string; onPress: () => void }) => (
  <Touchable exact style={styles.heading} role="button" aria-label={action} onPress={onPress}>
    <Text style={styles.title}>发现大牛</Text>
    <Text style={styles.action}>{action}</Text>
  </Touchable>
);

function useTalents(batch = 0) {
  const pages = usePages(batch ? otherTalents : recommended, { key: batch, keyOf: ({ userId }) => userId });
  useOnReturn(pages.revisit);
  // The filter runs at each render, after loading, so the loaders needn't know who the user is.
  return { ...pages, rows: pages.rows.filter(({ userId }) => !isMe(userId)) };
}

const recommended: LoadPage<TalentRecord> = async () => {
  const outcome = await loadRecommended();
  // Recommended members come in one answer, so there is never a second page. An answer without
  // data becomes an empty page, not a failure.
  return outcome.ok ? { ok: true, data: { rows: outcome.data ?? [], more: false } } : outcome;
};

const otherTalents: LoadPage<TalentRecord> = async (page, mark) => {
  const { isLogin, userId } = UserStore;
  // For guests the spread of false adds nothing, so the request has no userId at all.
  const wanted = { anotherBatch: 'y', isFollowed: 0, ...(isLogin && { userId }) };
  const outcome = await pagesOf('relationshipTalentsRequest', wanted)(page, mark);
  if (!outcome.ok || !outcome.data) return outcome;
  const unfollowed = await unfollowedAmong(outcome.data.rows);
  // The filter may empty a page, but `more` stays as the service gave it: 10 people, all followed,
  // give no rows and still lead to the next page.
  return unfollowed.ok ? { ok: true, data: { ...outcome.data, rows: unfollowed.data ?? [] } } : unfollowed;
};

const styles = scaled({
  list: { padding: 20, gap: 20 },
  block: { gap: 20 },
  heading: { minHeight: 80, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.text },
  action: { fontSize: 28, color: colors.primary },
});
