import { getBallColor } from '@/lib/numbers';
import type { BallColor, Count } from '@/lib/records';
import { shortIssueOf } from '@/lib/texts';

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

export const getShortPeriod = (period?: Count) => shortIssueOf(period);
