/** The posts of the community, as the services show them to somebody. */
import type { LotteryTypeCode } from '@/lib/records';

import { commentsOn, seedComments } from './comments';
import { knownIssues, lotteries } from './draws';
import { favourites, follows, likes, targetOf, visits } from './marks';
import { type Person, personOfId, vipLevelOf } from './people';
import { forumOfPost } from './seeds/apart';
import { contestOf } from './seeds/contests';
import { corpusPosts } from './seeds/corpus';
import { galleryPosts } from './seeds/gallery';
import { type ForumPost, postsBetween } from './seeds/posts';
import { riddleOfId } from './seeds/riddles';

/**
 * How many issues back the forums reach when the sandbox starts. No post goes while it runs, since its likes would go
 * too.
 */
const KEPT_ISSUES = 6;
const STARTED = Date.now();

/** What people have published since the sandbox started, newest first. */
export const publishedPosts: ForumPost[] = [];

/** All posts on a lottery that are out by now, newest first. */
export function postsOf(code: LotteryTypeCode): ForumPost[] {
  const now = Date.now();
  const oldest = knownIssues(code, STARTED)[KEPT_ISSUES]!;
  const issues = knownIssues(code, now).filter(({ start }) => start >= oldest.start);
  const seeded = issues
    .slice(0, -1)
    .flatMap((issue, index) => [...postsBetween(code, issues[index + 1]!, issue)].reverse())
    .filter(({ modifyTime }) => modifyTime <= now);
  return [...publishedPosts.filter(({ gameTypeName }) => gameTypeName === code), ...seeded];
}

export const allPosts = () =>
  lotteries.flatMap(({ gameTypeCode }) => postsOf(gameTypeCode)).sort((a, b) => b.modifyTime - a.modifyTime);

const seedCommentsOn = ({ id, modifyTime, counts }: ForumPost) =>
  seedComments(targetOf('p', id), modifyTime, counts.threadCount);
allPosts().forEach(seedCommentsOn);

const apart = new Map<string, ForumPost[] | undefined>();

/** The posts of a forum that stands apart from the topics above. They are made when somebody first asks for them. */
export function postsApart(forumId: string) {
  if (!apart.has(forumId)) {
    const posts = corpusPosts(forumId) ?? galleryPosts(forumId);
    posts?.forEach(seedCommentsOn);
    apart.set(forumId, posts);
  }
  return apart.get(forumId);
}

/** Finds posts in all forums. Ids that no post has are left out. */
export function postsOfIds(ids: string[]) {
  const topics = new Map(allPosts().map(post => [post.id, post]));
  return ids.flatMap(id => topics.get(id) ?? postsApart(forumOfPost(id))?.find(post => post.id === id) ?? []);
}

export const postOfId = (id: string) => postsOfIds([id])[0] ?? riddleOfId(id);

export function countsOf({ id, postType, counts }: ForumPost) {
  const target = targetOf(postType, id);
  // Whoever has liked or kept a post has read it, too.
  const readers = new Set([visits, likes, favourites].flatMap(marks => marks.by(target)));
  return {
    likeCount: counts.likeCount + likes.count(target),
    threadCount: commentsOn(target).length,
    favoriteCount: counts.favoriteCount + favourites.count(target),
    readCount: counts.readCount + readers.size,
  };
}

/** A post as the topic lists show it to somebody. */
export function topicRow(post: ForumPost, caller?: Person) {
  const { counts, ...record } = post;
  const author = personOfId(post.postUserId)!;
  const { threadCount, ...others } = countsOf(post);
  return {
    ...record,
    ...others,
    threadCount,
    replyCount: threadCount,
    nickname: author.nickname,
    avatar: author.avatar,
    vipLevel: vipLevelOf(author),
    isFollow: follows.has(caller?.userId, post.postUserId) ? 'y' : 'n',
  };
}

/** The same post when it is opened. */
export function postDetail(post: ForumPost, caller?: Person) {
  const { id, ...row } = topicRow(post, caller);
  return {
    ...row,
    postId: id,
    postTime: post.modifyTime,
    postGametypeRef: post.gameType,
    issueDTO: { issue: post.postIssue },
    isLike: likes.has(caller?.userId, targetOf('p', id)) ? 'y' : 'n',
    isCollect: favourites.has(caller?.userId, targetOf('p', id)) ? 'y' : 'n',
    ...(post.predictFlag === 'y' && { postPredictions: contestOf(post) }),
  };
}
