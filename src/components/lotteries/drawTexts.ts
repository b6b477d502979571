import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { shortIssueText } from '@/lib/texts';
import { chineseDate, readTime } from '@/lib/times';

export const drawTitle = (issue: DrawRecord['issue'], code: LotteryTypeCode | null) =>
  `${shortIssueText(issue, code)}开奖结果`;

/** "2025年03月07日" */
export function drawDay(openTime: DrawRecord['openTime']) {
  const time = readTime(openTime);
  return time ? chineseDate(new Date(time)) : '';
}
