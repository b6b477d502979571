import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { visitorName } from '@/components/rooms/visitorName';
import { colors } from '@/lib/colors';
import { SERVER_CODES } from '@/lib/constants';
import type { ChatMessage } from '@/lib/records';
import { isNotice } from '@/lib/roomMessages';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useChat } from '../room/chatContext';
import { type ChatDisplayItem, formatHistoryDateSeparatorLabel } from '../room/displayItems';
import { MessageRow } from './MessageRow';

/** A row of the room: a notice or a message, with the day above it when that is new. */
export const ChatItem = ({ item: { data, key, beginsDay } }: { item: ChatDisplayItem }) => (
  <>
    <Beginning message={data} />
    {beginsDay && <DateSeparator time={data.createTime!} />}
    {isNotice(data) ? <Notice message={data} /> : <MessageRow message={data} itemKey={key} />}
  </>
);

/** The line above the first message of the room. */
const Beginning = observer(function Beginning({ message }: { message: ChatMessage }) {
  const { history } = useChat().room;
  return history.beginning === message && <Text style={styles.beginning}>没有更多历史讯息</Text>;
});

const DateSeparator = ({ time }: { time: number }) => (
  <View style={styles.day}>
    <View style={styles.line} />
    <Text style={styles.dayText}>{formatHistoryDateSeparatorLabel(time)}</Text>
    <View style={styles.line} />
  </View>
);

/**
 * The notice that a visitor has come or was invited. An invitation from the history has a time, but doesn't tell who
 * invited.
 */
const Notice = observer(function Notice({ message }: { message: ChatMessage }) {
  const name = visitorName(useChat().room.people.senderOf(message));
  // The name is still being looked up.
  if (!name) return null;
  const isInvitation = message.code === SERVER_CODES.USER_INVITE_CHAT_ROOM;
  return (
    <Text style={styles.notice}>
      {isInvitation && (message.createTime ? '邀请 ' : '你邀请 ')}”
      <Text style={isInvitation ? styles.invited : styles.newcomer}>{name}</Text>” 加入聊天室
    </Text>
  );
});

const styles = scaled({
  beginning: {
    paddingTop: 16,
    paddingBottom: 8,
    fontSize: 24,
    lineHeight: 33,
    textAlign: 'center',
    color: colors.textFaint,
  },
  day: { paddingVertical: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  line: { width: 80, height: pt(1), backgroundColor: colors.line },
  dayText: { fontSize: 24, lineHeight: 33, color: colors.textFaint },
  notice: {
    alignSelf: 'center',
    maxWidth: 590,
    paddingTop: 10,
    paddingBottom: 30,
    fontSize: 24,
    lineHeight: 33,
    textAlign: 'center',
    color: colors.textFaint,
  },
  newcomer: { color: colors.primary },
  invited: { color: colors.textSoft },
});
