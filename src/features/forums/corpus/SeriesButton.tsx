/*
 * Draws one forum as a button with its name on a single line; the name "more" is shown as "+更多".
 */
import { colors } from '@/lib/colors';
import type { CorpusForumRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { data: CorpusForumRecord; onPress: () => void };

/** A forum of the corpus, three to a row. */
export const SeriesButton = ({ data: { forumName }, onPress }: Props) => (
  <Touchable exact style={styles.button} role="button" onPress={onPress}>
    <Text style={styles.name} numberOfLines={1}>
      {forumName === 'more' ? '+更多' : forumName}
    </Text>
  </Touchable>
);

/**
 * The width fits the rows of `CorpusMainView`: three buttons of 226, two gaps of 16 and a padding
 * of 20 on both sides add up to 750.
 */
const styles = scaled({
  button: {
    width: 226,
    height: 88,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  name: { fontSize: 28, lineHeight: 40, color: colors.text },
});
