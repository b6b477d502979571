/*
 * Draws the app's line icons as vector shapes, without state or loading. The caller's size sets
 * both sides of a square, and the viewBox scales the fixed coordinates into it, mostly from a box
 * of 60 units. Fill is off on the outer element, so a shape is solid only where it sets its own
 * fill. Colours come from the shared palette unless the caller passes one, and a few icons change
 * their shape or fill with a flag or a direction.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { colors } from '@/lib/colors';

/**
 * Stroke widths are in viewBox units and shrink with the drawing: at size 30, a stroke of 4 in a
 * box of 60 comes out 2 wide. The default colour differs from icon to icon.
 */
type IconProps = { size: number; color?: string };

/** Drawn in a box of 60, like the place that it has in headers. */
export const BackArrow = ({ size, color = colors.text }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path d="M36 15 21 30l15 15" stroke={color} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

/**
 * The handle starts 14.1 units from the lens's centre, inside the ring that its stroke covers from
 * 11 to 15, so the two join without a gap.
 */
export const SearchIcon = ({ size, color = colors.placeholder }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Circle cx={27} cy={27} r={13} stroke={color} strokeWidth={4} />
    <Path d="m37 37 9 9" stroke={color} strokeWidth={4} strokeLinecap="round" />
  </Svg>
);

/**
 * Both strokes run between 18 and 42, so they cross at 30, the middle of the box.
 */
export const CloseIcon = ({ size, color = colors.textFaint }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path d="m18 18 24 24M42 18 18 42" stroke={color} strokeWidth={4} strokeLinecap="round" />
  </Svg>
);

/**
 * The band is a half circle of radius 16 between x 14 and 46. Its legs end at y 34, inside the ear
 * pieces that begin at 31, which hides the round ends; the microphone's arm starts inside the
 * right one too.
 */
export const HeadsetIcon = ({ size, color = colors.text }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path d="M14 34v-5a16 16 0 0 1 32 0v5" stroke={color} strokeWidth={4} strokeLinecap="round" />
    <Path d="M46 42c0 5-5 8-12 8" stroke={color} strokeWidth={4} strokeLinecap="round" />
    <Rect x={11} y={31} width={9} height={13} rx={4} fill={color} />
    <Rect x={40} y={31} width={9} height={13} rx={4} fill={color} />
  </Svg>
);

/**
 * The two halves of the chain mirror each other through the point 30,30: 26,20 answers to 34,40.
 * Move a point in one half and its partner must move too. White by default, so it needs a darker
 * ground.
 */
export const LinkIcon = ({ size, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="m26 20 5-5a11 11 0 0 1 15 15l-5 5M34 40l-5 5a11 11 0 0 1-15-15l5-5M24 36l12-12"
      stroke={color}
      strokeWidth={6}
      strokeLinecap="round"
    />
  </Svg>
);

/**
 * The two pins run from y 10 to 19 and so cross the sheet's upper edge at 15. The line at 26 parts
 * the head from the days.
 */
export const CalendarIcon = ({ size, color = colors.text }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Rect x={12} y={15} width={36} height={33} rx={6} stroke={color} strokeWidth={4} />
    <Path d="M12 26h36M22 10v9M38 10v9" stroke={color} strokeWidth={4} strokeLinecap="round" />
  </Svg>
);

/**
 * Degrees clockwise from the path as it is drawn, which points down. The keys are also the
 * directions that ChevronIcon accepts, so a new one needs its angle here.
 */
const TURNS = { down: 0, left: 90, up: 180, right: 270 };

/**
 * The turn is about 30,30; without that centre it would be about the box's corner and carry the
 * path out of view. For "right", 270 degrees take the tip from 30,37 to 37,30.
 */
export const ChevronIcon = ({
  size,
  color = colors.textFaint,
  direction = 'right',
}: IconProps & { direction?: keyof typeof TURNS }) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="m17 24 13 13 13-13"
      stroke={color}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      transform={`rotate(${TURNS[direction]} 30 30)`}
    />
  </Svg>
);

/** An arrow down beside lines that get shorter, or up beside lines that get longer. */
export const SortIcon = ({ size, color = colors.primary, isFalling }: IconProps & { isFalling: boolean }) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d={`M17 12v36${isFalling ? 'm-9-9 9 9 9-9' : 'M8 21l9-9 9 9'}M34 16h${isFalling ? 20 : 8}M34 30h14M34 44h${isFalling ? 8 : 20}`}
      stroke={color}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * The given colour counts only when checked; otherwise the ring takes the disabled colour and
 * stays hollow. The stroke is kept in both states, so the outer size does not change. The tick is
 * white whatever the colour, which therefore has to stand out against white.
 */
export const CheckIcon = ({ size, color = colors.primary, isChecked }: IconProps & { isChecked: boolean }) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Circle
      cx={30}
      cy={30}
      r={22}
      stroke={isChecked ? color : colors.disabled}
      strokeWidth={4}
      fill={isChecked ? color : 'none'}
    />
    {isChecked && (
      <Path d="m20 31 7 7 14-15" stroke={colors.white} strokeWidth={5} strokeLinecap="round" strokeLinejoin="round" />
    )}
  </Svg>
);

