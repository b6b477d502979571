import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';
import { localDate, readTime } from '@/lib/times';

export const drawTitle = (issue: DrawRecord['issue'], code: LotteryTypeCode | null) =>
  `第${getShortIssue(issue, code)}期开奖结果`;

/** "2025年03月07日" */
export function drawDay(openTime: DrawRecord['openTime']) {
  const time = readTime(openTime);
  if (!time) return '';
  const [year, month, day] = localDate(new Date(time)).split('-');
  return `${year}年${month}月${day}日`;
}
