/*
 * Chooses the component for a message by its kind and gives each the same tap handler, which
 * toggles the selection. Every branch passes `frame` on, so that the selection is handed a view
 * along with the message.
 */
import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';

import { ComponentGalleryCard } from '@/components/newspapers/ComponentGalleryCard';
import { MESSAGE_TYPES } from '@/lib/constants';
import type { ChatCreationMsg, ChatLotteryMsg, ChatMessage, ChatPictureMsg } from '@/lib/records';
import { kindOf } from '@/lib/roomMessages';
import { scaled } from '@/ui/sizing';

import { useChat } from '../room/chatContext';
import { ChatRecommendPostCell } from './ChatRecommendPostCell';
import { ChatRoomImageMessageBubble } from './ChatRoomImageMessageBubble';
import { DrawCard } from './DrawCard';
import { ReplyLine } from './ReplyLine';
import { TextBubble } from './TextBubble';

/** What a message holds. A tap offers what can be done with it. */
export function MessageBody({ message, isOwn }: { message: ChatMessage; isOwn: boolean }) {
  const { selection, view } = useChat();
  const frame = useRef<View>(null);
  // The ref is read at the tap and not while drawing, when it would still be null the first time.
  const select = () => void selection.toggle(message, frame.current);
  // Its type depends on the kind of the message: the casts below hold only as far as `kindOf`
  // matches what the body carries.
  const { msg } = message.body ?? {};
  const shared = (content: ReactNode, style?: object) => (
    <View ref={frame} style={[styles.shared, style]}>
      {content}
    </View>
  );

  switch (kindOf(message)) {
    case MESSAGE_TYPES.IMAGE:
      return shared(
        <>
          <ReplyLine message={message} />
          <ChatRoomImageMessageBubble imagePath={msg as string} isCurrentUser={isOwn} onPress={select} />
        </>,
      );
    case MESSAGE_TYPES.PICTURE:
      return shared(<ComponentGalleryCard data={msg as ChatPictureMsg} onGalleryClick={select} />, styles.newspaper);
    case MESSAGE_TYPES.LOTTERY:
      return shared(<DrawCard draw={msg as ChatLotteryMsg} onPress={select} />);
    // The like goes to `view` and leaves the selection alone; the rest of the card selects like
    // the others.
    case MESSAGE_TYPES.CREATION:
      return shared(
        <ChatRecommendPostCell data={msg as ChatCreationMsg} contentClick={() => view(message)} onCardPress={select} />,
      );
    // Kinds without a case of their own end up here too.
    default:
      return <TextBubble ref={frame} message={message} isOwn={isOwn} onPress={select} />;
  }
}

const styles = scaled({
  shared: { marginTop: 10, maxWidth: '100%' },
  // The card brings margins of its own.
  newspaper: { width: 358, marginTop: 3, marginHorizontal: -7 },
});
