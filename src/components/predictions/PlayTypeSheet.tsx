import { ScrollView, View } from 'react-native';

import type { PlayTypeNode } from '@/lib/records';
import { Sheet } from '@/ui/dialogs/Sheet';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';

import { PlayTypeBall, type StruckBy } from './PlayTypeBall';

type Props = {
  visible: boolean;
  title: string;
  playTypes: PlayTypeNode[];
  isChosen: (playType: PlayTypeNode, index: number) => boolean;
  struckBy?: StruckBy;
  /** The sheet stays open until its owner hides it. */
  onChoose: (playType: PlayTypeNode, index: number) => void;
  onClose: () => void;
};

/** All types of play to choose from. */
export const PlayTypeSheet = ({ visible, title, playTypes, isChosen, struckBy, onChoose, onClose }: Props) => (
  <Sheet visible={visible} title={title} onClose={onClose}>
    <ScrollView style={styles.grid}>
      <View style={styles.balls} role="radiogroup" aria-label={title}>
        {playTypes.map((playType, index) => (
          <View key={playType.playTypeCode ?? index} style={styles.cell}>
            <PlayTypeBall
              name={playType.predictionTypeName}
              isChosen={isChosen(playType, index)}
              struckBy={struckBy}
              onPress={() => onChoose(playType, index)}
            />
          </View>
        ))}
      </View>
    </ScrollView>
  </Sheet>
);

const styles = scaled({
  grid: { maxHeight: pt(SCREEN_HEIGHT * 0.7) },
  balls: { flexDirection: 'row', flexWrap: 'wrap', padding: 20, paddingBottom: 40, rowGap: 28 },
  // Five in a row. Android rounds whole fifths up on some phones, and the last one wraps.
  cell: { width: '19.99%' },
});
