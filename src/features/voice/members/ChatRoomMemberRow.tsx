/*
 * Draws one person in the member list with picture, name and level, an owner's badge on the
 * picture and, if asked for, a button to send them away. The row decides only whether the picture
 * can be tapped; who may be sent away is settled by the list. Both callbacks report just the
 * user's id and leave the dialogs to the list.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { PersonName } from '@/components/people/PersonName';
import { visitorName } from '@/components/rooms/visitorName';
import { colors } from '@/lib/colors';
import type { BatchUserInfo } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { rowStyles } from './rowStyles';

type Props = {
  userData: BatchUserInfo;
  /** The room is theirs. */
  isOwner: boolean;
  /**
   * Whether the viewer may send this person away, which the list works out for each row.
   */
  isShowKick: boolean;
  onHeadClick: (userId: string) => void;
  onKickCLick: (userId: string) => void;
};

/** Somebody who is in the room. Guests have neither a name nor a card. */
export function ChatRoomMemberRow({ userData, isOwner, isShowKick, onHeadClick, onKickCLick }: Props) {
  const { userId, avatar, vipLevel, userExists } = userData;
  const name = visitorName(userData);
  // Only an explicit false marks a guest, so a record without the field still gets a card. For a
  // guest the picture loses its role, label and handler together, and is not announced as a button
  // that does nothing.
  const hasCard = userExists !== false;
  return (
    <View style={rowStyles.row} testID="member">
      <Touchable
        role={hasCard ? 'button' : undefined}
        aria-label={hasCard ? `${name}的名片` : undefined}
        onPress={hasCard ? () => onHeadClick(userId) : undefined}
      >
        <Avatar path={avatar} size={72} defaultImage={headshot} />
        {isOwner && <Text style={styles.owner}>房主</Text>}
      </Touchable>
      <PersonName style={rowStyles.name} name={name} level={vipLevel} />
      {isShowKick && (
        <Button
          look="danger"
          title="踢出"
          style={styles.kick}
          titleStyle={styles.kickText}
          onPress={() => onKickCLick(userId)}
        />
      )}
    </View>
  );
}

/**
 * The badge is positioned absolutely and hangs 8 units below the picture, so it doesn't make the
 * owner's row any higher. The button drops its horizontal padding so that two characters of size
 * 28, about 56 units, fit well into its width of 96.
 */
const styles = scaled({
  owner: {
    position: 'absolute',
    bottom: -8,
    alignSelf: 'center',
    width: 60,
    height: 30,
    borderRadius: 15,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 18,
    lineHeight: 30,
    fontWeight: '700',
    color: colors.white,
    backgroundColor: colors.primary,
  },
  kick: { width: 96, height: 50, paddingHorizontal: 0, borderRadius: 25, backgroundColor: '#FC7E7E' },
  kickText: { fontSize: 28, lineHeight: 38, fontWeight: '400' },
});
