/*
 * Draws one type of play as a radio button, a short word in a circle over the full name; the
 * caller decides whether it is selected and what a press does.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { getPlayCodeBallWord } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  name?: string;
  /** In the circle; by default a short word for the name. */
  word?: string;
  isSelected: boolean;
  onPress: () => void;
};

/** A type of play: a word in a circle, struck through for what is ruled out, over its name. */
export function PlayTypeButton({ name = '', word = getPlayCodeBallWord(name), isSelected, onPress }: Props) {
  // A name with "杀" is struck through unless the word begins with a digit: the word "杀" gets the
  // stroke, the word "5" does not.
  const isRuledOut = name.includes('杀') && !/^\d/.test(word);
  return (
    <Touchable style={styles.button} role="radio" aria-checked={isSelected} aria-label={name} onPress={onPress}>
      <View style={[styles.circle, isSelected && styles.selected]}>
        <Text style={styles.word}>{word}</Text>
        {isRuledOut && <View style={styles.stroke} />}
      </View>
      <Text style={[styles.name, isSelected && styles.selectedName]} numberOfLines={1}>
        {name}
      </Text>
    </Touchable>
  );
}

/**
 * The stroke is 60 long in a circle of 50, so it reaches the rim on both sides and `overflow` cuts
 * off the rest. It has no offsets; the circle's centring places it.
 */
const styles = scaled({
  button: { alignItems: 'center', gap: 6 },
  circle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#AEAEB1',
  },
  selected: { backgroundColor: colors.primary },
  word: { fontSize: 24, lineHeight: 32, fontWeight: '600', color: colors.white },
  stroke: {
    position: 'absolute',
    width: 60,
    height: 4,
    backgroundColor: colors.white,
    transform: [{ rotate: '-45deg' }],
  },
  name: { fontSize: 24, lineHeight: 34, color: '#8E8E93' },
  selectedName: { color: colors.primary },
});
