import { type ForumPostRecord, unanswered } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { ask, askAt, type Params } from '@/services/client';
import type { LoadPage } from '@/ui/lists/Pager';

const PAGE_SIZE = 20;
const NO_DATA = '数据异常';

/**
 * The pages of a lottery's topics. The first is the list of the latest, which the caller may pass as `atHand`. Older
 * ones come from the search, where each page tells where the next one starts.
 */
export function topicPages(gameType: number, atHand?: ForumPostRecord[]): LoadPage<ForumPostRecord> {
  let known = atHand;
  return async (page, scrollId) => {
    if (page > 1) return searchTopics({ gameType, scrollId });
    const outcome = known ? ({ ok: true, data: latestPage(known) } as const) : await latestTopics(gameType);
    known = undefined;
    return outcome.ok && outcome.data ? { ok: true, data: { ...outcome.data, more: true } } : outcome;
  };
}

type TopicPage = ReturnType<LoadPage<ForumPostRecord>>;

/** The latest topics of one lottery, or of "all". They are the same for everybody. */
export async function latestTopics(gameType: number | 'all'): TopicPage {
  const outcome = await askAt('kvAllTopic', gameType);
  if (!outcome.ok) return outcome;
  if (!outcome.data) return unanswered({ errMessage: NO_DATA });
  return { ok: true, data: latestPage(outcome.data) };
}

const latestPage = (posts: ForumPostRecord[]) => ({ rows: withTimes(posts), more: posts.length >= PAGE_SIZE });

export async function searchTopics(wanted: Params): TopicPage {
  const outcome = await ask('searchTopicQueryRequest', wanted);
  if (!outcome.ok) return outcome;
  if (!outcome.data) return unanswered({ errMessage: NO_DATA });
  const { list = [], sent = 0, scrollId: mark } = outcome.data;
  return { ok: true, data: { rows: withTimes(list), more: sent >= PAGE_SIZE, mark } };
}

const withTimes = (posts: ForumPostRecord[]) =>
  posts.map(post => ({ ...post, postTime: formatTimestamp(Number(post.modifyTime)) }));
