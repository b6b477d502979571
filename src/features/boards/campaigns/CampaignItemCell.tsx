import type { CampaignEntry } from '@/lib/records';

import { TableRow } from './TableRow';

type Props = { item: CampaignEntry; index: number };

const GROUNDS = ['#FAFAFA', '#FFFFFF'];

/** Member, issue, picks and whether they hit. */
export const COLUMNS = [250, 80, 300, 60];
export const HEADINGS = ['会员', '期数', '竞选', '结果'];

const results = { y: '中奖', n: '不中', i: '待开' };

/** What one member has entered for an issue. */
export const CampaignItemCell = ({ item: { nickname, period, predict, isHit }, index }: Props) => (
  <TableRow
    texts={[nickname, period, predict?.join(','), isHit && results[isHit]]}
    widths={COLUMNS}
    ground={GROUNDS[index % 2]}
  />
);

/** Member, issues taken part in and how many of them were won. */
export const RESULT_COLUMNS = [250, 200, 200];
export const RESULT_HEADINGS = ['会员', '参与期数', '中奖注数'];

/** What has come of all that one member has entered. */
export const CampaignResultCell = ({ item: { nickname, period, predict }, index }: Props) => (
  <TableRow texts={[nickname, period, predict?.join(',')]} widths={RESULT_COLUMNS} ground={GROUNDS[index % 2]} />
);
