/*
 * Ties a visit object to the life of a room's screen. The begin callback makes the visit once;
 * effects then feed it the socket's messages, connection changes and sign-in changes. Gaining
 * focus makes it connect, and unmounting unsubscribes and disposes of it.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';

import type { RoomRouteParams, RoomType } from '@/lib/records';
import { openSignIn } from '@/stores';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { replaceScreen } from '@/ui/screens/navigation';
import { useGoBack } from '@/ui/screens/useGoBack';

import { useOnlyRoom } from './openRoom';
import { isEndToldAbove } from './RoomEndDialog';
import type { RoomChannel, RoomScreen, RoomVisit } from './RoomVisit';
import { useWebSocket } from './WebSocketProvider';

/** The visit that a room's screen is for. It begins when the screen is first seen and ends with it. */
export function useRoomVisit<Visit extends RoomVisit>(
  listTypeParam: RoomType,
  type: RoomRouteParams['type'],
  begin: (channel: RoomChannel, screen: RoomScreen) => Visit,
) {
  const route = useRoute();
  const goBack = useGoBack();
  // The flag is kept out of channel: the visit holds on to the first render's channel, where it
  // would go stale.
  const { isConnected, subscribe, unsubscribe, ...channel } = useWebSocket();
  useOnlyRoom(route);

  // The initializer runs once, so a later begin or listTypeParam doesn't reach the visit.
  const [visit] = useState(() =>
    begin(channel, {
      close: goBack,
      showClosed: userId => replaceScreen(route, 'VChatRoomCloseRoomView', { userId, listTypeParam }),
      askToSignIn: openSignIn,
      isEndToldAbove,
    }),
  );
  useEffect(() => {
    subscribe(visit.handleMessage);
    return () => {
      unsubscribe(visit.handleMessage);
      visit.dispose();
    };
  }, [visit, subscribe, unsubscribe]);
  // Effects run in the order written, so the visit is subscribed before it hears of the
  // connection. Without one at mount, handleDisconnected is called first.
  useEffect(() => {
    if (isConnected) visit.handleConnected();
    else visit.handleDisconnected();
  }, [isConnected, visit]);
  useAppEvent('loginStatusChanges', () => void visit.changeVisitor());

  const mayEnter = type === 'enterRoom' || type === 'createChatRoom';
  useFocusEffect(
    useCallback(() => {
      // Runs again whenever the screen regains focus, so connect has to bear repeated calls.
      if (mayEnter) void visit.connect();
    }, [visit, mayEnter]),
  );
  return visit;
}
