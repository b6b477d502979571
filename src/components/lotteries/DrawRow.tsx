import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { UNDRAWN } from '@/lib/numbers';
import type { DrawBall } from '@/lib/records';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { UNDRAWN_CAPTION } from './balls';
import { ColorfulBall } from './ColorfulBall';

type Props = {
  /** The special number comes last. */
  balls: DrawBall[];
  /** Numbers that are not drawn yet roll. */
  live?: boolean;
  /** False leaves the zodiac alone under each ball. */
  showElements?: boolean;
  /** Diameter of a ball in design units. */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** One draw in a line: the normal numbers, a plus sign, the special number. */
export function DrawRow({ balls, live = false, showElements = true, size, style }: Props) {
  const drawn = balls.map((ball, index) => (
    <ColorfulBall
      key={index}
      ballTextContent={ball.value}
      textContent={captionOf(ball, live, showElements)}
      icon={ball.color}
      index={index}
      size={size}
    />
  ));
  return (
    <View style={[styles.row, style]}>
      {drawn.slice(0, -1)}
      <Text style={[styles.plus, !!size && { lineHeight: calculateResponsiveWidth(size) }]}>+</Text>
      {drawn.slice(-1)}
    </View>
  );
}

function captionOf({ value, pet, ws }: DrawBall, live: boolean, showElements: boolean) {
  if (value === UNDRAWN) return live ? UNDRAWN_CAPTION : undefined;
  return showElements ? `${pet}/${ws}` : pet;
}

const styles = scaled({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  plus: { fontSize: 50, lineHeight: 82, color: colors.textSoft },
});
