/*
 * One sheet serves both directions: it asks somebody without a seat to confirm taking one, and
 * somebody with a seat to confirm leaving it. Confirming hands the direction and the user's own id
 * to the room and closes the sheet.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { type SheetProps, useVoice } from '../room/voiceContext';
import { seatStyles } from './seatStyles';
import { useAtOpening } from './useAtOpening';

/** Asks before somebody takes a seat, or leaves their own. */
export const VChatRoomApplySpeakConfirmView = observer(function VChatRoomApplySpeakConfirmView(props: SheetProps) {
  const { visible, onClose } = props;
  const { room } = useVoice();
  // Confirming is meant to change ownSeat, so the direction comes through useAtOpening instead of
  // straight from the room. Title, button, its style and the request share this one value and
  // can't contradict each other.
  const take = useAtOpening(visible, !room.ownSeat);
  const confirm = () => {
    // Nobody waits for the outcome here: the sheet closes at once.
    void room.applySpeakConfirm(take, UserStore.userId);
    onClose();
  };
  return (
    <Sheet visible={visible} onClose={onClose} title={take ? '上麦确认' : '下麦确认'}>
      <View style={seatStyles.body}>
        <View style={styles.words}>
          <Text style={styles.invitation}>上麦一起语音聊天</Text>
          <Text style={styles.hint}>上麦后麦克风变为开启即可语音聊天</Text>
        </View>
        <Button
          title={take ? '确认上麦' : '确认下麦'}
          style={[seatStyles.button, !take && seatStyles.closing]}
          onPress={confirm}
        />
      </View>
    </Sheet>
  );
});

const styles = scaled({
  words: { alignItems: 'center', gap: 10 },
  invitation: { fontSize: 36, lineHeight: 49, fontWeight: '600', color: colors.text },
  hint: { fontSize: 28, lineHeight: 38, color: colors.textSoft },
});
