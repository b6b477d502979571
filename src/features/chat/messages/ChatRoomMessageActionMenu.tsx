/*
 * Draws a dark box with two entries, for viewing and for replying, and a triangle at one of its
 * sides. The value of `arrow` is the key to `styles`, `TRIANGLES` and `arrowPlaces` alike, so a
 * new direction needs an entry in each. Where the menu stands on the screen isn't decided here.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { EyeIcon, ReplyIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { MENU } from './menuPosition';

/**
 * `arrow` is the way the triangle points: with 'down' it hangs below the box.
 */
type Props = { arrow: 'down' | 'left' | 'right'; onView: () => void; onReply: () => void };

const ICON = calculateResponsiveWidth(36);

/** The menu of a message with a picture or a card. */
export const ChatRoomMessageActionMenu = ({ arrow, onView, onReply }: Props) => (
  <View style={styles[arrow]} role="menu">
    <View style={styles.box}>
      <Entry label="检视" icon={<EyeIcon size={ICON} color={colors.white} />} onPress={onView} />
      <View style={styles.line} />
      <Entry label="回复" icon={<ReplyIcon size={ICON} />} onPress={onReply} />
    </View>
    <Arrow to={arrow} />
  </View>
);

const Entry = ({ label, icon, onPress }: { label: string; icon: ReactNode; onPress: () => void }) => (
  <Touchable exact style={styles.entry} role="menuitem" aria-label={label} onPress={onPress}>
    {icon}
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

/**
 * Box and triangle share this colour, so that they look like one shape.
 */
const GROUND = '#4A4A4A';

/** The triangles in design units: how wide, how high, and their outline. */
const TRIANGLES = {
  down: [28, 24, 'M0 0H28L14 24Z'],
  left: [24, 28, 'M24 0V28L0 14Z'],
  right: [24, 28, 'M0 0V28L24 14Z'],
} as const;

const Arrow = ({ to }: { to: Props['arrow'] }) => {
  // The same numbers give the converted size and the view box, so the outline keeps its design
  // units: the one for 'down' spans 28 by 24 however large it is drawn.
  const [width, height, outline] = TRIANGLES[to];
  return (
    <View style={arrowPlaces[to]}>
      <Svg
        width={calculateResponsiveWidth(width)}
        height={calculateResponsiveWidth(height)}
        viewBox={`0 0 ${width} ${height}`}
      >
        <Path d={outline} fill={GROUND} />
      </Svg>
    </View>
  );
};

/**
 * `Arrow` follows the box in the tree, so 'left' needs the reversed row to put it before the box.
 * The height of the box isn't set: it follows from two rows and a line of `MENU`.
 */
const styles = scaled({
  // The side on which the arrow is.
  down: { alignItems: 'flex-end' },
  left: { flexDirection: 'row-reverse', alignItems: 'center' },
  right: { flexDirection: 'row', alignItems: 'center' },
  box: { width: pt(MENU.width), borderRadius: 16, backgroundColor: GROUND },
  entry: { height: pt(MENU.row), paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', gap: 16 },
  label: { fontSize: 28, lineHeight: 38, color: colors.white },
  line: { height: pt(MENU.line), marginHorizontal: 16, backgroundColor: 'rgba(255, 255, 255, 0.15)' },
});

/** The arrow begins a little inside the box, or a line would show between them. */
const arrowPlaces = scaled({
  down: { marginTop: -2, marginRight: 36 },
  left: { marginRight: -2 },
  right: { marginLeft: -2 },
});
