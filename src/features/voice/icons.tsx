/*
 * Vector icons for the controls of the voice room, all drawn on a grid of 60 by 60 units that is
 * stretched to the requested size. Strokes grow with it: at a size of 30 a line of 4 units is 2
 * wide.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { colors } from '@/lib/colors';

type IconProps = { size: number; color?: string };
/**
 * The const assertion keeps 'round' a literal type, which the stroke properties need when this
 * object is spread into them.
 */
const line = { strokeWidth: 4, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * A closed microphone is crossed out by the same path drawn twice: 10 units of black first, then 5
 * of the danger colour on top, which leaves an edge of 2.5 on either side. The strokeWidth has to
 * come after the spread, or the shared 4 would win.
 */
export const MicIcon = ({ size, color = colors.white, isOpen }: IconProps & { isOpen: boolean }) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Rect x={23} y={11} width={14} height={25} rx={7} fill={color} />
    <Path d="M16 29a14 14 0 0 0 28 0M30 43v7M22 50h16" stroke={color} {...line} />
    {!isOpen && (
      <>
        <Path d="m14 12 33 36" stroke={colors.black} {...line} strokeWidth={10} />
        <Path d="m14 12 33 36" stroke={colors.danger} {...line} strokeWidth={5} />
      </>
    )}
  </Svg>
);

/**
 * The circle takes the place of a fourth square: its centre at 39.5 is the middle of the cell from
 * 33 to 46.
 */
export const InteractiveIcon = ({ size, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Rect x={14} y={14} width={13} height={13} rx={4} stroke={color} {...line} />
    <Rect x={33} y={14} width={13} height={13} rx={4} stroke={color} {...line} />
    <Rect x={14} y={33} width={13} height={13} rx={4} stroke={color} {...line} />
    <Circle cx={39.5} cy={39.5} r={7} stroke={color} {...line} />
  </Svg>
);

/**
 * The dots stand 14 units apart around the centre at 30.
 */
export const MoreIcon = ({ size, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60">
    {[16, 30, 44].map(x => (
      <Circle key={x} cx={x} cy={30} r={4} fill={color} />
    ))}
  </Svg>
);

export const ShareIcon = ({ size, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path d="M34 14l13 12-13 12v-7c-10 0-16 4-20 12 0-13 8-21 20-22v-7Z" stroke={color} {...line} />
  </Svg>
);

export const FlameIcon = ({ size, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60">
    <Path d="M31 8c2 9 14 13 14 27a15 15 0 0 1-30 0c0-6 3-10 6-13 0 4 2 6 4 6 4-5 2-12 6-20Z" fill={color} />
  </Svg>
);
