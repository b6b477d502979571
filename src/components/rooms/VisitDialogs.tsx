import { observer } from 'mobx-react-lite';

import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useBusy } from '@/ui/hooks/useBusy';

import { ENTERED_ELSEWHERE, KICKED } from './RoomEndDialog';
import type { RoomVisit } from './RoomVisit';

type EndProps = {
  visit: RoomVisit;
  /** Says that there is no such room any more. */
  closed: NoticeOptions;
};

/** Tells how the visit has ended. Its only button leaves the room. */
export const EndDialog = observer(function EndDialog({ visit, closed }: EndProps) {
  const { ending } = visit;
  const notices = { kicked: KICKED, elsewhere: ENTERED_ELSEWHERE, closed };
  return <NoticeDialog visible={!!ending} viewData={notices[ending ?? 'closed']} onConfirm={visit.exit} />;
});

type LeaveProps = {
  visible: boolean;
  visit: RoomVisit;
  onClose: () => void;
  /** The question for a visitor, and the one for the owner. */
  leaves: NoticeOptions;
  closes: NoticeOptions;
};

/** Asks before the user leaves; a room ends when its owner does. */
export const LeaveDialog = observer(function LeaveDialog({ visible, visit, onClose, leaves, closes }: LeaveProps) {
  const [, run] = useBusy();
  const { isRoomOwner } = visit;
  return (
    <NoticeDialog
      visible={visible}
      viewData={isRoomOwner ? closes : leaves}
      onClose={onClose}
      onConfirm={() => void run(isRoomOwner ? visit.closeRoom : visit.leaveRoom)}
    />
  );
});
