import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { useRoomVisit } from '@/components/rooms/useRoomVisit';
import type { RoomRouteParams } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { useParams } from '@/ui/screens/useParams';
import { Text } from '@/ui/Text';

import { VoiceRoom } from './VoiceRoom';

/** A voice room. Another room in the same place is another visit. */
export default function VChatRoomMainView() {
  const params = useParams<'VChatRoomMainView'>();
  return <Visit key={params.roomId} {...params} />;
}

const Visit = observer(function Visit({ roomId, type, asyncStorageRoomInfoData }: RoomRouteParams) {
  const room = useRoomVisit(
    'VOICE',
    type,
    (channel, screen) => new VoiceRoom(roomId, channel, screen, asyncStorageRoomInfoData),
  );
  return (
    <View style={{ paddingTop: 100 }}>
      <Text>{room.roomInfo?.title}</Text>
      {room.seats.map((s, i) => (
        <Text key={i}>{s ? `${s.userInfo?.nickname} ${s.openSpeak}` : 'empty'}</Text>
      ))}
      <Button title="take" onPress={() => void room.applySpeakConfirm(true, '1001')} />
      <Button title="open" onPress={() => void room.changeOwnMic(true)} />
      <Button title="close" onPress={() => void room.changeOwnMic(false)} />
    </View>
  );
});
