import type { ForumPostRecord } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { request, requestWoithParamStr } from '@/services/client';
import type { Page } from '@/ui/lists/Pager';
import { VelToast } from '@/ui/overlays/Toast';

const PAGE_SIZE = 20;

/** The latest posts and graphic solutions on a lottery, the same for everybody. */
export const latestTopics = (gameType: number) => requestWoithParamStr('kvAllTopic', String(gameType));

/**
 * The pages of a lottery's topics. The first is the list of the latest, which a caller may have at hand already; what is
 * older comes from the search, where each page names the place at which the next begins.
 */
export function topicPages(gameType: number, atHand?: ForumPostRecord[]) {
  let known = atHand;
  let scrollId: string | undefined;

  const first = async (): Promise<Page<ForumPostRecord>> => {
    const reply = known ? { data: known } : await told('网络请求失败，请稍后重试', latestTopics(gameType));
    known = scrollId = undefined;
    if (reply && !Array.isArray(reply.data)) VelToast.toast('数据异常');
    return Array.isArray(reply?.data) ? { rows: withTimes(reply.data), more: true } : null;
  };

  const older = async (): Promise<Page<ForumPostRecord>> => {
    const search = request('searchTopicQueryRequest', { gameType, scrollId });
    const { list = [], scrollId: next } = (await told('加载失败，请重试', search))?.data ?? {};
    scrollId = next ?? scrollId;
    return { rows: withTimes(list), more: list.length >= PAGE_SIZE };
  };

  return (page: number) => (page === 1 ? first() : older());
}

const withTimes = (posts: ForumPostRecord[]) =>
  posts.map(post => ({ ...post, postTime: formatTimestamp(Number(post.modifyTime)) }));

/** The answer; a call that fails is told to the user. */
const told = <T>(text: string, call: Promise<T>) =>
  call.catch((): undefined => {
    VelToast.toast(text);
  });
