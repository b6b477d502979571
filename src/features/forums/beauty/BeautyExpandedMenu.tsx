/*
 * Shows the series of the gallery as buttons in a wrapping panel, and passes the pressed series to
 * the parent. The parent also decides on visible; the panel doesn't close itself after a press.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { GallerySeriesItem } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  menuList: GallerySeriesItem[];
  visible: boolean;
  onItemPress: (series: GallerySeriesItem) => void;
};

/** All series of the gallery, in a panel below its parent that covers the posts. */
export function BeautyExpandedMenu({ menuList, visible, onItemPress }: Props) {
  // With no series the panel would still show as an empty padded strip, so it is left out then
  // too.
  if (!visible || !menuList.length) return null;
  return (
    <View style={styles.panel}>
      {menuList.map(series => (
        <Touchable
          exact
          key={series.seriesCode}
          style={styles.button}
          role="button"
          onPress={() => onItemPress(series)}
        >
          <Text style={styles.name} numberOfLines={1}>
            {series.seriesName}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Absolute at 100% of the parent's height, the panel starts at its lower edge and takes no room in
 * the layout. Four buttons need 4 × 165 plus 3 gaps of 12, which is 696, and 748 with the padding
 * of 26 on both sides. A wider button or gap can push the fourth into the next row.
 */
const styles = scaled({
  panel: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    paddingVertical: 24,
    // Four in a row, with some space left, since Android rounds the widths.
    paddingHorizontal: 26,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    backgroundColor: colors.field,
    boxShadow: '0 12px 16px rgba(0, 0, 0, 0.08)',
  },
  button: {
    width: 165,
    height: 60,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  name: { fontSize: 28, lineHeight: 40, color: colors.text },
});
