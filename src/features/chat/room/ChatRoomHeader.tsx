/*
 * Draws the top bar of a room from its record, with the way back on the left and the latest draw
 * and the settings on the right. It keeps no state: each press goes to a callback from the page.
 */
import { View } from 'react-native';

import { RoomPicture } from '@/components/rooms/RoomPicture';
import { colors } from '@/lib/colors';
import type { RoomInfo } from '@/lib/records';
import { CustomBackButton } from '@/ui/buttons/CustomBackButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { DrawIcon, SettingsIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { room: RoomInfo; onBack: () => void; onDraw: () => void; onSettings: () => void };

/** Which room it is, and what else there is to do in it. */
export const ChatRoomHeader = ({ room, onBack, onDraw, onSettings }: Props) => (
  <View style={styles.header}>
    <CustomBackButton style={styles.back} onPress={onBack} />
    <RoomPicture logo={room.logo} avatars={room.first4UserInfo?.map(({ avatar }) => avatar)} size={60} />
    <Text style={styles.title} numberOfLines={1} role="heading">
      {room.title}
    </Text>
    <Touchable role="button" aria-label="最新开奖" onPress={onDraw}>
      <DrawIcon size={calculateResponsiveWidth(60)} />
    </Touchable>
    <Touchable role="button" aria-label="聊天室设置" throttle={2000} onPress={onSettings}>
      <SettingsIcon size={calculateResponsiveWidth(60)} />
    </Touchable>
  </View>
);

/**
 * Only the title has `flex: 1`, so it takes the width that the picture and the buttons leave, and
 * a long one is cut to its single line instead of pushing the buttons out.
 */
const styles = scaled({
  header: {
    height: 90,
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    backgroundColor: colors.white,
  },
  back: { marginLeft: 0 },
  title: { flex: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
