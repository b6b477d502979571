/*
 * Lists the entries of `countryList` in a panel at the bottom of a dimmed area and marks those
 * whose code equals `countryCode`. A tap on a row passes the whole country to `sureAction`, and
 * the close button calls `cancleAction`. Nothing is remembered here: the mark moves only when the
 * caller passes another code.
 */
import { FlatList, View } from 'react-native';

import { colors } from '@/lib/colors';
import { countryList } from '@/lib/constants';

import { Touchable } from '../buttons/Touchable';
import { CheckIcon, CloseIcon } from '../icons/icons';
import { calculateResponsiveWidth, pt, scaled, SCREEN_HEIGHT, VelUseInsets } from '../sizing';
import { Text } from '../Text';

type Country = (typeof countryList)[number];

type Props = {
  /**
   * Without the plus sign, which is added only when a row is drawn. The match is strict, so a
   * value that equals no code leaves every row unmarked.
   */
  countryCode: string;
  /**
   * Gets the full entry rather than just its code, so the caller can use the name too.
   */
  sureAction: (country: Country) => void;
  cancleAction: () => void;
};

/** The dialling codes, in a panel that fills a `Modal`. The screen that shows the modal closes it. */
export function CountryCodeSelector({ countryCode, sureAction, cancleAction }: Props) {
  const { bottom } = VelUseInsets();
  // Rows are keyed by name, so names in the list must be unique; codes needn't be, but entries
  // that share one are marked together. Rendering the full length at first means that no row waits
  // for scrolling.
  return (
    <View style={styles.backdrop}>
      <View style={[styles.panel, { paddingBottom: bottom }]} role="dialog" aria-label="选择国际电话区号">
        <View style={styles.header}>
          <Text style={styles.title}>选择国际电话区号</Text>
          <Touchable style={styles.close} onPress={cancleAction} role="button" aria-label="关闭">
            <CloseIcon size={calculateResponsiveWidth(44)} />
          </Touchable>
        </View>
        <FlatList
          data={countryList}
          keyExtractor={country => country.name}
          initialNumToRender={countryList.length}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <Row country={item} isChosen={item.code === countryCode} onPress={() => sureAction(item)} />
          )}
        />
      </View>
    </View>
  );
}

type RowProps = { country: Country; isChosen: boolean; onPress: () => void };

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

/**
 * The code column is 110 wide but its margin takes back 10, so each name starts 40 + 100 = 140
 * units from the row's left edge, whatever the length of its code.
 */
const styles = scaled({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.shade },
  panel: {
    height: pt(SCREEN_HEIGHT * 0.6),
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.white,
  },
  header: { height: 80, alignItems: 'center', justifyContent: 'center' },
  title: { color: colors.text, fontSize: 40, fontWeight: '600' },
  close: { position: 'absolute', right: pt(15) },
  list: { gap: 5 },
  row: { paddingVertical: 20, paddingHorizontal: 40, flexDirection: 'row', alignItems: 'center', borderRadius: 20 },
  chosenRow: { backgroundColor: '#E0F7E4' },
  text: { color: colors.textSoft, fontSize: 36, lineHeight: 50, fontWeight: '600' },
  chosenText: { color: colors.text },
  // Room for four wide characters; the names stand in line all the same.
  code: { width: 110, marginRight: -10 },
  name: { flex: 1 },
});
