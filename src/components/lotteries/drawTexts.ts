/*
 * Builds the title and day of a past draw; a time that can't be read gives an empty day.
 */
import type { DrawRecord } from '@/lib/records';
import { shortIssueOf } from '@/lib/texts';
import { chineseDate, readTime } from '@/lib/times';

export const drawTitle = (issue: DrawRecord['issue']) => `第${shortIssueOf(issue)}期开奖结果`;

/** "2025年03月07日" */
export function drawDay(openTime: DrawRecord['openTime']) {
  const time = readTime(openTime);
  return time ? chineseDate(new Date(time)) : '';
}