/** A round button with a pen over a sheet. */
export const CreateIcon = ({ size, color = colors.primary }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 92 92" fill="none">
    <Circle cx={46} cy={46} r={44} fill={color} />
    <Path
      d="M61 49v10a5 5 0 0 1-5 5H33a5 5 0 0 1-5-5V36a5 5 0 0 1 5-5h11"
      stroke={colors.white}
      strokeWidth={4.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d="m42 50 1.5-7.5L59 27a4.6 4.6 0 0 1 6.5 6.5L50 49l-8 1Z" fill={colors.white} />
  </Svg>
);

export const MessageIcon = ({ size, color = colors.primary }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path d="M14 8h32a9 9 0 0 1 9 9v20a9 9 0 0 1-9 9H30L17 56V46h-3a9 9 0 0 1-9-9V17a9 9 0 0 1 9-9Z" fill={color} />
    <Path d="M19 27h.01M30 27h.01M41 27h.01" stroke={colors.white} strokeWidth={7} strokeLinecap="round" />
  </Svg>
);

/**
 * The disc is black at 0x66 of 0xff, 40 percent, so that a picture beneath shows through. The
 * triangle is stroked in its own colour to round its corners. It reaches from x 25 to 42, which
 * puts its centre of mass near 30.
 */
export const PlayIcon = ({ size, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Circle cx={30} cy={30} r={27} fill="#00000066" stroke={color} strokeWidth={4} />
    <Path d="M25 19.5v21L42 30Z" fill={color} stroke={color} strokeWidth={3} strokeLinejoin="round" />
  </Svg>
);

/**
 * Closing the cuff takes the pen back to 11,27, so the relative move after it starts the hand at
 * 19,28, on the cuff's right edge. The hand ends on that edge again at 19,50.
 */
export const ThumbIcon = ({ size, color = colors.textFaint }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="M11 27h8v23h-8Zm8 1 9-17c5 0 7 3 6 8l-1 6h12c4 0 6 3 5 7l-3 13c-1 3-3 5-6 5H19"
      stroke={color}
      strokeWidth={4}
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Unlike MessageIcon this is an outline, so its dots share the outline's colour. They too are tiny
 * lines that only the round caps make visible as circles.
 */
export const CommentIcon = ({ size, color = colors.textFaint }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="M15 12h30a6 6 0 0 1 6 6v19a6 6 0 0 1-6 6H29l-11 9v-9h-3a6 6 0 0 1-6-6V18a6 6 0 0 1 6-6Z"
      stroke={color}
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Path d="M20 28h.01M30 28h.01M40 28h.01" stroke={color} strokeWidth={5} strokeLinecap="round" />
  </Svg>
);

/** A sheet with something marked on it. */
export const DiagramIcon = ({ size, color = colors.textSoft }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Rect x={12} y={9} width={36} height={42} rx={6} stroke={color} strokeWidth={4} />
    <Circle cx={25} cy={24} r={5.5} stroke={color} strokeWidth={4} />
    <Path d="m29 28 9 8M21 42h18" stroke={color} strokeWidth={4} strokeLinecap="round" />
  </Svg>
);

/**
 * The shorthand curves mirror the control point before them, so the lids pass smoothly through
 * 30,15 and 30,45. Only the corners at x 7 and 53 are pointed.
 */
export const EyeIcon = ({ size, color = colors.textFaint }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path d="M7 30c6-10 14-15 23-15s17 5 23 15c-6 10-14 15-23 15S13 40 7 30Z" stroke={color} strokeWidth={4} />
    <Circle cx={30} cy={30} r={7} stroke={color} strokeWidth={4} />
  </Svg>
);

/**
 * With caps of 2.5 units the stem begins at 25.5 and the dot above it ends at 22.5, which leaves a
 * gap of 3. A thicker stroke would close it.
 */
export const InfoIcon = ({ size, color = colors.textFaint }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Circle cx={30} cy={30} r={21} stroke={color} strokeWidth={4} />
    <Path d="M30 28v13M30 20h.01" stroke={color} strokeWidth={5} strokeLinecap="round" />
  </Svg>
);

/**
 * The hands are one path with a rounded joint at 30,31, the long one pointing straight up and the
 * shorter one to about four o'clock.
 */
export const ClockIcon = ({ size, color = colors.textFaint }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Circle cx={30} cy={30} r={22} stroke={color} strokeWidth={4} />
    <Path d="M30 18v13l9 6" stroke={color} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

/**
 * For icons that can be marked. Left out, isFilled counts as false and only the outline shows;
 * filled, the inside takes the outline's colour.
 */
type MarkIconProps = IconProps & { isFilled?: boolean };

/**
 * The left lobe is two quarter arcs, the right one a single half circle. Its ends are 22.63 apart,
 * a little more than twice the radius of 11.3, and SVG enlarges a radius that is too small until
 * the arc fits.
 */
export const HeartIcon = ({ size, color = colors.textSoft, isFilled }: MarkIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="M30 50 12.5 32.5a11.3 11.3 0 0 1 0-16 11.3 11.3 0 0 1 16 0L30 18l1.5-1.5a11.3 11.3 0 0 1 16 16Z"
      stroke={color}
      strokeWidth={4}
      strokeLinejoin="round"
      fill={isFilled ? color : 'none'}
    />
  </Svg>
);

/**
 * The steps are relative but for the inner point at the bottom, 30,41.5. The right side's steps
 * come back mirrored on the left, so a changed point needs the same change in its partner to keep
 * the star even.
 */
export const StarIcon = ({ size, color = colors.textSoft, isFilled }: MarkIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="m30 9 6.3 13.2 14.5 1.9-10.6 10 2.6 14.4L30 41.5l-12.8 7 2.6-14.4-10.6-10 14.5-1.9Z"
      stroke={color}
      strokeWidth={4}
      strokeLinejoin="round"
      fill={isFilled ? color : 'none'}
    />
  </Svg>
);

/**
 * The shaft ends at y 37 and the arrowhead's tip lies at 38, close enough for the strokes to
 * overlap. The tray spans 11 to 49, centred under the arrow.
 */
export const DownloadIcon = ({ size, color = colors.textSoft }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="M30 10v27M19 27l11 11 11-11M11 40v6a4 4 0 0 0 4 4h30a4 4 0 0 0 4-4v-6"
      stroke={color}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** A paper plane. */
export const SendIcon = ({ size, color = colors.textSoft }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" fill="none">
    <Path d="M41 7 5 21l13 6 6 14 17-34Z M18 27 41 7" stroke={color} strokeWidth={3.5} strokeLinejoin="round" />
  </Svg>
);

/** Three sliders. */
export const SettingsIcon = ({ size, color = colors.text }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="M12 18h18M42 18h6M12 30h4M28 30h20M12 42h20M44 42h4"
      stroke={color}
      strokeWidth={4}
      strokeLinecap="round"
    />
    <Circle cx={36} cy={18} r={5} stroke={color} strokeWidth={4} />
    <Circle cx={22} cy={30} r={5} stroke={color} strokeWidth={4} />
    <Circle cx={38} cy={42} r={5} stroke={color} strokeWidth={4} />
  </Svg>
);

/** A drawn ball with its number. */
export const DrawIcon = ({ size, color = colors.text }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Circle cx={30} cy={30} r={20} stroke={color} strokeWidth={4} />
    <Circle cx={30} cy={30} r={11} stroke={color} strokeWidth={3} />
    <Path d="m28 27 3-2v10" stroke={color} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

/**
 * The shaft begins at x 13, one unit behind the arrowhead's tip, so its round cap does not stick
 * out in front. White by default, for use on a coloured ground.
 */
export const ReplyIcon = ({ size, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="M25 17 12 29l13 12M13 29h19c9 0 15 5 15 14"
      stroke={color}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Both arms are 30 long and cross in the middle of the box.
 */
export const PlusIcon = ({ size, color = colors.textSoft }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path d="M30 15v30M15 30h30" stroke={color} strokeWidth={4} strokeLinecap="round" />
  </Svg>
);

/** A sheet with a picture and lines. */
export const NewspaperIcon = ({ size, color = colors.textSoft }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Rect x={12} y={10} width={36} height={40} rx={5} stroke={color} strokeWidth={4} />
    <Path d="M21 20h18v10H21ZM21 38h18" stroke={color} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

/** A pen over a line. */
export const WritingIcon = ({ size, color = colors.textSoft }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Path
      d="m16 40 2-9 20-20a5 5 0 0 1 7 7L25 38ZM14 50h32"
      stroke={color}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Each number serves as both coordinates and as the key, which puts the three pips on the
 * diagonal. A pip elsewhere would need a pair of coordinates and a key of its own.
 */
export const DiceIcon = ({ size, color = colors.primary }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Rect x={11} y={11} width={38} height={38} rx={9} stroke={color} strokeWidth={4} />
    {[20, 30, 40].map(place => (
      <Circle key={place} cx={place} cy={place} r={4} fill={color} />
    ))}
  </Svg>
);

/**
 * A corner radius of 8, half the width of 16, turns the body into a capsule. The cradle is a half
 * circle of radius 16 from y 29, so its lowest point is 45, just where the stand begins.
 */
export const MicrophoneIcon = ({ size, color = colors.text }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
    <Rect x={22} y={8} width={16} height={28} rx={8} stroke={color} strokeWidth={4} />
    <Path d="M14 29a16 16 0 0 0 32 0M30 45v8M22 53h16" stroke={color} strokeWidth={4} strokeLinecap="round" />
  </Svg>
);
