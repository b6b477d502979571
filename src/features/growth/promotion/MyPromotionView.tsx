/*
 * Lists the customers who joined through the user, in two tabs with a search by nickname, above a
 * button that leads to the invitation screen. The chosen group and the submitted nickname decide
 * what load asks for; the pages it returns go through usePages into the list, while the counts are
 * kept apart, per group, for the header. Pressing a card opens that person.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import type { CustomerCountInfo, CustomerRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { Button } from '@/ui/buttons/Button';
import { VelSearchBar } from '@/ui/forms/VelSearchBar';
import { PageList } from '@/ui/lists/PageList';
import type { LoadPage } from '@/ui/lists/Pager';
import { pagesOf } from '@/ui/lists/pagesOf';
import { PulledEnd } from '@/ui/lists/PulledEnd';
import { usePages } from '@/ui/lists/usePages';
import { VelToast } from '@/ui/overlays/Toast';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { pt, scaled } from '@/ui/sizing';
import { type TabLooks, Tabs } from '@/ui/tabs/Tabs';

import { ClientCard } from './ClientCard';
import { InviteStats } from './InviteStats';

/** The two groups in which the service keeps a member's customers. */
const groups = {
  mine: { count: 'getMyCustomerCnt', list: 'getMyCustomerList' },
  others: { count: 'getOtherCustomerCnt', list: 'getOtherCustomerList' },
} as const;
type Group = keyof typeof groups;

const TABS: { key: Group; title: string }[] = [
  { key: 'mine', title: '我的客户' },
  { key: 'others', title: '其他客户' },
];

const keyOf = ({ userId }: CustomerRecord) => userId;

/** Who has joined through the user, and the way to invite more. */
export default function MyPromotionView() {
  const navigation = useNavigation();
  const [group, setGroup] = useState<Group>('mine');
  // What stands in the search field. It is kept apart from nickname, so typing alone changes no
  // request until the search press copies it over.
  const [text, setText] = useState('');
  const [nickname, search] = useState('');
  const [counts, setCounts] = useState<Partial<Record<Group, CustomerCountInfo>>>({});

  /** The first page includes the counts: without them it counts as failed. */
  const load: LoadPage<CustomerRecord> = async page => {
    // The group is fixed for the whole call, so a reply that arrives after a change of tab is
    // still filed under the group it was asked for.
    const { count, list } = groups[group];
    // Counts and rows are asked for at the same time, and the counts with page 1 alone: page 2
    // leaves counted undefined, which neither test below takes for a failure.
    const [counted, listed] = await Promise.all([
      page === 1 ? ask(count) : undefined,
      pagesOf(list, { nickname })(page),
    ]);
    // Merges into the latest state, so the other group's counts survive. This happens even if the
    // list failed, and the header can then show them.
    if (counted?.ok) setCounts(known => ({ ...known, [group]: counted.data }));
    const outcome = counted?.ok === false ? counted : listed;
    if (!outcome.ok && page > 1) VelToast.toast('上拉加载更多失败');
    return outcome;
  };
  const pages = usePages(load, { key: [group, nickname], keyOf });
  // The counts are hidden when nothing at all is known: a failure, no rows, and no counts for this
  // group. Counts from an earlier load keep them visible.
  const isMissing = pages.failed && !pages.rows.length && !counts[group];

  const handleTabChange = (tab: Group) => {
    // React batches both updates, so the new group is not first asked for with the old nickname.
    setGroup(tab);
    search('');
  };

  return (
    <CommonPageLayout title="我的推广" scrollEnabled={false} contentBackgroundColor="#FAFAFA">
      <Tabs tabs={TABS} chosen={group} onPress={handleTabChange} looks={tabLooks} />
      <PageList
        pages={pages}
        onEndReachedThreshold={0.1}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.header}>
            {!isMissing && <InviteStats today={counts[group]?.dailyCnt} total={counts[group]?.totalCnt} />}
            <VelSearchBar placeholder="搜索邀请客户" value={text} onChangeText={setText} onPress={() => search(text)} />
          </View>
        }
        renderItem={({ item }) => <ClientCard item={item} onPress={() => openPerson(item.userId, item)} />}
        ListFooterComponent={<PulledEnd pages={pages} />}
      />
      <BottomBar style={styles.bar}>
        <Button title="马上去推广" onPress={() => navigation.navigate('InviteFriends')} />
      </BottomBar>
    </CommonPageLayout>
  );
}

const styles = scaled({
  list: { gap: 20, paddingTop: 20 },
  header: {
    marginHorizontal: 24,
    paddingTop: 8,
    paddingBottom: 24,
    gap: 12,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  bar: { paddingHorizontal: 32, paddingVertical: 20 },
});

const tabLooks: TabLooks = scaled({ row: { borderTopWidth: pt(1), borderColor: '#F2F2F2' } });
