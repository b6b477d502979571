/*
 * A screen with one search field above one of two lists: the members of the room, or the friends
 * who can be invited. It holds the search text and which list is shown, and the lists do their own
 * loading from that text. From the members a button leads on to the friends, once the user is
 * signed in.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { colors } from '@/lib/colors';
import { whenSignedIn } from '@/stores';
import { SearchField } from '@/ui/forms/SearchField';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { BarButton } from '../BarButton';
import { Friends } from './Friends';
import { Members } from './Members';

/** Who is in a room, and from there the friends who can be invited into it. */
export default function VChatRoomUserListView() {
  // Keeps the first parameters, since coming back from a member's page removes them.
  const [{ roomInfo, viewType }] = useState(useParams<'VChatRoomUserListView'>());
  // Opening the screen with 'invite' goes straight to the friends. Nothing here sets this back to
  // false, so there is no way back to the members within the screen.
  const [invites, setInvites] = useState(viewType === 'invite');
  const [nickname, setNickname] = useState('');
  // Both lists use the same field, so a name typed to find a member has to be cleared or it would
  // filter the friends as well.
  const showFriends = () => {
    setNickname('');
    setInvites(true);
  };

  return (
    <CommonPageLayout
      title={invites ? '邀请互关好友' : '语音房成员'}
      scrollEnabled={false}
      contentBackgroundColor={colors.white}
    >
      <View style={styles.search}>
        <SearchField
          placeholder={invites ? '搜寻互关的好友' : '搜寻语音房成员'}
          value={nickname}
          onChangeText={setNickname}
          canClear
        />
      </View>
      {invites ? (
        <Friends roomInfo={roomInfo} nickname={nickname} />
      ) : (
        <>
          <Members roomInfo={roomInfo} nickname={nickname} />
          <BarButton title="邀请好友" throttle={1000} onPress={() => whenSignedIn(showFriends)} />
        </>
      )}
      <RoomEndDialog />
    </CommonPageLayout>
  );
}

const styles = scaled({ search: { height: 106, paddingHorizontal: 20, justifyContent: 'center' } });
