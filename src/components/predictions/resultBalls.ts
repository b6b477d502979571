import { getBallColor } from '@/lib/numbers';
import type { BallColor, Count } from '@/lib/records';

const DRAWN = /^(0[1-9]|[1-4]\d)$/;
const WAVES: Record<string, BallColor> = { 红: 'red', 蓝: 'blue', 绿: 'green' };

/** The colour of a picked value: only a hit has one. */
export function getBallIcon(value = '', isHit?: unknown): BallColor {
  if (!isHit) return 'black';
  return DRAWN.test(value) ? getBallColor(value) : (WAVES[value] ?? 'green');
}

/** The colour of a drawn number, written with one digit or two. */
export function getIcon(number = ''): BallColor {
  const value = number.padStart(2, '0');
  return DRAWN.test(value) ? getBallColor(value) : 'black';
}

export const formatBallNumber = (number = '') => (/^\d$/.test(number) ? `0${number}` : number);

/** An issue in three digits; only one with a year in front is cut. */
export function getShortPeriod(period: Count = '') {
  const text = String(period);
  return text.length > 4 ? text.slice(-3) : text.padStart(3, '0');
}
