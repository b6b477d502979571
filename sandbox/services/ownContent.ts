/** What somebody has written, and what people keep, like, read and comment. */
import type { Context } from 'hono';

import { stripTags } from '@/lib/texts';

import { business, forMembers, pageOf } from '../calls';
import { answeredBy, type Comment, commentsBy, seedComments } from '../comments';
import { knownIssues } from '../draws';
import { solutionOfId, solutionsBy } from '../issues';
import { favourites, likes, targetOf, visitorOf, visits } from '../marks';
import { type Person, personOfId } from '../people';
import { allPosts, postOfId, postsApart, topicRow } from '../posts';
import { chance } from '../random';
import { findRiddles, type RiddleSearch } from '../riddles';
import { newspaperOf, NEWSPAPERS } from '../seeds/newspapers';
import type { ForumPost } from '../seeds/posts';
import { isRiddleForum } from '../seeds/riddles';

type Paging = { page?: number; size?: number };
type Forum = { forumId?: string };
/** An author, and a text in titles and authors' names. */
type Search = { postUserId?: string | number; postContent?: string };
type Mark = { target: string; time: number };

/** Several forums may be named in one text. */
const isIn = ({ forumId: forum }: ForumPost, { forumId }: Forum) => !forumId || forumId.split(',').includes(forum);

/**
 * Spreads the row of `topicRow` first, so the keys below win where both have one. Posts carry no
 * separate time of creation here: `postTime` and `createTime` both repeat `modifyTime`.
 */
const postRow = (post: ForumPost, caller?: Person) => ({
  ...topicRow(post, caller),
  postId: post.id,
  gameTypeCode: post.gameTypeName,
  postTime: post.modifyTime,
  createTime: post.modifyTime,
});

business(
  '/biz/bbsForumPost/list',
  ({ postUserId, postContent = '', ...wanted }: Paging & Forum & Search & RiddleSearch, caller) => {
    // Riddle forums are answered by their own search and leave before the posts are touched.
    // `wanted` no longer holds `postUserId` and `postContent`, which were taken out of the body
    // above, so the riddle search doesn't receive them.
    if (isRiddleForum(wanted.forumId)) return pageOf(findRiddles(wanted.forumId, wanted, caller), wanted);
    // `postsApart` gets the first word on a forum; where it returns null or undefined the ordinary
    // posts serve. The filter below runs over either list, so a forum, an author and a text narrow
    // the result together.
    const posts = (postsApart(wanted.forumId ?? '') ?? allPosts()).filter(
      post =>
        isIn(post, wanted) &&
        (!postUserId || post.postUserId === String(postUserId)) &&
        (post.title + personOfId(post.postUserId)?.nickname).includes(postContent),
    );
    return pageOf(posts, wanted, post => postRow(post, caller));
  },
);

/** The posts among what somebody has marked, the latest mark first. */
function markedPosts(marks: Mark[], wanted: Paging & Forum, caller?: Person) {
  // Keyed by the same text that a mark stores as its target, so a mark can be looked up as it is.
  // Marks on other kinds of things, and on posts that are gone, find no entry here.
  const posts = new Map(allPosts().map(post => [targetOf('p', post.id), post]));
  // Walks the marks and not the posts, which keeps the order of the marks. A miss becomes an empty
  // list, and `flatMap` drops it.
  const rows = marks.flatMap(({ target }) => posts.get(target) ?? []).filter(post => isIn(post, wanted));
  return pageOf(rows, wanted, post => postRow(post, caller));
}

/** The newspapers among what somebody has marked, the latest mark first. `flag` tells them from posts. */
function markedIssues(marks: Mark[], flag: string, paging: Paging) {
  const rows = marks.flatMap(({ target, time }) => {
    // A target reads "kind:id". The kind must equal `flag` exactly, so "tk:…" isn't taken for
    // "t:…".
    const [kind, issueId = ''] = target.split(':');
    const row = kind === flag && issueRow(issueId);
    // Marks of another kind and issues of unknown newspapers both end in the empty list.
    // `createTime` is the time of the mark here, not that of the issue.
    return row ? { ...row, createTime: time } : [];
  });
  return pageOf(rows, paging);
}

/**
 * Turns an issue's id back into the newspaper and the number behind it. Gives undefined when no
 * newspaper has the code, and the callers use that to leave the row out.
 */
