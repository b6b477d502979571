/*
 * Draws each tag as a one-line chip on a gold gradient, inside a horizontal scroller without an
 * indicator.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView } from 'react-native';

import type { UserProfile } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** What somebody is known for, in one row that can be pushed sideways. */
export const UserTagList = ({ tags }: Required<Pick<UserProfile, 'tags'>>) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {tags.map(({ tagName }, index) => (
      <LinearGradient key={index} colors={GOLD} start={LEFT} end={RIGHT} style={styles.chip}>
        <Text style={styles.text} numberOfLines={1}>
          {tagName}
        </Text>
      </LinearGradient>
    ))}
  </ScrollView>
);

/**
 * As const keeps this a readonly pair of colours instead of a plain string array.
 */
const GOLD = ['#FFF3CF', '#FFDC8B'] as const;
/**
 * Points are fractions of the chip's size; with y at 0 in both, the gold deepens straight from
 * left to right.
 */
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

/**
 * The radius of 22 is half the height of 44, which makes the ends of a chip round.
 */
const styles = scaled({
  row: { gap: 16, paddingHorizontal: 32 },
  chip: { height: 44, paddingHorizontal: 20, justifyContent: 'center', borderRadius: 22 },
  text: { fontSize: 24, lineHeight: 34, color: '#8A5A00' },
});
