/*
 * Loads messages about new followers and keeps those whose sender still follows the user. Each
 * loader remembers the ids of its earlier pages, so one loader must serve all pages of a list. A
 * page hands every current follower to `learn`, but returns only its own messages.
 */
import type { BatchUserInfo, MessageRecord, RelationBatchEntry } from '@/lib/records';
import { FollowFansStore, MarkStore, peopleOf } from '@/stores';
import type { LoadPage } from '@/ui/lists/Pager';

export type People = ReadonlyMap<string, BatchUserInfo>;

export const followerOf = ({ msgObj }: MessageRecord) => msgObj?.followerUserId ?? '';

/**
 * The messages about new followers, without those who have unfollowed since. With each page all known followers are
 * checked again.
 */
export function followerPages(learn: (followers: People) => void): LoadPage<MessageRecord> {
  let known: string[] = [];
  return async page => {
    const outcome = await FollowFansStore.requestMessageListFollowersRequest(page);
    if (!outcome.ok) return outcome;
    const { rows = [], more = false } = outcome.data ?? {};
    // Ids known before come first and each stands once: 1, 2, 3 and then 3, 4 give 1, 2, 3, 4.
    const ids = [...new Set([...known, ...rows.map(followerOf).filter(Boolean)])];
    if (!ids.length) return { ok: true, data: { rows: [], more } };

    const answer = peopleOf(ids);
    // The store gets the pending answer, so a single lookup serves both the follow marks and the
    // filter below.
    await MarkStore.learnFollows(
      answer.then(found => [...((found.ok && found.data) || new Map()).values()].map(followOf)),
    );
    const found = await answer;
    if (!found.ok) return found;
    // Set only after a successful lookup, so a failed page adds no ids.
    known = ids;
    const followers = new Map([...(found.data ?? [])].filter(([, person]) => followsUser(person)));
    learn(followers);
    return { ok: true, data: { rows: rows.filter(message => followers.has(followerOf(message))), more } };
  };
}

/**
 * '2' and '3' pass here, while followOf takes '1' and '3' as followed by the user; '3' is thus
 * mutual.
 */
const followsUser = ({ relationship }: BatchUserInfo) => relationship !== '0' && relationship !== '1';

const followOf = ({ userId, relationship }: BatchUserInfo): RelationBatchEntry => ({
  targetUserId: userId,
  relationFlag: relationship === '1' || relationship === '3' ? '1' : '0',
});
