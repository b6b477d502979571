/*
 * Draws one row of an expert's current recommendations: the figures of the record on top, then the
 * hit mark and draw date, then a tag, the title and a button to open it. The figures belong to the
 * whole group, while the rest comes from its first prediction. The cell decides nothing about
 * buying and hands the group back to its parent on a press.
 */
import { View } from 'react-native';

import { ViewCount } from '@/components/predictions/ViewCount';
import { colors } from '@/lib/colors';
import type { Count, CurrentSenseGroup } from '@/lib/records';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { HitMark } from '../HitMark';
import { OpenButton } from '../PredictionRow';

type Props = {
  item: CurrentSenseGroup;
  onPurchasePress: (item: CurrentSenseGroup) => void;
  /**
   * Without this handler ViewCount gets undefined and not an empty function, so it can tell that
   * there is nothing to press.
   */
  onViewCountPress?: (item: CurrentSenseGroup) => void;
};

/** What an expert recommends in one type of play now, under the record there. */
export function ExpertCurrentPageCell({ item, onPurchasePress, onViewCountPress }: Props) {
  // A victoryRate of 0, '0' or null counts as zero and shows as '--', and so does a missing one
  // through the ??. A text such as '65%' isn't a number, so it passes the comparison and is shown
  // unchanged. The gameName loses everything but Chinese characters for the tag: 'AB特码3' gives 特
  // above 码.
  const { continueWin, total, win, lose, victoryRate, gameName, senseList = [] } = item;
  // Only the first prediction is shown, which is enough because useExpert splits a group into rows
  // of one prediction each. For an empty list the empty object keeps the row alive with its record
  // and no title or date.
  const [current = {}] = senseList;
  return (
    <View style={styles.row} testID="prediction">
      <View style={styles.figures}>
        <Figure label="最近连胜" value={continueWin} />
        <Figure label="总" value={total} />
        <Figure label="胜" value={win} />
        <Figure label="负" value={lose} color="#59b70c" />
        <Figure label="胜率" value={Number(victoryRate) === 0 ? '--' : (victoryRate ?? '--')} />
      </View>
      <View style={styles.status}>
        <HitMark isHit={current.isHit} />
        <Text style={styles.date} numberOfLines={1}>
          {current.openDate}
        </Text>
      </View>
      <View style={styles.content}>
        <View style={styles.tag}>
          {tagOf(gameName).map((character, index) => (
            <Text key={index} style={styles.tagText}>
              {character}
            </Text>
          ))}
        </View>
        <View style={styles.words}>
          <Text style={styles.title} numberOfLines={1}>
            {current.title}
          </Text>
          <ViewCount count={current.saleCount} onPress={onViewCountPress && (() => onViewCountPress(item))} />
        </View>
        <OpenButton onPress={() => onPurchasePress(item)} />
      </View>
    </View>
  );
}

/** The first two Chinese characters of a name. */
const tagOf = (name = '') => [...name.replace(/[^\u4E00-\u9FA5]/g, '')].slice(0, 2);

/**
 * The inner Text inherits size and line from the outer one and changes just the colour. A value of
 * 0 is shown as 0, while a missing value leaves the label alone.
 */
const Figure = ({ label, value, color = '#ff8f28' }: { label: string; value?: Count; color?: string }) => (
  <Text style={styles.figure} numberOfLines={1}>
    {label}: <Text style={{ color }}>{value}</Text>
  </Text>
);

/**
 * The tag has room for two characters: 8 of padding and two lines of 32 make 72 of its height of
 * 80. This goes with the limit of two in tagOf.
 */
const styles = scaled({
  row: { marginBottom: 16, paddingHorizontal: 24, backgroundColor: colors.white },
  figures: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  figure: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  status: { marginTop: 20, flexDirection: 'row', alignItems: 'center', gap: 16 },
  date: { flex: 1, fontSize: 26, lineHeight: 36, color: colors.textSoft },
  content: { paddingVertical: 20, flexDirection: 'row', alignItems: 'center', gap: 20 },
  tag: {
    width: 40,
    height: 80,
    paddingTop: 8,
    alignItems: 'center',
    borderRadius: 6,
    backgroundColor: '#6bb3db',
  },
  tagText: { fontSize: 24, lineHeight: 32, color: colors.white },
  words: { flex: 1, gap: 6 },
  title: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.primary },
});
