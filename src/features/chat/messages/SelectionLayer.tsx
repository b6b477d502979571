import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { buildReplyPreviewText } from '@/lib/roomMessages';
import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ReplyIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { useChat } from '../room/chatContext';

const ICON = calculateResponsiveWidth(56);

/** Lies over the list while a message is selected: whatever is tapped next lets go of it. */
export const SelectionLayer = observer(function SelectionLayer() {
  const { room, selection } = useChat();
  const { message, anchor } = selection;
  if (!message || !anchor) return null;

  const reply = () => {
    const previewText = buildReplyPreviewText(message);
    if (!previewText) return;
    selection.clear();
    room.setReplyTarget({ msgId: message.msgId, userId: message.body?.userId, previewText });
  };
  const place = { left: anchor.x + anchor.width - ICON / 2, top: anchor.y - ICON / 2 };
  return (
    <View style={StyleSheet.absoluteFill}>
      <Touchable still exact style={StyleSheet.absoluteFill} aria-label="关闭" onPress={selection.clear} />
      <Touchable style={[styles.reply, place]} role="button" aria-label="回复" onPress={reply}>
        <ReplyIcon size={calculateResponsiveWidth(44)} />
      </Touchable>
    </View>
  );
});

const styles = scaled({
  reply: {
    position: 'absolute',
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colors.primary,
  },
});
