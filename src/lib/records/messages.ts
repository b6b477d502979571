import { line, list, type Reader, record, text, textOrNumber } from '../read';
import { readTime } from '../times';
import { attachment, type AttachmentRecord } from './forums';
import type { YesNoFlag } from './reply';

/** Messages of the system have the types "s" and "z", which are always listed together; "t" invites to a room. */
export type MessageType = 's' | 'z' | 't';

/** What a message is about; which members there are depends on its list. */
type MessageObject = {
  // An invitation to a room
  /** "CHAT" for a text room, anything else for a voice room. */
  type?: string;
  roomId?: string;

  // Who has liked, kept, commented or followed
  userId?: string;
  nickname?: string;
  img?: string;
  followerUserId?: string;
  /** Pictures of what was liked, or of the comment. */
  attachments?: AttachmentRecord[];

  // A comment
  /** "post" for one under a forum post; any other stands under a newspaper. */
  sourceType?: string;
  content?: string;
  isLike?: YesNoFlag;
  /** Under a post: the comment, the post that it belongs to, and the post to open. */
  forumPostId?: string;
  postRef?: string;
  originalPostId?: string;
  /** Under a newspaper: the comment and the newspaper, which some messages name differently. */
  postId?: string;
  issueId?: string;
  targetId?: string;
};

/** One message of any list. */
export type MessageRecord = {
  /** Stays as it came: the device keeps the ids of what guests have read. */
  msgId?: string | number;
  type?: string;
  title?: string;
  /** HTML. */
  content?: string;
  msgTime?: string | number;
  isRead?: boolean;
  userId?: string;
  msgObj?: MessageObject;
};

export const message = record<MessageRecord>({
  msgId: textOrNumber,
  type: text,
  title: line,
  content: text,
  msgTime: textOrNumber,
  isRead: value => (typeof value === 'boolean' ? value : undefined),
  userId: text,
  msgObj: record<MessageObject>({
    type: text,
    roomId: text,
    userId: text,
    nickname: text,
    img: text,
    followerUserId: text,
    attachments: list(attachment),
    sourceType: text,
    content: text,
    isLike: value => text(value) as YesNoFlag | undefined,
    forumPostId: text,
    postRef: text,
    originalPostId: text,
    postId: text,
    issueId: text,
    targetId: text,
  }),
});

export type ActivityRecord = {
  activityId: string;
  activityName: string;
  imgPath: string;
  url: string;
  /** A date-time text; empty where none was told. */
  createTime: string;
};

/** An activity, which may also come in the form of a message. */
export const activity: Reader<ActivityRecord> = value => {
  const sent = record<Record<string, unknown>>({})(value);
  if (!sent) return undefined;
  const first = (...values: unknown[]) => text(values.find(Boolean)) ?? '';
  return {
    ...sent,
    activityId: first(sent.activityId, sent.id),
    activityName: first(sent.activityName, sent.title),
    imgPath: first(sent.imgPath, sent.siteLogo),
    url: first(sent.url, record<{ url?: unknown }>({})(sent.msgObj)?.url),
    createTime: first(sent.createTime, isoTime(sent.msgTime)),
  };
};

function isoTime(value: unknown) {
  const date = new Date(value ? readTime(value) : NaN);
  return Number.isNaN(date.getTime()) ? '' : date.toISOString();
}
