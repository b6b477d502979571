/*
 * Draws one newspaper as a pressable row of fixed height, with its name and the number of its
 * issue. The same flag that colours the number also adds words to the spoken label, so the state
 * is not told by colour alone. A press hands back the whole item, and presses are throttled.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { NewspaperListItem } from '@/lib/records';
import { shortIssueOf } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ITEM_HEIGHT } from './letterRows';

type Props = { item: NewspaperListItem; onPress: (item: NewspaperListItem) => void };

/** A newspaper with the issue that it opens; the number is grey when the paper has not come out lately. */
export const NewspaperResultRow = memo(function NewspaperResultRow({ item, onPress }: Props) {
  // The defaults replace undefined only, not null. A paper without the flag counts as up to date,
  // in line with the grouping, which takes only an explicit false as late.
  const { newspaperName = '', issue = '0', latestIssue = true } = item;
  // Number drops leading zeros, so "007" would show as 7.
  const count = Number(shortIssueOf(issue));
  return (
    <Touchable
      exact
      style={styles.row}
      throttle={1000}
      onPress={() => onPress(item)}
      role="button"
      aria-label={`${newspaperName}, 期数: ${count}${latestIssue ? '' : ', 非最新期数'}`}
    >
      <Text style={styles.name} numberOfLines={1}>
        {newspaperName}
      </Text>
      <View style={[styles.badge, latestIssue && styles.latest]}>
        <Text style={[styles.count, latestIssue && styles.latestCount]}>{count}</Text>
      </View>
    </Touchable>
  );
});

/**
 * The height must stay ITEM_HEIGHT, since the list computes its offsets from it. The bottom border
 * lies within that height and adds nothing.
 */
const styles = scaled({
  row: {
    height: pt(ITEM_HEIGHT),
    // The letters stand at the edge.
    paddingLeft: 30,
    paddingRight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(231, 231, 231, 0.49)',
  },
  name: { flex: 1, fontSize: 32, lineHeight: 44, color: colors.text },
  badge: { minWidth: 100, height: 56, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  latest: { borderRadius: 10, backgroundColor: colors.field },
  count: { fontSize: 32, lineHeight: 44, color: colors.textFaint },
  latestCount: { color: colors.primary },
});
