/*
 * Puts a medal or a number in front of the shared expert row, by the item's own `sortNo` and not
 * by its index in the list.
 */
import first from '@assets/images/ranking_1.png';
import second from '@assets/images/ranking_2.png';
import third from '@assets/images/ranking_3.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ExpertRankRow, type RankProps } from './ExpertRankRow';

const medals = [first, second, third];

/** An expert with the place on the board; the first three have a medal. */
export const KingofLiuheCell = (props: RankProps) => {
  const { sortNo } = props.item;
  // Place 1 takes `medals[0]` and place 3 takes `medals[2]`. Place 4 finds nothing and shows its
  // number, as does a `sortNo` that is no number.
  const medal = medals[Number(sortNo) - 1];
  const start = (
    <View style={styles.place}>
      {medal ? (
        <Image source={medal} style={styles.medal} accessibilityLabel={String(sortNo)} />
      ) : (
        <Text style={styles.number}>{sortNo}</Text>
      )}
    </View>
  );
  return <ExpertRankRow {...props} start={start} />;
};

const styles = scaled({
  place: { width: 56, alignItems: 'center' },
  medal: { width: 56, height: 56 },
  number: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.textFaint },
});
