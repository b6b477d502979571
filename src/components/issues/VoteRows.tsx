/*
 * Draws a row for each animal with its name, a bar filled to its share and its number of votes.
 * The position of an entry in `votes.data` picks the name from `animalType`, while its key marks
 * the user's own vote. Sorting or filtering the entries before the names are picked would put
 * votes under the wrong animals. The loading part shows while there is no data, so a failed reload
 * that keeps the old data keeps the rows, too.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { animalType } from '@/lib/constants/draws';
import { LoadingPart } from '@/ui/lists/LoadingPart';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { percentText } from './percentText';
import type { Votes } from './useVotes';

/** The share of votes for each animal. The order of the votes tells which animal it is. */
export const VoteRows = ({ votes, own }: { votes: Votes; own?: string }) => (
  <View style={styles.rows}>
    {!votes.data && <LoadingPart part={votes} style={styles.awaited} />}
    {Object.entries(votes.data ?? {}).map(([key, { vote = 0, rate = 0 }], place) => (
      <View key={key} style={styles.row} testID="vote-row">
        <Text
          style={[styles.animal, key === own && styles.own]}
          aria-label={key === own ? `已投${animalType[place]}` : undefined}
        >
          {animalType[place]}
        </Text>
        <View style={styles.bar}>
          <View style={[styles.filled, key === own && styles.ownFilled, { width: `${rate * 100}%` }]} />
          <Text style={styles.percent}>{`${percentText(rate)}% `}</Text>
        </View>
        <Text style={styles.count} numberOfLines={1} adjustsFontSizeToFit>
          {vote}票
        </Text>
      </View>
    ))}
  </View>
);

/**
 * With two rows side by side, twelve animals take six lines: 6 × 40 plus 5 gaps of 22 make the 350
 * of `awaited`. A change to the row height or the gap has to change that number as well. `filled`
 * is absolute so that the percentage can lie over it.
 */
const styles = scaled({
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 22 },
  // As high as the rows of twelve animals.
  awaited: { width: '100%', height: 350 },
  row: { width: 310, height: 40, flexDirection: 'row', alignItems: 'center', gap: 10 },
  animal: { width: 30, fontSize: 28, lineHeight: 38, fontWeight: '500', color: colors.text },
  bar: {
    flex: 1,
    height: 30,
    justifyContent: 'center',
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: colors.field,
  },
  filled: { position: 'absolute', left: 0, height: 30, backgroundColor: '#A9E8B8' },
  own: { color: colors.primary, fontWeight: '700' },
  ownFilled: { backgroundColor: colors.primary },
  percent: { paddingRight: 8, textAlign: 'right', fontSize: 20, lineHeight: 30, color: colors.text },
  count: { width: 76, textAlign: 'right', fontSize: 24, lineHeight: 34, color: colors.textSoft },
});
