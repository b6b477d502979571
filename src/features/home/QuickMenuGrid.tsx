import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

export type QuickMenuItem = { id?: string; title: string; icon: number; screen: string; onPress?: () => void };

type Props = {
  menuItems?: QuickMenuItem[];
  /** Twice as many items show, five to a row. */
  columns?: number;
  backgroundColor?: string;
  /** For items without an action of their own. */
  onItemPress?: (item: QuickMenuItem) => void;
};

export function QuickMenuGrid({ menuItems = [], columns = 5, backgroundColor = colors.page, onItemPress }: Props) {
  if (!menuItems.length) return null;
  return (
    <View style={[styles.grid, { backgroundColor }]}>
      {menuItems.slice(0, 2 * columns).map((item, index) => (
        <Touchable
          key={item.id ?? index}
          style={styles.item}
          onPress={() => (item.onPress ?? onItemPress)?.(item)}
          role="button"
        >
          <Image source={item.icon} style={styles.icon} contentFit="contain" />
          <Text style={styles.title} numberOfLines={1}>
            {item.title}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = scaled({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 20, paddingBottom: 0 },
  // Five in a row. Android rounds whole fifths up on some phones, and the last one wraps.
  item: { width: '19.99%', marginBottom: 20, alignItems: 'center' },
  icon: { width: 88, height: 88 },
  title: { marginTop: 8, fontSize: 26, lineHeight: 36, fontWeight: '500', textAlign: 'center', color: colors.text },
});
