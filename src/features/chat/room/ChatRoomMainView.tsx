import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useOnlyRoom } from '@/components/rooms/openRoom';
import { useWebSocket } from '@/components/rooms/WebSocketProvider';
import type { RoomRouteParams } from '@/lib/records';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { useSecondChance } from '@/ui/hooks/useSecondChance';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { afterTransitions, closeScreen, replaceScreen } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';
import { Spinner } from '@/ui/Spinner';

import { ChatRoom } from './ChatRoom';
import { ChatRoomDialogs } from './ChatRoomDialogs';
import { ChatRoomPage } from './ChatRoomPage';
import { sharedDraw, sharedNewspaper, sharedPost } from './sharedThings';

/** A text room. Another room in the same place is another visit. */
export default function ChatRoomMainView() {
  const params = useParams<'ChatRoomMainView'>();
  return <Visit key={params.roomId} {...params} />;
}

const Visit = observer(function Visit({ roomId, type }: RoomRouteParams) {
  const route = useRoute();
  const navigation = useNavigation();
  const { isConnected, subscribe, unsubscribe, ...channel } = useWebSocket();
  useOnlyRoom(route);

  const [room] = useState(
    () =>
      new ChatRoom(roomId, channel, {
        close: () => afterTransitions(() => closeScreen(route)),
        showClosed: userId => replaceScreen(route, 'VChatRoomCloseRoomView', { userId, listTypeParam: 'CHAT' }),
        askToSignIn: () => navigation.navigate('Signin'),
      }),
  );
  useEffect(() => {
    subscribe(room.handleMessage);
    return () => {
      unsubscribe(room.handleMessage);
      room.dispose();
    };
  }, [room, subscribe, unsubscribe]);
  useEffect(() => {
    if (isConnected) room.handleConnected();
  }, [isConnected, room]);
  useAppEvent('loginStatusChanges', () => void room.changeVisitor());
  useAppEvent('chatRoomUpdateLottery', draw => room.share(draw ? [sharedDraw(draw)] : []));
  useAppEvent('chatRoomUpdateCreation', (posts = []) => room.share(posts.map(post => sharedPost(post.originalData))));
  useAppEvent('chatRoomUpdatePicture', (newspapers = []) => room.share(newspapers.map(sharedNewspaper)));
  useAppEvent('inviteChatRoomOk', invited => room.tellInvited(invited?.userNames ?? []));

  const mayEnter = type === 'enterRoom' || type === 'createChatRoom';
  useFocusEffect(
    useCallback(() => {
      if (mayEnter) void room.connectToChatRoom();
    }, [room, mayEnter]),
  );

  const retry = () => void room.connectToChatRoom();
  useSecondChance(room.hasFailed, retry);
  return (
    <>
      {room.roomInfo && !room.isConnecting ? (
        <ChatRoomPage room={room} info={room.roomInfo} />
      ) : (
        <CommonPageLayout scrollEnabled={false}>
          {room.hasFailed ? <LoadErrorView onRetry={retry} /> : <Spinner size="large" style={styles.spinner} />}
        </CommonPageLayout>
      )}
      <ChatRoomDialogs room={room} />
    </>
  );
});

const styles = StyleSheet.create({ spinner: { flex: 1 } });
