import { type ForumPostRecord, type Outcome, unanswered } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { ask, askAt } from '@/services/client';
import type { LoadPage } from '@/ui/lists/Pager';

const PAGE_SIZE = 20;

/**
 * The pages of a lottery's topics. The first is the list of the latest, which a caller may have at hand already; what is
 * older comes from the search, where each page names the place at which the next begins.
 */
export function topicPages(gameType: number, atHand?: ForumPostRecord[]): LoadPage<ForumPostRecord> {
  let known = atHand;

  /** The same for everybody. */
  const latest = async (): Promise<Outcome<ForumPostRecord[]>> => {
    const outcome = await askAt('kvAllTopic', gameType);
    return outcome.ok && !outcome.data ? unanswered({ errMessage: '数据异常' }) : outcome;
  };

  return async (page, scrollId) => {
    if (page === 1) {
      const outcome = known ? { ok: true as const, data: known } : await latest();
      known = undefined;
      return outcome.ok ? { ok: true, data: { rows: withTimes(outcome.data), more: true } } : outcome;
    }
    const outcome = await ask('searchTopicQueryRequest', { gameType, scrollId });
    if (!outcome.ok) return outcome;
    const { list = [], sent = 0, scrollId: mark } = outcome.data ?? {};
    return { ok: true, data: { rows: withTimes(list), more: sent >= PAGE_SIZE, mark } };
  };
}

const withTimes = (posts: ForumPostRecord[] = []) =>
  posts.map(post => ({ ...post, postTime: formatTimestamp(Number(post.modifyTime)) }));
