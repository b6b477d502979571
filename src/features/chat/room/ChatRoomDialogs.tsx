import { observer } from 'mobx-react-lite';

import { ENTERED_ELSEWHERE, KICKED } from '@/components/rooms/RoomEndDialog';
import type { Ending } from '@/components/rooms/RoomVisit';
import { ERROR_MESSAGES } from '@/lib/constants';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';

import type { ChatRoom } from './ChatRoom';

const NOTICES: Record<Ending, NoticeOptions> = {
  kicked: KICKED,
  elsewhere: ENTERED_ELSEWHERE,
  closed: { type: 7, content: ERROR_MESSAGES.CHAT_ROOM_CLOSED },
};

/** Says how the visit has ended. There is only one way on: out. */
export const ChatRoomDialogs = observer(function ChatRoomDialogs({ room }: { room: ChatRoom }) {
  const { ending } = room;
  return <NoticeDialog visible={!!ending} viewData={NOTICES[ending ?? 'closed']} onConfirm={room.exit} />;
});
