/*
 * Turns draw times into texts: a countdown, a full date with weekday and time, and the short day
 * of the next draw. The functions share only the padding to two digits and keep no state.
 */
import type { CurrentDrawInfo } from '@/lib/records';
import { localDate } from '@/lib/times';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "72:00:05": hours are not turned into days. */
export function countdownText(target: number, now: number) {
  // A target that has passed counts as 0 and gives "00:00:00", not negative parts.
  const seconds = Math.max(0, Math.floor((target - now) / 1000));
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(twoDigits).join(':');
}

/** "2025/06/05 星期四 21点32分" */
export function drawTimeText(instant?: number) {
  if (!instant) return '';
  const date = new Date(instant);
  const day = localDate(date).replaceAll('-', '/');
  const weekday = `星期${'日一二三四五六'[date.getDay()]}`;
  return `${day} ${weekday} ${twoDigits(date.getHours())}点${twoDigits(date.getMinutes())}分`;
}

/** "6月5日开奖" for a draw on 2025-06-05. */
export function formatDrawDay(info?: CurrentDrawInfo) {
  if (!info?.nextOpenTime) return '加载中...';
  // "2025-06-05 21:32:05" is cut at the space and gives 2025, 6 and 5. A part that is no number
  // becomes NaN, which fails the check below.
  const [year, month, day] = info.nextOpenTime.split(' ')[0]!.split('-').map(Number);
  return year && month && day && month <= 12 && day <= 31 ? `${month}月${day}日开奖` : '待更新';
}
