/*
 * Shows a text message as a bubble, with the line about the message it answers above the words.
 * The look depends on `isOwn`, and the bubble is highlighted when the message mentions the current
 * user.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import type { View } from 'react-native';

import { roomIdentity } from '@/components/rooms/joinRoom';
import { colors } from '@/lib/colors';
import type { ChatMessage } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled, wholePoints } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ChatRoomAtHighlightBubble } from '../mentions/ChatRoomAtHighlightBubble';
import { messageMentionsUser } from '../mentions/mentions';
import { ReplyLine } from './ReplyLine';

/**
 * `ref` goes to the whole bubble while `onPress` covers the words alone, so whoever measures the
 * ref gets the reply line and the padding too.
 */
type Props = { message: ChatMessage; isOwn: boolean; onPress: () => void; ref?: Ref<View> };

export const TextBubble = observer(({ message, isOwn, onPress, ref }: Props) => (
  <ChatRoomAtHighlightBubble
    ref={ref}
    active={messageMentionsUser(message, roomIdentity().userId)}
    style={isOwn ? styles.own : styles.others}
  >
    <ReplyLine message={message} />
    <Touchable exact onPress={onPress}>
      <Text style={styles.text}>{message.body?.msg as string}</Text>
    </Touchable>
  </ChatRoomAtHighlightBubble>
));

/**
 * Shared by both looks; what follows the spread in `styles` wins, so `own` is limited to 510
 * instead of 100%.
 */
const bubble = { marginTop: wholePoints(10), maxWidth: '100%', padding: wholePoints(20), borderRadius: 20 } as const;

/**
 * The corner with radius 0 is at the top right for own messages and at the top left for others.
 */
const styles = scaled({
  own: {
    ...bubble,
    maxWidth: 510,
    borderTopRightRadius: 0,
    backgroundColor: ColorConfig.findColor('chatRoom_message_bg'),
  },
  others: { ...bubble, borderTopLeftRadius: 0, backgroundColor: colors.white },
  text: { fontSize: 28, lineHeight: wholePoints(38), color: colors.text },
});
