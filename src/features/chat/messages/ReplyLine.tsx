/*
 * Asks the room's history for a preview of the answered message and for the target of the jump.
 * The two are separate: without a target the line still shows but can't be pressed, and without a
 * preview nothing is drawn.
 */
import { observer } from 'mobx-react-lite';

import { colors } from '@/lib/colors';
import type { ChatMessage } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled, wholePoints } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useChat } from '../room/chatContext';

/** What a message answers. A tap leads there, if the list has it. */
export const ReplyLine = observer(function ReplyLine({ message }: { message: ChatMessage }) {
  const { room, jumpTo } = useChat();
  const preview = room.history.replyPreview(message);
  if (!preview) return null;
  const target = room.history.jumpTarget(message);
  return (
    <Touchable exact role="button" disabled={!target} onPress={() => target && jumpTo(target)}>
      <Text style={styles.text} numberOfLines={1}>
        回复: {preview}
      </Text>
    </Touchable>
  );
});

const styles = scaled({
  text: { marginBottom: wholePoints(16), fontSize: 24, lineHeight: wholePoints(32), color: colors.textFaint },
});
