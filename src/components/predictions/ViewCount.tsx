/*
 * Writes the number of views as one line of text, which can be pressed only if the owner passes a
 * handler.
 */
import { colors } from '@/lib/colors';
import type { Count } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** How often a prediction was opened. */
export function ViewCount({ count, onPress }: { count?: Count; onPress?: () => void }) {
  // Built once for both cases below, so they look the same. Without a `count` the label stands
  // alone.
  const words = (
    <Text style={styles.words} numberOfLines={1}>
      查看数: <Text style={styles.count}>{count}</Text>
    </Text>
  );
  // Without a handler there is no `Touchable` around the text, so it isn't announced as a button
  // that does nothing.
  return onPress ? (
    <Touchable onPress={onPress} role="button">
      {words}
    </Touchable>
  ) : (
    words
  );
}

const styles = scaled({
  words: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  count: { color: '#59b70c' },
});
