import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { getPlayCodeBallWord } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Where a play type must name what it rules out, to be struck through: in its whole name, or in its short word. */
export type StruckBy = 'name' | 'word';

type Props = { name?: string; isChosen: boolean; struckBy?: StruckBy; onPress: () => void };

/** A type of play to choose: its short word in a circle, over its name. */
export function PlayTypeBall({ name = '', isChosen, struckBy, onPress }: Props) {
  const word = getPlayCodeBallWord(name);
  const isStruck = !!struckBy && Number.isNaN(Number(word)) && (struckBy === 'name' ? name : word).includes('杀');
  return (
    <Touchable style={styles.choice} role="radio" aria-checked={isChosen} aria-label={name} onPress={onPress}>
      <View style={[styles.ball, isChosen && styles.chosen]}>
        <Text style={styles.word} numberOfLines={1}>
          {word}
        </Text>
        {isStruck && <View style={styles.stroke} />}
      </View>
      <Text style={styles.name} numberOfLines={1}>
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
  chosen: { backgroundColor: colors.primary },
  word: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.white },
  stroke: {
    position: 'absolute',
    width: 72,
    height: 4,
    backgroundColor: colors.white,
    transform: [{ rotate: '-45deg' }],
  },
  name: { fontSize: 24, lineHeight: 34, color: colors.textSoft },
});
