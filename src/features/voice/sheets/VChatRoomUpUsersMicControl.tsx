import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/ui/buttons/Button';
import { Sheet } from '@/ui/dialogs/Sheet';
import { useBusy } from '@/ui/hooks/useBusy';

import { type SheetProps, useVoice } from '../room/voiceContext';
import { seatStyles } from './seatStyles';

/**
 * What the owner can do about a person on a seat. The sheet shows the microphone as it is, and closes when the seat is
 * left.
 */
export const VChatRoomUpUsersMicControl = observer(function VChatRoomUpUsersMicControl(props: SheetProps) {
  const { visible, onClose, userId = '' } = props;
  const { room, askToKick } = useVoice();
  const [busy, run] = useBusy();
  const seat = room.seats.find(each => each?.userId === userId);
  const hasLeft = visible && !seat;
  useEffect(() => {
    if (hasLeft) onClose();
  }, [hasLeft, onClose]);
  // Keeps the last seat, so that the button doesn't change while the sheet closes.
  const [latest, setLatest] = useState(seat);
  if (seat && seat !== latest) setLatest(seat);
  const micOpen = !!latest && room.canSpeak(latest);
  return (
    <Sheet visible={visible} onClose={onClose} title="连麦用户">
      <View style={seatStyles.body}>
        <Button
          look={micOpen ? 'danger' : 'filled'}
          title={micOpen ? '关闭麦克风' : '开启麦克风'}
          style={[seatStyles.button, micOpen && seatStyles.closing]}
          busy={busy}
          onPress={() => void run(() => room.changeMicOf(userId, !micOpen))}
        />
        <Button
          look="danger"
          title="踢出语音房"
          style={[seatStyles.button, seatStyles.closing]}
          onPress={() => askToKick(userId)}
        />
      </View>
    </Sheet>
  );
});