function issueRow(issueId: string) {
  // The first group is greedy, so the split falls at the last hyphen before the closing digits:
  // "x-y-12" gives the code "x-y" and the issue "12". An id of another shape leaves `code` at its
  // default.
  const [, code = '', issue] = /^(.*)-(\d+)$/.exec(issueId) ?? [];
  const paper = newspaperOf(code);
  if (!paper) return undefined;
  const { name, lottery, gameType } = paper;
  return { issueId, newspaperName: name, imgPath: `tk/${code}/${issue}.jpg`, gameTypeCode: lottery, gameType };
}

forMembers('/biz/bbsForumPost/myCollect', (wanted: Paging & Forum, user) =>
  markedPosts(favourites.of(user.userId), wanted, user),
);
forMembers('/biz/bbsForumPost/myLike', (wanted: Paging & Forum, user) =>
  markedPosts(likes.of(user.userId), wanted, user),
);
forMembers('/biz/favorite/myFavoriteIssues', (paging: Paging, user) =>
  markedIssues(favourites.of(user.userId), 't', paging),
);
forMembers('/biz/like/myLikeIssues', (paging: Paging, user) => markedIssues(likes.of(user.userId), 't', paging));

/**
 * Visits are kept under the key that `visitorOf` makes from the caller or the request. The two
 * routes below therefore use `business` and accept a missing caller, unlike favourites and likes,
 * which need a member.
 */
const visitsOf = (caller: Person | undefined, context: Context) => visits.of(visitorOf(caller, context));
business('/biz/bbsForumPost/myRead', (wanted: Paging & Forum, caller, context) =>
  markedPosts(visitsOf(caller, context), wanted, caller),
);
// Visits to newspapers are marked with "tk", whereas favourites and likes use "t". With the wrong
// flag the list would come out empty.
business('/biz/viewhistory/newspaperList', (paging: Paging, caller, context) =>
  markedIssues(visitsOf(caller, context), 'tk', paging),
);

/** Comments of a person on one kind of thing, with the id of each thing. */
const commentsOnKind = (user: Person, kind: string) =>
  commentsBy(user.userId)
    .filter(({ target }) => target.startsWith(`${kind}:`))
    .map(comment => ({ comment, id: comment.target.slice(kind.length + 1) }));

forMembers('/biz/bbsForumPost/myComments', (paging: Paging, user) => {
  // A comment whose post can't be found any more is left out before the pages are cut.
  const rows = commentsOnKind(user, 'p').flatMap(({ comment, id }) => {
    const post = postOfId(id);
    return post ? forumCommentRow(comment, post) : [];
  });
  return pageOf(rows, paging);
});

/**
 * The row shows two things beside the comment: the `mainPost…` fields describe the post at the
 * top, and the fields ending in 1 describe what was answered. That is another comment if there is
 * one, and otherwise the post itself, so both may show the same text.
 */
function forumCommentRow(comment: Comment, post: ForumPost) {
  const answered = answeredBy(comment);
  // Whoever wrote the answered comment or the post must be among the known people, since taking
  // fields from undefined throws.
  const { userId, nickname, avatar } = personOfId(answered?.userId ?? post.postUserId)!;
  return {
    postContent: comment.text,
    attachments: comment.pictures.map(url => ({ url })),
    mainPostId: post.id,
    mainPostUserId: post.postUserId,
    mainPostTime: post.modifyTime,
    mainPostContent: post.postContent,
    postContent1: answered?.text ?? post.postContent,
    postUserId1: userId,
    avatar1: avatar,
    nickname1: nickname,
    postGametypeRef: post.gameTypeName,
    postType: 'c',
  };
}

