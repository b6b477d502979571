import { line, list, number, paged, type Reader, record, text, textOrNumber } from '../read';
import { attachment, type AttachmentRecord, type Count, forumPost, type ForumPostRecord } from './forums';
import type { PagedList } from './reply';
import type { RelationFlag } from './users';

/** A newspaper or a post, as the searches find it. */
export type FoundRecord = {
  id?: string;
  title?: string;
  name?: string;
  likeCount?: number;
  // Newspapers
  issueId?: string;
  newspaperName?: string;
  imgPath?: string;
  seriesName?: string;
  // Posts
  postId?: string;
  postUserId?: string;
  userId?: string;
  forumId?: string;
  /** HTML. */
  postContent?: string;
  imagePath?: string;
  attachments?: AttachmentRecord[];
  nickname?: string;
  avatar?: string;
};

const fields = {
  id: text,
  title: line,
  name: line,
  likeCount: number,
  issueId: text,
  newspaperName: text,
  imgPath: text,
  seriesName: text,
  postId: text,
  postUserId: text,
  userId: text,
  forumId: text,
  postContent: text,
  imagePath: text,
  attachments: list(attachment),
  nickname: text,
  avatar: text,
};
const found = record<FoundRecord>(fields);

/** What the search for everything finds: "t" is a newspaper, "p" a post. Some entries are the record themselves. */
export type FoundEntry = FoundRecord & { type?: string; data?: FoundRecord };

/** Some searches answer the list alone, or call it something else. */
const pagedOrBare =
  <T>(entry: Reader<T>): Reader<PagedList<T>> =>
  value => {
    if (Array.isArray(value)) return paged(entry)({ list: value });
    const page = value as Record<string, unknown> | undefined;
    return paged(entry)(page && { ...page, list: page.list ?? page.items ?? page.results });
  };

export const foundEntries = pagedOrBare(record<FoundEntry>({ ...fields, type: text, data: found }));
export const foundNewspapers = pagedOrBare(found);

/** A forum post as the search for posts finds it: several fields have other names than in the forums' lists. */
export type FoundPost = ForumPostRecord & {
  userId?: string;
  name?: string;
  newspaperName?: string;
  userAvatar?: string;
  createTime?: Count;
  commentCount?: Count;
  viewCount?: Count;
  images?: AttachmentRecord[];
};

const foundPostFields = record<FoundPost>({
  userId: text,
  name: line,
  newspaperName: text,
  userAvatar: text,
  createTime: textOrNumber,
  commentCount: textOrNumber,
  viewCount: textOrNumber,
  images: list(attachment),
});
export const foundPost: Reader<FoundPost> = value => foundPostFields(forumPost(value));

/** A person as the search finds them. */
export type FoundUser = {
  userId?: string;
  id?: string;
  nickname?: string;
  newspaperName?: string;
  avatar?: string;
  userAvatar?: string;
  userMemo?: string;
  bio?: string;
  description?: string;
  vipLevel?: Count;
  userVipLevel?: Count;
  relationFlag?: RelationFlag;
};

export const foundUser = record<FoundUser>({
  userId: text,
  id: text,
  nickname: text,
  newspaperName: text,
  avatar: text,
  userAvatar: text,
  userMemo: text,
  bio: text,
  description: text,
  vipLevel: textOrNumber,
  userVipLevel: textOrNumber,
  relationFlag: value => text(value) as RelationFlag | undefined,
});
