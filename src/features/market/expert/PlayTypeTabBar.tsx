/*
 * Shows the types of play as tabs in a sideways scrolling row, with a button that opens a sheet of
 * the same types. A choice from either goes through choose, which tells the parent, closes the
 * sheet and then scrolls the chosen tab to the middle. The parent holds the chosen type; the
 * component itself keeps just the sheet's visibility and the measured positions.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { PlayTypeSheet } from '@/components/predictions/PlayTypeSheet';
import { colors } from '@/lib/colors';
import type { PlayTypeNode } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** The entry for all types of play. */
export const ALL_TYPES: PlayTypeNode = { predictionTypeName: '综合', playTypeCode: 'all' };

type Props = {
  predictList?: PlayTypeNode[];
  /** The chosen type. */
  predictData?: PlayTypeNode;
  chooseItem: (playType: PlayTypeNode) => void;
};

/** Milliseconds for the sheet to close. */
const SHEET_CLOSES_IN = 100;

/** Chooses a type of play from a row that scrolls sideways, or from a sheet with all of them. */
export function PlayTypeTabBar({ predictList = [], predictData = ALL_TYPES, chooseItem }: Props) {
  const [showsAll, setShowsAll] = useState(false);
  const bar = useRef<ScrollView>(null);
  const barWidth = useRef(0);
  // Filled by the onLayout of each tab, by playTypeCode. A ref is enough, since the positions are
  // read only when scrolling.
  const places = useRef<Record<string, { x: number; width: number }>>({});
  const playTypes = [ALL_TYPES, ...predictList];
  // Compares codes and not objects, because a list that is loaded again brings new objects for the
  // same types.
  const isChosen = ({ playTypeCode }: PlayTypeNode) => playTypeCode === predictData.playTypeCode;

  const toMiddle = ({ playTypeCode = '' }: PlayTypeNode) => {
    const place = places.current[playTypeCode];
    // Puts the middle of the tab on the middle of the bar. For a bar 300 wide and a tab of width
    // 80 at 400, x is 400 + (80 - 300) / 2 = 290, and both middles lie at 440. For a tab at 50 the
    // result would be -60, so it becomes 0, the start of the row.
    if (place) bar.current?.scrollTo({ x: Math.max(0, place.x + (place.width - barWidth.current) / 2) });
  };
  const choose = (playType: PlayTypeNode) => {
    // Pressing the type that is already chosen must not load its list again.
    if (isChosen(playType)) return;
    chooseItem(playType);
    setShowsAll(false);
    // The position is looked up when the timer fires, so a layout reported after the choice still
    // counts. A tab that hasn't been measured is left where it is.
    setTimeout(() => toMiddle(playType), SHEET_CLOSES_IN);
  };

  return (
    <View style={styles.row}>
      <ScrollView
        ref={bar}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => (barWidth.current = nativeEvent.layout.width)}
        role="tablist"
      >
        {playTypes.map(playType => {
          // The default has to match the one in toMiddle, or the position of a type without a code
          // wouldn't be found. The outer View does the measuring because it lies directly in the
          // row; the x of the Touchable would be relative to that View.
          const { playTypeCode = '', predictionTypeName } = playType;
          return (
            <View
              key={playTypeCode}
              onLayout={({ nativeEvent }) => (places.current[playTypeCode] = nativeEvent.layout)}
            >
              <Touchable
                exact
                style={styles.tab}
                role="tab"
                aria-selected={isChosen(playType)}
                onPress={() => choose(playType)}
              >
                <Text style={[styles.name, isChosen(playType) && styles.chosen]}>{predictionTypeName}</Text>
                {isChosen(playType) && <View style={styles.line} />}
              </Touchable>
            </View>
          );
        })}
      </ScrollView>
      <Touchable exact style={styles.tab} role="button" onPress={() => setShowsAll(true)}>
        <Text style={styles.more}>+更多</Text>
      </Touchable>
      <PlayTypeSheet
        visible={showsAll}
        title="玩法"
        playTypes={playTypes}
        isChosen={isChosen}
        onChoose={choose}
        onClose={() => setShowsAll(false)}
      />
    </View>
  );
}

/**
 * The line under the chosen name is positioned absolutely, so it doesn't push the name upwards
 * when it appears.
 */
const styles = scaled({
  row: { flexDirection: 'row', backgroundColor: colors.white },
  tab: { height: 80, paddingHorizontal: 24, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 28, lineHeight: 38, color: colors.textFaint },
  chosen: { fontWeight: '600', color: colors.text },
  line: { position: 'absolute', bottom: 8, width: 36, height: 6, borderRadius: 3, backgroundColor: colors.primary },
  more: { fontSize: 28, lineHeight: 38, color: colors.primary },
});
