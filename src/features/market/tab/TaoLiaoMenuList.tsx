/*
 * Draws the menu from a table and hands the pressed item to `onItemPress`. Where an item leads is
 * not known here: the parent decides it by the `id`.
 */
import arrow from '@assets/detail/detail_right.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { type IconName, imageIcons } from '@/ui/icons/imageIcons';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * A new entry needs its `id` in this union and a branch in `openItem` of the market view, since
 * the compiler doesn't notice when that branch is lacking.
 */
export type TaoLiaoMenuItem = { id: 'follow' | 'fans' | 'buy' | 'sell' | 'help'; title: string; icon: IconName };

/**
 * The rows appear in this order, and `id` is also their React key, so it mustn't repeat.
 */
export const TAOLIAO_MENU_ITEMS: TaoLiaoMenuItem[] = [
  { id: 'follow', title: '我的关注', icon: 'follow2' },
  { id: 'fans', title: '我的粉丝', icon: 'fans' },
  { id: 'buy', title: '购买记录', icon: 'buy' },
  { id: 'sell', title: '卖料记录', icon: 'sell' },
  { id: 'help', title: '帮助说明', icon: 'help' },
];

/** What the market has of the user's own. */
export const TaoLiaoMenuList = ({ onItemPress }: { onItemPress?: (item: TaoLiaoMenuItem) => void }) => (
  <View style={styles.menu}>
    {TAOLIAO_MENU_ITEMS.map((item, index) => (
      <Touchable
        key={item.id}
        exact
        style={[styles.row, index > 0 && styles.parted]}
        role="button"
        onPress={() => onItemPress?.(item)}
      >
        <Image source={imageIcons(item.icon)} style={styles.icon} contentFit="contain" />
        <Text style={styles.title}>{item.title}</Text>
        <Image source={arrow} style={styles.arrow} contentFit="contain" />
      </Touchable>
    ))}
  </View>
);

/**
 * `parted` draws its line above a row and is left out for the first, so five rows get four lines
 * and none at the edge of the card.
 */
const styles = scaled({
  menu: { marginHorizontal: 20, paddingHorizontal: 24, borderRadius: 16, backgroundColor: colors.white },
  row: { height: 100, flexDirection: 'row', alignItems: 'center', gap: 20 },
  parted: { borderTopWidth: pt(1), borderTopColor: colors.line },
  icon: { width: 48, height: 48 },
  title: { flex: 1, fontSize: 30, lineHeight: 42, color: colors.text },
  arrow: { width: 32, height: 32 },
});
