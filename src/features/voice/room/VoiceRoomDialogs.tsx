import { observer } from 'mobx-react-lite';

import { ENTERED_ELSEWHERE, KICKED } from '@/components/rooms/RoomEndDialog';
import type { Ending } from '@/components/rooms/RoomVisit';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useBusy } from '@/ui/hooks/useBusy';

import type { VoiceRoom } from './VoiceRoom';

const NOTICES: Record<Ending, NoticeOptions> = { kicked: KICKED, elsewhere: ENTERED_ELSEWHERE, closed: { type: 7 } };

/** Says how the visit has ended. There is only one way on: out. */
export const EndDialog = observer(function EndDialog({ room }: { room: VoiceRoom }) {
  const { ending } = room;
  return <NoticeDialog visible={!!ending} viewData={NOTICES[ending ?? 'closed']} onConfirm={room.exit} />;
});

type Props = { visible: boolean; room: VoiceRoom; onClose: () => void };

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

const LEAVES: NoticeOptions = {
  type: 4,
  title: '离开提醒',
  content: '确定要离开语音房？',
  confirmBtn: { content: '确认离开' },
};
const CLOSES: NoticeOptions = {
  type: 4,
  title: '关播提醒',
  content: '热聊语音房越长，获得更多关注可能越多，确定要结束语音房？',
  confirmBtn: { content: '确定关播' },
};

type KickProps = {
  /** Who is to go; without one it is closed. */
  userId?: string;
  room: Pick<VoiceRoom, 'roomKickRequest'>;
  onClose: () => void;
  onKicked: () => void;
};

/** Asks before somebody is sent away. It stays when that fails. */
export function KickDialog({ userId, room, onClose, onKicked }: KickProps) {
  const [, run] = useBusy();
  const kick = async () => {
    if (userId && (await room.roomKickRequest([userId]))) onKicked();
  };
  return <NoticeDialog visible={!!userId} viewData={KICK} onClose={onClose} onConfirm={() => void run(kick)} />;
}

const KICK: NoticeOptions = { type: 4, confirmBtn: { content: '确认' } };
