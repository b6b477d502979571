import { line, list, number, paged, type Reader, record, text, textOrNumber } from '../read';
import type { LotteryTypeCode } from './draws';
import type { PagedList, YesNoFlag } from './reply';

/** A picture ("p") or a video ("v") of a post or comment; the address is a stored path. */
export type AttachmentRecord = {
  url: string;
  fileType: string;
  attachmentId?: string;
  /** The post that it belongs to. */
  forumPostId?: string;
};

export const attachment = record<AttachmentRecord>({
  url: text,
  fileType: text,
  attachmentId: text,
  forumPostId: text,
});

/** A picture between picking and upload. One that the host has already holds its path there, and nothing else. */
export type PickedPhoto = { uri: string; type: string; fileName: string; imgPath?: string };

/** What a row of the topic lists is: a forum post, or a graphic solution. */
export type ForumTopicType = 'p' | 'g';

/** Counts arrive as numbers or as texts. */
export type Count = number | string;

/** A post, as every forum list and detail gets it. Lists call its id `id`, details call it `postId`. */
export type ForumPostRecord = {
  postId?: string;
  id?: string;
  postType?: ForumTopicType;
  /** "userPublic", "myForum", "recommend", or the id of a forum. */
  forumId?: string;
  bbsId?: string;

  postUserId?: string;
  nickname?: string;
  avatar?: string;
  vipLevel?: Count;
  /** Whether the signed-in user follows the author. */
  isFollow?: YesNoFlag;

  /** Plain or HTML; `postTitle` stands in for an empty one. */
  title?: string;
  postTitle?: string;
  /** HTML. */
  postContent?: string;
  /** What some lists say in place of a title. */
  content?: string;
  attachments?: AttachmentRecord[];
  img?: { url: string }[] | string[];
  hasAttachment?: YesNoFlag;

  gameTypeName?: LotteryTypeCode;
  /** The lottery's code; in some rows its number. */
  gameTypeCode?: string;
  gameType?: Count;
  postGametypeRef?: Count;
  postYear?: number;
  postIssue?: string;
  shortIssue?: string;
  issue?: string;
  issueDTO?: { issue?: string };

  /** The post takes part in a contest. */
  predictFlag?: YesNoFlag;
  isTop?: YesNoFlag;
  isSelected?: YesNoFlag;
  isHot?: YesNoFlag;
  isRecommended?: YesNoFlag;
  isBloom?: YesNoFlag;
  isLike?: YesNoFlag;
  isCollect?: YesNoFlag;

  likeCount?: Count;
  /** Comments; the post card shows `replyCount`, where a row has it. */
  threadCount?: Count;
  replyCount?: Count;
  favoriteCount?: Count;
  readCount?: Count;

  /** Cards show it as it is: lists put the formatted time of `modifyTime` in it. */
  postTime?: Count;
  modifyTime?: Count;

  /** What the lists of a user's own marks say besides. */
  coverImg?: string;
  userHeadImg?: string;
  createTime?: Count;
  postCreateTime?: Count;

  postPredictions?: PostPredictions;
};

export const forumPost = record<ForumPostRecord>({
  postId: text,
  id: text,
  forumId: text,
  bbsId: text,
  postUserId: text,
  nickname: text,
  avatar: text,
  title: line,
  postTitle: line,
  postContent: text,
  content: text,
  attachments: list(attachment),
  gameTypeName: text,
  gameTypeCode: text,
  gameType: textOrNumber,
  postGametypeRef: textOrNumber,
  vipLevel: textOrNumber,
  postYear: number,
  postIssue: text,
  shortIssue: text,
  issue: text,
  likeCount: textOrNumber,
  threadCount: textOrNumber,
  replyCount: textOrNumber,
  favoriteCount: textOrNumber,
  readCount: textOrNumber,
  postTime: textOrNumber,
  modifyTime: textOrNumber,
  coverImg: text,
  userHeadImg: text,
  createTime: textOrNumber,
  postCreateTime: textOrNumber,
  issueDTO: record({ issue: text }),
  postPredictions: value => postPredictions(value),
});

/** What a contest post predicts, and what came of it. */
export type PostPredictions = {
  name?: string;
  predictionDTOList?: {
    name?: string;
    predict?: string[];
    /** One character for each picked value, "1" for a hit. */
    hitDetail?: string;
  }[];
  /** "i" until the draw. */
  isHit?: 'i' | YesNoFlag;
  nextOpenTime?: string;
  point?: number;
  /** "star" for stars, anything else for points. */
  pointType?: string;
};

const postPredictions = record<PostPredictions>({
  name: text,
  predictionDTOList: list(record({ name: text, predict: list(text), hitDetail: text })),
  nextOpenTime: text,
  point: number,
});

/** The latest counts of one post. */
export type PostCounts = Pick<ForumPostRecord, 'likeCount' | 'threadCount' | 'favoriteCount' | 'readCount'>;

export const topicCounts = record<PostCounts & { id: string }>({ id: text }, 'id');

/** One page of the topic search; `scrollId` names the place at which the next one goes on. */
export const topicSearch: Reader<PagedList<ForumPostRecord> & { scrollId?: string }> = paged(forumPost);

/** A forum of the corpus, which keeps what was written in a year. */
export type CorpusForumRecord = { forumId?: string; forumName?: string };

export const corpusForum = record<CorpusForumRecord>({ forumId: text, forumName: text });

/** A series of the gallery of people. */
export type GallerySeriesItem = { seriesCode: string; seriesName: string };

export const galleryForum = record<{ forumId: string; forumName?: string }>(
  { forumId: text, forumName: text },
  'forumId',
);

/** A comment, or an answer to one, wherever it stands. */
export type ForumCommentRecord = {
  postId: string;
  postUserId?: string;
  avatar?: string;
  nickname?: string;
  postTime?: Count;
  /** Plain text. */
  postContent?: string;
  /** Only the first one shows. */
  attachments?: AttachmentRecord[];
  isLike?: YesNoFlag;
  likeCount?: Count;

  /** How many answers a comment has. */
  threadCount?: Count;
  /** Those of them that are here. */
  childrenReplies?: ForumCommentRecord[];

  /** The ids from the comment that began the thread down to this answer: a list, or a text like "[1,2]". */
  postIdPath?: unknown;
  /** Whom an answer to an answer answers; some services call it by the second name. */
  nickname1?: string;
  toNickname?: string;
};

export const forumComment: Reader<ForumCommentRecord> = record<ForumCommentRecord>(
  {
    postId: text,
    postUserId: text,
    avatar: text,
    nickname: text,
    postTime: textOrNumber,
    postContent: text,
    attachments: list(attachment),
    likeCount: textOrNumber,
    threadCount: textOrNumber,
    childrenReplies: list(value => forumComment(value)),
    nickname1: text,
    toNickname: text,
  },
  'postId',
);

/** The site's special forums, in groups. */
export const forumGroups = record<{ data?: { forumList?: { forumId: string }[] }[] }>({
  data: list(record({ forumList: list(record({ forumId: text }, 'forumId')) })),
});
