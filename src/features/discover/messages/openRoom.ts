import type { MessageObject } from '@/lib/records';
import { UserStore } from '@/stores';
import { navigationRef } from '@/ui/screens/navigation';

/** Enters the room that an invitation names. Guests need an identity of their own for it. */
export async function openRoom({ type, roomId }: MessageObject) {
  if (!roomId) return;
  if (!UserStore.isLogin && !UserStore.anonymousToken) {
    await UserStore.getAnonymousTokenAction();
    if (!UserStore.anonymousToken) return;
  }
  const visit = { roomId, type: 'enterRoom' } as const;
  if (type === 'CHAT') navigationRef.navigate('ChatRoomMainView', visit);
  else navigationRef.navigate('VChatRoomMainView', visit);
}
