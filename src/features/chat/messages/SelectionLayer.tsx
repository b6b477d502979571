/*
 * Draws what can be done with the tapped message on top of the chat list. It reads `message` and
 * `anchor` from the shared selection, picks a reply button for text or a menu for other kinds, and
 * places it from the anchor. Replying, viewing and a tap elsewhere end in `selection.clear`, which
 * empties both fields and so takes the layer away again.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';
import { MESSAGE_TYPES } from '@/lib/constants';
import type { ChatMessage } from '@/lib/records';
import { buildReplyPreviewText, kindOf } from '@/lib/roomMessages';
import { isMe } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ReplyIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { useChat } from '../room/chatContext';
import { ChatRoomMessageActionMenu } from './ChatRoomMessageActionMenu';
import { computeMenuHostPosition, type MenuPlacement } from './menuPosition';

/**
 * The same 56 stands in `styles.reply`; half of it centres the button on the bubble's top right
 * corner, so change both together.
 */
const ICON = calculateResponsiveWidth(56);

/** Covers the list while a message is selected: the next tap deselects it. */
export const SelectionLayer = observer(function SelectionLayer() {
  const { room, selection, view } = useChat();
  const { message, anchor } = selection;
  // `toggle` sets the message first and the anchor after measuring, so for a moment there is a
  // message without a place.
  if (!message || !anchor) return null;

  const reply = () => {
    const previewText = buildReplyPreviewText(message);
    // Without a preview there is nothing to quote, and the message stays selected.
    if (!previewText) return;
    selection.clear();
    room.setReplyTarget({ msgId: message.msgId, userId: message.body?.userId, previewText });
  };
  const open = () => {
    selection.clear();
    view(message);
  };

  const isText = kindOf(message) === MESSAGE_TYPES.TEXT;
  // For text the result goes unused, since the reply button takes its place straight from the
  // anchor.
  const { arrow, ...place } = computeMenuHostPosition(anchor, placementOf(message));
  return (
    <View style={StyleSheet.absoluteFill}>
      <Touchable still exact style={StyleSheet.absoluteFill} aria-label="关闭" onPress={selection.clear} />
      {isText ? (
        <Touchable
          style={[styles.reply, { left: anchor.x + anchor.width - ICON / 2, top: anchor.y - ICON / 2 }]}
          role="button"
          aria-label="回复"
          onPress={reply}
        >
          <ReplyIcon size={calculateResponsiveWidth(44)} />
        </Touchable>
      ) : (
        <View style={[styles.menu, place]}>
          <ChatRoomMessageActionMenu arrow={arrow} onView={open} onReply={reply} />
        </View>
      )}
    </View>
  );
});

/**
 * Gives the wanted side; `computeMenuHostPosition` may still choose the other one for lack of
 * room.
 */
function placementOf(message: ChatMessage): MenuPlacement {
  const kind = kindOf(message);
  if (kind === MESSAGE_TYPES.LOTTERY) return 'above';
  const isOwn = isMe(message.body?.userId);
  return isOwn && kind !== MESSAGE_TYPES.PICTURE ? 'side-right' : 'side-left';
}

const styles = scaled({
  menu: { position: 'absolute' },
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
