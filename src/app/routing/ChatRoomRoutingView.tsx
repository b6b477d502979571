/*
 * Turns the route's parameters into one target screen with its own parameters, and leaves the
 * navigation to RoutingView along with the event name and the view to return to.
 */
import type { RootStackParamList } from '@/lib/routes';
import { useParams } from '@/ui/screens/useParams';

import { RoutingView, type Target } from './RoutingView';

/** Leads from a text room, or from its settings, to a person or to what somebody has shared. */
export default function ChatRoomRoutingView() {
  const params = useParams<'ChatRoomRoutingView'>();
  return <RoutingView event="closeChat" backView={params.backView} target={targetOf(params)} />;
}

/**
 * The first parameter that is set wins: a user goes before a picture, even when both are given.
 */
function targetOf(params: RootStackParamList['ChatRoomRoutingView']): Target | undefined {
  const { targetUserId, targetPicture, targetLottery, targetCreation } = params;
  if (targetUserId) return ['PersonalCenter', { targetUserId }];
  if (targetPicture) return ['NewspaperDetail', { targetId: targetPicture }];
  if (targetLottery) {
    // The defaults follow the spread, so they replace fields that are undefined.
    const { openCode = [], totalParity = '', totalSize = '' } = targetLottery;
    return ['LotteryHistoryViewDetail', { data: { ...targetLottery, openCode, totalParity, totalSize } }];
  }
  if (targetCreation) return ['BBSUserPublicDetail', { postId: targetCreation.id, postUserId: targetCreation.userId }];
  return undefined;
}
