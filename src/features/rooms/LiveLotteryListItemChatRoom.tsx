/*
 * Draws a room as a card with its picture, title and note, and a badge for chat rooms. The whole
 * card is one button that hands the room record back through focusClick. Since the card is
 * memoized, it is drawn again only when `data` or `focusClick` is a new value; a room changed in
 * place would keep its old look.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { RoomPicture } from '@/components/rooms/RoomPicture';
import { colors } from '@/lib/colors';
import type { RoomListItem } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The voice card takes the same props, so a list can treat both alike. Without focusClick a tap
 * does nothing.
 */
export type RoomCardProps = { data: RoomListItem; focusClick?: (room: RoomListItem) => void };

/** A room in a row of its own. */
export const LiveLotteryListItemChatRoom = memo(function LiveLotteryListItemChatRoom({
  data,
  focusClick,
}: RoomCardProps) {
  const { title, note, type, logo, userPicList } = data;
  return (
    <Touchable
      exact
      throttle={1000}
      style={styles.card}
      role="button"
      aria-label={title}
      onPress={() => focusClick?.(data)}
    >
      <RoomPicture logo={logo} avatars={userPicList} size={100} />
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
        <Text style={styles.note} numberOfLines={1}>
          {note}
        </Text>
      </View>
      {type === 'CHAT' && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>去聊天</Text>
        </View>
      )}
    </Touchable>
  );
});

/**
 * Title and note are cut to one line each because the height is fixed: 44 + 6 + 34 makes 84, which
 * fits beside the picture of 100 within 140.
 */
const styles = scaled({
  card: {
    height: 140,
    marginHorizontal: 20,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderRadius: 16,
    borderBottomWidth: pt(1),
    borderBottomColor: ColorConfig.findColor('livelottery_chatRoom_bottomLine'),
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: 6 },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  note: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  badge: { paddingHorizontal: 22, paddingVertical: 8, borderRadius: 28, backgroundColor: '#F4FFE8' },
  badgeText: { fontSize: 26, lineHeight: 36, fontWeight: '500', color: colors.primary },
});
