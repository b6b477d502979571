import type { RelationDirection, RelationFlag, RelationshipRecord } from '@/lib/records';
import type { Page } from '@/ui/lists/Pager';
import { pagesOf } from '@/ui/lists/pagesOf';

import { givePage } from './calls';
import { changeFollow } from './markCalls';
import { MarkStore } from './MarkStore';

type Done = (ok: boolean) => void;

/**
 * Who follows whom, in pages of ten for `usePages`, and the calls that change it. It stores nothing itself: `MarkStore`
 * knows whom the user follows, and learns it from these pages and changes.
 */
export const FollowFansStore = {
  /** Whom the signed-in user follows, or who follows the user. With a flag or a name only the matching people. */
  async requestRelationship(page: number, direct: RelationDirection, relationFlag?: RelationFlag | '', nickname = '') {
    const wanted = { direct, relationFlag: relationFlag || undefined, nickname: nickname || undefined };
    const answer = givePage(pagesOf('relationshipRequest', wanted)(page));
    await MarkStore.learnFollows(answer.then(outcome => followsIn(direct, outcome.ok ? outcome.data : undefined)));
    return answer;
  },

  /** The same of another person. The rows tell that person's relations, not the user's. */
  otherRelationshipRequest: (page: number, direct: RelationDirection, targetUserId: string) =>
    givePage(pagesOf('otherRelationshipRequest', { direct, targetUserId })(page)),

  userRelationshipAction: (toUserId: string, done?: Done) => changeFollow(toUserId, true, done, TELLS),
  delUserRelationshipAction: (toUserId: string, done?: Done) => changeFollow(toUserId, false, done, TELLS),

  requestMessageListFollowersRequest: (page: number) => givePage(pagesOf('messageListFollowersRequest')(page)),
};

const TELLS = { tellsRefusal: true };

/** Among those who follow the user, only the mutual ones are followed. */
const followsIn = (direct: RelationDirection, { rows }: Page<RelationshipRecord> = { rows: [], more: false }) =>
  direct === '1' ? rows : rows.map(row => ({ ...row, relationFlag: row.relationFlag === '2' ? '2' : '0' }) as const);
