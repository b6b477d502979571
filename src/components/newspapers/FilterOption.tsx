/*
 * Draws the buttons of a filter sheet, the button that unfolds more of them, and the small SVG
 * disc that some of them carry. Nothing here keeps state: the caller says what is chosen, counted
 * or placed, and hears of a tap through `onPress`. The looks are layers of one style sheet in
 * which later entries win, so the chosen look has to come after the base one.
 */
import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { Touchable } from '@/ui/buttons/Touchable';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { TagIcon as TagIconName } from './galleryOptions';
import { TagIcon } from './tagIcons';

type Props = {
  text: string;
  chosen: boolean;
  onPress: () => void;
  /** Four to a row instead of three. */
  narrow?: boolean;
  icon?: TagIconName;
  /** A disc that stands for colourful or for black and white. */
  colours?: 'many' | 'two';
  /** The place among the chosen; 0 shows none. */
  place?: number;
  /**
   * Zero and undefined both leave the number out, since the button tests `!!count`.
   */
  count?: number;
};

/** One button of the filter sheet. */
export const FilterOption = ({ text, chosen, onPress, narrow, icon, colours, place, count }: Props) => (
  <Touchable
    style={[styles.option, narrow && styles.narrow, chosen && styles.chosen]}
    onPress={onPress}
    role="button"
    aria-selected={chosen}
  >
    {icon && <TagIcon name={icon} size={36} color={chosen ? colors.white : undefined} />}
    {colours && <Disc colours={colours} />}
    <Text style={[styles.text, !!count && styles.besideCount, chosen && styles.chosenText]} numberOfLines={1}>
      {text}
    </Text>
    {!!count && <Text style={[styles.count, chosen && styles.chosenText]}>({count})</Text>}
    {!!place && (
      <View style={styles.place}>
        <Text style={styles.placeText}>{place}</Text>
      </View>
    )}
  </Touchable>
);

/**
 * It uses the size styles of an option and so fills exactly one place in the grid. `narrow` has to
 * match the options beside it.
 */
export const MoreOption = ({ narrow, onPress }: Pick<Props, 'narrow' | 'onPress'>) => (
  <Touchable style={[styles.option, narrow && styles.narrow, styles.more]} onPress={onPress} role="button">
    <Text style={styles.text}>+{CommonString.MoreButton}</Text>
  </Touchable>
);

/**
 * One fill for each quarter, clockwise from the lower left. The path draws the upper right quarter
 * and is turned by 180, 270, 360 and 450 degrees, so in `two` the first pair fills the left half
 * and the white pair the right half. A list needs four entries to close the disc.
 */
const SECTORS = {
  many: ['#FF6B6B', '#FFB02E', colors.primary, '#4589F0'],
  two: [colors.text, colors.text, colors.white, colors.white],
};

/** Stands for colourful, or for black and white. */
export const Disc = ({ colours }: { colours: 'many' | 'two' }) => (
  <Svg width={calculateResponsiveWidth(32)} height={calculateResponsiveWidth(32)} viewBox="-12 -12 24 24">
    {SECTORS[colours].map((colour, index) => (
      <Path key={index} d="M0 0V-10A10 10 0 0 1 10 0Z" fill={colour} transform={`rotate(${index * 90 + 180})`} />
    ))}
    <Circle r={10} fill="none" stroke={colors.white} strokeWidth={1.5} />
  </Svg>
);

/**
 * The widths go with a column gap of 19: three options take 3 * 225 + 2 * 19 = 713, four narrow
 * ones 4 * 165 + 3 * 19 = 717. `place` is positioned absolutely, so a number that appears doesn't
 * move the text.
 */
const styles = scaled({
  option: {
    width: 225,
    height: 66,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colors.field,
    backgroundColor: colors.field,
  },
  narrow: { width: 165 },
  chosen: { borderColor: colors.primary, backgroundColor: colors.primary },
  more: { backgroundColor: colors.white },
  text: { flexShrink: 1, fontSize: 28, color: colors.textSoft },
  besideCount: { marginRight: -4 },
  chosenText: { fontWeight: '600', color: colors.white },
  count: { fontSize: 20, color: colors.textFaint },
  place: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    borderColor: colors.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  placeText: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: colors.white },
});
