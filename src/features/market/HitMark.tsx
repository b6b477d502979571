/*
 * Shows the result of a prediction as one character on a coloured ground.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { HitFlag } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

const MARKS: Record<HitFlag, [word: string, ground: string]> = {
  y: ['胜', '#FF8F28'],
  n: ['负', '#AEAEB1'],
  i: ['未', '#529FFD'],
};
/**
 * Used for a missing flag or one that isn't in the table. The word is the same as for `i`, and
 * only the ground differs.
 */
const UNKNOWN = ['未', '#A9A9A9'] as const;

/** Whether a prediction was right, in one character. */
export function HitMark({ isHit }: { isHit?: HitFlag }) {
  const [word, backgroundColor] = (isHit && MARKS[isHit]) || UNKNOWN;
  return (
    <View style={[styles.box, { backgroundColor }]}>
      <Text style={styles.word}>{word}</Text>
    </View>
  );
}

const styles = scaled({
  box: { width: 44, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  word: { fontSize: 24, lineHeight: 32, fontWeight: '600', color: colors.white },
});
