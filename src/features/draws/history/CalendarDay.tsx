/*
 * Draws one cell of a month grid: a number in a circle, with a small badge on today. The cell
 * keeps no state; the parent passes the flags and handles the tap, and lookOf turns the flags into
 * two colours.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  day: number;
  isDrawDay: boolean;
  isPast: boolean;
  isToday: boolean;
  isSelected: boolean;
  onPress: () => void;
};

/** A day of the month, coloured by whether draws are made on it. */
export function CalendarDay({ day, isDrawDay, isPast, isToday, isSelected, onPress }: Props) {
  const look = lookOf(isSelected, isDrawDay, isPast);
  return (
    <Touchable style={styles.cell} onPress={onPress} role="button" aria-selected={isSelected}>
      <View style={[styles.circle, { backgroundColor: look.fill }]}>
        <Text style={[styles.number, { color: look.text }]}>{day}</Text>
      </View>
      {isToday && (
        <View style={styles.today}>
          <Text style={styles.todayText}>今</Text>
        </View>
      )}
    </Touchable>
  );
}

/**
 * Must stand above the styles, which call it while the module loads.
 */
const color = ColorConfig.findColor;

/**
 * The order of the checks decides: selected wins over past, and past wins over draw day. A past
 * draw day therefore looks like any other past day until it is tapped.
 */
function lookOf(isSelected: boolean, isDrawDay: boolean, isPast: boolean) {
  if (isSelected) {
    return { fill: color(isDrawDay ? 'btn_border_chose' : 'home_string_1'), text: color('home_string_3') };
  }
  if (isPast) return { fill: color('search_not_chose'), text: color('home_string_1') };
  // Without a fill the circle is there but can't be seen.
  return { fill: undefined, text: color(isDrawDay ? 'btn_border_chose' : 'home_string_0') };
}

/**
 * Seven cells of 14.28% make 99.96%, so a week fits into one row and the eighth cell wraps.
 */
const styles = scaled({
  cell: { width: '14.28%', height: 70, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 54, height: 54, borderRadius: 27, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 28 },
  today: {
    position: 'absolute',
    top: 0,
    right: 14,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('expertforum_itemColor_isTop'),
  },
  todayText: { fontSize: 18, lineHeight: 24, color: colors.white },
});
