/*
 * Draws the series as a row of tabs and, when there are many, a round button that unfolds the full
 * menu. It holds no choice of its own: the chosen code and the expanded state come from the
 * parent, and presses go back through callbacks. When the chosen code changes, also from outside
 * the row, the strip is asked to bring that tab to its start, using the positions gathered by each
 * tab's onLayout.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { GallerySeriesItem } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { useTabStrip } from '@/ui/tabs/useTabStrip';
import { Text } from '@/ui/Text';

type Props = {
  menuList: GallerySeriesItem[];
  /** The code of the chosen series. */
  defaultChose?: string;
  /**
   * Sets the chevron's direction and the expanded state for screen readers. GalleryMenu flips it
   * on onOpenMore, so the same button folds the menu again.
   */
  isExpanded: boolean;
  onTabChanged: (series: GallerySeriesItem) => void;
  onOpenMore: () => void;
};

/** With more series than this there is a button for all of them. */
const ENOUGH = 4;
/**
 * Shared by the tab strip and the styles, so that a tab brought to the start keeps the same margin
 * as the first one.
 */
const MARGIN = 20;

/** The series of the gallery in a row that scrolls sideways. */
export function BeautyListMenu({ menuList, defaultChose = '', isExpanded, onTabChanged, onOpenMore }: Props) {
  const { row, place, bringToStart } = useTabStrip(calculateResponsiveWidth(MARGIN));
  // An effect event sees the latest bringToStart without being a dependency, so the row moves when
  // the choice changes and not on every render.
  const showChosen = useEffectEvent((code: string) => bringToStart(code, 100));
  useEffect(() => showChosen(defaultChose), [defaultChose]);

  return (
    <View style={styles.menu}>
      <ScrollView
        ref={row}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tabs}
        role="tablist"
      >
        {menuList.map(series => {
          // A press on the chosen tab does nothing, so it doesn't fold an expanded menu either.
          const isChosen = series.seriesCode === defaultChose;
          return (
            <Touchable
              exact
              key={series.seriesCode}
              style={styles.tab}
              role="tab"
              aria-selected={isChosen}
              onLayout={place(series.seriesCode)}
              onPress={() => !isChosen && onTabChanged(series)}
            >
              <Text style={[styles.name, isChosen && styles.chosen]}>{series.seriesName}</Text>
            </Touchable>
          );
        })}
      </ScrollView>
      {menuList.length > ENOUGH && (
        <Touchable
          style={styles.more}
          role="button"
          aria-label="全部分类"
          aria-expanded={isExpanded}
          onPress={onOpenMore}
        >
          <ChevronIcon
            size={calculateResponsiveWidth(36)}
            color={colors.white}
            direction={isExpanded ? 'up' : 'down'}
          />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The row's padding of 20 - 15 = 5 and a tab's own 15 put the first name 20 from the edge.
 */
const styles = scaled({
  menu: { flexDirection: 'row', alignItems: 'center' },
  // The space between two names belongs to their touch areas.
  tabs: { paddingHorizontal: MARGIN - 15 },
  tab: { height: 88, paddingHorizontal: 15, justifyContent: 'center' },
  name: { fontSize: 30, lineHeight: 42, color: colors.textFaint },
  chosen: { fontWeight: '700', color: colors.primary },
  more: {
    width: 52,
    height: 52,
    marginHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: colors.primary,
  },
});
