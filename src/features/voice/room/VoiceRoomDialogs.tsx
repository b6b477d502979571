/*
 * Binds the shared leave, end and notice dialogs to a voice room by giving them fixed options.
 * Only the kick flow has logic here: confirming sends the request, a failure is reported, and the
 * caller hears of success through onKicked.
 */
import { EndDialog, LeaveDialog } from '@/components/rooms/VisitDialogs';
import { ask } from '@/services/client';
import { tellFailure } from '@/stores';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useBusy } from '@/ui/hooks/useBusy';

import type { VoiceRoom } from './VoiceRoom';

export const VoiceEndDialog = ({ room }: { room: VoiceRoom }) => <EndDialog visit={room} closed={CLOSED} />;

type LeaveProps = { visible: boolean; room: VoiceRoom; onClose: () => void };

export const VoiceLeaveDialog = ({ room, ...dialog }: LeaveProps) => (
  <LeaveDialog visit={room} leaves={LEAVES} closes={CLOSES} {...dialog} />
);

type KickProps = {
  /** The visitor to send away; without one the dialog is closed. */
  userId?: string;
  roomId: string;
  onClose: () => void;
  onKicked: () => void;
};

/** Asks before a visitor is sent away. The dialog stays when that fails, and says so. */
export function KickDialog({ userId, roomId, onClose, onKicked }: KickProps) {
  const [, run] = useBusy();
  const kick = async () => {
    if (!userId) return;
    // Only an ok outcome reaches onKicked. After a failure the caller still holds userId, which is
    // what keeps the dialog visible for another try.
    const outcome = await ask('roomKickRequest', { roomId, userIds: [userId] });
    tellFailure(outcome);
    if (outcome.ok) onKicked();
  };
  return <NoticeDialog visible={!!userId} viewData={KICK} onClose={onClose} onConfirm={() => void run(kick)} />;
}

/**
 * These constants may stand below the components because they are read only when a component
 * renders, after the whole module has run.
 */
const CLOSED: NoticeOptions = { type: 7 };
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
const KICK: NoticeOptions = { type: 4, confirmBtn: { content: '确认' } };
