import { getBallColor as getWaveColor } from '@/lib/numbers';
import type { BallColor, DrawBall } from '@/lib/records';

const DIGITS = /^\d+$/;

/** The wave colour of a number text; black for what is no number. */
export const getBallColor = (text = ''): BallColor => (DIGITS.test(text) ? getWaveColor(text) : 'black');

/** A number that will never be drawn, such as "00". */
export const isZeroBall = (text = '') => DIGITS.test(text) && Number(text) === 0;

/** The caption of a zero ball, in the form of the caption that it stands for. */
export const getZeroBallText = (caption?: string) => (caption?.includes('/') ? '无/无' : '无');

/** With this caption the ball of a number that is not drawn yet rolls. */
export const UNDRAWN_CAPTION = '-/-';

type FlatOrder = '默认' | '平码升序' | '平码降序';
export const FLAT_ORDERS: FlatOrder[] = ['默认', '平码升序', '平码降序'];

/** A draw's balls with the six normal numbers in the chosen order. The special number stays last. */
export function checkBallSort(balls: DrawBall[], order: string) {
  const direction = { 平码升序: 1, 平码降序: -1 }[order];
  if (!direction) return balls;
  const normal = balls.slice(0, -1).sort((a, b) => direction * (Number(a.value) - Number(b.value)));
  return [...normal, ...balls.slice(-1)];
}
