import { useEffect, useState } from 'react';

import { emitEvent } from '@/lib/events';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { goHome } from '@/ui/screens/navigation';

import { useWebSocket } from './WebSocketProvider';

export const KICKED: NoticeOptions = { type: 5 };
export const ENTERED_ELSEWHERE: NoticeOptions = { type: 6 };

/** The mounted dialogs, also those on covered pages. Only the latest one shows. */
const dialogs: object[] = [];

/** Whether a page above the room tells the end of the visit. The room then doesn't repeat it. */
export const isEndToldAbove = () => dialogs.length > 0;

/** For a page over a room: says that its owner has kicked the visitor, or that the visitor has entered elsewhere. */
export function RoomEndDialog() {
  const { disconnect } = useWebSocket();
  const [isShown, setShown] = useState(false);
  const [notice, setNotice] = useState(KICKED);
  const [own] = useState({});
  useEffect(() => {
    dialogs.push(own);
    return () => void dialogs.splice(dialogs.indexOf(own), 1);
  }, [own]);

  const tell = (told: NoticeOptions) => {
    if (dialogs.at(-1) !== own) return;
    setNotice(told);
    setShown(true);
  };
  useAppEvent('isKickOut', kicked => {
    if (kicked?.isMe) tell(KICKED);
  });
  useAppEvent('isDuplicateLogin', () => tell(ENTERED_ELSEWHERE));

  const leave = () => {
    setShown(false);
    disconnect();
    emitEvent('leaveRoom');
    goHome();
  };
  return <NoticeDialog visible={isShown} viewData={notice} onConfirm={leave} />;
}
