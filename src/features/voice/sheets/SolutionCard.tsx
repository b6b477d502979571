/*
 * Draws one graphic solution as a card: a heading, its author with the time of posting, and the
 * first three lines of its text. The card keeps no state and opens nothing itself; it passes taps
 * on to the two callbacks of its caller. Name, time and text may be missing from the record, and
 * the card still draws.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { GraphicSolutionRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { formatTimestamp } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { Excerpt } from '@/ui/html/Excerpt';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /**
   * The heading comes from the caller, not from the record.
   */
  title: string;
  solution: GraphicSolutionRecord;
  /**
   * A tap on the card outside the author's picture. The name and the time beside that picture
   * belong to the card too.
   */
  itemClick: () => void;
  /** A tap on its author. */
  onHeadClick: () => void;
};

/** How a graphic solution begins. */
export const SolutionCard = ({ title, solution, itemClick, onHeadClick }: Props) => (
  <Touchable exact style={styles.card} testID="solution" onPress={itemClick}>
    <Text style={styles.title} numberOfLines={1}>
      {title}
    </Text>
    <View style={styles.author}>
      <Touchable role="button" aria-label={`${solution.nickname ?? ''}的主页`} onPress={onHeadClick}>
        <Avatar path={solution.avatar} size={64} defaultImage={headshot} />
      </Touchable>
      <View style={styles.lines}>
        <Text style={styles.name} numberOfLines={1}>
          {solution.nickname}
        </Text>
        <Text style={styles.time}>{solution.postTime ? formatTimestamp(solution.postTime) : ''}</Text>
      </View>
    </View>
    {!isEmptyStr(solution.postContent) && (
      <Excerpt html={solution.postContent!} fontSize={calculateResponsiveWidth(30)} lineHeight={LINE} lines={3} />
    )}
  </Touchable>
);

/**
 * Excerpt takes plain numbers rather than a scaled style, so its sizes are converted by hand.
 * Three lines of 48 make the text at most 144 high in the units of the design.
 */
const LINE = calculateResponsiveWidth(48);

/**
 * The flex of lines gives the name the width that the picture leaves, so a long one is cut there.
 */
const styles = scaled({
  card: {
    marginHorizontal: 20,
    marginVertical: 8,
    padding: 20,
    gap: 16,
    borderWidth: pt(1),
    borderRadius: 20,
    borderColor: colors.line,
  },
  title: { fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.text },
  author: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  lines: { flex: 1 },
  name: { fontSize: 30, lineHeight: 40, fontWeight: '600', color: colors.text },
  time: { fontSize: 24, lineHeight: 32, color: colors.textFaint },
});
