import type { ReactElement } from 'react';
import { FlatList, View } from 'react-native';

import { colors } from '@/lib/colors';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props<T> = {
  title: string;
  rows: T[];
  keyOf: (row: T) => string;
  renderRow: (row: T) => ReactElement;
  /** The rows are being loaded: an empty space of the same height shows. */
  loading: boolean;
  /** Of a card, in design units. */
  height: number;
};

/** Cards side by side under a title. When there are none it takes no room. */
export function Strip<T>({ title, rows, keyOf, renderRow, loading, height }: Props<T>) {
  if (!rows.length) return loading ? <View style={{ height: calculateResponsiveWidth(height + AROUND) }} /> : null;
  return (
    <View style={styles.strip}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      <FlatList
        horizontal
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => renderRow(item)}
        showsHorizontalScrollIndicator={false}
        initialNumToRender={5}
        contentContainerStyle={styles.row}
      />
    </View>
  );
}

/** The title, and what is free around it and the cards. */
const AROUND = 108;

const styles = scaled({
  strip: { paddingVertical: 20 },
  title: {
    marginHorizontal: 20,
    marginBottom: 16,
    fontSize: 32,
    lineHeight: 44,
    fontWeight: '600',
    color: colors.text,
  },
  // Room for the shadows of the cards.
  row: { gap: 16, paddingHorizontal: 20, paddingBottom: 8 },
});
