import { CommonActions } from '@react-navigation/native';
import { useEffect } from 'react';

import type { RoomType } from '@/lib/records';
import type { RouteName } from '@/lib/routes';
import { Loading } from '@/ui/overlays/Loading';
import { VelToast } from '@/ui/overlays/Toast';
import { closeScreen, navigationRef, replaceScreen } from '@/ui/screens/navigation';

import { becomeVisitor, isVisitor } from './joinRoom';

const ROOM_SCREENS = { CHAT: 'ChatRoomMainView', VOICE: 'VChatRoomMainView' } satisfies Record<RoomType, RouteName>;

/** The screen of a kind of room. Messages use other names for voice rooms. */
export const roomScreen = (type?: string) => (type === 'CHAT' ? ROOM_SCREENS.CHAT : ROOM_SCREENS.VOICE);

/** Opens a room, or goes back to it when it is open below; or puts it in the place of a screen. */
export async function openRoom({ roomId, type }: { roomId: string; type?: string }, replaced?: { key: string }) {
  if (!isVisitor() && !(await Loading.during(undefined, becomeVisitor))) return VelToast.toast('网络请求失败');
  const name = roomScreen(type);
  const params = { roomId, type: 'enterRoom' } as const;
  if (replaced) replaceScreen(replaced, name, params);
  else if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
}

/** The user is in one room at a time: a room that opens closes the others, wherever they lie. */
export function useOnlyRoom(route: { key: string }) {
  const { key } = route;
  useEffect(() => {
    const rooms: string[] = Object.values(ROOM_SCREENS);
    const open = navigationRef.getRootState()?.routes ?? [];
    for (const other of open) if (other.key !== key && rooms.includes(other.name)) closeScreen(other);
  }, [key]);
}
