/*
 * Draws a centred row of dots, one per page, and hands the index of a tapped dot to the caller. No
 * state is kept here: a tap alone highlights nothing, and the mark moves once the caller passes
 * another `activeIndex`.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';

/**
 * Plain `string` would absorb 'ann'; the intersection keeps that literal among an editor's
 * suggestions while any other string is still accepted.
 */
type BannerType = 'ann' | (string & {});

type PaginationProps = {
  activeIndex: number;
  count: number;
  onPress: (index: number) => void;
  bannerType?: BannerType;
};

/** One dot for each page of a `Banner`. */
export const Pagination = ({ count, ...props }: PaginationProps) => (
  <View style={styles.row}>
    {Array.from({ length: count }, (_, index) => (
      <Dot key={index} index={index} {...props} />
    ))}
  </View>
);

type DotProps = Omit<PaginationProps, 'count'> & { index: number };

export function Dot({ index, activeIndex, onPress, bannerType }: DotProps) {
  // Counted from 0, like `activeIndex`; a value outside 0 to `count` - 1 leaves every dot
  // unmarked.
  const isActive = index === activeIndex;
  const activeColor = bannerType === 'ann' ? colors.primary : colors.white;
  return (
    <Touchable
      exact
      style={styles.place}
      onPress={() => onPress(index)}
      role="button"
      aria-label={`第${index + 1}页`}
      aria-selected={isActive}
    >
      <View style={[styles.dot, isActive && [styles.active, { backgroundColor: activeColor }]]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 20, flexDirection: 'row', justifyContent: 'center' },
  place: { height: 20, paddingHorizontal: 2, justifyContent: 'center' },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: colors.line, opacity: 0.8 },
  active: { width: 6, height: 6, opacity: 1 },
});
