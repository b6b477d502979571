/*
 * Draws lotteries as chips in a sideways scrolling row and reports a tap through `onPress`,
 * leaving the choice itself to the parent. When `current` comes back changed, its index moves and
 * an effect scrolls its chip towards the middle. Scroll events keep track of whether the row
 * stands at an end, and a fade covers each side where more chips wait. The chip widths, the gaps
 * and the scroll position rest on the same constants, so these must change together.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { calculateResponsiveWidth, DESIGN_WIDTH, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LotteryIcon } from './LotteryIcon';
import type { GameTypeEntry } from './useGameTypeChoice';

type Props = { entries: GameTypeEntry[]; current: LotteryTypeCode; onPress: (entry: GameTypeEntry) => void };

const END = 10;
const GAP = 14;
const VISIBLE = 4;
/**
 * Four chips, three gaps and both end paddings fill the design width exactly. If that width were
 * 750, a chip would get (750 - 20 - 42) / 4 = 172.
 */
const CHIP_WIDTH = (DESIGN_WIDTH - 2 * END - (VISIBLE - 1) * GAP) / VISIBLE;
/** Lotteries with a sign of their own here; the others share one. */
const SIGNS = ['hk6', 'tw6', 'kl8'];

/** Lotteries in a row that scrolls sideways; the current one comes to the middle as far as the row's ends allow. */
export function GameTypeChips({ entries, current, onPress }: Props) {
  const scroll = useRef<ScrollView>(null);
  /** Whether the row stands at one of its ends. */
  const [isAt, setAt] = useState({ left: true, right: false });
  // -1 when the current lottery isn't among the entries; `showCurrent` then comes out below zero
  // and goes to the start of the row.
  const place = entries.findIndex(({ gameTypeCode }) => gameTypeCode === current);

  const showCurrent = (animated: boolean) => {
    // In design units, converted only for the scroll call. With chips of 172 in a width of 750,
    // place 2 has its middle at 10 + 2 * 186 + 86 = 468, so x is 93 before conversion; places 0
    // and 1 give less than zero and stay at 0.
    const middle = END + place * (CHIP_WIDTH + GAP) + CHIP_WIDTH / 2;
    const x = calculateResponsiveWidth(Math.max(0, middle - DESIGN_WIDTH / 2));
    scroll.current?.scrollTo({ x, animated });
  };
  // Depends on the place alone, so other renders don't pull back a row that the user has scrolled.
  useEffect(() => showCurrent(true), [place]); // eslint-disable-line react-hooks/exhaustive-deps

  return (
    <View>
      <ScrollView
        ref={scroll}
        horizontal
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          // One unit of tolerance, as offsets can be fractions and may stop just short of the end.
          const left = contentOffset.x < 1;
          const right = contentOffset.x + layoutMeasurement.width > contentSize.width - 1;
          // Scroll events come often; state is set only when an end is reached or left, which
          // spares the renders between.
          if (left !== isAt.left || right !== isAt.right) setAt({ left, right });
        }}
        scrollEventThrottle={32}
        scrollEnabled={entries.length > VISIBLE}
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.row}
        onContentSizeChange={() => showCurrent(false)}
        role="tablist"
      >
        {entries.map(entry => (
          <Chip key={entry.gameTypeCode} entry={entry} isCurrent={entry.gameTypeCode === current} onPress={onPress} />
        ))}
      </ScrollView>
      {!isAt.left && <LinearGradient colors={[colors.page, CLEAR]} {...ACROSS} style={[styles.fade, styles.left]} />}
      {!isAt.right && entries.length > VISIBLE && (
        <LinearGradient colors={[CLEAR, colors.page]} {...ACROSS} style={[styles.fade, styles.right]} />
      )}
    </View>
  );
}

/**
 * The page colour with an alpha of zero, so the fade keeps its hue. Appending two digits needs
 * `colors.page` to be a six-digit hex colour.
 */
const CLEAR = `${colors.page}00`;
const ACROSS = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

type ChipProps = { entry: GameTypeEntry; isCurrent: boolean; onPress: (entry: GameTypeEntry) => void };

/**
 * A code outside `SIGNS` gets the a6 sign, and "all" gets none. The current chip passes no colour,
 * which leaves the icon its own; the others are grey.
 */
function Chip({ entry, isCurrent, onPress }: ChipProps) {
  const { gameTypeCode: code, gameTypeShortName: name } = entry;
  return (
    <Touchable
      style={[styles.chip, isCurrent && styles.current]}
      role="tab"
      aria-selected={isCurrent}
      throttle={1000}
      onPress={() => onPress(entry)}
    >
      {code !== 'all' && (
        <LotteryIcon code={SIGNS.includes(code) ? code : 'a6'} size={34} color={isCurrent ? undefined : '#A6A6A6'} />
      )}
      <Text style={[styles.name, isCurrent && styles.currentName]} numberOfLines={1}>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = scaled({
  fade: { position: 'absolute', top: 0, bottom: 0, width: 48, pointerEvents: 'none' },
  left: { left: 0 },
  right: { right: 0 },
  bar: { flexGrow: 0, backgroundColor: colors.page },
  // Taps just above and below the chips count too.
  row: { gap: GAP, paddingVertical: 12, paddingHorizontal: END },
  chip: {
    width: CHIP_WIDTH,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 2,
    borderRadius: 30,
    borderColor: ColorConfig.findColor('btn_border_notChose'),
    backgroundColor: colors.page,
  },
  current: {
    borderColor: colors.primary,
    backgroundColor: ColorConfig.findColor('lottery_chose'),
  },
  name: { flexShrink: 1, fontSize: 28, fontWeight: '500', color: ColorConfig.findColor('btn_text_notChose') },
  currentName: { color: colors.primary },
});
