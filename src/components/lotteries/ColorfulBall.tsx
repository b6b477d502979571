import { memo, useEffect, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { wxsx, zodiacs } from '@/lib/constants/draws';
import { UNDRAWN } from '@/lib/numbers';
import type { BallColor } from '@/lib/records';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { getBallColor, getZeroBallText, isZeroBall, UNDRAWN_CAPTION } from './balls';

type Props = {
  /** The number as two digits, "--" while it is not drawn. */
  ballTextContent?: string;
  /** Zodiac and element. An undrawn number with the caption "-/-" rolls. */
  textContent?: string;
  /** The colour of a ball that has no number. */
  icon?: string;
  /** The place in the draw, from 0 on. */
  index?: number;
  /** Diameter in design units. */
  size?: number;
};

const ROLL_INTERVAL = 200;
/** Before a draw day some services send the first text in place of the seven numbers. The app shows the second. */
const NO_DRAW_SENT = '星河彩苑开奖快';
const NO_DRAW_SHOWN = '开奖日敬请关注';

const RING: Record<string, string> = {
  red: ColorConfig.findColor('ballRed'),
  blue: ColorConfig.findColor('ballBlue'),
  green: ColorConfig.findColor('ballGreen'),
};
const COLOR_LETTERS: Record<string, string> = { R: 'red', B: 'blue', G: 'green' };

/** A drawn number in the colour of its wave, with its caption below. */
export function ColorfulBall({ ballTextContent = '', textContent, icon = 'red', index = 0, size }: Props) {
  if (ballTextContent === UNDRAWN && textContent === UNDRAWN_CAPTION) return <RollingBall size={size} />;
  if (isZeroBall(ballTextContent)) {
    return <Ball text="00" caption={getZeroBallText(textContent)} color="black" size={size} />;
  }
  const color = ballTextContent ? getBallColor(ballTextContent) : (COLOR_LETTERS[icon] ?? icon);
  const text = ballTextContent === NO_DRAW_SENT[index] ? NO_DRAW_SHOWN[index] : ballTextContent;
  return <Ball text={text} caption={textContent} color={color} size={size} />;
}

/** Shows changing numbers until the real one is drawn. They are pale, so that nobody takes them for drawn. */
function RollingBall({ size }: { size?: number }) {
  const [{ text, caption }, roll] = useState(randomBall);
  useEffect(() => {
    const timer = setInterval(() => roll(randomBall()), ROLL_INTERVAL);
    return () => clearInterval(timer);
  }, []);
  return (
    <View style={styles.rolling}>
      <Ball text={text} caption={caption} color={getBallColor(text)} size={size} />
    </View>
  );
}

const styles = scaled({ rolling: { opacity: 0.35 } });

const anyOf = <T,>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)]!;
const randomBall = () => ({
  text: String(Math.floor(Math.random() * 50)).padStart(2, '0'),
  caption: `${anyOf(zodiacs)}/${anyOf(wxsx)}`,
});

type BallProps = { text?: string; caption?: string; color: BallColor | string; size?: number };

/** Wider than two digits, like "3尾", and as wide as three characters. */
const WORD = /^(?=.*[\u4E00-\u9FA5])../;
const LONG_WORD = /^(?=.*[\u4E00-\u9FA5]).../;

/** A ball in any colour; one that has none of the waves is grey. */
export const Ball = memo(function Ball({ text = '', caption, color, size = 82 }: BallProps) {
  const styles = stylesFor(size);
  return (
    <View style={styles.box}>
      <View style={[styles.ball, { borderColor: RING[color] ?? '#9A9DA6' }]}>
        <Text
          style={[styles.number, WORD.test(text) && styles.word, LONG_WORD.test(text) && styles.longWord]}
          numberOfLines={1}
        >
          {text}
        </Text>
      </View>
      <View style={styles.shine} />
      {!!caption && (
        <Text style={styles.caption} numberOfLines={1} adjustsFontSizeToFit>
          {caption}
        </Text>
      )}
    </View>
  );
});

const sheets = new Map<number, ReturnType<typeof drawStyles>>();

function stylesFor(size: number) {
  const styles = sheets.get(size) ?? drawStyles(size);
  sheets.set(size, styles);
  return styles;
}

const drawStyles = (size: number) =>
  scaled({
    box: { width: size, alignItems: 'center' },
    ball: {
      width: size,
      height: size,
      borderRadius: size / 2,
      borderWidth: size * 0.16,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.white,
    },
    shine: {
      position: 'absolute',
      left: size * 0.17,
      top: size * 0.07,
      width: size * 0.24,
      height: size * 0.09,
      borderRadius: size * 0.05,
      backgroundColor: 'rgba(255, 255, 255, 0.55)',
      transform: [{ rotate: '-32deg' }],
    },
    number: {
      fontSize: size * 0.43,
      lineHeight: size * 0.56,
      fontWeight: '700',
      color: ColorConfig.findColor('lottery_ball_text'),
    },
    word: { fontSize: size * 0.32 },
    longWord: { fontSize: size * 0.22 },
    caption: {
      marginTop: size * 0.04,
      fontSize: size * 0.34,
      lineHeight: size * 0.44,
      color: ColorConfig.findColor('lottery_ball_halfCircle_text'),
    },
  });
