/** What people say under posts. */
import { business, forMembers, ok, pageOf, refuse } from '../calls';
import {
  answeredBy,
  answersIn,
  type Comment,
  commentFields,
  commentOfId,
  commentsOn,
  likesComment,
  likesOfComment,
  threadsOn,
  writeComment,
} from '../comments';
import { targetOf } from '../marks';
import { type Person, personOfId } from '../people';
import { postOfId } from '../posts';

/** Threads with at most so many answers are sent whole, together with their first comment. */
const MOST_WHOLE = 2;

/** A comment as somebody sees it. */
function commentRow(comment: Comment, caller?: Person): object {
  const answered = answeredBy(comment);
  // The name is undefined if the author of the answered comment can't be found; the row is still
  // sent.
  const nickname1 = answered && personOfId(answered.userId)?.nickname;
  return {
    ...commentFields(comment),
    isLike: likesComment(caller, comment) ? 'y' : 'n',
    likeCount: likesOfComment(comment),
    ...(answered && { postIdPath: comment.path, nickname1, toNickname: nickname1 }),
  };
}

function threadRow(comment: Comment, caller?: Person) {
  // The count covers all answers even when none are sent along: three answers give a `threadCount`
  // of 3 and an empty `childrenReplies`, and the app can get them from `getReplyComment`.
  const answers = answersIn(comment);
  return {
    ...commentRow(comment, caller),
    threadCount: answers.length,
    childrenReplies: answers.length <= MOST_WHOLE ? answers.map(answer => commentRow(answer, caller)) : [],
  };
}

type Page = { postId: string; page?: number; size?: number };

business('/biz/bbsForumPost/getPrimaryComment', (wanted: Page, caller) =>
  pageOf(threadsOn(targetOf('p', wanted.postId)), wanted, comment => threadRow(comment, caller)),
);

// Here `postId` names a comment, not a post. An unknown one gives an empty page instead of a
// refusal.
business('/biz/bbsForumPost/getReplyComment', (wanted: Page, caller) => {
  const comment = commentOfId(wanted.postId);
  return pageOf(comment ? answersIn(comment) : [], wanted, answer => commentRow(answer, caller));
});

type Reply = { postRef: string; threadPostId: string; postContent?: string; attachments?: { url: string }[] };

/** `threadPostId` is the comment that is answered, or the post itself. */
forMembers('/biz/bbsForumPost/replyPost', (reply: Reply, user) => {
  const { postRef, threadPostId, postContent = '', attachments = [] } = reply;
  const target = targetOf('p', postRef);
  // Only comments on this post are searched, so the id of a comment under another post counts as
  // not found.
  const answered = commentsOn(target).find(({ id }) => id === threadPostId);
  // The post must exist, and the answer must go to one of its comments or to the post itself. In
  // the latter case `answered` stays undefined.
  if (!postOfId(postRef) || (!answered && threadPostId !== postRef)) return refuse('10401', '内容已被删除');
  // Blank text is accepted only with an attachment. Trimming serves this test alone; the text is
  // passed on as written.
  if (!postContent.trim() && !attachments.length) return refuse('10402', '请输入评论内容');
  writeComment(user, target, { text: postContent, pictures: attachments.map(({ url }) => url), answered });
  return ok();
});
