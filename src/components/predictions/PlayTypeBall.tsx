import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { getPlayCodeBallWord } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Whether a play type is struck through if its whole name contains "杀", or only if its short word does. */
export type StruckBy = 'name' | 'word';

type Props = {
  name?: string;
  /** Replaces the short word for the name. */
  word?: string;
  isChosen: boolean;
  struckBy?: StruckBy;
  /** For a bar, where the chosen name is marked too. */
  small?: boolean;
  onPress: () => void;
};

/** A type of play to choose: its short word in a circle, over its name. */
export function PlayTypeBall({
  name = '',
  word = getPlayCodeBallWord(name),
  isChosen,
  struckBy,
  small,
  onPress,
}: Props) {
  const isStruck = !!struckBy && Number.isNaN(Number(word)) && (struckBy === 'name' ? name : word).includes('杀');
  return (
    <Touchable style={styles.choice} role="radio" aria-checked={isChosen} aria-label={name} onPress={onPress}>
      <View style={[styles.ball, small && styles.smallBall, isChosen && styles.chosen]}>
        <Text style={[styles.word, small && styles.smallWord]} numberOfLines={1}>
          {word}
        </Text>
        {isStruck && <View style={styles.stroke} />}
      </View>
      <Text style={[styles.name, small && isChosen && styles.chosenName]} numberOfLines={1}>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = scaled({
  choice: { alignItems: 'center', gap: 8 },
  ball: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 36,
    backgroundColor: '#AEAEB1',
  },
  smallBall: { width: 50, height: 50 },
  chosen: { backgroundColor: colors.primary },
  word: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.white },
  smallWord: { fontSize: 24, lineHeight: 32 },
  stroke: {
    position: 'absolute',
    width: 72,
    height: 4,
    backgroundColor: colors.white,
    transform: [{ rotate: '-45deg' }],
  },
  name: { fontSize: 24, lineHeight: 34, color: colors.textSoft },
  chosenName: { color: colors.primary },
});