/** What the user has said about newspapers and about their graphic solutions, and the user's own solutions. */
forMembers('/biz/comment/issuePosts', (paging: Paging, user) => {
  // The id behind "t:" is that of an issue, which `issueRow` can read directly.
  const onIssues = commentsOnKind(user, 't').flatMap(({ comment, id }) => {
    const issue = issueRow(id);
    return issue ? issueCommentRow(comment, issue) : [];
  });
  // The id behind "g:" is that of a solution, so the issue has to be found through it. `postType`
  // stands after the spread to replace the "p" of the common row, and `threadPostId` leads back to
  // the solution.
  const onSolutions = commentsOnKind(user, 'g').flatMap(({ comment, id }) => {
    const issue = issueRow(solutionOfId(id)?.issue.id ?? '');
    return issue ? { ...issueCommentRow(comment, issue), postType: 'c', threadPostId: id } : [];
  });
  // The user's own solutions take the same outer shape as the comments. In particular
  // `issueDTO.createTime` must be there, because the sorting below reads it from all three kinds
  // of rows.
  const solutions = solutionsBy(user.userId).map(({ solution, issue }) => ({
    postId: solution.id,
    postType: 'a',
    postContent: stripTags(solution.text),
    issueDTO: { ...issueRow(issue.id), createTime: solution.time },
  }));
  // The three lists are joined and sorted before paging. Paging them one by one would mix up the
  // times between pages.
  const rows = [...onIssues, ...onSolutions, ...solutions];
  return pageOf(
    rows.sort((a, b) => b.issueDTO.createTime - a.issueDTO.createTime),
    paging,
  );
});

function issueCommentRow(
  comment: Comment,
  { issueId, newspaperName, gameType }: NonNullable<ReturnType<typeof issueRow>>,
) {
  const answered = answeredBy(comment);
  // Stays undefined when the comment answers no other one or when that one's author is unknown.
  // The spread below then adds nothing, and the row has no `replyPost` at all.
  const author = answered && personOfId(answered.userId);
  return {
    postId: comment.id,
    postType: 'p',
    postContent: comment.text,
    attachmentList: comment.pictures.map(attachmentUrl => ({ attachmentUrl })),
    ...(author && {
      replyPost: {
        postContent: answered.text,
        postUserId: author.userId,
        avatar: author.avatar,
        nickname: author.nickname,
      },
    }),
    issueDTO: { issueId, newspaperName, createTime: comment.time, gameType },
  };
}

/**
 * In milliseconds, like the times of the marks.
 */
const HOUR = 3_600_000;

/**
 * What the demo member and a few others have kept and liked for some time. None of it belongs to the latest issue,
 * which people open first and should find unmarked. Some lists end with a full page, some don't.
 */
for (const [userId, papers, posts] of [
  ['1001', 23, 20],
  ['1002', 10, 10],
  ['1005', 20, 3],
] as const) {
  const random = chance(`marks of ${userId}`);
  const now = Date.now();
  // Asks for twice as many newspapers as a list needs: with 23 for '1001' that is 46, of which
  // places 0 to 22 become favourites and the rest likes. The entry at index 3 must exist, so at
  // least four issues of each lottery drawn here have to be known.
  const issueIds = random
    .some(NEWSPAPERS, 2 * papers)
    .map(({ code, lottery }) => `${code}-${knownIssues(lottery, now)[3]!.issue}`);
  // Posts changed within the last 60 hours are left unmarked.
  const older = allPosts().filter(({ modifyTime }) => modifyTime < now - 60 * HOUR);
  // Places lie about five hours apart, and a later place means an older mark. Place 2 gives 2 * 5
  // + 1 = 11 hours ago, and a random part of an hour more.
  const earlier = (place: number) => now - Math.round((place * 5 + 1 + random.next()) * HOUR);
  const mark = (marks: typeof likes, ids: string[], flag: string) =>
    ids.forEach((id, place) => marks.add(userId, targetOf(flag, id), earlier(place)));

  // The first half goes to the favourites and the second to the likes. Both slices must cut at the
  // same place, or one newspaper would land in both lists.
  mark(favourites, issueIds.slice(0, papers), 't');
  mark(likes, issueIds.slice(papers), 't');
  for (const forum of ['userPublic', 'myForum']) {
    // Runs once for each of the two forums, so '1001' may end with 20 favourite posts from one and
    // 20 from the other. A forum with few older posts can yield fewer.
    const ids = random
      .some(
        older.filter(({ forumId }) => forumId === forum),
        2 * posts,
      )
      .map(({ id }) => id);
    mark(favourites, ids.slice(0, posts), 'p');
    mark(likes, ids.slice(posts), 'p');
  }
  // People talk about the newspapers that they keep.
  for (const id of issueIds.slice(0, papers)) seedComments(targetOf('t', id), now - 70 * HOUR, random.between(8, 16));
}
