/*
 * Builds the sources behind the lists of what the user keeps, likes or has read. A source's load
 * picks a MineStore request by kind and by whether there is a writer, and mapRows passes the
 * answer's rows through fromIssue or fromPost. The resulting rows carry their own way to open, so
 * the lists need not tell newspapers from posts.
 */
import { openIssue } from '@/components/newspapers/openIssue';
import type { ForumPostRecord, IssueSummaryRecord, Outcome } from '@/lib/records';
import { UserStore } from '@/stores';
import type { Page } from '@/ui/lists/Pager';
import { goHome, navigationRef, returnTo } from '@/ui/screens/navigation';

import { DISCOVER_POSTS, EXPERT_POSTS } from '../forumFilters';
import type { LotteryOf } from './LotteryPill';
import { mapRows } from './mapRows';
import { MineStore } from './MineStore';

/** 1 for what the user keeps, 2 for what the user likes; guests see there what they have read. */
export type MarkKind = 1 | 2;

/** A newspaper or post among them, as both kinds of rows show it. */
export type Marked = {
  /**
   * Empty when the record has an id under neither name.
   */
  id: string;
  /** Under which kind it is liked and kept. */
  flag: 't' | 'p';
  title: string;
  picture?: string;
  /** Of whoever wrote a post. */
  head?: string;
  /**
   * As the service sent it, a number or a finished text; the row that shows it must cope with
   * both.
   */
  time?: number | string;
  lottery: LotteryOf;
  open: () => void;
};

/**
 * The title also identifies the source among the tabs, so it must be unique.
 */
export type MarkedSource = {
  title: string;
  /** What the empty list calls its rows. */
  noun: string;
  load: (kind: MarkKind, page: number) => Promise<Outcome<Page<Marked>>>;
  /** Opens where such things are found. */
  seek: () => void;
};

/**
 * Rows per page, for every request below.
 */
const SIZE = 10;
/**
 * Sent as recentFlag, only with the requests for what a guest has read.
 */
const RECENT = 2;

const issues: MarkedSource = {
  title: '六合图库',
  noun: '图纸',
  seek: goHome,
  // Kind 1 is settled first, so the writer matters only for kind 2: with one it asks for likes,
  // without one for what was read. The writer is looked up at each call, so a login or logout
  // counts from the next page on.
  load(kind, page) {
    if (kind === 1) return mapRows(MineStore.requestMYFavoriteIssuesWithCallBack(page, SIZE), fromIssue);
    if (UserStore.writer) return mapRows(MineStore.myLikeIssuesRequestWithCallback(page, SIZE), fromIssue);
    return mapRows(MineStore.myNewspaperListRequest(page, SIZE, RECENT), fromIssue);
  },
};

/**
 * The same forumId narrows the requests and later tells fromPost how to open a row.
 */
const posts = (forumId: string, texts: Pick<MarkedSource, 'title' | 'noun' | 'seek'>): MarkedSource => ({
  ...texts,
  load(kind, page) {
    const change = (post: ForumPostRecord) => fromPost(post, forumId);
    if (kind === 1) return mapRows(MineStore.requestMYCollectPostListWithCallBack(page, SIZE, forumId), change);
    if (UserStore.writer) return mapRows(MineStore.myLikeForumListRequestWithCallback(page, SIZE, forumId), change);
    return mapRows(MineStore.myReadPostRequest(page, SIZE, RECENT, forumId), change);
  },
});

/**
 * The page's initialSubTabIndex counts in this order: 0 is 六合图库, 1 is 高手论坛, 2 is 发现.
 */
export const sources = [
  issues,
  posts(EXPERT_POSTS, {
    title: '高手论坛',
    noun: '帖子',
    // Outside a component there is no navigation hook, hence the shared ref.
    seek: () => navigationRef.navigate('ExpertForumScreen'),
  }),
  posts(DISCOVER_POSTS, { title: '发现', noun: '发现', seek: () => returnTo('MainTab', { screen: 'Discover' }) }),
] as const;

function fromIssue(issue: IssueSummaryRecord): Marked {
  // Uses || so that an empty text, too, gives way to the field's other name.
  const id = issue.issueId || issue.id || '';
  const title = issue.newspaperName || issue.title || '';
  const picture = issue.imgPath || issue.coverImg;
  return {
    id,
    flag: 't',
    title,
    picture,
    time: issue.createTime || issue.updateTime,
    lottery: issue,
    // Passes on the title and picture already worked out, not the raw fields.
    open: () => openIssue({ issueId: id, title, imgPath: picture }),
  };
}

function fromPost(post: ForumPostRecord, forumId: string): Marked {
  const { postUserId } = post;
  const id = post.postId || post.id || '';
  return {
    id,
    flag: 'p',
    title: post.title || post.postTitle || '',
    picture: post.attachments?.[0]?.url || post.coverImg,
    head: post.userHeadImg,
    time: post.createTime || post.postCreateTime,
    lottery: post,
    // The forum id goes along for DISCOVER_POSTS alone; otherwise false is spread, which adds no
    // key.
    open: () =>
      navigationRef.navigate('BBSUserPublicDetail', {
        postId: id,
        postUserId,
        ...(forumId === DISCOVER_POSTS && { forumId }),
      }),
  };
}
