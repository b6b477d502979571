import type { ForumPostRecord, FoundEntry, FoundPost, FoundRecord, FoundUser } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { localDate } from '@/lib/times';

/** A card of the result grid. */
export type SearchResultRow = FoundRecord & {
  /** "np" for a newspaper, "post" for a forum post, else as the service names it. */
  type?: string;
  /** The path of its picture. */
  img?: string;
};

const pictureOf = ({ imgPath, imagePath, attachments }: FoundRecord) =>
  [imgPath, imagePath, attachments?.[0]?.url].find(path => !isEmptyStr(path));

/** What a search for newspapers finds; one without any name can't be shown. */
export const processSearchIssueQueryResponse = (found: FoundRecord[]): SearchResultRow[] =>
  found.flatMap(paper => {
    const title = paper.newspaperName || paper.name || paper.title;
    return title ? [{ ...paper, issueId: paper.issueId || paper.id, type: 'np', img: pictureOf(paper), title }] : [];
  });

/** What the search for everything finds. */
export const normalizeSearchResults = (found: FoundEntry[]): SearchResultRow[] =>
  found.map(({ type, data, ...entry }) => {
    const { id } = entry;
    const record = { ...(data ?? entry), id };
    const { issueId, title, newspaperName, name } = record;
    const img = pictureOf(record);
    if (type === 't') return { ...record, type: 'np', issueId: issueId || id, img, title: newspaperName || name };
    if (type === 'p') return { ...record, type: 'post', img };
    return { ...record, type, img, title: title || newspaperName || name };
  });

const NOBODY = 'Unknown User';

/** Found posts as the cards of the forums show them. */
export const normalizeForumPostData = (found: FoundPost[]): ForumPostRecord[] =>
  found.map(post => {
    const id = post.id || post.postId;
    const comments = post.commentCount || post.threadCount;
    return {
      ...post,
      id,
      postId: id,
      postUserId: post.userId || post.postUserId,
      nickname: post.nickname || post.name || post.newspaperName || NOBODY,
      avatar: post.avatar || post.userAvatar,
      postTime: post.createTime || post.postTime || localDate(new Date()),
      postContent: post.content || post.postContent,
      content: post.title || post.content,
      threadCount: comments,
      replyCount: comments,
      readCount: post.viewCount || post.readCount,
      gameTypeName: String(post.gameType || post.gameTypeName || ''),
      attachments: post.attachments?.length ? post.attachments : post.images,
    };
  });

export type SearchUserRow = {
  userId?: string;
  nickname: string;
  avatar?: string;
  userMemo?: string;
  /** 0 for none. */
  vipLevel: number;
  /** Whether the service says that the user follows this person. */
  isFollowed: boolean;
};

export const normalizeUserData = (found: FoundUser[]): SearchUserRow[] =>
  found.map(person => ({
    userId: person.userId || person.id,
    nickname: person.newspaperName || person.nickname || NOBODY,
    avatar: person.avatar || person.userAvatar,
    userMemo: person.userMemo || person.bio || person.description,
    vipLevel: Number(person.vipLevel || person.userVipLevel) || 0,
    isFollowed: person.relationFlag === '1' || person.relationFlag === '2',
  }));
