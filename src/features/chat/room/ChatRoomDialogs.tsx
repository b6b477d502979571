/*
 * Supplies the shared room dialogs with the texts of a text room, for a visit that has ended and
 * for a visitor about to leave.
 */
import { EndDialog, LeaveDialog } from '@/components/rooms/VisitDialogs';
import { ERROR_MESSAGES } from '@/lib/constants';
import { ColorConfig } from '@/ui/ColorConfig';
import type { NoticeOptions } from '@/ui/dialogs/notices';

import type { ChatRoom } from './ChatRoom';

export const ChatRoomDialogs = ({ room }: { room: ChatRoom }) => <EndDialog visit={room} closed={CLOSED} />;

type Props = { visible: boolean; room: ChatRoom; onClose: () => void };

export const ChatLeaveDialog = ({ room, ...dialog }: Props) => (
  <LeaveDialog visit={room} leaves={LEAVES} closes={CLOSES} {...dialog} />
);

const CLOSED: NoticeOptions = { type: 7, content: ERROR_MESSAGES.CHAT_ROOM_CLOSED };
const LEAVES: NoticeOptions = {
  type: 4,
  title: '离开聊天室',
  content: '聊天室讯息将会清除，\n确定离开吗？',
  confirmBtn: { content: '确定离开', buttonColor: ColorConfig.findColor('alertView_confirm_color') },
};
/**
 * Replaces only the text, so a change to the type, title or button of `LEAVES` shows up here too.
 */
const CLOSES: NoticeOptions = { ...LEAVES, content: '房主离开后，聊天室将会解散，\n确定离开吗？' };
