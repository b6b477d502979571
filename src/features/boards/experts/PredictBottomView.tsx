import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { PlayTypeNode } from '@/lib/records';
import { Sheet } from '@/ui/dialogs/Sheet';
import { BottomBar } from '@/ui/screens/BottomBar';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';

import { PlayTypeButton } from './PlayTypeButton';
import type { PlayTypes } from './usePlayTypes';

/** So many stand at the foot of the board, the others behind "更多". */
const SHOWN = 4;

/** At the foot of a board: which type of play its figures are about. */
export function PredictBottomView({ playTypes: { list, chosen, choose } }: { playTypes: PlayTypes }) {
  const [isOpen, setOpen] = useState(false);
  const isChosen = ({ playTypeCode }: PlayTypeNode) => playTypeCode === chosen?.playTypeCode;
  const buttons = (types: PlayTypeNode[]) =>
    types.map(type => (
      <View key={type.playTypeCode} style={styles.fifth}>
        <PlayTypeButton
          name={type.predictionTypeName}
          isSelected={isChosen(type)}
          onPress={() => {
            choose(type);
            setOpen(false);
          }}
        />
      </View>
    ));

  return (
    <BottomBar style={styles.bar}>
      {buttons(list.slice(0, SHOWN))}
      <View style={styles.fifth}>
        <PlayTypeButton
          name="更多"
          word="⋯"
          isSelected={!!chosen && !list.slice(0, SHOWN).some(isChosen)}
          onPress={() => setOpen(true)}
        />
      </View>
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title="更多" style={styles.sheet}>
        <ScrollView contentContainerStyle={styles.grid}>{buttons(list)}</ScrollView>
      </Sheet>
    </BottomBar>
  );
}

const styles = scaled({
  bar: {
    flexDirection: 'row',
    paddingVertical: 16,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
  },
  fifth: { width: '20%' },
  sheet: { maxHeight: pt(0.7 * SCREEN_HEIGHT) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 32, paddingVertical: 32 },
});
