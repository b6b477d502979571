import { API_CODES, ERROR_MESSAGES } from '@/lib/constants';
import type { RoomJoinResult } from '@/lib/records';
import { ask } from '@/services/client';
import { UserStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

/** Who the user is in the rooms: guests have an id of their own. */
export function roomIdentity() {
  const { isLogin, userId, nickname, anonymousUserId } = UserStore;
  return isLogin ? { userId, nickname } : { userId: anonymousUserId, nickname: `游客${anonymousUserId}` };
}

/** Whether the user has an identity that the rooms accept. */
export const isVisitor = () => UserStore.isLogin || !!UserStore.anonymousToken;

/** Gets the identity that a guest needs in the rooms. Returns whether there is one. */
export const becomeVisitor = async () => isVisitor() || (await UserStore.getAnonymousTokenAction());

/** The room is closed, its owner has kicked the visitor, a guest gets no new identity, no answer, or anything else. */
export type Refusal = 'closed' | 'kicked' | 'unknown' | 'unanswered' | 'other';

type Joined = { joined: true; result?: RoomJoinResult } | { joined: false; why: Refusal };

/** How often a guest's identity is renewed for one visit. */
const RENEWALS = 3;

/** Joins a room and shows the service's message, if any. The caller decides what a refusal leads to. */
export async function joinRoom(roomId: string, renewals = RENEWALS): Promise<Joined> {
  await becomeVisitor();
  // Read before the request, since its answer may end the session.
  const isMember = UserStore.isLogin;
  const outcome = await ask('joinChatRoomRequest', { roomId, nickname: roomIdentity().nickname });
  if (outcome.ok) return { joined: true, result: outcome.data };
  if (!outcome.answered) return { joined: false, why: 'unanswered' };

  const code = Number(outcome.failure.errCode);
  if (code === API_CODES.ROOM_CLOSED) return { joined: false, why: 'closed' };
  if (code === API_CODES.ROOM_ACCESS_DENIED) return { joined: false, why: 'kicked' };
  if (!isMember && code === API_CODES.ANONYMOUS_TOKEN_EXPIRED) {
    VelToast.toast(ERROR_MESSAGES.ANONYMOUS_TOKEN_EXPIRED);
    if (renewals > 0 && (await UserStore.getAnonymousTokenAction())) return joinRoom(roomId, renewals - 1);
    VelToast.toast(ERROR_MESSAGES.ANONYMOUS_TOKEN_EXPIRED_ERROR);
    return { joined: false, why: 'unknown' };
  }
  const message = ENDED_SESSIONS[code] ?? outcome.failure.errMessage;
  if (message) VelToast.toast(message);
  return { joined: false, why: 'other' };
}

const ENDED_SESSIONS: Partial<Record<number, string>> = {
  [API_CODES.USER_ERROR_10006]: ERROR_MESSAGES.USER_ERROR_10006,
  [API_CODES.USER_ERROR_10033]: ERROR_MESSAGES.USER_ERROR_10033,
  [API_CODES.USER_ERROR_10034]: ERROR_MESSAGES.USER_ERROR_10034,
};
