import Svg, { Circle, Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode } from '@/lib/records';
import { calculateResponsiveWidth } from '@/ui/sizing';

type Flower = {
  color: string;
  /** One petal that points up, and the angles at which it is drawn around the flower's middle. */
  petal: string;
  angles: number[];
  middle: number;
};

const ROUND = [0, 72, 144, 216, 288];
const lotus: Flower = {
  color: '#27B36B',
  petal: 'M16 27c-6-7-5-15 0-21 5 6 6 14 0 21Z',
  angles: [-66, 66, -34, 34, 0],
  middle: 27,
};

/** The flower of the place that draws the lottery. */
const flowers: Record<LotteryTypeCode, Flower> = {
  a6: lotus,
  xa6: lotus,
  hk6: { color: '#E5484D', petal: 'M16 16C9 13 9 5 16 1c4 4 7 10 0 15Z', angles: ROUND, middle: 16 },
  tw6: { color: '#4A90E2', petal: 'M16 16C7 13 8 2 16 2s9 11 0 14Z', angles: ROUND, middle: 16 },
  sg6: {
    color: '#9B6BDF',
    petal: 'M16 16c-5-4-5-10 0-15 5 5 5 11 0 15Z',
    angles: [0, 60, 120, 180, 240, 300],
    middle: 16,
  },
};
/** The sign of kl8 (happy eight), which belongs to no place. */
const EIGHT =
  'M16 2a7 7 0 0 1 5.2 11.7A8 8 0 1 1 10.8 13.7 7 7 0 0 1 16 2Zm0 4a3 3 0 1 0 0 6 3 3 0 0 0 0-6Zm0 10.5a4 4 0 1 0 0 8 4 4 0 0 0 0-8Z';

type Props = {
  code: LotteryTypeCode;
  /** In design units. */
  size: number;
  /** In place of the lottery's own colour. */
  color?: string;
};

/** The sign of a lottery; nothing for one that has none. */
export function LotteryIcon({ code, size, color }: Props) {
  const flower = Object.hasOwn(flowers, code) ? flowers[code] : undefined;
  if (!flower && code !== 'kl8') return null;
  const side = calculateResponsiveWidth(size);
  return (
    <Svg width={side} height={side} viewBox="0 0 32 32" style={{ flexShrink: 0 }}>
      {flower?.angles.map(angle => (
        <Path
          key={angle}
          d={flower.petal}
          transform={`rotate(${angle} 16 ${flower.middle})`}
          fill={color ?? flower.color}
          fillOpacity={0.8}
        />
      ))}
      {flower?.middle === 16 && <Circle cx={16} cy={16} r={2.5} fill={colors.white} />}
      {!flower && <Path d={EIGHT} fill={color ?? colors.accent} fillRule="evenodd" />}
    </Svg>
  );
}
