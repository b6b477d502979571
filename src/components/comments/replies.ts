import type { ForumCommentRecord } from '@/lib/records';
import { readTime } from '@/lib/times';

/** What is tapped on a comment or on an answer to it. */
export type PostCommentAction = 'reply' | 'like' | 'expand';

/** The ids from a thread's first comment down to an answer. They come as a list, or as a text like [1,2] or ["1","2"]. */
export function parsePostIdPath(path: unknown): string[] {
  if (Array.isArray(path)) return path.map(String);
  if (typeof path !== 'string') return [];
  return path
    .trim()
    .replace(/^\[|\]$/g, '')
    .split(',')
    .map(id => id.replace(/["\s]/g, ''))
    .filter(Boolean);
}

/** Whether a comment answers another answer, and not the comment at the top. */
export const isDeeper = ({ postIdPath }: ForumCommentRecord) => parsePostIdPath(postIdPath).length > 2;

/** The id of the comment or answer that an answer is for. */
export const answeredIn = ({ postId, postIdPath }: ForumCommentRecord) =>
  parsePostIdPath(postIdPath).findLast(id => id !== postId);

const timeOf = ({ postTime }: ForumCommentRecord) => readTime(postTime) || 0;
const newestFirst = (a: ForumCommentRecord, b: ForumCommentRecord) => timeOf(b) - timeOf(a);

/**
 * The answers to a comment in the order in which they show: each with those that answer it below, newest first. A group
 * is as old as the answer that began it, if that one is here.
 */
export function groupRepliesByThread(replies: ForumCommentRecord[] = []) {
  const groups = new Map<string, ForumCommentRecord[]>();
  for (const reply of replies) {
    const [, key = reply.postId] = parsePostIdPath(reply.postIdPath);
    if (key) groups.set(key, [...(groups.get(key) ?? []), reply]);
  }
  return [...groups]
    .map(([key, members]) => [
      ...members.filter(({ postId }) => postId === key),
      ...members.filter(({ postId }) => postId !== key).sort(newestFirst),
    ])
    .sort(([a], [b]) => newestFirst(a!, b!))
    .flat();
}
