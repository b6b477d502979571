import type { SeatUser } from '@/lib/records';
import { isMe, openSignIn, UserStore } from '@/stores';

import { useRoomPages } from '../room/useRoomPages';
import { useVoice } from '../room/voiceContext';

/** What a tap on a seat does: that depends on whose it is, and on who taps. */
export function useSeatTaps() {
  const { room, open } = useVoice();
  const { inviteFriends } = useRoomPages();

  return {
    /** The owner asks friends to come; everybody else may sit down. */
    takeSeat() {
      if (!UserStore.isLogin) return openSignIn();
      if (room.isRoomOwner) inviteFriends();
      else if (!room.ownSeat) open({ name: 'seat', userId: UserStore.userId });
    },
    /** The owner manages the seats of the others; everybody else can leave their own. */
    touchSeat({ userId }: SeatUser) {
      const isOwn = isMe(userId);
      if (room.isRoomOwner) {
        if (!isOwn) open({ name: 'microphone', userId });
      } else if (isOwn) open({ name: 'seat', userId });
    },
  };
}
