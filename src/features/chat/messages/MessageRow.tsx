/*
 * Puts the avatar beside a column with the header and the content of one message. The room
 * supplies the sender, while `isMe` decides the side and whether there is a header: the user's own
 * messages have none. As an observer, the row is drawn again when observable data that it has read
 * changes.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { visitorName } from '@/components/rooms/visitorName';
import type { ChatMessage } from '@/lib/records';
import { isMe } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled, wholePoints } from '@/ui/sizing';

import { useChat } from '../room/chatContext';
import { ChatRoomMessageHeader } from './ChatRoomMessageHeader';
import { MessageBody } from './MessageBody';
import { Shaking } from './Shaking';

/** A message: the user's own stand at the right, those of others at the left. */
export const MessageRow = observer(function MessageRow({
  message,
  itemKey,
}: {
  message: ChatMessage;
  itemKey: string;
}) {
  const { room, showSender } = useChat();
  const sender = room.people.senderOf(message);
  const isOwn = isMe(message.body?.userId);

  // The avatar comes first in the tree on both sides; `ownRow` reverses the row and so moves it to
  // the right.
  const avatar = (
    <Touchable exact role="button" aria-label={visitorName(sender)} onPress={() => showSender(message)}>
      <Avatar path={sender.avatar} size={70} defaultImage={headshot} />
    </Touchable>
  );
  return (
    <Shaking itemKey={itemKey} style={[styles.row, isOwn && styles.ownRow]}>
      {avatar}
      <View style={[styles.column, isOwn && styles.ownColumn]}>
        {!isOwn && (
          <ChatRoomMessageHeader
            isOwner={message.body?.userId === room.ownerInfo?.userId}
            userInfo={sender}
            createTime={message.createTime}
          />
        )}
        <MessageBody message={message} isOwn={isOwn} />
      </View>
    </Shaking>
  );
});

/**
 * `column` takes the width that the avatar leaves. Both column styles apply to the user's own
 * messages, so `ownColumn` must set the right padding back to 0 before its 20 at the left makes
 * sense.
 */
const styles = scaled({
  row: {
    minHeight: wholePoints(70),
    paddingTop: wholePoints(10),
    paddingHorizontal: 10,
    paddingBottom: wholePoints(30),
    flexDirection: 'row',
    gap: 10,
  },
  ownRow: { flexDirection: 'row-reverse' },
  column: { flex: 1, alignItems: 'flex-start', paddingRight: 20 },
  ownColumn: { alignItems: 'flex-end', paddingRight: 0, paddingLeft: 20 },
});
