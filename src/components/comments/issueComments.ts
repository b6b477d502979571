import type { ForumCommentRecord, IssuePostRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { ask } from '@/services/client';

import type { CommentSource } from './commentSource';
import { parsePostIdPath } from './replies';

const PAGE_SIZE = 10;

/**
 * The comments on a newspaper issue, or on a graphic solution of it. Without an issue there are none, and none can be
 * sent.
 */
export function issueComments(issueId = '', solutionId?: string): CommentSource {
  const wanted = solutionId ? { issueId, imageExplainId: solutionId, postType: 'a' } : { issueId };
  const read = (posts: IssuePostRecord[] = []) => posts.map(post => commentOf(post, solutionId));
  return {
    key: `${issueId} ${solutionId ?? ''}`,
    async load(page) {
      if (isEmptyStr(issueId)) return { ok: true, data: { rows: [], more: false } };
      const outcome = await ask('newspaperIssueListTreeRequest', { ...wanted, page, size: PAGE_SIZE });
      if (!outcome.ok) return outcome;
      const { replies } = outcome.data ?? {};
      return { ok: true, data: { rows: read(nested(replies)), more: replies?.length === PAGE_SIZE } };
    },
    async loadReplies(postId, size) {
      const outcome = await ask('newspaperIssueListTreeRequest', { ...wanted, page: 1, size, postId });
      return outcome.ok ? { ok: true, data: read(outcome.data?.replies) } : outcome;
    },
    send: ({ text, attachments, answeredId = solutionId ?? '' }) =>
      ask('replyTKPostRequest', {
        issueId,
        postContent: text,
        threadPostId: answeredId,
        attachments,
        ...(solutionId && { postType: 'c' }),
      }),
    likeFlag: 'u',
    likeRef: () => issueId,
    postType: 'tk',
  };
}

/** The number of answers. When more are loaded than the service counts, the loaded ones count. */
const countOf = (size = 0, loaded: unknown[] = []) => (size > 0 ? Math.max(size, loaded.length) : 0);

/** Some answers come as rows of the list. Each is moved under the first comment of its thread, if that is loaded. */
function nested(posts: IssuePostRecord[] = []) {
  const beginningOf = (post: IssuePostRecord) =>
    [...parsePostIdPath(post.postIdPath), post.threadPostId]
      .map(id => posts.find(other => other !== post && other.postId === id))
      .find(Boolean);
  const comments = posts.filter(post => !beginningOf(post));
  const answers = posts.filter(post => comments.includes(beginningOf(post)!));
  if (!answers.length) return posts;
  return comments.map(comment => {
    const { childrenReplies: known = [], childrenSize = 0 } = comment;
    const own = answers.filter(
      answer => beginningOf(answer) === comment && !known.some(({ postId }) => postId === answer.postId),
    );
    const childrenReplies = [...known, ...own];
    return { ...comment, childrenReplies, childrenSize: Math.max(childrenSize, childrenReplies.length) };
  });
}

/** The path below a solution begins with the solution's own id. */
function commentOf({ childrenReplies, ...post }: IssuePostRecord, solutionId?: string): ForumCommentRecord {
  return {
    ...post,
    isLike: post.likeStatus,
    threadCount: countOf(post.childrenSize, childrenReplies),
    childrenReplies: childrenReplies?.map(reply => commentOf(reply, solutionId)),
    postIdPath: parsePostIdPath(post.postIdPath).filter(id => id !== solutionId),
    nickname1: post.toNickname,
  };
}
