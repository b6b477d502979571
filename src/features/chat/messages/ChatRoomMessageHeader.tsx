/*
 * Lays out one line: the owner's badge if it applies, the level, the name and the time. It keeps
 * no state, and the caller decides whether the sender owns the room.
 */
import { View } from 'react-native';

import { visitorName } from '@/components/rooms/visitorName';
import { colors } from '@/lib/colors';
import type { BatchUserInfo } from '@/lib/records';
import { localTime } from '@/lib/times';
import { scaled, wholePoints } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /** The sender owns the room. */
  isOwner: boolean;
  /**
   * A missing `vipLevel` is shown as level 0.
   */
  userInfo: BatchUserInfo;
  /**
   * In milliseconds, as `Date` takes it. If it is missing or 0, no time is shown.
   */
  createTime?: number;
};

/** Who says something, and when. */
export const ChatRoomMessageHeader = ({ isOwner, userInfo, createTime = 0 }: Props) => (
  <View style={styles.row}>
    {isOwner && <Text style={styles.owner}>房主</Text>}
    <Text style={styles.level}>
      LV.<Text style={styles.number}>{userInfo.vipLevel || 0}</Text>
    </Text>
    <Text style={styles.name} numberOfLines={1}>
      {visitorName(userInfo)}
    </Text>
    {createTime > 0 && <Text style={styles.time}>{localTime(new Date(createTime))}</Text>}
  </View>
);

/**
 * The name is the part that may shrink, and it never gets wider than 370: a long one is cut to one
 * line instead of pushing the time out of the row.
 */
const styles = scaled({
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  owner: {
    width: 60,
    height: 30,
    borderRadius: 15,
    overflow: 'hidden',
    fontSize: 20,
    lineHeight: 30,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.primary,
  },
  level: { fontSize: 16, lineHeight: wholePoints(34), color: colors.primary },
  number: { fontSize: 24 },
  name: { flexShrink: 1, maxWidth: 370, fontSize: 24, lineHeight: wholePoints(34), color: colors.textSoft },
  time: { fontSize: 20, lineHeight: wholePoints(34), color: colors.textFaint },
});
