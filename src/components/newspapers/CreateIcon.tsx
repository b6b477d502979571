import Svg, { Circle, Path } from 'react-native-svg';

/** A pen on a green disc: write about this newspaper. */
export const CreateIcon = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 74 74" fill="none">
    <Circle cx={37} cy={37} r={35} fill="#34C759" stroke="#FFFFFF" strokeWidth={4} />
    <Path d="m24 50 2-9 18-18 7 7-18 18Zm16-23 7 7" stroke="#FFFFFF" strokeWidth={4} strokeLinejoin="round" />
  </Svg>
);
