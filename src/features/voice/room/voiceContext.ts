import { createContext, useContext } from 'react';

import type { VoiceRoom } from './VoiceRoom';

/** What slides up over the room. Two of the sheets are about a person on a seat. */
export type RoomSheet =
  { name: 'interactive' | 'more' | 'history' | 'solutions' | 'info' } | { name: 'seat' | 'microphone'; userId: string };

/** What each of them gets. */
export type SheetProps = {
  visible: boolean;
  onClose: () => void;
  /** Whom it is about. */
  userId?: string;
};

/** The context of everything in a voice room. It stays the same for the whole visit. */
export type Voice = {
  room: VoiceRoom;
  open: (sheet: RoomSheet) => void;
  /** Shows the card of a visitor. */
  showUser: (userId: string) => void;
  /** Asks the owner before a visitor is sent away. */
  askToKick: (userId: string) => void;
  /** Shows the latest draw over the room, or hides it. */
  toggleDraw: () => void;
};

export const VoiceContext = createContext<Voice | null>(null);

export const useVoice = () => useContext(VoiceContext)!;
