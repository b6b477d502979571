/*
 * Draws lotteries as equal segments in one bordered frame and hands the tapped entry back to the
 * parent, which decides what becomes current. The shared styles hold the layout, while `looks`
 * adds the sizes, corners and text of the chosen variant. Colours from the props come after both
 * and so replace them, except on the current segment, which keeps its own fill and text colour.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { GameTypeEntry } from './useGameTypeChoice';

export type SegmentColors = {
  /** Behind the bar. */
  backgroundColor?: string;
  /** Of the entries that are not chosen. */
  tabItemBackgroundColor?: string;
  /**
   * Also only for entries that aren't chosen: the white of the current one comes later in the
   * style list and wins.
   */
  tabTextColor?: string;
};

/**
 * Generic, so that `onPress` returns the caller's own entry type with any further fields it has.
 */
type Props<E extends GameTypeEntry> = SegmentColors & {
  look: keyof typeof looks;
  entries: E[];
  /**
   * Without it, no segment is filled.
   */
  current?: LotteryTypeCode;
  onPress: (entry: E) => void;
};

/** Lotteries side by side in one frame, the current one filled. */
export function GameTypeSegments<E extends GameTypeEntry>(props: Props<E>) {
  const { look, entries, current, onPress, backgroundColor, tabItemBackgroundColor, tabTextColor: color } = props;
  const { frame, segment, name } = looks[look];
  // An empty list would otherwise leave the frame's border on the screen as a stray line.
  if (!entries.length) return null;
  return (
    <View style={[styles.frame, frame, !!backgroundColor && { backgroundColor }]} role="tablist">
      {entries.map((entry, index) => {
        const isCurrent = entry.gameTypeCode === current;
        return (
          <Touchable
            key={entry.gameTypeCode}
            style={[
              styles.segment,
              segment,
              index > 0 && styles.divided,
              { backgroundColor: isCurrent ? colors.primary : tabItemBackgroundColor },
            ]}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => onPress(entry)}
          >
            <Text style={[name, !!color && { color }, isCurrent && styles.currentName]} numberOfLines={1}>
              {entry.gameTypeShortName}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Each segment but the first draws the line on its left, so three segments have two lines. The
 * frame's `overflow` cuts a filled segment at the rounded corners.
 */
const styles = scaled({
  frame: {
    flexDirection: 'row',
    marginHorizontal: 20,
    borderWidth: 2,
    borderColor: colors.primary,
    overflow: 'hidden',
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  divided: { borderLeftWidth: 2, borderLeftColor: colors.primary },
  currentName: { color: colors.white },
});

/**
 * The keys are the values that `look` accepts. `tabs` sets no height: its line of 40 and two
 * paddings of 12 make 64.
 */
const looks = {
  segments: scaled({
    frame: { borderRadius: 10, backgroundColor: colors.page },
    segment: { height: 60 },
    name: { fontSize: 24, fontWeight: '500', color: colors.primary },
  }),
  buttons: scaled({
    frame: { borderRadius: 8 },
    segment: { height: 70 },
    name: { fontSize: 30, fontWeight: '500', color: colors.text },
  }),
  /** Tabs that belong to one screen. */
  tabs: scaled({
    frame: { borderRadius: 10 },
    segment: { paddingVertical: 12 },
    name: { fontSize: 28, lineHeight: 40, fontWeight: '300', color: colors.text },
  }),
};
