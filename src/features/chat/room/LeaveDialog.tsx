/*
 * Draws the question that comes before leaving a room. The room's isRoomOwner picks both the text
 * and the request, so the two can't disagree.
 */
import { observer } from 'mobx-react-lite';

import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import { ColorConfig } from '@/ui/colors';
import { useBusy } from '@/ui/hooks/useBusy';

import type { ChatRoom } from './ChatRoom';

type Props = { visible: boolean; room: ChatRoom; onClose: () => void };

/** Asks before somebody leaves; a room ends when its owner does. */
export const LeaveDialog = observer(function LeaveDialog({ visible, room, onClose }: Props) {
  const [, run] = useBusy();
  const { isRoomOwner } = room;
  return (
    <NoticeDialog
      visible={visible}
      viewData={isRoomOwner ? CLOSES : LEAVES}
      onClose={onClose}
      onConfirm={() => void run(isRoomOwner ? room.closeRoom : room.leaveRoom)}
    />
  );
});

const LEAVES = {
  type: 4,
  title: '离开聊天室',
  content: '聊天室讯息将会清除，\n确定离开吗？',
  confirmBtn: { content: '确定离开', buttonColor: ColorConfig.findColor('alertView_confirm_color') },
} as const;
/**
 * Type, title and confirm button come from LEAVES, so a change there reaches both dialogs. The
 * order matters: content has to follow the spread to replace its text.
 */
const CLOSES = { ...LEAVES, content: '房主离开后，聊天室将会解散，\n确定离开吗？' };
