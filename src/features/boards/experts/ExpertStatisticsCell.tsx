/*
 * Draws the bar chart of one issue with the issue's name and its number of users below; `memo`
 * skips the work while `item` is the same object, so changed figures must arrive in a new one.
 */
import { memo } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ExpertStatisticsPeriod } from '@/lib/records';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { BarChart } from './BarChart';

/** The picks for one issue. Many of them scroll sideways. */
export const ExpertStatisticsCell = memo(function ExpertStatisticsCell({ item }: { item: ExpertStatisticsPeriod }) {
  // An item without `list` gives the chart an empty array; the default covers undefined, not null.
  const { periodName, totalUserCount, list = [] } = item;
  return (
    <View style={styles.cell}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} bounces={false} style={styles.chart}>
        <BarChart entries={list} />
      </ScrollView>
      <Text style={styles.caption}>
        {periodName}（共{totalUserCount}人）
      </Text>
    </View>
  );
});

const styles = scaled({
  cell: { backgroundColor: colors.white },
  chart: { paddingLeft: 20 },
  caption: {
    paddingVertical: 20,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
    textAlign: 'center',
    fontSize: 32,
    lineHeight: 44,
    fontWeight: '700',
    color: colors.text,
  },
});
