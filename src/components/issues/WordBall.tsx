/*
 * Draws a cream ball as a vector picture and centres one line of text over it; the picture is
 * absolute, so it takes no room from the text.
 */
import { View } from 'react-native';
import Svg, { Circle, Ellipse } from 'react-native-svg';

import { ColorConfig } from '@/ui/ColorConfig';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** A ball with a word or a number. Its colour is always the same. */
export const WordBall = ({ text }: { text?: string }) => (
  <View style={styles.ball}>
    <Svg style={styles.drawing} width={SIZE} height={SIZE} viewBox="0 0 82 82" fill="none">
      <Circle cx={41} cy={41} r={39} fill="#FFF8E7" stroke="#F4C95D" strokeWidth={3} />
      <Ellipse cx={41} cy={18} rx={21} ry={9} fill="#FFFFFF" />
    </Svg>
    <Text style={[styles.text, (text?.length ?? 0) > 2 && styles.long]} numberOfLines={1}>
      {text}
    </Text>
  </View>
);

/**
 * The Svg takes its size as props, outside the scaled styles, so it is converted here. It has to
 * match the 82 of `ball`.
 */
const SIZE = calculateResponsiveWidth(82);

/**
 * Text of three or more characters gets the smaller `long` size: "12" is drawn at 34, "2026" at
 * 22.
 */
const styles = scaled({
  ball: {
    width: 82,
    height: 82,
    marginHorizontal: 7.5,
    marginVertical: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  drawing: { position: 'absolute' },
  text: { fontSize: 34, lineHeight: 46, fontWeight: '700', color: ColorConfig.findColor('lottery_ball_text') },
  long: { fontSize: 22 },
});
