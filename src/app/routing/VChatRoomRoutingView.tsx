import { useParams } from '@/ui/screens/useParams';

import { RoutingView, type Target } from './RoutingView';

/** Leads from a voice room, or from its members, to a person or a graphic solution. */
export default function VChatRoomRoutingView() {
  const { backView, targetUserId, graphicSolutioId } = useParams<'VChatRoomRoutingView'>();
  return <RoutingView event="closeVChat" backView={backView} target={targetOf(targetUserId, graphicSolutioId)} />;
}

function targetOf(targetUserId?: string, postId?: string): Target | undefined {
  if (targetUserId) return ['PersonalCenter', { targetUserId }];
  return postId ? ['GraphicSolutionDetail', { postId }] : undefined;
}
