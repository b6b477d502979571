/*
 * Loads the signed-in user's comments on issues and in the forum, one page at a time, for a paged
 * list. The two loaders differ in their request and row formatter; both pass the answer through
 * pageIn, which turns it into rows of one common shape or into a failure.
 */
import { type Outcome, type PagedList, unanswered } from '@/lib/records';
import { ask } from '@/services/client';
import type { LoadPage, Page } from '@/ui/lists/Pager';
import { VelToast } from '@/ui/overlays/Toast';

import { fromForumComment, fromIssueComment, type MyCommentItem } from './formatData';

export type LoadOwnComments = LoadPage<MyCommentItem>;

const SIZE = 10;

export const loadIssueComments: LoadOwnComments = async page =>
  pageIn(await ask('commentIssuePostsRequest', { page, size: SIZE }), fromIssueComment);

export const loadForumComments: LoadOwnComments = async page =>
  pageIn(await ask('bbsForumPostMyCommentsRequest', { page, size: SIZE }), fromForumComment);

/** An answer without data counts as a failure. */
function pageIn<T>(answer: Outcome<PagedList<T>>, format: (row: T) => MyCommentItem): Outcome<Page<MyCommentItem>> {
  if (answer.ok && answer.data) {
    const { list = [], sent = 0 } = answer.data;
    // Whether more follows depends on sent, not on the rows: a sent of 10 promises another page,
    // while 9 or a missing sent ends the list.
    return { ok: true, data: { rows: list.map(format), more: sent >= SIZE } };
  }
  // An outcome that is neither ok nor answered is passed on without this toast.
  if (answer.ok || answer.answered) VelToast.toast('数据异常');
  return answer.ok ? unanswered() : answer;
}
