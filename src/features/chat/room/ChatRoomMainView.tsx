/*
 * Holds one visit to a text room and chooses what shows. The page needs a record, a finished
 * connection attempt and no failure; otherwise there is an error view or a spinner. The dialogs
 * stand outside that choice, so they are there while the room is still loading.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { useRoomVisit } from '@/components/rooms/useRoomVisit';
import type { RoomRouteParams } from '@/lib/records';
import { useRetry } from '@/ui/hooks/useRetry';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { Spinner } from '@/ui/Spinner';

import { ChatRoom } from './ChatRoom';
import { ChatRoomDialogs } from './ChatRoomDialogs';
import { ChatRoomPage } from './ChatRoomPage';

/** A text room. Another room on the same screen starts another visit. */
export default function ChatRoomMainView() {
  const params = useParams<'ChatRoomMainView'>();
  return <Visit key={params.roomId} {...params} />;
}

const Visit = observer(function Visit({ roomId, type }: RoomRouteParams) {
  const room = useRoomVisit('CHAT', type, (channel, screen) => new ChatRoom(roomId, channel, screen));
  // Trying again means connecting anew, on the same `ChatRoom`. The error view and `useRetry`
  // share this one way.
  const retry = () => void room.connect();
  useRetry(room.hasFailed, retry);

  return (
    <>
      {room.roomInfo && !room.isConnecting && !room.hasFailed ? (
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
