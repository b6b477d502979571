import { emitEvent } from '@/lib/events';
import { complete, type LikeTargetFlag, type RequestCallback } from '@/lib/records';
import type { ApiKey } from '@/services/apiTable';
import { ask, type Params } from '@/services/client';
import { fetchIpData } from '@/services/identity';

import { tellFailure, tellRefusal } from './calls';

type Done = (ok: boolean) => void;

/**
 * Tells the services what people mark and visit. Found in `UserStore`. Screens use `MarkStore`, which shows the change
 * everywhere.
 */
export const markCalls = {
  /** Likes what isn't liked yet, and takes the like back from what is. */
  async likeToggleRequest(
    targetRef: string,
    targetId: string,
    likeFlag: LikeTargetFlag,
    likeType: 'l' = 'l',
    done?: RequestCallback<object>,
  ) {
    const outcome = await send('likeToggleRequest', { targetRef, targetId, likeFlag, likeType });
    complete(done, outcome.ok, (outcome.ok && outcome.data) || {});
    tellRefusal(outcome);
    return outcome;
  },

  async favoriteToggleRequest(targetRef: string, targetId: string, favoriteFlag: LikeTargetFlag, done?: Done) {
    const outcome = await send('favoriteToggleRequest', { targetRef, targetId, favoriteFlag });
    done?.(outcome.ok);
    return outcome;
  },

  userRelationshipAction: (toUserId: string, done?: Done) => changeFollow(toUserId, true, done),

  delUserRelationshipAction: (toUserId: string, done?: Done) => changeFollow(toUserId, false, done),

  async addViewhistoryActions(viewType: 'p' | 'tk', targetRef: string, targetId: string) {
    await send('addViewhistoryRequest', { targetRef, targetId, viewType });
  },
};

/** Follows or unfollows somebody, and updates all cards with their posts. */
export async function changeFollow(toUserId: string, wanted: boolean, done?: Done, options?: FollowOptions) {
  const outcome = await followRequest(toUserId, wanted, options);
  if (outcome.ok) emitEvent('DETAIL_NOTE_STATUS_CHANGES', { postUserId: toUserId, isFollow: wanted ? 'y' : 'n' });
  done?.(outcome.ok);
  return outcome;
}

export type FollowOptions = {
  /** Shows why the service refuses. By itself it does so for a follow only. */
  tellsRefusal?: boolean;
  /** Says so, too, when there was no answer. */
  tellsSilence?: boolean;
};

/** Follows a user, or stops following. */
export async function followRequest(
  toUserId: string,
  wanted: boolean,
  { tellsRefusal = wanted, tellsSilence = false }: FollowOptions = {},
) {
  const outcome = await send(wanted ? 'userRelationshipRequest' : 'delUserRelationshipRequest', { toUserId });
  if (tellsRefusal) tellRefusal(outcome);
  if (tellsSilence && !outcome.ok && !outcome.answered) tellFailure(outcome, '关注失败');
  return outcome;
}

const send = async <K extends ApiKey>(name: K, body: Params) => ask(name, { ...body, ipInfo: await fetchIpData() });
