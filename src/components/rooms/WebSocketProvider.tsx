/*
 * Creates one RoomSocket, keeps it for as long as the provider is mounted, and hands its methods
 * and connection state down through a context. The provider doesn't call connect itself: that is
 * left to the consumers. It wakes the socket when the network or the app comes back, and
 * disconnects it on unmount.
 */
import {
  createContext,
  type PropsWithChildren,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';

import { onReturnToApp } from '@/platform/appState';
import { onNetworkBack } from '@/platform/network';
import { RoomSocket } from '@/services/RoomSocket';

type Channel = Pick<RoomSocket, 'isConnected' | 'connect' | 'disconnect' | 'sendMessage' | 'subscribe' | 'unsubscribe'>;

const nothing = () => {};
const ChannelContext = createContext<Channel>({
  isConnected: false,
  connect: nothing,
  disconnect: nothing,
  sendMessage: () => 0,
  subscribe: nothing,
  unsubscribe: nothing,
});

/** The connection that the rooms share: `const { connect, sendMessage, isConnected } = useWebSocket()`. */
export const useWebSocket = () => useContext(ChannelContext);

/** Holds the rooms' connection for the whole app: there is one at most. */
export function WebSocketProvider({ children }: PropsWithChildren) {
  const [socket] = useState(() => new RoomSocket());
  const isConnected = useSyncExternalStore(socket.watch, () => socket.isConnected);

  useEffect(() => {
    const wakers = [onNetworkBack(socket.wake), onReturnToApp(socket.wake)];
    return () => {
      wakers.forEach(waker => waker.remove());
      socket.disconnect();
    };
  }, [socket]);

  // The methods are handed out bare, so they must work without the socket before the dot. A change
  // of isConnected makes a new object, which is what renders the consumers again.
  const channel = useMemo(() => {
    const { connect, disconnect, sendMessage, subscribe, unsubscribe } = socket;
    return { isConnected, connect, disconnect, sendMessage, subscribe, unsubscribe };
  }, [socket, isConnected]);
  return <ChannelContext value={channel}>{children}</ChannelContext>;
}
