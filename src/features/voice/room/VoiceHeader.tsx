/*
 * Lays out the owner, a few members and the exit from the room's record, and as observers its
 * components follow each change of that record. Taps lead to the user's card, the member page or
 * `onLeave`, which the parent supplies. The follow button waits until the visitor's follows have
 * been looked up.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { FollowButton } from '@/components/people/FollowButton';
import { visitorName } from '@/components/rooms/visitorName';
import { colors } from '@/lib/colors';
import type { BatchUserInfo } from '@/lib/records';
import { MarkStore, UserStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useRoomPages } from './useRoomPages';
import { useVoice } from './voiceContext';

/** Whose room it is, who is there, and the way out. */
export const VoiceHeader = observer(function VoiceHeader({ onLeave }: { onLeave: () => void }) {
  const { room } = useVoice();
  const { showMembers } = useRoomPages();
  // Empty until the record has come; the pill then shows only its label and can still be tapped.
  // Three avatars at most are drawn, even if the list is longer.
  const members = room.roomInfo?.first4UserInfo ?? [];
  return (
    <>
      {room.ownerInfo && <Owner owner={room.ownerInfo} />}
      <Touchable
        style={[styles.pill, styles.members]}
        role="button"
        aria-label="更多成员"
        throttle={2000}
        onPress={showMembers}
      >
        {members.slice(0, 3).map(({ userId, avatar }) => (
          <Avatar key={userId} path={avatar} size={52} defaultImage={headshot} />
        ))}
        <Text style={styles.more}>更多</Text>
      </Touchable>
      <Touchable style={[styles.pill, styles.leave]} role="button" aria-label="离开语音房" onPress={onLeave}>
        <CloseIcon size={calculateResponsiveWidth(52)} color={colors.white} />
      </Touchable>
    </>
  );
});

const Owner = observer(function Owner({ owner }: { owner: BatchUserInfo }) {
  const { showUser } = useVoice();
  const { userId, avatar } = owner;
  // Without this wait, the button could first offer to follow an owner whom the visitor follows
  // already.
  const isKnown = useFollowState(userId);
  return (
    <View style={styles.pill}>
      <Touchable exact role="button" aria-label="房主" onPress={() => showUser(userId)}>
        <Avatar path={avatar} size={52} defaultImage={headshot} />
      </Touchable>
      <Text style={styles.name} numberOfLines={1}>
        {visitorName(owner)}
      </Text>
      {isKnown && (
        <FollowButton
          userId={userId}
          labels={FOLLOW}
          style={styles.follow}
          textStyle={styles.followText}
          followedStyle={styles.followed}
          followedTextStyle={styles.followedText}
        />
      )}
    </View>
  );
});

/**
 * The position tells the two states apart: first the label before following, then the one after
 * it.
 */
const FOLLOW = ['+关注', '+已关注'] as const;

/** Whether it is known by now whom the visitor follows. */
function useFollowState(userId: string) {
  // Read during the render of `Owner`, an observer, so another login renders it again and starts a
  // new look-up.
  const visitor = UserStore.userId;
  // Holds for whom the look-up has finished, instead of a boolean. If the visitor changes from
  // '1001' to '1002', this still says '1001', so the result is false at once, without a reset.
  const [known, setKnown] = useState<string>();
  useEffect(() => {
    // Only the moment matters here. What was found isn't passed on, since `FollowButton` gets just
    // the id.
    void MarkStore.lookUpFollows([userId]).then(() => setKnown(visitor));
  }, [userId, visitor]);
  return known === visitor;
}

/**
 * `pill` is rounded by half its height, 30 of 60, and `leave` is as wide as it is high, which
 * makes it a circle. It and `members` come after `pill` in their style arrays, so their values
 * win, such as a gap of 4 over 8.
 */
const styles = scaled({
  pill: {
    height: 60,
    paddingHorizontal: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 30,
    backgroundColor: ColorConfig.findColor('vchatRoom_ownerHead_bg'),
  },
  name: { minWidth: 60, maxWidth: 130, paddingRight: 8, fontSize: 22, lineHeight: 30, color: colors.white },
  follow: {
    height: 50,
    paddingHorizontal: 14,
    borderWidth: 0,
    backgroundColor: ColorConfig.findColor('vchatRoom_ownerFocus'),
  },
  followText: { fontSize: 26, lineHeight: 36, color: colors.white },
  followed: { backgroundColor: ColorConfig.findColor('vchatRoom_upUser_noUser_bg') },
  followedText: { color: colors.white },
  members: { marginLeft: 'auto', gap: 4 },
  leave: { width: 60, justifyContent: 'center' },
  more: { paddingHorizontal: pt(6), fontSize: 22, lineHeight: 30, color: colors.white },
});
