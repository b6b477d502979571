import { ScrollView, View } from 'react-native';

import { FilterOption } from '@/components/newspapers/FilterOption';
import { Sheet } from '@/ui/dialogs/Sheet';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';

type Props = {
  visible: boolean;
  title: string;
  names: string[];
  /** The place of the chosen name. */
  chosen: number;
  /** The sheet stays open until its owner hides it. */
  onChoose: (place: number) => void;
  onClose: () => void;
};

/** One of several names to choose: what a guess is about. */
export const ChoiceSheet = ({ visible, title, names, chosen, onChoose, onClose }: Props) => (
  <Sheet visible={visible} title={title} onClose={onClose}>
    <ScrollView style={styles.scroll}>
      <View style={styles.grid}>
        {names.map((name, place) => (
          <FilterOption key={place} text={name} chosen={place === chosen} onPress={() => onChoose(place)} />
        ))}
      </View>
    </ScrollView>
  </Sheet>
);

const styles = scaled({
  scroll: { maxHeight: pt(SCREEN_HEIGHT * 0.7) },
  // Three in a row, with some space left, since Android rounds the widths.
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 20, paddingBottom: 40, columnGap: 15, rowGap: 17 },
});
