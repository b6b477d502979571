import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { MESSAGE_TYPES } from '@/lib/constants';
import type { RoomInfo } from '@/lib/records';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { RetryLine } from '@/ui/lists/RetryLine';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ChatReplyPreviewBar } from '../composer/ChatReplyPreviewBar';
import { ChatRoomComposer } from '../composer/ChatRoomComposer';
import { ChatList, type ChatListHandle } from '../list/ChatList';
import { ScrollArrowButton } from '../list/ScrollArrowButton';
import { ChatItem } from '../messages/ChatItem';
import { Selection } from '../messages/Selection';
import { SelectionLayer } from '../messages/SelectionLayer';
import { type Chat, ChatContext } from './chatContext';
import type { ChatRoom } from './ChatRoom';
import { ChatRoomHeader } from './ChatRoomHeader';
import type { ChatDisplayItem } from './displayItems';
import { LeaveDialog } from './LeaveDialog';

/** How long the list waits before it asks again by itself for a page that could not be had. */
const NEXT_ATTEMPT = 800;

const renderItem = (item: ChatDisplayItem) => <ChatItem item={item} />;

/** A room that the visitor is in. */
export const ChatRoomPage = observer(function ChatRoomPage({ room, info }: { room: ChatRoom; info: RoomInfo }) {
  const navigation = useNavigation();
  const list = useRef<ChatListHandle>(null);
  const [selection] = useState(() => new Selection());
  const [isAway, setAway] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const { history, replyTarget } = room;

  const chat = useMemo<Chat>(
    () => ({
      room,
      selection,
      jumpTo: msgId => list.current?.jumpTo(msgId, () => selection.shake(msgId)),
      showSender: () => {},
    }),
    [room, selection],
  );
  const loadOlder = () => void history.loadMoreChatHistoryMessages();
  const tryAgain = useThrottle(loadOlder, NEXT_ATTEMPT);
  const setHost = useCallback((host: View | null) => void (selection.host = host), [selection]);

  const send = (msg: string) => {
    const isSent = room.sendMessageBtn(msg, MESSAGE_TYPES.TEXT, replyTarget);
    if (isSent) room.setReplyTarget(null);
    return isSent;
  };
  const openSettings = () =>
    navigation.navigate('ChatRoomSettingView', {
      roomInfo: info,
      members: room.members,
      first4UserInfo: info.first4UserInfo ?? [],
      isMuted: !!info.globalMute,
      onMuteToggle: room.changeGlobalMuteRequest,
    });

  return (
    <ChatContext value={chat}>
      <CommonPageLayout
        scrollEnabled={false}
        headerComponent={<ChatRoomHeader room={info} onBack={() => setLeaving(true)} onSettings={openSettings} />}
      >
        <View ref={setHost} style={styles.area}>
          <ChatList
            ref={list}
            items={history.displayItems}
            renderItem={renderItem}
            header={<HistoryEnd room={room} />}
            onTopNear={() => (history.hasFailed ? tryAgain() : loadOlder())}
            onDrag={selection.clear}
            onAwayChange={setAway}
          />
          {history.isLoadingOlderHistory && <Text style={styles.loading}>载入历史讯息...</Text>}
          <SelectionLayer />
          {isAway && <ScrollArrowButton direction="down" btnAction={() => list.current?.scrollToBottom()} />}
        </View>
        {replyTarget && (
          <ChatReplyPreviewBar previewText={replyTarget.previewText} onCancel={() => room.setReplyTarget(null)} />
        )}
        <ChatRoomComposer onSend={send} />
      </CommonPageLayout>
      <LeaveDialog visible={isLeaving} room={room} onClose={() => setLeaving(false)} />
    </ChatContext>
  );
});

/** Stands where the list begins. */
const HistoryEnd = observer(function HistoryEnd({ room: { history } }: { room: ChatRoom }) {
  if (history.hasFailed) return <RetryLine onRetry={() => void history.loadMoreChatHistoryMessages()} />;
  return history.isWhole ? <Text style={styles.end}>没有更多历史讯息</Text> : null;
});

const styles = scaled({
  area: { flex: 1, paddingHorizontal: 20 },
  loading: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    paddingHorizontal: 28,
    paddingVertical: 10,
    borderRadius: 32,
    overflow: 'hidden',
    fontSize: 26,
    lineHeight: 36,
    color: colors.textFaint,
    backgroundColor: colors.white,
  },
  end: { paddingTop: 16, paddingBottom: 8, fontSize: 24, lineHeight: 33, textAlign: 'center', color: colors.textFaint },
});
