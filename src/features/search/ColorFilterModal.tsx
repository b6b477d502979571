/*
 * Shows the colour choices for newspapers as radio rows in a sheet. Each entry of COLOURS is at
 * once key, text and value: the row that equals selectedFilter is marked, and a press hands its
 * entry to onSelect. The sheet neither keeps the choice nor closes itself after one;
 * HomeSearchScreen does both in handleColorSelect.
 */
import { View } from 'react-native';

import { Disc } from '@/components/newspapers/FilterOption';
import { COLOURS } from '@/components/newspapers/galleryOptions';
import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  visible: boolean;
  /** One of `COLOURS`. */
  selectedFilter: string;
  onClose: () => void;
  /**
   * Gets the text of the row, also when that row is selected already. HomeSearchScreen looks the
   * text up in COLOR_FILTERS, so each entry of COLOURS needs a key there.
   */
  onSelect: (colour: string) => void;
};

/** Asks whether newspapers are to be coloured, or black and white. */
export const ColorFilterModal = ({ visible, selectedFilter, onClose, onSelect }: Props) => (
  <Sheet visible={visible} onClose={onClose} title={CommonString.FilterColor}>
    <View style={styles.rows} role="radiogroup">
      {COLOURS.map(colour => {
        // Compared by text, so a filter that isn't in COLOURS leaves all rows unmarked.
        const isSelected = colour === selectedFilter;
        // The row for all colours has no disc. The colourful one gets a disc of many colours, and
        // what is left one of two.
        return (
          <Touchable
            key={colour}
            style={[styles.row, isSelected && styles.selectedRow]}
            role="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(colour)}
          >
            {colour !== CommonString.ColorAll && (
              <Disc colours={colour === CommonString.ColorColorful ? 'many' : 'two'} />
            )}
            <Text style={[styles.text, isSelected && styles.selectedText]}>{colour}</Text>
          </Touchable>
        );
      })}
    </View>
  </Sheet>
);

/**
 * An unselected row has a transparent border instead of none, so its content doesn't shift when it
 * is selected.
 */
const styles = scaled({
  rows: { padding: 30, gap: 24 },
  row: {
    height: 90,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: pt(1),
    borderRadius: 16,
    borderColor: 'transparent',
    backgroundColor: colors.field,
  },
  selectedRow: { borderColor: colors.primary },
  text: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  selectedText: { color: colors.primary },
});
