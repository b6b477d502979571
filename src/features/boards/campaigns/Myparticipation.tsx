/*
 * Lists what the user has entered into the campaign named in the route, using CampaignTable for
 * paging and layout. It has its own columns, since every row belongs to the same member and needs
 * no name.
 */
import type { CampaignEntry } from '@/lib/records';
import { TaoLiaoStore } from '@/stores';
import { useParams } from '@/ui/screens/useParams';

import { CampaignTable } from './CampaignTable';
import { TableRow } from './TableRow';

/**
 * Used by headings and rows alike, which keeps them in line; the order is issue, picks, result.
 */
const COLUMNS = [100, 300, 100];
/**
 * The text for 'n' differs from the one in CampaignItemCell, so the two maps cannot be swapped.
 */
const results = { y: '中奖', n: '已结束', i: '待开' };

/** What the user has entered into one campaign. */
export default function Myparticipation() {
  const { campaignId: bizId } = useParams<'Myparticipation'>();
  return (
    <CampaignTable
      title="我的参与"
      load={paging => TaoLiaoStore.listPlayTypeWithUserForCampaign({ bizFlag: 'p', bizId, ...paging })}
      headings={['期数', '特码竞选', '结果']}
      widths={COLUMNS}
      renderRow={(entry, index) => <MyparticipationCell item={entry} index={index} />}
    />
  );
}

/**
 * An entry without isHit leaves its last cell empty. Even rows are white and odd ones grey, the
 * other way round from CampaignItemCell.
 */
const MyparticipationCell = ({ item: { period, predict, isHit }, index }: { item: CampaignEntry; index: number }) => (
  <TableRow
    texts={[period, predict?.join(','), isHit && results[isHit]]}
    widths={COLUMNS}
    ground={index % 2 ? '#FAFAFA' : '#FFFFFF'}
  />
);
