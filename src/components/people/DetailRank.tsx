/*
 * Shows an author's place in the ranking as a row with a cup, the number and a link, an empty
 * space while the place is loading, or nothing when there is no place. It keeps no state: the
 * caller passes the rank and decides what the link does.
 */
import cup from '@assets/detail/detail_rank.png';
import right from '@assets/detail/detail_right.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /** The place in the popularity ranking; 0 or -1 without one. */
  rankNum?: number | string;
  /** The rank is being loaded: an empty space of the same size shows. */
  loading?: boolean;
  /**
   * Called by the link at the right end only; the rest of the row doesn't react to taps.
   */
  focusClick: () => void;
};

/** An author's popularity rank. A tap shows the whole ranking. */
export function DetailRank({ rankNum, loading, focusClick }: Props) {
  if (loading) return <View style={styles.room} />;
  // Written as a negated comparison to catch a missing rank too: `Number(undefined)` is NaN, which
  // isn't greater than 0, whereas a test for `<= 0` would let it through. The string "12" passes
  // as 12.
  if (!(Number(rankNum) > 0)) return null;
  return (
    <View style={styles.row}>
      <Image source={cup} style={styles.cup} />
      <Text style={styles.text}>
        第 <Text style={styles.place}>{rankNum}</Text> 名人气榜高手
      </Text>
      <Touchable style={styles.more} role="link" onPress={focusClick}>
        <Text style={styles.moreText}>查看更多高手</Text>
        <Image source={right} style={styles.arrow} />
      </Touchable>
    </View>
  );
}

/**
 * `room` and `row` must keep the same height and vertical margins, or what stands below jumps when
 * the rank arrives.
 */
const styles = scaled({
  room: { height: pt(35), marginVertical: 10 },
  row: {
    height: pt(35),
    marginVertical: 10,
    marginHorizontal: 20,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  cup: { width: pt(22), height: pt(22) },
  text: { flex: 1, fontSize: 28, lineHeight: 40, color: colors.textSoft },
  place: { fontWeight: '700', color: colors.accent },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  arrow: { width: pt(20), height: pt(20) },
});
