import type { ForumPostRecord, IssueSummaryRecord, RequestCallback } from '@/lib/records';
import { givePage } from '@/stores';
import { pagesOf } from '@/ui/lists/pagesOf';

type Issues = RequestCallback<IssueSummaryRecord[]>;
type Posts = RequestCallback<ForumPostRecord[]>;

/** What the user keeps and likes, and for guests what they have read, a page at a time. It keeps nothing. */
export const MineStore = {
  requestMYFavoriteIssuesWithCallBack: (page: number, size: number, done?: Issues) =>
    givePage(pagesOf('myFavoriteIssuesRequest', {}, size)(page), done),

  requestMYCollectPostListWithCallBack: (page: number, size: number, forumId = '', done?: Posts) =>
    givePage(pagesOf('myCollectRequest', { forumId }, size)(page), done),

  myLikeIssuesRequestWithCallback: (page: number, size: number, done?: Issues) =>
    givePage(pagesOf('myLikeIssuesRequest', {}, size)(page), done),

  myLikeForumListRequestWithCallback: (page: number, size: number, forumId = '', done?: Posts) =>
    givePage(pagesOf('myLikeForumListRequest', { forumId }, size)(page), done),

  myNewspaperListRequest: (page: number, size: number, recentFlag: number, done?: Issues) =>
    givePage(pagesOf('newspaperList', { recentFlag }, size)(page), done),

  /** The only call here that never says why it was refused. */
  myReadPostRequest: (page: number, size: number, recentFlag: number, forumId = '', done?: Posts) =>
    givePage(pagesOf('myReadPostRequest', { recentFlag, forumId }, size)(page), done),
};
