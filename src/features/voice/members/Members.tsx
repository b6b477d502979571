/*
 * Lists the people in a room, and opens either the card of a person or the dialog for sending them
 * away. Both are rendered once beside the list and are controlled by a user id in the state, where
 * undefined means closed. The list is refreshed on coming back to the screen and when somebody
 * else is sent away, while a removal made here changes the loaded rows directly.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { ChatRoomUserInfoPopup } from '@/components/rooms/ChatRoomUserInfoPopup';
import type { RoomInfo } from '@/lib/records';
import { isMe } from '@/stores';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';

import { KickDialog } from '../room/VoiceRoomDialogs';
import { ChatRoomMemberRow } from './ChatRoomMemberRow';
import { memberPages } from './memberPages';

type Props = { roomInfo: RoomInfo; nickname: string };

/** Who is in the room. Its owner can send the others away. */
export const Members = observer(function Members({ roomInfo, nickname }: Props) {
  const navigation = useNavigation();
  const [shown, setShown] = useState<string>();
  const [kicked, setKicked] = useState<string>();
  const { roomId, userId: ownerId } = roomInfo;
  // Compares the signed-in user with the owner of the room. The button appears only if this holds,
  // and not on the owner's own row.
  const isRoomOwner = isMe(ownerId);

  const pages = usePages(memberPages(roomId, nickname), {
    key: nickname,
    // Identifies a person across pages and refreshes, so it has to be unique within the list.
    keyOf: ({ userId }) => userId,
    keepsRows: true,
  });
  useOnReturn(pages.revisit);
  // An event without details also refreshes the list. If the user was sent away themselves, it is
  // left as it is.
  useAppEvent('isKickOut', event => {
    if (!event?.isMe) void pages.revisit();
  });

  const keep = () => setKicked(undefined);
  // Gives null for the person who was sent away and hands the other rows back unchanged, then
  // closes the dialog by clearing the id.
  const remove = () => {
    pages.change(row => (row.userId === kicked ? null : row));
    setKicked(undefined);
  };
  const showPerson = (targetUserId: string) =>
    navigation.navigate('VChatRoomRoutingView', { targetUserId, backView: 'VChatRoomUserListView' });

  return (
    <>
      <PageList
        pages={pages}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <ChatRoomMemberRow
            userData={item}
            isOwner={item.userId === ownerId}
            isShowKick={isRoomOwner && item.userId !== ownerId}
            onHeadClick={setShown}
            onKickCLick={setKicked}
          />
        )}
      />
      <ChatRoomUserInfoPopup userId={shown} onClose={() => setShown(undefined)} clickUserViewBtn={showPerson} />
      <KickDialog userId={kicked} roomId={roomId} onClose={keep} onKicked={remove} />
    </>
  );
});
