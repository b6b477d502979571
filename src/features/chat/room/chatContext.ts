import { createContext, useContext } from 'react';

import type { ChatMessage } from '@/lib/records';

import type { Selection } from '../messages/Selection';
import type { ChatRoom } from './ChatRoom';

/** The context of all messages in a room. It stays the same for the whole visit. */
export type Chat = {
  room: ChatRoom;
  selection: Selection;
  /** Brings the message that another one answers into view. */
  jumpTo: (msgId: string) => void;
  /** Opens what a message shows. */
  view: (message: ChatMessage) => void;
  /** Shows who wrote a message. */
  showSender: (message: ChatMessage) => void;
};

export const ChatContext = createContext<Chat | null>(null);

export const useChat = () => useContext(ChatContext)!;
