/** Turns what the room socket and the rooms' history send into messages. */
import { MESSAGE_TYPES, SERVER_CODES } from './constants/rooms';
import { getBallNumberData } from './numbers';
import { number, text } from './read';
import { type ChatCreationMsg, type ChatLotteryMsg, type ChatMessage, messageContent } from './records';
import { drawTime } from './times';

type Loose = Record<string, unknown>;

const isRecord = (value: unknown): value is Loose => !!value && typeof value === 'object' && !Array.isArray(value);

/** Parses a text with a JSON record or list; any other value stays. */
function parsed(value: unknown): unknown {
  if (typeof value !== 'string' || !/^\s*[[{]/.test(value)) return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

const mapValues = (fields: Loose, change: (value: unknown, name: string) => unknown): Loose =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, change(value, name)]));

/** Normal messages aren't nested deeper. One that somebody has nested on purpose would crash the app. */
const DEEPEST = 20;

/** Parses JSON texts inside of JSON. What is nested too deep is left out. */
export function deepParseJSON(value: unknown, depth = 0): unknown {
  if (depth > DEEPEST) return undefined;
  const opened = parsed(value);
  const open = (inner: unknown) => deepParseJSON(inner, depth + 1);
  if (opened !== value) return open(opened);
  if (Array.isArray(value)) return value.map(open);
  return isRecord(value) ? mapValues(value, open) : value;
}

/** The kind of a message as a number. One that can't be read counts as a text. */
export function parseHistoryMessageType(value: unknown): number {
  const kind = typeof value === 'string' ? parseInt(value, 10) : value;
  return typeof kind === 'number' && !Number.isNaN(kind) ? kind : MESSAGE_TYPES.TEXT;
}

export const parseReplyMessageType = parseHistoryMessageType;

const isText = (kind: unknown) => parseHistoryMessageType(kind) === MESSAGE_TYPES.TEXT;

/** Decodes a frame or a row of the history. What people have typed stays a text, even if it looks like JSON. */
export function decodeMessage(value: unknown): Loose | undefined {
  const outer = parsed(value);
  if (!isRecord(outer)) return undefined;
  let body = outer.body;
  while (parsed(body) !== body) body = parsed(body);
  const fields = isRecord(body) ? body : undefined;
  const answered = outer.replyType ?? fields?.replyType;

  const open = (record: Loose, kind: unknown) =>
    mapValues(record, (field, name) => {
      const isWritten = (name === 'msg' && isText(kind)) || (name === 'replyMsg' && isText(answered));
      return isWritten ? field : deepParseJSON(field);
    });
  const { body: _body, ...rest } = outer;
  return { ...open(rest, rest.type), ...(fields && { body: open(fields, fields.type ?? rest.type) }) };
}

/** The first of the values that is an id. */
const idOf = (...values: unknown[]) => values.map(text).find(id => !!id);

const withoutGaps = <T extends object>(fields: T) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as T;

/** The content and the sender of a message, with checked fields. */
const bodyOf = (body: Loose, type: unknown, msg: unknown) => {
  const kind = parseHistoryMessageType(type);
  const read = messageContent[kind];
  return { ...body, nickname: text(body.nickname), type: kind, msg: read ? read(msg) : msg };
};

/** A decoded frame of the socket as a message. */
export function normalizeRoomFrame(frame: Loose): ChatMessage {
  const body = isRecord(frame.body) ? frame.body : undefined;
  const isFlat = !body && idOf(frame.userId) && (frame.type ?? frame.msg) !== undefined;
  const content = isFlat
    ? bodyOf({ userId: idOf(frame.userId) }, frame.type, frame.msg)
    : body && bodyOf({ ...body, userId: idOf(body.userId) }, body.type, body.msg);
  return withoutGaps({
    ...frame,
    code: number(frame.code) ?? (isFlat ? SERVER_CODES.USER_MESSAGE : NaN),
    body: content && withoutGaps(content),
    createTime: number(frame.createTime),
    msgId: idOf(frame.msgId, frame.sid, body?.sid),
    replyMsgId: idOf(frame.replyMsgId),
    atUserIds: frame.atUserIds ?? frame.atUserId ?? body?.atUserIds ?? body?.atUserId,
  }) as ChatMessage;
}

/** A row of the history as a message; undefined without a sender. */
export function adaptHistoryRowToMessage(value: unknown): ChatMessage | undefined {
  const row = decodeMessage(value);
  const rowBody = row && (isRecord(row.body) ? row.body : undefined);
  if (!row || (!rowBody && !idOf(row.userId))) return undefined;
  const content = idOf(row.msgId) ? row.msg : (row.msg ?? row.content ?? row.text);
  const writer = { ...rowBody, userId: idOf(rowBody?.userId, row.userId) };
  const body = bodyOf(writer, rowBody?.type ?? row.type, rowBody ? rowBody.msg : (content ?? ''));
  return withoutGaps({
    code: typeof row.code === 'number' ? row.code : SERVER_CODES.USER_MESSAGE,
    body: withoutGaps(body),
    msgId: idOf(row.msgId),
    createTime: number(row.createTime),
    replyMsgId: idOf(row.replyMsgId),
    replyMsg: row.replyMsg ?? undefined,
    replyType: row.replyType ?? undefined,
    atUserIds: row.atUserIds ?? row.atUserId ?? rowBody?.atUserIds ?? rowBody?.atUserId ?? undefined,
  });
}

