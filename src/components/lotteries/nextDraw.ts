import type { CurrentDrawInfo, DrawRecord } from '@/lib/records';
import { beijingDate, drawTime, localDate } from '@/lib/times';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The year in which the draw after this one is made. */
export const nextYearOf = ({ nextTime }: DrawRecord) => beijingDate(drawTime(nextTime) || Date.now()).getFullYear();

/** The number of the issue after a draw, always with its year in front. */
export function nextIssueOf(draw: DrawRecord) {
  const { nextIssue = '' } = draw;
  return nextIssue && nextIssue.length <= 4 ? `${nextYearOf(draw)}${nextIssue}` : nextIssue;
}

/** "72:00:05": hours are not turned into days. */
export function countdownText(left: number) {
  const seconds = Math.max(0, Math.floor((left || 0) / 1000));
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(twoDigits).join(':');
}

/** "3天00:00:05", and a word for a draw that is over. */
export function formatCountdown(left: number) {
  if (Number.isNaN(left)) return '--:--:--';
  if (left <= 0) return '已开奖';
  const days = Math.floor(left / 86_400_000);
  return (days ? `${days}天` : '') + countdownText(left % 86_400_000);
}

/** "2025/06/05 星期四 21点32分", or "2025/06/05 21:32 星期四" for lines that end with the day. */
export function drawTimeText(instant?: number, endsWithDay = false) {
  if (!instant) return '';
  const date = new Date(instant);
  const day = localDate(date).replaceAll('-', '/');
  const weekday = `星期${'日一二三四五六'[date.getDay()]}`;
  const [hours, minutes] = [date.getHours(), date.getMinutes()].map(twoDigits);
  return endsWithDay ? `${day} ${hours}:${minutes} ${weekday}` : `${day} ${weekday} ${hours}点${minutes}分`;
}

/** "6月5日开奖" for a draw on 2025-06-05. */
export function formatDrawDay(info?: CurrentDrawInfo) {
  if (!info?.nextOpenTime) return '加载中...';
  const [year, month, day] = info.nextOpenTime.split(' ')[0]!.split('-').map(Number);
  return year && month && day && month <= 12 && day <= 31 ? `${month}月${day}日开奖` : '待更新';
}
