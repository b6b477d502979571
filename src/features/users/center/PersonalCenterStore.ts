/*
 * Gathers the requests of the personal page: two are borrowed from `DetailStore`, the visit and
 * the posts are put together here.
 */
import type { ForumPostRecord, RequestCallback } from '@/lib/records';
import { ask } from '@/services/client';
import { fetchIpData } from '@/services/identity';
import { DetailStore, givePage } from '@/stores';
import { pagesOf } from '@/ui/lists/pagesOf';

/** What the public page of a person asks for. It keeps nothing. */
export const PersonalCenterStore = {
  requestOtherUserInfoData: DetailStore.requestOtherUserInfoData,
  requestRelationship: DetailStore.requestRelationship,

  async addVisitRequestActions(targetUserId: string) {
    // The address data is awaited first, so the visit is sent after that lookup. A refused visit
    // gives undefined instead of an error.
    const outcome = await ask('addVisitRequest', { targetUserId, ipInfo: await fetchIpData() });
    return outcome.ok ? outcome.data : undefined;
  },

  requestPersonalCreateList: (
    page: number,
    size: number,
    postUserId: string,
    forumId: string,
    done?: RequestCallback<ForumPostRecord[]>,
  ) => givePage(pagesOf('bbsForumPostList', { postUserId, forumId }, size)(page), done),
};
