/*
 * Creates the visit for the room id of the route and shows one of three views: the room, an error
 * with a retry, or a spinner that can still be left. App events are passed on to the visit from
 * here, and events for call audio and for leaving go out. The end dialog stands outside the three
 * views, so it can appear over each of them.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useRoomVisit } from '@/components/rooms/useRoomVisit';
import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import type { RoomRouteParams } from '@/lib/records';
import { CustomBackButton } from '@/ui/buttons/CustomBackButton';
import { ColorConfig } from '@/ui/ColorConfig';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { useRetry } from '@/ui/hooks/useRetry';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { Spinner } from '@/ui/Spinner';

import { VoiceRoom } from './VoiceRoom';
import { VoiceEndDialog } from './VoiceRoomDialogs';
import { VoiceRoomPage } from './VoiceRoomPage';

/** A voice room. Another room on the same screen starts another visit. */
export default function VChatRoomMainView() {
  const params = useParams<'VChatRoomMainView'>();
  return <Visit key={params.roomId} {...params} />;
}

/** Milliseconds until the phone switches to call audio, after the screen has opened. */
const CALL_AUDIO_AFTER = 500;

const Visit = observer(function Visit({ roomId, type, asyncStorageRoomInfoData }: RoomRouteParams) {
  const room = useRoomVisit(
    'VOICE',
    type,
    (channel, screen) => new VoiceRoom(roomId, channel, screen, asyncStorageRoomInfoData),
  );
  useAppEvent('whichVoiceUser', report => report && room.handleVolume(report));
  // The newspaper page emits this and closes; the room is changed here, where the visit is.
  useAppEvent('updateNewspaper', paper => paper && void room.explain(paper));
  useEffect(() => {
    const timer = setTimeout(() => emitEvent('startInCallManager'), CALL_AUDIO_AFTER);
    return () => {
      // A screen that closes within the 500 ms must not start call audio afterwards. `leaveRoom`
      // is emitted even if the start never was.
      clearTimeout(timer);
      emitEvent('leaveRoom');
    };
  }, []);

  // Shared by the button of the error view and `useRetry`, so both take the same way back through
  // `connect`.
  const retry = () => void room.connect();
  useRetry(room.hasFailed, retry);
  return (
    <>
      {room.roomInfo && !room.isConnecting ? (
        <VoiceRoomPage room={room} />
      ) : room.hasFailed ? (
        <CommonPageLayout scrollEnabled={false}>
          <LoadErrorView onRetry={retry} />
        </CommonPageLayout>
      ) : (
        <CommonPageLayout
          scrollEnabled={false}
          headerComponent={<CustomBackButton color={colors.white} onPress={room.exit} />}
          headerBackgroundColor={ground}
          contentBackgroundColor={ground}
        >
          <Spinner size="large" style={styles.spinner} />
        </CommonPageLayout>
      )}
      <VoiceEndDialog room={room} />
    </>
  );
});

const ground = ColorConfig.findColor('vchatRoom_bg');

const styles = StyleSheet.create({ spinner: { flex: 1 } });
