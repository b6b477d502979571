/**
 * Who has written what under which post, newspaper or other thing, and who has answered whom. Whatever can be commented
 * is named as in `marks`: `commentsOn(targetOf('p', postId))`.
 */
import { likes, targetOf } from './marks';
import { type Person, personOfId } from './people';
import { type Comment, conversation } from './seeds/comments';

export type { Comment };

const STARTED = Date.now();

/** By the target that they stand under, newest first. */
const comments = new Map<string, Comment[]>();

/** Makes up what people have said about a target since it was published, unless there are comments on it already. */
export function seedComments(target: string, since: number, count: number) {
  if (!comments.has(target)) comments.set(target, conversation(target, since, STARTED, count).reverse());
}

/** All lists of comments are newest first, and hold answers too. */
export const allComments = () => [...comments.values()].flat().sort((a, b) => b.time - a.time);
export const commentsOn = (target: string) => comments.get(target) ?? [];
export const commentsBy = (userId: string) => allComments().filter(comment => comment.userId === userId);

export const commentOfId = (id: string) => allComments().find(comment => comment.id === id);
/** The comments that answer no other one. */
export const threadsOn = (target: string) => commentsOn(target).filter(({ path }) => path.length === 1);
/** All answers in the thread that a comment began. */
export const answersIn = ({ id, target }: Comment) =>
  commentsOn(target).filter(({ path }) => path.length > 1 && path[0] === id);
/** The comment that another one answers. */
export const answeredBy = ({ path, target }: Comment) => commentsOn(target).find(({ id }) => id === path.at(-2));

/** The fields that all services give a comment. */
export function commentFields({ id, userId, time, text, pictures }: Comment) {
  const { nickname, avatar } = personOfId(userId)!;
  return {
    postId: id,
    postUserId: userId,
    nickname,
    avatar,
    postTime: time,
    postContent: text,
    attachments: pictures.map(url => ({ url, fileType: 'p' })),
  };
}

export function writeComment(
  user: Person,
  target: string,
  { text, pictures = [], answered }: { text: string; pictures?: string[]; answered?: Comment },
): Comment {
  const id = `c-${allComments().length + 1}`;
  const path = [...(answered?.path ?? []), id];
  const comment = { id, target, userId: user.userId, text, pictures, time: Date.now(), path, likeCount: 0 };
  comments.set(target, [comment, ...commentsOn(target)]);
  return comment;
}

/** Comments on posts are liked under one flag, all others under another. */
const likeTarget = ({ id, target }: Comment) => targetOf(target.startsWith('p:') ? 'c' : 'u', id);
export const likesOfComment = (comment: Comment) => comment.likeCount + likes.count(likeTarget(comment));
export const likesComment = (user: Person | undefined, comment: Comment) =>
  likes.has(user?.userId, likeTarget(comment));
