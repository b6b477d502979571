import Svg, { Circle, Path } from 'react-native-svg';

import { colors } from '@/lib/colors';

/** A pen on a green disc: write about this newspaper. */
export const CreateIcon = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 74 74" fill="none">
    <Circle cx={37} cy={37} r={35} fill={colors.primary} stroke={colors.white} strokeWidth={4} />
    <Path d="m24 50 2-9 18-18 7 7-18 18Zm16-23 7 7" stroke={colors.white} strokeWidth={4} strokeLinejoin="round" />
  </Svg>
);
