/** The forums: what people and editors write about the draws. */
import { DISCOVER_FORUM } from '@/components/posts/forums';

import { business, ok, refuse, value } from '../calls';
import { knownIssues, lotteries, lotteryOfType } from '../draws';
import { allPosts, countsOf, postDetail, postOfId, postsOf, postsOfIds, topicRow } from '../posts';
import { forecast, type ForumPost } from '../seeds/posts';
import { LOTTERY_FORUM, RECOMMENDED_FORUM } from '../seeds/site';
import { solutionTopics } from '../solutions';

const FORECASTS = 12;
const TOPICS_ON_A_PAGE = 20;

const groupOf = (forumId: string) => ({ data: [{ forumList: [{ forumId }] }] });
value('/bbs/:site/lottery/detail', () => groupOf(LOTTERY_FORUM));
value('/bbs/:site/recommend/detail', () => groupOf(RECOMMENDED_FORUM));

/** The editors' forecasts for the latest issues of every lottery. */
value('/bbs/:site/forum/:forum', ({ forum }) => {
  const now = Date.now();
  if (forum !== LOTTERY_FORUM) return [];
  return lotteries.flatMap(({ gameTypeCode: code }) =>
    knownIssues(code, now)
      .slice(0, FORECASTS)
      .map((draw, index) => forecast(code, draw, index > 0)),
  );
});

/** What the forums show of a lottery, or of all: not what was written for Discover. */
const topicsOf = (gameType?: number | string) =>
  (gameType ? postsOf(lotteryOfType(gameType).gameTypeCode) : allPosts()).filter(
    ({ forumId }) => forumId !== DISCOVER_FORUM,
  );

value('/:site/post/allTopic/:gameType', ({ gameType }) => {
  const posts = topicsOf(gameType === 'all' ? '' : gameType);
  return { data: posts.slice(0, TOPICS_ON_A_PAGE).map(post => topicRow(post)) };
});

type TopicSearch = { gameType?: number | string; scrollId?: string } & Partial<Record<keyof ForumPost, string>>;

/**
 * Posts by their fields, a page at a time; the cursor names the last post of the page before. A search for nothing in
 * particular goes on where the list above ends, since the app only asks for it there. Graphic solutions come to those who
 * ask for them.
 */
business('/biz/search/topic/query', ({ gameType, scrollId, ...fields }: TopicSearch, caller) => {
  const wanted = Object.entries(fields).filter(([, text]) => text !== '') as [keyof ForumPost, string][];
  const topics = fields.postType === 'g' ? solutionTopics(gameType) : topicsOf(gameType);
  const posts = topics.filter(post => wanted.every(([name, text]) => post[name] === text));
  const first = wanted.length ? 0 : TOPICS_ON_A_PAGE;
  const start = scrollId ? posts.findIndex(({ id }) => id === scrollId) + 1 : first;
  const list = posts.slice(start, start + TOPICS_ON_A_PAGE);
  return ok({ list: list.map(post => topicRow(post, caller)), scrollId: list.at(-1)?.id ?? scrollId });
});

business('/biz/bbsForumPost/detail', ({ postId }: { postId: string }, caller) => {
  const post = postOfId(postId);
  return post ? ok(postDetail(post, caller)) : refuse('10401', '内容已被删除');
});

/** The same post without the caller's likes, since the key-value service doesn't know who asks. */
value('/:site/post/detail/:postId', ({ postId }) => {
  const post = postOfId(postId);
  return post && postDetail(post);
});

business('/biz/bbsForumPost/topicCountInfo', (wanted: { id: string }[]) => {
  const posts = postsOfIds(wanted.map(({ id }) => id));
  return ok(posts.map(post => ({ id: post.id, ...countsOf(post) })));
});

business('/biz/bbsForumPost/hasNewFind', ({ startTime, gameType }: { startTime?: string; gameType?: number }) => {
  const [newest] = postsOf(lotteryOfType(gameType).gameTypeCode);
  return ok(!!newest && newest.modifyTime > Number(startTime ?? 0));
});
