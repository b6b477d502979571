/*
 * Draws one round choice that works as a checkbox; the parent keeps whether it is picked. Picking
 * changes the border alone, in width and colour, and the ring's colour is looked up only then.
 */
import { View } from 'react-native';

import { getBallColor } from '@/components/lotteries/balls';
import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { item: string; isSelected: boolean; onPress: () => void };

/** A number or an animal to pick. Once picked, a number has the colour of its wave. */
export const NumberBall = ({ item, isSelected, onPress }: Props) => (
  <Touchable exact style={styles.area} role="checkbox" aria-label={item} aria-checked={isSelected} onPress={onPress}>
    <View style={[styles.ball, isSelected && [styles.picked, { borderColor: ringOf(item) }]]}>
      <Text style={styles.text}>{item}</Text>
    </View>
  </Touchable>
);

/**
 * The keys must cover what getBallColor returns. Under "black" the ring keeps the colour of an
 * unpicked ball and is merely thicker.
 */
const RINGS = {
  red: ColorConfig.findColor('ballRed'),
  blue: ColorConfig.findColor('ballBlue'),
  green: ColorConfig.findColor('ballGreen'),
  black: colors.line,
};

/**
 * An item with a Chinese character, such as "鼠", is an animal and gets the blue ring; a number
 * goes through getBallColor.
 */
const ringOf = (item: string) => RINGS[/[一-龥]/.test(item) ? 'blue' : getBallColor(item)];

/**
 * Borders lie inside the width, so a picked ball stays 82 wide and leaves 82 - 2 × 12 = 58 for its
 * text.
 */
const styles = scaled({
  area: { width: 84, height: 84, marginHorizontal: 5, marginVertical: 8 },
  ball: {
    width: 82,
    height: 82,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 41,
    borderColor: colors.line,
    backgroundColor: colors.white,
  },
  picked: { borderWidth: 12 },
  text: { fontSize: 34, lineHeight: 46, fontWeight: '700', color: '#434343' },
});
