/*
 * Spreads the string by code points, so a character stored as a surrogate pair stays whole, and
 * gives each one its own line; `aria-label` keeps the word in one piece.
 */
import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** A type of play, written from top to bottom. */
export const SideTag = ({ text = '' }: { text?: string }) => (
  <Text style={styles.tag} aria-label={text}>
    {[...text].join('\n')}
  </Text>
);

const styles = scaled({
  tag: {
    width: 36,
    paddingVertical: 8,
    borderRadius: 8,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 22,
    lineHeight: 28,
    color: colors.white,
    backgroundColor: '#6BB3DB',
  },
});
