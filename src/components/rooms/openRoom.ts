import { CommonActions } from '@react-navigation/native';
import { useEffect } from 'react';

import type { RoomType } from '@/lib/records';
import type { RouteName } from '@/lib/routes';
import { closeScreen, navigationRef } from '@/ui/screens/navigation';

import { becomeVisitor } from './joinRoom';

const ROOM_SCREENS = { CHAT: 'ChatRoomMainView', VOICE: 'VChatRoomMainView' } satisfies Record<RoomType, RouteName>;

/** The screen of a kind of room. */
export const roomScreen = (type?: RoomType) => ROOM_SCREENS[type ?? 'CHAT'];

/** Opens a room, or goes back to it when it is open below. */
export async function openRoom({ roomId, type }: { roomId: string; type?: RoomType }) {
  if (!(await becomeVisitor()) || !navigationRef.isReady()) return;
  const params = { roomId, type: 'enterRoom' };
  navigationRef.dispatch(CommonActions.navigate({ name: roomScreen(type), params, pop: true }));
}

/** Somebody is in one room at a time: one that opens closes the others, wherever they lie. */
export function useOnlyRoom(route: { key: string }) {
  const { key } = route;
  useEffect(() => {
    const rooms: string[] = Object.values(ROOM_SCREENS);
    const open = navigationRef.getRootState()?.routes ?? [];
    for (const other of open) if (other.key !== key && rooms.includes(other.name)) closeScreen(other);
  }, [key]);
}
