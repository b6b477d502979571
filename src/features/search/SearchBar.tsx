/*
 * Draws the search field with its button and, if a colour is given, a colour choice at the start
 * of the field. It keeps nothing itself: text and colour come in as props, and what the user does
 * goes back through callbacks. Submitting the field and pressing the button lead to the same
 * onSearch.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchField } from '@/ui/forms/SearchField';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /**
   * The parent has to store what onChangeText reports and pass it back here, or the field won't
   * keep the typed text.
   */
  text: string;
  onChangeText: (text: string) => void;
  /**
   * The button calls it for an empty text too, so the parent must test for that, as handleSearch
   * does. The throttle of 1000 ms is set on the button alone.
   */
  onSearch: () => void;
  /** Of which colour newspapers are to be; nothing where only others are searched for. */
  colour?: string;
  /**
   * Needed only with a colour, since the part to press is left out otherwise.
   */
  onColourPress: () => void;
};

/** What to search for. */
export const SearchBar = ({ text, onChangeText, onSearch, colour, onColourPress }: Props) => (
  <View style={styles.bar}>
    <SearchField
      compact
      canClear
      start={
        colour && (
          <Touchable style={styles.colour} onPress={onColourPress} role="button" aria-label={`颜色: ${colour}`}>
            <Text style={[styles.colourText, colour !== CommonString.ColorAll && styles.chosenColour]}>{colour}</Text>
            <ChevronIcon size={calculateResponsiveWidth(24)} direction="down" />
          </Touchable>
        )
      }
      placeholder="请输入搜寻内容、用户名.."
      value={text}
      onChangeText={onChangeText}
      onSubmit={onSearch}
      style={[styles.field, !!text.trim() && styles.filledField]}
    />
    <Button title="搜索" throttle={1000} onPress={onSearch} style={styles.button} />
  </View>
);

/**
 * The field has a border of the same width whether filled or not, so only its colour changes with
 * the text. filledField is applied after field and therefore wins.
 */
const styles = scaled({
  bar: {
    height: 100,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    backgroundColor: colors.white,
  },
  field: { flex: 1, height: 60, borderWidth: 1, borderColor: colors.field },
  filledField: { borderColor: colors.primary },
  colour: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  colourText: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.text },
  chosenColour: { color: colors.primary },
  button: { width: 120, height: 60, paddingHorizontal: 0 },
});
