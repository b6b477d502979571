/*
 * Connects the emoji bar to the visit: the draft of the room feeds the text field, and sending
 * goes through `room.sendMessageBtn`. Being muted, having a seat, owning the room and writing
 * decide which controls show around the field. Sheets are opened through the voice context, while
 * hiding the room's content is left to `eyeClick` of the parent.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';

import { roomDraft } from '@/components/rooms/roomDraft';
import { colors } from '@/lib/colors';
import { CommonString, ROOM_PATHS } from '@/lib/constants';
import { WEB_URL } from '@/services/settings';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { EmojiBar } from '@/ui/forms/EmojiBar';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { EyeIcon } from '@/ui/icons/icons';
import { copyText } from '@/ui/sharing/copyText';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { InteractiveIcon, MicIcon, MoreIcon, ShareIcon } from '../icons';
import { useVoice } from './voiceContext';

/** Where people write, switch their microphone, and find what else the room offers. */
export const VChatRoomInputBar = observer(function VChatRoomInputBar({ eyeClick }: { eyeClick: () => void }) {
  const { room, open } = useVoice();
  const [isFocused, setFocused] = useState(false);
  // `isMicrophoneOpen` is also false while the connection is lost, so the button then shows a
  // closed microphone whatever the seat says.
  const { isMicrophoneOpen, roomId } = room;
  // The draft belongs to the room id, not to this component. The visit writes to it as well: a
  // message that was never delivered is back in the draft after `dispose`.
  const { text, setText } = roomDraft(roomId);

  const send = useThrottle(() => {
    // If the message wasn't sent, the draft and the keyboard stay, so nothing that was typed is
    // lost.
    if (!room.sendMessageBtn(text)) return;
    setText('');
    Keyboard.dismiss();
  }, 2000);
  // Tests for blank text before the throttle, so that a tap with nothing to send doesn't use up
  // the interval and hold back a real message.
  const sendWhatIsThere = () => {
    // The trim serves only this test; the text is sent with its spaces.
    if (text.trim()) send();
  };
  // The id is encoded so that a character such as `&` in it can't end the query parameter early.
  const share = () =>
    void copyText(
      `${WEB_URL}/${ROOM_PATHS.VOICE_ROOM}?roomId=${encodeURIComponent(roomId)}`,
      CommonString.ShareVChatRoom,
    );

  // A text can be sent without focus, too, such as after choosing an emoji.
  const isWriting = !room.isMuted && (isFocused || !!text);
  // While muted, `isWriting` is false even with a draft, so the notice stands beside the usual
  // buttons. A draft of blanks counts as writing and shows the send button, which then does
  // nothing.
  return (
    <EmojiBar
      color={ColorConfig.findColor('vchatRoom_bg')}
      text={text}
      setText={setText}
      placeholder="聊点什么..."
      returnKeyType="send"
      submitBehavior="submit"
      onSubmitEditing={sendWhatIsThere}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      sendButton={
        isWriting && <Button title="发送" style={styles.send} titleStyle={styles.sendTitle} onPress={sendWhatIsThere} />
      }
      instead={
        room.isMuted && (
          <Text style={styles.muted}>
            已开启<Text style={styles.mute}>禁言</Text>无法发送
          </Text>
        )
      }
      start={
        room.ownSeat && (
          <RoundButton
            label={isMicrophoneOpen ? '关闭麦克风' : '开启麦克风'}
            onPress={() => void room.changeOwnMic(!isMicrophoneOpen)}
          >
            <MicIcon size={ICON} isOpen={isMicrophoneOpen} />
          </RoundButton>
        )
      }
      end={
        !isWriting && (
          <>
            <RoundButton label="互动" onPress={() => open({ name: 'interactive' })}>
              <InteractiveIcon size={ICON} />
            </RoundButton>
            {room.isRoomOwner ? (
              <RoundButton label="更多" onPress={() => open({ name: 'more' })}>
                <MoreIcon size={ICON} />
              </RoundButton>
            ) : (
              <RoundButton label="清屏" onPress={eyeClick}>
                <EyeIcon size={ICON} color={colors.white} />
              </RoundButton>
            )}
            <RoundButton label="分享" onPress={share}>
              <ShareIcon size={ICON} />
            </RoundButton>
          </>
        )
      }
    />
  );
});

const ICON = calculateResponsiveWidth(60);

/**
 * The children are icons, so the label is what a screen reader says. The throttle keeps a quick
 * second tap from switching the microphone straight back.
 */
const RoundButton = ({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) => (
  <Touchable style={styles.round} role="button" aria-label={label} throttle={2000} onPress={onPress}>
    {children}
  </Touchable>
);

/**
 * The muted notice centres its single line vertically with a `lineHeight` equal to its height, 80.
 */
const styles = scaled({
  send: { width: 112, height: 60, paddingHorizontal: 0 },
  sendTitle: { fontSize: 28, lineHeight: 38 },
  round: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: ColorConfig.findColor('vchatRoom_ownerHead_bg'),
  },
  muted: {
    flex: 1,
    height: 80,
    borderRadius: 40,
    overflow: 'hidden',
    fontSize: 32,
    lineHeight: 80,
    textAlign: 'center',
    color: colors.white,
    backgroundColor: ColorConfig.findColor('vchatRoom_ownerHead_bg'),
  },
  mute: { color: ColorConfig.findColor('alertView_confirm_color') },
});
