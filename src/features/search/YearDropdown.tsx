/*
 * Draws a horizontally scrolling strip of year buttons that behaves as a radio group. The parent
 * owns both the visibility and the chosen year: a press only reports the year through the
 * callback, and the mark moves once the parent passes the new value back. While hidden it renders
 * nothing at all, so the strip is mounted afresh each time it shows.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The years serve as React keys, so they must be distinct. A selectedYear that is not among them
 * leaves every button unmarked.
 */
type Props = { visible: boolean; years: string[]; selectedYear: string; onYearSelect: (year: string) => void };

/** Years in one row, over the top of the page. */
export const YearDropdown = ({ visible, years, selectedYear, onYearSelect }: Props) =>
  visible && (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.row}
      role="radiogroup"
      aria-label="选择年份"
    >
      {years.map(year => (
        <YearButton key={year} year={year} isSelected={year === selectedYear} onPress={() => onYearSelect(year)} />
      ))}
    </ScrollView>
  );

type ButtonProps = { year: string; isSelected: boolean; onPress: () => void };

const YearButton = ({ year, isSelected, onPress }: ButtonProps) => (
  <Touchable role="radio" aria-checked={isSelected} onPress={onPress}>
    <LinearGradient
      colors={isSelected ? CHOSEN : OTHER}
      start={{ x: 0.2, y: 0.2 }}
      end={{ x: 1, y: 0.9 }}
      style={[styles.button, isSelected && styles.chosenButton]}
    >
      <Text style={[styles.text, isSelected && styles.chosenText]}>{year}年</Text>
    </LinearGradient>
  </Touchable>
);

/**
 * Two equal stops give a flat white, so one LinearGradient serves both states and a change of
 * choice swaps only its colours.
 */
const OTHER = [colors.white, colors.white] as const;
const CHOSEN = [
  ColorConfig.findColor('btn_gradient_chose_start'),
  ColorConfig.findColor('btn_gradient_chose_end'),
] as const;

/**
 * The row's minWidth centres a few years across the strip, while more of them widen it and scroll.
 * Both states have the same border width, so choosing a year changes no button's size.
 */
const styles = scaled({
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: 80, zIndex: 1, backgroundColor: colors.white },
  row: { minWidth: '100%', alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 8 },
  button: {
    width: 140,
    height: 60,
    borderWidth: 2,
    borderRadius: 30,
    borderColor: ColorConfig.findColor('lottery_history_yearButton_notChose_border'),
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosenButton: { borderColor: colors.primary },
  text: { fontSize: 28, lineHeight: 38, fontWeight: '400', color: colors.text },
  chosenText: { fontWeight: '600', color: colors.primary },
});
