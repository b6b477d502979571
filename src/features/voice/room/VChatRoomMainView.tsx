import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';

import { useRoomVisit } from '@/components/rooms/useRoomVisit';
import { emitEvent } from '@/lib/events';
import type { RoomRouteParams } from '@/lib/records';
import { ColorConfig } from '@/ui/colors';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { scaled } from '@/ui/sizing';
import { useParams } from '@/ui/screens/useParams';
import { Spinner } from '@/ui/Spinner';

import { VoiceRoom } from './VoiceRoom';
import { EndDialog } from './VoiceRoomDialogs';
import { VoiceRoomPage } from './VoiceRoomPage';

/** A voice room. Another room in the same place is another visit. */
export default function VChatRoomMainView() {
  const params = useParams<'VChatRoomMainView'>();
  return <Visit key={params.roomId} {...params} />;
}

/** The phone changes its sound once the screen stands. */
const CALL_AUDIO_AFTER = 500;

const Visit = observer(function Visit({ roomId, type, asyncStorageRoomInfoData }: RoomRouteParams) {
  const room = useRoomVisit(
    'VOICE',
    type,
    (channel, screen) => new VoiceRoom(roomId, channel, screen, asyncStorageRoomInfoData),
  );
  useAppEvent('whichVoiceUser', report => report && room.handleVolume(report));
  useEffect(() => {
    const timer = setTimeout(() => emitEvent('startInCallManager'), CALL_AUDIO_AFTER);
    return () => {
      clearTimeout(timer);
      emitEvent('leaveRoom');
    };
  }, []);

  return (
    <>
      {room.roomInfo && !room.isConnecting ? (
        <VoiceRoomPage room={room} />
      ) : (
        <View style={styles.cover}>
          {room.hasFailed ? <LoadErrorView onRetry={() => void room.connect()} /> : <Spinner size="large" />}
        </View>
      )}
      <EndDialog room={room} />
    </>
  );
});

const styles = scaled({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorConfig.findColor('vchatRoom_bg'),
  },
});
