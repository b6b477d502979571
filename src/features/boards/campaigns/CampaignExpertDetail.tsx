/*
 * Shows one campaign with its header, a bar of tabs and either a paged table or the rules. The
 * route gives the campaign's id and the state it had when it was opened; that state picks the
 * request, and the first page of the reply brings the campaign record along with the rows. The
 * record is kept in state and from then on decides the tab title, the header button and the bar
 * for entering. Until it is there, a placeholder fills the page.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { type CampaignEntry, type CampaignRecord, reasonOf } from '@/lib/records';
import { TaoLiaoStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { NoContent } from '@/ui/lists/NoContent';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { CampaignHeader } from './CampaignHeader';
import {
  CampaignItemCell,
  CampaignResultCell,
  COLUMNS,
  HEADINGS,
  RESULT_COLUMNS,
  RESULT_HEADINGS,
} from './CampaignItemCell';
import { CampaignRules } from './CampaignRules';
import { OwnEntriesButton } from './OwnEntriesButton';
import { ParticipationBar } from './ParticipationBar';
import { tablePages } from './tablePages';
import { TableRow } from './TableRow';

type Tab = 'list' | 'rules';

/** What the tab of the list is called. A campaign that has not begun has no list. */
const listTitles = { y: '参与记录', n: '', e: '竞选结果' };

/** A campaign: what is played, who has entered what or how it ended, and the way in. */
export default function CampaignExpertDetail() {
  const navigation = useNavigation();
  const { campaignId = '', isInProgress } = useParams<'CampaignExpertDetail'>();
  // Read from the route because the request must be chosen before any reply can tell the state.
  // The cells, headings and widths hang on the same flag, so the table fits the rows that were
  // asked for.
  const wasOver = isInProgress === 'e';
  const [campaign, setCampaign] = useState<CampaignRecord>();
  const [tab, setTab] = useState<Tab>('list');

  const load = tablePages(
    paging =>
      wasOver
        ? TaoLiaoStore.getPredictResult({ bizId: campaignId, ...paging })
        : TaoLiaoStore.listPlayTypeForCampaignRequest({ bizFlag: 'p', bizId: campaignId, ...paging }),
    reply => {
      // tablePages calls this for page 1 alone, so later pages leave the campaign as it is. Each
      // new load of page 1 also brings the user back to the list tab.
      setCampaign(reply);
      setTab('list');
    },
  );
  // Rows are told apart by predictId, and the campaign's id is the key of the whole set of pages.
  const pages = usePages(load, { key: campaignId, keyOf: ({ predictId }) => predictId });
  const { rows, loading, failed, failure, ended, retry, refresh, next } = pages;
  useOnReturn(pages.revisit);

  const state = campaign?.isInProgress;
  // The empty title of state 'n' counts as no list, just like a campaign that has not loaded.
  const listTitle = state && listTitles[state];
  // The tab alone is not enough: with state 'n' it still says 'list', but the title is '' and so
  // the rules are shown.
  const isList = tab === 'list' && !!listTitle;
  const choose = (chosen: Tab) => {
    setTab(chosen);
    // Going to the list loads it afresh, also when it was the chosen tab already. The rules need
    // no request, as they are written from the loaded campaign.
    if (chosen === 'list') void refresh();
  };

  const Cell = wasOver ? CampaignResultCell : CampaignItemCell;
  const ownEntries = (
    <OwnEntriesButton title="我的参与" onPress={() => navigation.navigate('Myparticipation', { campaignId })} />
  );
  const bar = (
    <View>
      <Tabs
        tabs={[...(listTitle ? [{ key: 'list' as const, title: listTitle }] : []), { key: 'rules', title: '活动描述' }]}
        chosen={isList ? 'list' : 'rules'}
        onPress={choose}
        looks={tabLooks}
      />
      {isList && (
        <TableRow isHead texts={wasOver ? RESULT_HEADINGS : HEADINGS} widths={wasOver ? RESULT_COLUMNS : COLUMNS} />
      )}
    </View>
  );
  // With rows on screen, trouble is told at the foot of the list and a retry is offered only after
  // a failure. Without rows, the same place holds the notice for loading, failure or an empty
  // list.
  const end = rows.length ? (
    <ListEnd more={!ended} failure={failure} onRetry={failed ? retry : undefined} />
  ) : (
    <NoContent loading={loading} failed={failed} failure={failure} onRetry={retry} />
  );

  // The header button goes by the route's state until the record has one of its own. In the list,
  // ListHeaderComponent is child 0 and the bar child 1, hence the sticky index 1. The bar also
  // takes index 0 among the rows, so entries get index - 1 and their stripes start at 0. On the
  // rules tab next is dropped, so that scrolling through the rules loads no further entries.
  return (
    <CommonPageLayout
      title="竞选专家"
      rightComponent={(state ?? isInProgress) !== 'n' && ownEntries}
      scrollEnabled={false}
    >
      {campaign ? (
        <PageList<CampaignEntry | 'bar'>
          // The bar is a row of its own, so that it can stay at the top.
          pages={{
            ...pages,
            rows: ['bar', ...(isList ? rows : [])],
            keyOf: undefined,
            refresh: undefined,
            next: isList ? next : undefined,
          }}
          stickyHeaderIndices={[1]}
          renderItem={({ item, index }) => (item === 'bar' ? bar : <Cell item={item} index={index - 1} />)}
          ListHeaderComponent={<CampaignHeader campaign={campaign} />}
          ListFooterComponent={isList ? end : <CampaignRules campaign={campaign} />}
        />
      ) : (
        <NoContent
          loading={loading}
          failed={failed}
          failure={failure}
          failedText={`加载失败：${reasonOf(failure)}`}
          onRetry={retry}
        />
      )}
      {campaign && state === 'y' && <ParticipationBar campaign={campaign} />}
    </CommonPageLayout>
  );
}

const tabLooks = scaled({
  title: { color: colors.textFaint },
  chosenTitle: { color: colors.text },
});
