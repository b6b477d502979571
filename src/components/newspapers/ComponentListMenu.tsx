/*
 * Shows newspaper series as a row of tabs and keeps track of the marked one itself. A tap marks a
 * series, brings it to the start of the row and tells the owner; the owner can also move the mark
 * through the ref, which tells nobody. Depending on the menu type, the row either scrolls, with a
 * button for more beside it, or shows a fixed few entries.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, View, type ViewProps } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { NewspaperSeries } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { useTabStrip } from '@/ui/tabs/useTabStrip';
import { Text } from '@/ui/Text';

export type ListMenuHandle = {
  /** Marks a series without calling `onTabChanged`, and scrolls to it if `scroll` is set. An empty text marks none. */
  changeTab: (seriesCode: string, scroll?: boolean) => void;
};

type Props = {
  menuList: NewspaperSeries[];
  /** "more" scrolls sideways through all entries; "rule" spreads the first five over the width. */
  menuType?: 'more' | 'rule';
  /**
   * Called for a tap on a series that isn't marked yet; tapping the marked one again does nothing.
   */
  onTabChanged?: (series: NewspaperSeries) => void;
  onOpenMore?: () => void;
  /** The series that is marked at first. */
  defaultChose?: string;
  showMenuTopRadius?: boolean;
  ref?: Ref<ListMenuHandle>;
};

/** With more entries than this, "more" opens the owner's filter. */
const ENOUGH = 6;
/**
 * The same 17 as the horizontal padding of styles.buttons, so change both together.
 */
const MARGIN = calculateResponsiveWidth(17);

/** The series above a list of newspapers. */
export function ComponentListMenu({
  menuList,
  menuType = 'more',
  onTabChanged,
  onOpenMore,
  defaultChose = '',
  showMenuTopRadius = true,
  ref,
}: Props) {
  // The default is read at the first render only. To move the mark later, the owner has to call
  // changeTab.
  const [chosen, setChosen] = useState(defaultChose);
  // In "rule" there is no ScrollView to receive row, so bringToStart is then called with nothing
  // to scroll.
  const { row, place, bringToStart } = useTabStrip(MARGIN);

  useImperativeHandle(ref, () => ({
    changeTab(seriesCode, scroll) {
      setChosen(seriesCode);
      if (scroll) bringToStart(seriesCode, 200);
    },
  }));

  const choose = (series: NewspaperSeries) => {
    // Compares with the current mark, not with the last tap: after changeTab('') even the series
    // tapped last is reported again.
    if (series.seriesCode === chosen) return;
    bringToStart(series.seriesCode, 100);
    setChosen(series.seriesCode);
    onTabChanged?.(series);
  };

  // The series code serves as React key, as name of the measured place and as the mark, so it must
  // be unique within menuList.
  const button = (series: NewspaperSeries) => (
    <SeriesMenuButton
      key={series.seriesCode}
      text={captionOf(series)}
      chosen={series.seriesCode === chosen}
      onPress={() => choose(series)}
      onLayout={place(series.seriesCode)}
    />
  );

  // Six entries show no button for more, seven do. It stands outside the ScrollView and stays put
  // while the row moves. In "rule" a sixth entry isn't drawn, so marking it through the ref leaves
  // no tab highlighted.
  return (
    <View style={[styles.menu, showMenuTopRadius && styles.round]}>
      {menuType === 'more' ? (
        <>
          <ScrollView
            ref={row}
            horizontal
            bounces={false}
            showsHorizontalScrollIndicator={false}
            style={styles.row}
            contentContainerStyle={styles.buttons}
          >
            {menuList.map(button)}
          </ScrollView>
          {menuList.length > ENOUGH && (
            <Touchable style={styles.more} onPress={onOpenMore} role="button">
              <Text style={styles.moreText}>{CommonString.MoreButton}</Text>
            </Touchable>
          )}
        </>
      ) : (
        <View style={styles.spread}>{menuList.slice(0, 5).map(button)}</View>
      )}
    </View>
  );
}

/**
 * An empty short name falls back to the full one, as a missing one does. A series named "A" reads
 * "A系列"; the recommendation tab keeps its bare name.
 */
function captionOf({ seriesShortName, seriesName }: NewspaperSeries) {
  const name = seriesShortName || seriesName;
  return name === CommonString.RecommendTab ? name : `${name}系列`;
}

/**
 * onLayout is passed on to the outer Touchable, so the place measured is that of the whole button
 * and not of its text.
 */
type ButtonProps = Pick<ViewProps, 'onLayout'> & { text: string; chosen: boolean; onPress: () => void };

const SeriesMenuButton = ({ text, chosen, onPress, onLayout }: ButtonProps) => (
  <Touchable
    style={[styles.button, !chosen && styles.faint]}
    onPress={onPress}
    onLayout={onLayout}
    role="tab"
    aria-selected={chosen}
  >
    <Text style={[styles.text, chosen && styles.chosenText]}>{text}</Text>
  </Touchable>
);

const styles = scaled({
  menu: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.white },
  round: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  row: { flex: 1 },
  // Taps just above and below the buttons count too.
  buttons: { gap: 10, paddingVertical: 16, paddingHorizontal: 17 },
  spread: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 16,
    paddingHorizontal: 17,
  },
  button: {
    height: 50,
    paddingHorizontal: 16,
    borderRadius: 10,
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  faint: { opacity: 0.7 },
  text: { fontSize: 28, color: colors.white },
  chosenText: { fontWeight: 'bold' },
  more: {
    height: 50,
    marginHorizontal: 17,
    paddingHorizontal: 16,
    borderRadius: 10,
    justifyContent: 'center',
    backgroundColor: colors.line,
  },
  moreText: { fontSize: 28, fontWeight: '600', color: colors.primary },
});
