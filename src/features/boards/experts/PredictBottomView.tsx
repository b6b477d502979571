/*
 * Shows the first four types of play in a bar, with a fifth place that opens a sheet of all of
 * them. Only the opening of the sheet is kept here; the list and the choice come from `playTypes`.
 * Boards may pass their own `choose` in it, so each tap must go through that function.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { PlayTypeBall } from '@/components/predictions/PlayTypeBall';
import { PlayTypeSheet } from '@/components/predictions/PlayTypeSheet';
import { colors } from '@/lib/colors';
import type { PlayTypeNode } from '@/lib/records';
import { BottomBar } from '@/ui/screens/BottomBar';
import { pt, scaled } from '@/ui/sizing';

import type { PlayTypes } from './usePlayTypes';

/** So many stand at the foot of the board, the others behind "更多". */
const SHOWN = 4;

/** At the foot of a board: which type of play its figures are about. */
export function PredictBottomView({ playTypes: { list, chosen, choose } }: { playTypes: PlayTypes }) {
  const [showsAll, setShowsAll] = useState(false);
  // Compares codes rather than objects, so an equal entry from another load still counts as
  // chosen.
  const isChosen = ({ playTypeCode }: PlayTypeNode) => playTypeCode === chosen?.playTypeCode;
  const shown = list.slice(0, SHOWN);
  const chooseFromAll = (playType: PlayTypeNode) => {
    choose(playType);
    setShowsAll(false);
  };

  // "更多" is marked when the chosen type stands behind it: the fifth of six marks it, the second
  // does not, and neither does having no choice.
  return (
    <BottomBar style={styles.bar}>
      {shown.map(type => (
        <View key={type.playTypeCode} style={styles.fifth}>
          <PlayTypeBall
            small
            name={type.predictionTypeName}
            isChosen={isChosen(type)}
            struckBy="word"
            onPress={() => choose(type)}
          />
        </View>
      ))}
      <View style={styles.fifth}>
        <PlayTypeBall
          small
          name="更多"
          word="⋯"
          isChosen={!!chosen && !shown.some(isChosen)}
          onPress={() => setShowsAll(true)}
        />
      </View>
      <PlayTypeSheet
        visible={showsAll}
        title="更多"
        playTypes={list}
        isChosen={isChosen}
        struckBy="name"
        onChoose={chooseFromAll}
        onClose={() => setShowsAll(false)}
      />
    </BottomBar>
  );
}

/**
 * Four types and "更多" fill the row at 20% each, so another value of `SHOWN` needs another width.
 */
const styles = scaled({
  bar: { flexDirection: 'row', paddingVertical: 16, borderTopWidth: pt(1), borderTopColor: colors.line },
  fifth: { width: '20%' },
});
