/*
 * Joins the text field, the picture strip and the sharing panel into one bar, all driven by a
 * single `Draft`. Typing, picking and toggling change the draft, and as an observer the bar
 * redraws from it. Sending is left to `onSend`; the bar merely checks that there is something to
 * send and limits how often. In a muted room a notice replaces all of this.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { Keyboard } from 'react-native';

import { PictureStrip } from '@/components/pictures/PictureStrip';
import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { EmojiBar } from '@/ui/forms/EmojiBar';
import { useBackCloses } from '@/ui/hooks/useBackCloses';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { CloseIcon, PlusIcon } from '@/ui/icons/icons';
import { BottomBar } from '@/ui/screens/BottomBar';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import type { Draft } from './Draft';
import { InteractivePanel } from './InteractivePanel';

type Props = {
  /**
   * Its methods are passed on as bare callbacks, which works because the draft binds them to
   * itself.
   */
  draft: Draft;
  /** Nobody but the owner may write. */
  isMuted: boolean;
  /**
   * Takes no message: whoever handles it reads the text and photos from the draft.
   */
  onSend: () => void;
  inputRef?: Ref<InputHandle>;
};

/** The bar in which people write messages and choose what to share. */
export const ChatRoomComposer = observer(function ChatRoomComposer({ draft, isMuted, onSend, inputRef }: Props) {
  const { text, photos, isAlbumOpen, isInteractiveOpen } = draft;
  // The send button and the keyboard's send key share this throttle, so using both in quick
  // succession sends once in two seconds.
  const send = useThrottle(onSend, 2000);
  const sendWhatIsThere = () => {
    // Checked before the throttle, so a tap with nothing to send doesn't use up the two seconds.
    // Spaces alone don't count as text, but photos may go without any.
    if (text.trim() || photos.length) send();
  };
  // Back closes open panels first. In a muted room they aren't drawn, so back must not be spent on
  // them.
  useBackCloses(!isMuted && (isInteractiveOpen || isAlbumOpen), draft.closePanels);
  const toggle = () => {
    Keyboard.dismiss();
    // Closing or opening the panel also closes the album, which drops the photos picked so far.
    draft.toggleInteractive();
  };

  // Stays below the hooks: React needs them to run in the same order whether the room is muted or
  // not.
  if (isMuted) {
    return (
      <BottomBar style={styles.muted}>
        <Text style={styles.mutedText}>
          当前群聊已开启<Text style={styles.mute}>禁言</Text>无法发送消息
        </Text>
      </BottomBar>
    );
  }
  // Capitalised because JSX would take a lowercase name for a built-in element.
  const Icon = isInteractiveOpen ? CloseIcon : PlusIcon;
  return (
    <EmojiBar
      text={text}
      setText={draft.setText}
      inputRef={inputRef}
      placeholder="聊点什么..."
      returnKeyType="send"
      submitBehavior="submit"
      onSubmitEditing={sendWhatIsThere}
      onBlur={draft.dismissMentionPicker}
      sendButton={<Button title="发送" style={styles.send} titleStyle={styles.sendTitle} onPress={sendWhatIsThere} />}
      end={
        <Touchable
          style={styles.more}
          role="button"
          aria-label="更多"
          aria-expanded={isInteractiveOpen}
          onPress={toggle}
        >
          <Icon size={calculateResponsiveWidth(60)} color={colors.textSoft} />
        </Touchable>
      }
    >
      {isAlbumOpen && <PictureStrip photos={photos} onChange={draft.setPhotos} most={Infinity} />}
      {isInteractiveOpen && <InteractivePanel isAlbumOpen={isAlbumOpen} onAlbum={draft.toggleAlbum} />}
    </EmojiBar>
  );
});

const styles = scaled({
  send: { width: 112, height: 60, paddingHorizontal: 0 },
  sendTitle: { fontSize: 28, lineHeight: 38 },
  more: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: colors.field,
  },
  muted: {
    height: 108,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
  },
  mutedText: { fontSize: 32, lineHeight: 44, color: colors.textSoft },
  mute: { color: ColorConfig.findColor('alertView_confirm_color') },
});
