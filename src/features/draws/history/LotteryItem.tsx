/*
 * Draws one row of the history: title, day and balls, the balls put in the asked order first. The
 * row is memoised with its own comparison, so a long list redraws just those rows whose draw or
 * display settings have changed.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { checkBallSort } from '@/components/lotteries/balls';
import { DrawRow } from '@/components/lotteries/DrawRow';
import { colors } from '@/lib/colors';
import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { drawDay, drawTitle } from './drawTexts';

/**
 * A new prop that affects the look must also join the comparison below, or rows will keep their
 * old look when it changes.
 */
type Props = {
  /**
   * Compared by identity: a draw changed in place would go unnoticed.
   */
  draw: DrawRecord;
  code: LotteryTypeCode;
  flatOrder: string;
  showElements: boolean;
  /**
   * Left out of the comparison, so a row may go on calling the function from its last drawing. It
   * must not rely on values that change between renders.
   */
  onPress: (draw: DrawRecord) => void;
};

/** One past draw in the history. */
export const LotteryItem = memo(
  function LotteryItem({ draw, code, flatOrder, showElements, onPress }: Props) {
    return (
      <Touchable exact style={styles.row} onPress={() => onPress(draw)} role="button">
        <View style={styles.header}>
          <Text style={styles.title}>{drawTitle(draw.issue, code)}</Text>
          <Text style={styles.day}>{drawDay(draw.openTime)}</Text>
        </View>
        <DrawRow balls={checkBallSort(draw.openCode, flatOrder)} showElements={showElements} />
      </Touchable>
    );
  },
  // The action does the same in every row and at every time.
  (before, after) =>
    before.draw === after.draw &&
    before.code === after.code &&
    before.flatOrder === after.flatOrder &&
    before.showElements === after.showElements,
);

const styles = scaled({
  row: { marginTop: 16, paddingHorizontal: 20, paddingVertical: 20, gap: 18, backgroundColor: colors.white },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontSize: 28, fontWeight: '500', color: colors.text },
  day: { fontSize: 26, color: colors.textFaint },
});
