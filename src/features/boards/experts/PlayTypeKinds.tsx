/*
 * Offers the kinds of one type of play as a row of chips, with a sheet for the full list. The
 * choice belongs to the caller: a tap goes out through `onChoose` and comes back as `kind`, while
 * only the opening of the sheet is kept here. In the row a kind is known by its name, which is
 * title, key and the way back to the kind at once.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';

import { colors } from '@/lib/colors';
import type { PlayTypeNode } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';
import { Text } from '@/ui/Text';

type Props = {
  playType: PlayTypeNode;
  /** Nothing for the type as a whole. */
  kind?: PlayTypeNode;
  onChoose: (kind?: PlayTypeNode) => void;
};

/** The number of chips in the row, including the one for the whole type. */
const SHOWN = 5;
const WHOLE = '默认';
/**
 * This title and `WHOLE` are also keys in the row, so a recommended kind must not bear either
 * name.
 */
const MORE = '+更多';

/** The kinds of a type of play: those that are recommended in a row, all of them in a sheet. */
export function PlayTypeKinds({ playType: { children: kinds = [] }, kind, onChoose }: Props) {
  const [isOpen, setOpen] = useState(false);
  // One place is left for the whole type: of six recommended kinds the first four get a chip.
  const recommended = kinds.filter(({ isRecommend }) => isRecommend === 'y').slice(0, SHOWN - 1);
  const names = [WHOLE, ...recommended.map(({ predictionTypeName = '' }) => predictionTypeName)];
  // All kinds count here, not only the recommended: six kinds with two recommended give "默认", the
  // two and "+更多".
  if (kinds.length > SHOWN) names.push(MORE);
  const choose = (name: string) => {
    // Opening the sheet leaves the kind as it is. For `WHOLE` the search finds nothing, and that
    // undefined is what tells the caller to take the type as a whole.
    if (name === MORE) setOpen(true);
    else onChoose(recommended.find(({ predictionTypeName }) => predictionTypeName === name));
  };

  return (
    <>
      <Tabs
        tabs={names.map(name => ({ key: name, title: name }))}
        chosen={kind?.predictionTypeName ?? WHOLE}
        onPress={choose}
        looks={looks}
      />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title="类型" style={styles.sheet}>
        <ScrollView contentContainerStyle={styles.grid}>
          {kinds.map(each => {
            // A kind picked here may have no chip in the row; its mark in the sheet then shows the
            // choice. A tap leaves the sheet open.
            const isChosen = each.predictionTypeName === kind?.predictionTypeName;
            return (
              <Touchable
                key={each.playTypeCode}
                style={[styles.kind, isChosen && styles.chosen]}
                role="radio"
                aria-checked={isChosen}
                onPress={() => onChoose(each)}
              >
                <Text style={[styles.name, isChosen && styles.chosenName]} numberOfLines={1}>
                  {each.predictionTypeName}
                </Text>
              </Touchable>
            );
          })}
        </ScrollView>
      </Sheet>
    </>
  );
}

const looks = scaled({
  row: { height: 76 },
  title: { fontSize: 28, color: colors.textFaint },
  chosenTitle: { color: colors.primary },
  line: { width: 40 },
});

/**
 * The border has the colour of the ground until a kind is chosen, so choosing one recolours it
 * without changing its size.
 */
const styles = scaled({
  sheet: { maxHeight: pt(0.7 * SCREEN_HEIGHT) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: 24 },
  kind: {
    width: 220,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: colors.field,
    backgroundColor: colors.field,
  },
  chosen: { borderColor: colors.primary, backgroundColor: '#F1FEE6' },
  name: { fontSize: 28, lineHeight: 40, color: colors.text },
  chosenName: { fontWeight: '600', color: colors.primary },
});
