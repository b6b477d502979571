import { memo } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  letters: string[];
  /** One that isn't among the letters leaves the first marked. */
  activeLetter?: string;
  onLetterPress: (letter: string) => void;
};

/** The letters at the edge of a list, each of which leads to its section. */
export const AlphabetSidebar = memo(function AlphabetSidebar({ letters, activeLetter = '', onLetterPress }: Props) {
  const marked = letters.includes(activeLetter) ? activeLetter : letters[0];
  return (
    <View style={styles.column} pointerEvents="box-none">
      {letters.map(letter => {
        const isMarked = letter === marked;
        return (
          <Touchable
            key={letter}
            exact
            style={styles.slot}
            role="button"
            aria-label={`字母 ${letter}${isMarked ? ' (当前选中)' : ''}`}
            aria-selected={isMarked}
            onPress={() => onLetterPress(letter)}
          >
            <View style={[styles.circle, isMarked && styles.markedCircle]}>
              <Text style={[styles.letter, isMarked && styles.markedLetter]}>{letter}</Text>
            </View>
          </Touchable>
        );
      })}
    </View>
  );
});

const styles = scaled({
  column: { position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center' },
  // Wider than the letters, so that a thumb can hit them.
  slot: { width: 44 + pt(10), height: 40, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  markedCircle: { backgroundColor: colors.white },
  letter: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  markedLetter: { fontWeight: '600', color: colors.primary },
});
