import { type ColorValue, View } from 'react-native';

import { colors } from '@/lib/colors';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  texts: (string | undefined)[];
  /** Of the columns, in design units. */
  widths: readonly number[];
  ground?: ColorValue;
  isHead?: boolean;
};

/** How far a heading may stand out beyond its column, on either side. */
const OVERHANG = 20;

/** Picks go on in a second line after a comma, never within a number. */
const BREAKABLE_COMMA = ',\u200b';

/** One line of a table, or its headings. */
export const TableRow = ({ texts, widths, ground = colors.white, isHead }: Props) => (
  <View style={[styles.row, { backgroundColor: ground }]}>
    {texts.map((text, column) => (
      <Text
        key={column}
        style={[
          styles.text,
          { width: calculateResponsiveWidth(widths[column]! + (isHead ? 2 * OVERHANG : 0)) },
          isHead && styles.heading,
        ]}
        numberOfLines={isHead ? 1 : 2}
      >
        {text?.replaceAll(',', BREAKABLE_COMMA)}
      </Text>
    ))}
  </View>
);

const styles = scaled({
  row: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  text: { textAlign: 'center', fontSize: 28, lineHeight: 40, color: '#434343' },
  heading: { marginHorizontal: -OVERHANG, fontSize: 26, color: colors.textFaint },
});
