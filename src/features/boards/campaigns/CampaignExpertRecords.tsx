/*
 * Lists the entries of the campaign named in the route, page by page, in a CampaignTable. Cell,
 * headings and widths all come from CampaignItemCell and must be changed together, or the columns
 * no longer match.
 */
import { TaoLiaoStore } from '@/stores';
import { useParams } from '@/ui/screens/useParams';

import { CampaignItemCell, COLUMNS, HEADINGS } from './CampaignItemCell';
import { CampaignTable } from './CampaignTable';

/** All that was entered into a campaign. */
export default function CampaignExpertRecords() {
  const { campaignId: bizId } = useParams<'CampaignExpertRecords'>();
  return (
    <CampaignTable
      title="历史记录"
      load={paging => TaoLiaoStore.campaignHistoryRequest({ bizFlag: 'p', bizId, ...paging })}
      headings={HEADINGS}
      widths={COLUMNS}
      renderRow={(entry, index) => <CampaignItemCell item={entry} index={index} />}
    />
  );
}
