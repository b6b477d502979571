import type { PlayTypeNode } from '@/lib/records';

/** The balls of a draw in their order. */
export const POSITIONS = ['正一', '正二', '正三', '正四', '正五', '正六', '特码'];

/** These are about one ball; all others are about the whole draw. */
const ABOUT_A_BALL = ['单双', '波色', '大小'];
export const isAboutABall = ({ predictionTypeName = '' }: PlayTypeNode = {}) =>
  ABOUT_A_BALL.includes(predictionTypeName);

/** The codes for the ball and the kind of a guess. The kind depends on the number of picks. */
export const codesOf = (playType: PlayTypeNode, position: number, picks: string[]) => ({
  playTypeCode: playType.playTypeCode ?? '',
  playTypeCheckNumberCode: isAboutABall(playType) ? position + 1 : '1',
  playTypeSubCode: playType.children?.find(({ maxCount }) => maxCount === picks.length)?.playTypeCode ?? '0',
  predict: picks,
});
