/*
 * Lists the entries of `countryList` in a sheet, marks the current one and hands a tapped one to
 * `sureAction`. It holds no state, so neither a tap nor a closing hides the sheet by itself: the
 * parent has to turn `visible` off in both callbacks, as PhoneField does. All rows are drawn in
 * the list's first pass, which suits a list of modest length.
 */
import { FlatList } from 'react-native';

import { colors } from '@/lib/colors';
import { countryList } from '@/lib/constants';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { CheckIcon } from '@/ui/icons/icons';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Derived from the constant, so the type follows the data. Rows are keyed by `name`, which
 * therefore has to be unique in the list.
 */
type Country = (typeof countryList)[number];

type Props = {
  visible: boolean;
  /**
   * Compared strictly with an entry's `code`, so it comes without the plus sign, which the row
   * adds for display.
   */
  countryCode: string;
  /**
   * Gets the whole entry; PhoneField takes just the `code` out of it.
   */
  sureAction: (country: Country) => void;
  cancleAction: () => void;
};

/** The dialling codes, in a sheet that its screen closes. */
export const CountryCodeSelector = ({ visible, countryCode, sureAction, cancleAction }: Props) => (
  <Sheet visible={visible} onClose={cancleAction} title="选择国际电话区号" style={styles.panel}>
    <FlatList
      data={countryList}
      keyExtractor={country => country.name}
      initialNumToRender={countryList.length}
      contentContainerStyle={styles.list}
      renderItem={({ item }) => (
        <Row country={item} isChosen={item.code === countryCode} onPress={() => sureAction(item)} />
      )}
    />
  </Sheet>
);

type RowProps = { country: Country; isChosen: boolean; onPress: () => void };

/**
 * The chosen styles stand last in their arrays because later styles win: `chosenText` has to
 * override the colour from `text`.
 */
const Row = ({ country, isChosen, onPress }: RowProps) => (
  <Touchable
    style={[styles.row, isChosen && styles.chosenRow]}
    onPress={onPress}
    role="button"
    aria-selected={isChosen}
  >
    <Text style={[styles.text, styles.code, isChosen && styles.chosenText]}>+{country.code}</Text>
    <Text style={[styles.text, styles.name, isChosen && styles.chosenText]}>{country.name}</Text>
    {isChosen && <CheckIcon size={28} isChecked />}
  </Touchable>
);

const styles = scaled({
  panel: { height: pt(SCREEN_HEIGHT * 0.6) },
  list: { gap: 5 },
  row: { paddingVertical: 20, paddingHorizontal: 40, flexDirection: 'row', alignItems: 'center', borderRadius: 20 },
  chosenRow: { backgroundColor: '#E0F7E4' },
  text: { color: colors.textSoft, fontSize: 36, lineHeight: 50, fontWeight: '600' },
  chosenText: { color: colors.text },
  // Wide enough for four characters, so that the names are aligned.
  code: { width: 110, marginRight: -10 },
  name: { flex: 1 },
});
