/*
 * Shows a text room's picture, name and description, and offers inviting to everybody. Owners can
 * also open the page for renaming and mute all members. The mute switch lives in local state,
 * which starts from the route's parameters and then follows both the user's own taps and the
 * chatRoomSettingMuted event. The request itself is made by onMuteToggle, a function that the
 * opener of this page hands over.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { RoomPicture } from '@/components/rooms/RoomPicture';
import { colors } from '@/lib/colors';
import { isMe, whenSignedIn } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Switch } from '@/ui/forms/Switch';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { ChevronIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { replaceScreen } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { RoomTexts } from './RoomTexts';

/** What a text room is, and what its members can do about it. The pages that it opens replace it. */
export default function ChatRoomSettingView() {
  const route = useRoute();
  // Without first4UserInfo the picture gets an empty list of avatars, so the map below needs no
  // check of its own.
  const { roomInfo, first4UserInfo = [], isMuted, onMuteToggle } = useParams<'ChatRoomSettingView'>();
  // Read once, when the page opens. After that isMuted is no longer looked at, and changes arrive
  // through the event below.
  const [muted, setMuted] = useState(!!isMuted);
  // Keeps the switch in step when the muting is announced elsewhere while this page is open.
  useAppEvent('chatRoomSettingMuted', isRoomMuted => setMuted(!!isRoomMuted));
  const isOwner = isMe(roomInfo?.userId);

  // The switch moves before the answer is there, so that it reacts at once. Turning it on from
  // false shows true immediately; if onMuteToggle resolves to something falsy, the toast appears
  // and !wanted puts it back to false. A truthy result leaves it as it is.
  const mute = async (wanted: boolean) => {
    setMuted(wanted);
    if (await onMuteToggle(wanted)) return;
    VelToast.toast('请求失败');
    setMuted(!wanted);
  };
  // Handed to whenSignedIn by the button, so signing in is dealt with there and not here.
  const invite = () => replaceScreen(route, 'VChatRoomUserListView', { roomInfo, viewType: 'invite' });
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // every render.
  if (!roomInfo) return <CommonPageLayout title="聊天室设置" />;
  return (
    <CommonPageLayout title="聊天室设置" contentContainerStyle={styles.page}>
      <Touchable
        exact
        still={!isOwner}
        disabled={!isOwner}
        style={styles.row}
        role="button"
        aria-label={roomInfo.title}
        onPress={() => replaceScreen(route, 'ChatRoomSettingInfoView', { type: 'chat', roomInfo })}
      >
        <RoomPicture avatars={first4UserInfo.map(({ avatar }) => avatar)} size={100} />
        <Text style={styles.title} numberOfLines={2}>
          {roomInfo.title}
        </Text>
        {isOwner && <ChevronIcon size={calculateResponsiveWidth(60)} />}
      </Touchable>
      {isOwner && (
        <View style={styles.row}>
          <Text style={styles.label}>全員禁言</Text>
          <Switch aria-label="全員禁言" value={muted} onValueChange={wanted => void mute(wanted)} />
        </View>
      )}
      <RoomTexts room={roomInfo} labels={{ title: '聊天室名稱:', note: '聊天室簡介:' }} />
      <Button title="邀請好友" style={styles.invite} throttle={2000} onPress={() => whenSignedIn(invite)} />
      <RoomEndDialog />
    </CommonPageLayout>
  );
}

const styles = scaled({
  page: { padding: 20, gap: 20 },
  row: {
    minHeight: 100,
    paddingVertical: 28,
    paddingHorizontal: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  title: { flex: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  label: { flex: 1, fontSize: 30, lineHeight: 42, color: colors.text },
  invite: { width: 600, marginTop: 20, alignSelf: 'center' },
});
