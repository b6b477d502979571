import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import own from '@assets/taoliao/taoliao_apply_expert.png';
import { whenSignedIn } from '@/components/people/whenSignedIn';
import { colors } from '@/lib/colors';
import type { CampaignEntry, CampaignRecord } from '@/lib/records';
import { TaoLiaoStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { NoContent } from '@/ui/lists/NoContent';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { CampaignHeader } from './CampaignHeader';
import { CampaignItemCell, COLUMNS, HEADINGS } from './CampaignItemCell';
import { CampaignRules } from './CampaignRules';
import { TableRow } from './TableRow';
import { tablePages } from './tablePages';

type Tab = 'list' | 'rules';

/** What the tab of the list is called. A campaign that has not begun has no list. */
const listTitles = { y: '参与记录', n: '', e: '竞选结果' };

/** A campaign: what is played, who has entered what or how it ended, and the way in. */
export default function CampaignExpertDetail() {
  const navigation = useNavigation();
  const { campaignId = '', isInProgress } = useParams<'CampaignExpertDetail'>();
  const wasOver = isInProgress === 'e';
  const [campaign, setCampaign] = useState<CampaignRecord>();
  const [tab, setTab] = useState<Tab>('list');

  const load = tablePages(
    paging =>
      wasOver
        ? TaoLiaoStore.getPredictResult({ bizId: campaignId, ...paging })
        : TaoLiaoStore.listPlayTypeForCampaignRequest({ bizFlag: 'p', bizId: campaignId, ...paging }),
    (reply, page) => {
      if (page === 1 || !wasOver) setCampaign(reply);
      setTab(reply.isInProgress === 'n' ? 'rules' : 'list');
    },
  );
  const pages = usePages(load, { key: campaignId, keyOf: ({ predictId }) => predictId });
  const { rows, loading, failed, failure, ended, retry, refresh } = pages;
  useOnReturn(refresh);

  const state = campaign?.isInProgress;
  const listTitle = state && listTitles[state];
  const isList = tab === 'list' && !!listTitle;
  const choose = (chosen: Tab) => {
    setTab(chosen);
    if (chosen === 'list') void refresh();
  };

  const ownEntries = (
    <Touchable
      role="button"
      aria-label="我的参与"
      throttle={1000}
      onPress={() => whenSignedIn(() => navigation.navigate('Myparticipation', { campaignId }))}
    >
      <Image source={own} style={styles.own} />
    </Touchable>
  );
  const bar = (
    <View>
      <Tabs
        tabs={[...(listTitle ? [{ key: 'list' as const, title: listTitle }] : []), { key: 'rules', title: '活动描述' }]}
        chosen={isList ? 'list' : 'rules'}
        onPress={choose}
        looks={tabLooks}
      />
      {isList && <TableRow isHead texts={wasOver ? ['会员', '参与期数', '中奖注数', ''] : HEADINGS} widths={COLUMNS} />}
    </View>
  );
  const end = rows.length ? (
    <ListEnd more={!ended} onRetry={failed ? retry : undefined} />
  ) : (
    <NoContent loading={loading} failed={failed} onRetry={retry} />
  );

  return (
    <CommonPageLayout
      title="竞选专家"
      rightComponent={(state ?? isInProgress) !== 'n' && ownEntries}
      scrollEnabled={false}
    >
      {campaign ? (
        <PageList<CampaignEntry | 'bar'>
          // The bar is a row of its own, so that it can stay at the top.
          pages={{ ...pages, rows: ['bar', ...(isList ? rows : [])], keyOf: undefined, refresh: undefined }}
          stickyHeaderIndices={[1]}
          renderItem={({ item, index }) => (item === 'bar' ? bar : <CampaignItemCell item={item} index={index - 1} />)}
          ListHeaderComponent={<CampaignHeader campaign={campaign} />}
          ListFooterComponent={isList ? end : <CampaignRules campaign={campaign} />}
        />
      ) : (
        <NoContent loading={loading} failed={failed} failedText={`加载失败：${failure?.message}`} onRetry={retry} />
      )}
      {campaign && state === 'y' && (
        <BottomBar style={styles.foot}>
          {campaign.isParticipated === 'n' ? (
            <Button
              title="立即参与"
              style={styles.enter}
              throttle={1000}
              onPress={() => navigation.navigate('SpecialCodeElection', { dataScurce: campaign })}
            />
          ) : (
            <Button title="已参与竞技" style={[styles.enter, styles.entered]} disabled />
          )}
        </BottomBar>
      )}
    </CommonPageLayout>
  );
}

const styles = scaled({
  own: { width: 56, height: 56 },
  foot: { height: 120, alignItems: 'center', justifyContent: 'center' },
  enter: { width: 600, height: 80 },
  entered: { opacity: 0.6 },
});

const tabLooks = scaled({
  title: { color: colors.textFaint },
  chosenTitle: { color: colors.text },
});