const { TEXT, IMAGE, PICTURE, LOTTERY, CREATION } = MESSAGE_TYPES;
const SHOWN_KINDS = [TEXT, IMAGE, PICTURE, LOTTERY, CREATION];
const NOTICES = [SERVER_CODES.USER_ENTER_ROOM, SERVER_CODES.USER_INVITE_CHAT_ROOM];

export const isNotice = ({ code }: ChatMessage) => NOTICES.includes(code);

/** What kind of message it is. */
export const kindOf = ({ body }: ChatMessage) => parseHistoryMessageType(body?.type);

/** Whether the rooms show a message. One that holds nothing they can read is left out. */
export const isRenderableHistoryMessage = (message: ChatMessage) =>
  !!message.body &&
  (isNotice(message) ||
    (message.code === SERVER_CODES.USER_MESSAGE &&
      SHOWN_KINDS.includes(kindOf(message)) &&
      message.body.msg !== undefined));

/** Adds what the app itself knows of a shared draw, and how a shared post is opened. */
export function enrichLotteryAndCreationInMessage(message: ChatMessage): ChatMessage {
  const { body } = message;
  if (!body || !isRecord(body.msg)) return message;
  const withContent = (added: object) => ({
    ...message,
    body: { ...body, msg: { ...(body.msg as object), ...added } },
  });

  if (kindOf(message) === LOTTERY) {
    const { openNo = [], openTime } = body.msg as ChatLotteryMsg;
    const time = drawTime(openTime);
    return withContent(getBallNumberData(openNo, Number.isNaN(time) ? undefined : time));
  }
  if (kindOf(message) === CREATION) {
    const { attachments = [], postId, id, img } = body.msg as ChatCreationMsg;
    const [first] = attachments;
    return withContent({
      id: idOf(first?.forumPostId, postId, id),
      userId: body.userId,
      img: first?.url ?? img,
    });
  }
  return message;
}

export const resolveMessageId = ({ msgId, body }: ChatMessage) => idOf(msgId, body?.sid);

/** Identifies a message by its id, or else by its sender, time and content. Undefined if those are missing too. */
export function messageKey(message: ChatMessage) {
  const { code, createTime, body } = message;
  const key = createTime && JSON.stringify([code, createTime, body?.userId, body?.nickname, body?.msg]);
  return resolveMessageId(message) ?? (key || undefined);
}

/** Whether two notices tell the same of the same person. */
export const isSameNotice = (one: ChatMessage, other: ChatMessage) =>
  isNotice(one) && one.code === other.code && personIn(one) === personIn(other);

/** The person of a notice. Invitations only contain the name. */
const personIn = ({ code, body }: ChatMessage) =>
  code === SERVER_CODES.USER_INVITE_CHAT_ROOM ? body?.nickname : body?.userId;

/** The id of what a message answers. */
export const getReplyMsgId = ({ replyMsgId, body }: ChatMessage) => idOf(replyMsgId, body?.replyMsgId);

/** Shows in place of an answered message whose content isn't known. */
export const EARLIER_MESSAGE = '稍早的讯息...';

/** A message in one line. */
export function buildReplyPreviewText({ body }: Pick<ChatMessage, 'body'>): string {
  const content = isRecord(body?.msg) ? body.msg : {};
  const named = (name: string) => text(content[name]) ?? '';
  switch (parseHistoryMessageType(body?.type)) {
    case TEXT:
      return (text(body?.msg) ?? '').trim();
    case IMAGE:
      return '图片...';
    case PICTURE:
      return `图纸...${named('seriesName')}`;
    case LOTTERY:
      return `第${named('issue')}期开奖结果`;
    case CREATION:
      return `创作...${named('title')}`;
    default:
      return '';
  }
}

/** The same for the answered message, from the copy that came with the answer. */
export function getReplyPreviewFromApiFields({ replyMsg, replyType, body }: ChatMessage) {
  const msg = replyMsg ?? body?.replyMsg;
  if (msg === undefined || msg === null) return undefined;
  const type = parseReplyMessageType(replyType ?? body?.replyType);
  return buildReplyPreviewText({ body: { type, msg: type === TEXT ? msg : parsed(msg) } }) || undefined;
}

// Kept for later: nothing in the app uses what follows yet.

/** Whether a text is a record or a list in JSON. */
export const isJsonString = (text: string) => typeof parsed(text) === 'object';
