/*
 * Offers four entries: one switches the album on or off within the bar, and three navigate to
 * screens where something can be chosen. Each tap takes the same path, through a shared throttle
 * and then the sign-in check, before its action runs. Whether the album is open is decided by the
 * caller and merely shown here.
 */
import albumPicture from '@assets/detail/detail_headIinput_small.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { whenSignedIn } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { DrawIcon, NewspaperIcon, WritingIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * `onAlbum` works as a switch: a second tap closes the album again.
 */
type Props = { isAlbumOpen: boolean; onAlbum: () => void };

/**
 * Worked out once, when the module loads, and not again on later renders.
 */
const ICON = calculateResponsiveWidth(56);

/** What can be shared in a room beside words. */
export function InteractivePanel({ isAlbumOpen, onAlbum }: Props) {
  const navigation = useNavigation();
  // The action is an argument, so a single throttle covers all entries: after a tap on one, the
  // others wait out the same two seconds.
  const open = useThrottle((action: () => void) => whenSignedIn(action), 2000);
  // A plain function and not a component: defined during render, a component would be a new type
  // each time and React would remount it. `isOn` colours the label alone; the caller colours the
  // icon.
  const entry = (label: string, icon: ReactNode, action: () => void, isOn = false) => (
    <Touchable exact style={styles.entry} role="button" aria-label={label} onPress={() => open(action)}>
      {icon}
      <Text style={[styles.label, isOn && styles.chosen]}>{label}</Text>
    </Touchable>
  );
  return (
    <View style={styles.panel}>
      {entry(
        '相册',
        <Image source={albumPicture} style={styles.album} tintColor={isAlbumOpen ? colors.primary : colors.textSoft} />,
        onAlbum,
        isAlbumOpen,
      )}
      {entry('創作', <WritingIcon size={ICON} />, () => navigation.navigate('ChatRoomBbsForumListView'))}
      {entry('圖紙', <NewspaperIcon size={ICON} />, () => navigation.navigate('ChatRoomChoseNewspaperListView'))}
      {entry('開獎', <DrawIcon size={ICON} color={colors.textSoft} />, () =>
        navigation.navigate('ChatRoomLotteryHistoryView'),
      )}
    </View>
  );
}

/**
 * `chosen` stands after `label` in the style array, so its colour wins.
 */
const styles = scaled({
  panel: {
    height: 140,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
  },
  entry: { width: 120, alignItems: 'center', gap: 6 },
  album: { width: 56, height: 56 },
  label: { fontSize: 28, lineHeight: 38, color: colors.textSoft },
  chosen: { color: colors.primary },
});
