import type { ReactElement } from 'react';
import { FlatList, View } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props<T> = {
  title: string;
  rows: T[];
  keyOf: (row: T) => string;
  renderRow: (row: T) => ReactElement;
};

/** Cards side by side under a title. Without any it takes no room. */
export function Strip<T>({ title, rows, keyOf, renderRow }: Props<T>) {
  if (!rows.length) return null;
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
