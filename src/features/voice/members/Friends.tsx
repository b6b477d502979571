/*
 * Lists friends page by page for the current search, lets several be ticked and sends one
 * invitation for all of them. The choice lives here as a list of ids, the rows only display it,
 * and the button at the bottom works on those loaded rows that are chosen. Once the request has
 * succeeded, the names are announced through the event inviteChatRoomOk.
 */
import { useState } from 'react';

import { emitEvent } from '@/lib/events';
import type { RelationshipRecord, RoomInfo } from '@/lib/records';
import { toggled } from '@/lib/toggled';
import { ask } from '@/services/client';
import { FollowFansStore } from '@/stores';
import { useSubmit } from '@/ui/forms/useSubmit';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';

import { BarButton } from '../BarButton';
import { ChatRoomFriendInviteRow } from './ChatRoomFriendInviteRow';

type Props = { roomInfo: RoomInfo; nickname: string };

const keyOf = ({ targetUserId }: RelationshipRecord) => targetUserId;

/** The friends of the user, who can be invited into the room together. Another search begins without a choice. */
export function Friends({ roomInfo: { roomId, type, title }, nickname }: Props) {
  // The choice remembers the search it was made under, so no effect is needed to clear it when the
  // search changes.
  const [choice, setChoice] = useState<{ nickname: string; ids: string[] }>({ nickname, ids: [] });
  // Somebody ticked under 'an' no longer counts once the search is 'ann'. Going back to 'an'
  // without ticking anyone in between brings the choice back.
  const ids = choice.nickname === nickname ? choice.ids : [];
  const pages = usePages(page => FollowFansStore.requestRelationship(page, '1', '2', nickname), {
    key: nickname,
    keyOf,
    keepsRows: true,
  });
  // Ids alone are not enough: the names are needed afterwards, so only friends whose rows are
  // loaded are invited.
  const chosen = pages.rows.filter(row => ids.includes(keyOf(row)));

  // Builds on ids and not on choice.ids, so the first tap under a new search starts from an empty
  // choice and replaces the old one.
  const userFriendClick = (friend: RelationshipRecord) => setChoice({ nickname, ids: toggled(ids, keyOf(friend)) });
  const { submit, sending } = useSubmit({
    check: () => (chosen.length ? undefined : {}),
    send: () => ask('requestChatInviteList', { type, roomId, title, invitedUserIds: chosen.map(keyOf) }),
    refused: '网络请求失败',
    done: () => emitEvent('inviteChatRoomOk', { userNames: chosen.map(row => row.targetUserNickname ?? '') }),
    closeAfter: 0,
    throttle: 1000,
  });

  return (
    <>
      <PageList
        pages={pages}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <ChatRoomFriendInviteRow
            userData={{ ...item, isChose: ids.includes(keyOf(item)) }}
            onClick={userFriendClick}
          />
        )}
      />
      <BarButton title="邀请加入" isReady={chosen.length > 0} busy={sending} onPress={submit} />
    </>
  );
}
