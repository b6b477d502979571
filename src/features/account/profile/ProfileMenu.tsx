/*
 * Draws one titled section of the Profile tab as a grid of pictures with labels. It does not know
 * where an entry leads: a press gives the whole item back through onOpen, and the parent picks the
 * screen. The picture is looked up in menuPictures by the item's icon name.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ProfileMenuItem } from '@/lib/constants';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { menuPictures } from './menuPictures';

/**
 * The category of an item serves as its React key, so it must be unique within one list.
 */
type Props = { title: string; items: ProfileMenuItem[]; onOpen: (item: ProfileMenuItem) => void };

/** A heading over a grid of four columns. */
export const ProfileMenu = ({ title, items, onOpen }: Props) => (
  <View>
    <Text style={styles.title} role="heading">
      {title}
    </Text>
    <View style={styles.grid}>
      {items.map(item => (
        <Touchable key={item.category} style={styles.item} onPress={() => onOpen(item)} role="button">
          <Image source={menuPictures[item.icon]} style={styles.icon} />
          <Text style={styles.label} numberOfLines={1}>
            {item.title}
          </Text>
        </Touchable>
      ))}
    </View>
  </View>
);

/**
 * A quarter of the width for each item gives the four columns, and wrapping does the rest: seven
 * items fill one row of four and one of three.
 */
const styles = scaled({
  title: { paddingHorizontal: 32, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12 },
  item: { width: '25%', alignItems: 'center', gap: 12, paddingTop: 24, paddingBottom: 8 },
  icon: { width: 80, height: 80 },
  label: { fontSize: 26, lineHeight: 36, color: colors.text },
});
