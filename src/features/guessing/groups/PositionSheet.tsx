/*
 * Shows the balls of a draw in a sheet and reports which one is pressed. It holds no state: its
 * owner passes the chosen place and hides the sheet.
 */
import { View } from 'react-native';

import { FilterOption } from '@/components/newspapers/FilterOption';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';

import { POSITIONS } from './guessRules';

/**
 * Positions count from 0, as indexes into POSITIONS: 特码 is 6, and codesOf adds the 1.
 */
type Props = { visible: boolean; chosen: number; onChoose: (position: number) => void; onClose: () => void };

/** Which ball of the draw a guess is about. */
export const PositionSheet = ({ visible, chosen, onChoose, onClose }: Props) => (
  <Sheet visible={visible} title="位置" onClose={onClose}>
    <View style={styles.grid}>
      {POSITIONS.map((name, position) => (
        <FilterOption key={name} text={name} chosen={position === chosen} onPress={() => onChoose(position)} />
      ))}
    </View>
  </Sheet>
);

const styles = scaled({ grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 20, paddingBottom: 40, gap: 17 } });
