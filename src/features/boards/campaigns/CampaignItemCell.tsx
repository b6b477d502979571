import type { CampaignEntry } from '@/lib/records';

import { TableRow } from './TableRow';

type Props = { item: CampaignEntry; index: number };

/** Member, issue, picks and whether they hit. */
export const COLUMNS = [250, 80, 300, 60];
export const HEADINGS = ['会员', '期数', '竞选', '结果'];

const results = { y: '中奖', n: '不中', i: '待开' };

/** What one member has entered, or what came of it. */
export const CampaignItemCell = ({ item: { nickname, period, predict, isHit }, index }: Props) => (
  <TableRow
    texts={[nickname, period, predict?.join(','), isHit && results[isHit]]}
    widths={COLUMNS}
    ground={index % 2 ? '#FFFFFF' : '#FAFAFA'}
  />
);
