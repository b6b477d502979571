import { useRef } from 'react';
import type { View } from 'react-native';

import type { ChatMessage } from '@/lib/records';

import { useChat } from '../room/chatContext';
import { TextBubble } from './TextBubble';

/** What a message holds. A tap offers what can be done with it. */
export function MessageBody({ message, isOwn }: { message: ChatMessage; isOwn: boolean }) {
  const { selection } = useChat();
  const frame = useRef<View>(null);
  const select = () => void selection.toggle(message, frame.current);
  return <TextBubble ref={frame} message={message} isOwn={isOwn} onPress={select} />;
}
