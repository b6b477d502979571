import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** What is offered, by its name. */
  choices: Record<string, () => void>;
};

/** What else there is to do with a post. A choice closes the sheet. */
export const DetailMoreSheet = ({ visible, onClose, choices }: Props) => (
  <Sheet visible={visible} onClose={onClose} title="更多" style={styles.sheet}>
    {Object.entries(choices).map(([name, choose]) => (
      <Touchable
        key={name}
        exact
        style={styles.row}
        role="button"
        onPress={() => {
          onClose();
          choose();
        }}
      >
        <Text style={styles.text}>{name}</Text>
      </Touchable>
    ))}
  </Sheet>
);

const styles = scaled({
  sheet: { paddingBottom: 40 },
  row: { height: 96, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 1, borderColor: colors.line },
  text: { fontSize: 32, lineHeight: 44, color: colors.text },
});
