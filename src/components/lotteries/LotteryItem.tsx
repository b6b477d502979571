/*
 * Shows a past draw as a row with title, day and balls, and hands the draw back when tapped. The
 * balls are put in the chosen order during render, so the memo's comparison also spares the
 * sorting in rows where nothing has changed.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { DrawRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { checkBallSort } from './balls';
import { DrawRow } from './DrawRow';
import { drawDay } from './drawTexts';

type Props = {
  /**
   * Compared by identity: changing a draw in place would not render the row again.
   */
  draw: DrawRecord;
  title: string;
  /**
   * "平码升序" or "平码降序" sorts the normal balls; any other text keeps the order drawn.
   */
  flatOrder: string;
  showElements: boolean;
  isChosen?: boolean;
  /**
   * The row may keep an older handler, so it must not depend on values captured in one render of
   * the list.
   */
  onPress: (draw: DrawRecord) => void;
};

/** One past draw in the history. */
export const LotteryItem = memo(
  function LotteryItem({ draw, title, flatOrder, showElements, isChosen, onPress }: Props) {
    return (
      <Touchable
        exact
        style={[styles.row, isChosen && styles.chosen]}
        onPress={() => onPress(draw)}
        role="button"
        aria-selected={isChosen}
      >
        <View style={styles.header}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.day}>{drawDay(draw.openTime)}</Text>
        </View>
        <DrawRow balls={checkBallSort(draw.openCode, flatOrder)} showElements={showElements} />
      </Touchable>
    );
  },
  // `onPress` isn't compared: it always does the same.
  (before, after) =>
    before.draw === after.draw &&
    before.title === after.title &&
    before.isChosen === after.isChosen &&
    before.flatOrder === after.flatOrder &&
    before.showElements === after.showElements,
);

/**
 * The space between rows is a top margin, so the first row has it too.
 */
const styles = scaled({
  row: { marginTop: 16, paddingHorizontal: 20, paddingVertical: 20, gap: 18, backgroundColor: colors.white },
  // A frame inside the row: nothing moves when it is chosen.
  chosen: { boxShadow: `inset 0 0 0 2px ${colors.primary}`, backgroundColor: '#F1FEE6' },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontSize: 28, fontWeight: '500', color: colors.text },
  day: { fontSize: 26, color: colors.textFaint },
});
