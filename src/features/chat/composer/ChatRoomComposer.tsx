import { useState } from 'react';
import { Keyboard } from 'react-native';

import { Button } from '@/ui/buttons/Button';
import { EmojiBar } from '@/ui/forms/EmojiBar';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { scaled } from '@/ui/sizing';

type Props = {
  /** Says whether it has gone out. What has not stays in the bar. */
  onSend: (text: string) => boolean;
};

/** Where people write what they say in a room. */
export function ChatRoomComposer({ onSend }: Props) {
  const [text, setText] = useState('');

  const send = useThrottle(() => {
    if (!onSend(text)) return;
    setText('');
    Keyboard.dismiss();
  }, 2000);
  const sendWhatIsThere = () => {
    if (text.trim()) send();
  };

  return (
    <EmojiBar
      text={text}
      setText={setText}
      placeholder="聊点什么..."
      returnKeyType="send"
      submitBehavior="submit"
      onSubmitEditing={sendWhatIsThere}
      sendButton={<Button title="发送" style={styles.send} titleStyle={styles.sendTitle} onPress={sendWhatIsThere} />}
    />
  );
}

const styles = scaled({
  send: { width: 112, height: 60, paddingHorizontal: 0 },
  sendTitle: { fontSize: 28, lineHeight: 38 },
});
