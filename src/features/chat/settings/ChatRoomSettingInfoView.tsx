/*
 * Shows a room's name and description, as a form to its owner and as plain text to others. The
 * room comes with the route's parameters, and comparing its userId with the current user decides
 * between the two. Form keeps its own drafts and sends them through useSubmit, whose sending flag
 * keeps the button busy meanwhile. Without a room only the title bar and RoomEndDialog are
 * rendered.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { RoomTextFields } from '@/components/rooms/RoomTextFields';
import { CommonString } from '@/lib/constants';
import type { RoomInfo } from '@/lib/records';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { ask } from '@/services/client';
import { isMe, signInFirst } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { RoomTexts } from './RoomTexts';

/** Where the owner of a text room renames it; others only read. The room itself tells everybody about the change. */
export default function ChatRoomSettingInfoView() {
  const { roomInfo } = useParams<'ChatRoomSettingInfoView'>();
  // This only chooses what is drawn. It is worked out again on each render and not kept in state.
  const isOwner = isMe(roomInfo?.userId);
  return (
    <CommonPageLayout title="聊天室資料" scrollEnabled={false}>
      {roomInfo && (
        <KeyboardScroll contentContainerStyle={styles.page}>
          {isOwner ? (
            <Form room={roomInfo} />
          ) : (
            <RoomTexts room={roomInfo} labels={{ title: '聊天室名称:', note: '聊天室簡介:' }} />
          )}
        </KeyboardScroll>
      )}
      <RoomEndDialog />
    </CommonPageLayout>
  );
}

function Form({ room }: { room: RoomInfo }) {
  // The room gives only the first values of the drafts. A later change of the room prop doesn't
  // overwrite what is being typed.
  const [title, setTitle] = useState(room.title ?? '');
  const [note, setNote] = useState(room.note ?? '');
  const { submit, sending } = useSubmit({
    check: () => {
      // Trimming serves only this test: a title of three spaces is refused, while " Tea " passes
      // and is sent with its spaces. The title is tested before signInFirst is called.
      if (!title.trim()) return { toast: CommonString.CreateChatRoomNoTitle };
      return signInFirst();
    },
    send: () => ask('roomUpdateRequest', { roomId: room.roomId, title, note }),
    refused: '网络请求失败',
    closeAfter: 0,
  });
  return (
    <>
      <RoomTextFields type="CHAT" words={WORDS} title={title} note={note} onTitle={setTitle} onNote={setNote} />
      <View style={styles.save}>
        <Button title="保存" busy={sending} onPress={submit} />
      </View>
    </>
  );
}

const WORDS = {
  titlePlaceholder: '請輸入聊天室名稱',
  random: '隨機名稱',
  noName: '數據異常',
  note: '聊天室簡介:',
  notePlaceholder: '歡迎大家加入聊天室，暢所欲言！',
};

const styles = scaled({
  page: { padding: 20, gap: 20 },
  save: { width: 600, marginTop: 20, alignSelf: 'center' },
});
