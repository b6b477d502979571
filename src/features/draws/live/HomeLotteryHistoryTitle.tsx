/*
 * Draws the block of recordings in one of four forms, chosen by two props. An empty list removes
 * the block with its heading, a filled one gives up to two cards, and a missing one gives either a
 * line to try again or two blank cards. The list is looked at first, so recordings that are at
 * hand stay visible even when a retry is offered. It loads nothing itself and reports presses to
 * its parent.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode, ReplayVideoRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { RetryLine } from '@/ui/lists/RetryLine';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LiveLotteryItemCell } from './LiveLotteryItemCell';

type Props = {
  /** Missing until they are known. */
  lotteryHistoryDataList?: ReplayVideoRecord[];
  /**
   * Handed on to the cards, which choose their picture by it.
   */
  code: LotteryTypeCode;
  /** Set when they could not be loaded. */
  onRetry?: () => void;
  onMorePress: () => void;
  /**
   * Gets the whole recording, not just its id, so that the parent can open it without looking it
   * up.
   */
  onHistoryItemPress: (replay: ReplayVideoRecord) => void;
};

/** The two newest recordings and the way to all others; nothing when there is none. Their room is kept until they come. */
export function HomeLotteryHistoryTitle({ lotteryHistoryDataList: replays, code, ...on }: Props) {
  // Only a list that has arrived and is empty ends here. An undefined one goes on, since it still
  // needs its blank cards or the retry line.
  if (replays && !replays.length) return null;
  return (
    <View>
      <View style={styles.header}>
        <Text style={styles.title}>开奖回放</Text>
        <Touchable style={styles.more} role="button" onPress={on.onMorePress}>
          <Text style={styles.moreText}>更多开奖回放</Text>
          <ChevronIcon size={calculateResponsiveWidth(40)} color={colors.primary} />
        </Touchable>
      </View>
      {replays ? (
        <View style={[styles.cards, replays.length === 1 && styles.single]}>
          {replays.slice(0, 2).map((replay, index) => (
            <LiveLotteryItemCell key={replay.id ?? index} item={replay} code={code} onPress={on.onHistoryItemPress} />
          ))}
        </View>
      ) : on.onRetry ? (
        <View style={styles.failed}>
          <RetryLine onRetry={on.onRetry} />
        </View>
      ) : (
        <View style={styles.cards} aria-busy>
          <View style={styles.coming} />
          <View style={styles.coming} />
        </View>
      )}
    </View>
  );
}

/**
 * The blank cards and the retry line are 258 high like a real card, so what lies below does not
 * jump when the answer comes. Two cards of 345 and the margins of 20 take 730 units, and the rest
 * becomes the gap between them. A single card is centred instead.
 */
const styles = scaled({
  header: {
    height: 50,
    marginTop: 20,
    marginBottom: 10,
    marginHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 36, fontWeight: '600', color: colors.text },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: 28, fontWeight: '500', color: colors.primary },
  cards: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 20 },
  single: { justifyContent: 'center' },
  coming: { width: 345, height: 258, borderRadius: 20, backgroundColor: colors.white },
  failed: { height: 258, justifyContent: 'center' },
});
