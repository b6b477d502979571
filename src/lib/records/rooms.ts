import { MESSAGE_TYPES, type ROOM_TYPES } from '../constants/rooms';
import { list, number, type Reader, record, text, textOrNumber } from '../read';
import type { DrawBall } from './draws';
import { forumPost, type ForumPostRecord } from './forums';
import type { NewspaperIssueItem, NewspaperSeries } from './newspapers';
import type { BatchUserInfo } from './users';

export type RoomType = keyof typeof ROOM_TYPES;

/** Who holds a microphone seat of a voice room; `openSpeak` is 0 for a closed microphone. */
export type SeatUser = {
  userId: string;
  openSpeak?: number;
  /** Who that is, once the room has looked it up. */
  userInfo?: BatchUserInfo;
};

/** A room as the services describe it. */
export type RoomInfo = {
  roomId: string;
  /** The owner. */
  userId: string;
  type?: RoomType;
  title?: string;
  note?: string;
  /** A stored path. */
  logo?: string;
  /** The ids of those who are there. */
  onlineUserList?: string[];
  userNum?: number;
  /** Nobody but the owner may write. */
  globalMute?: boolean;
  /** 1 while seats can be taken, and while empty ones show. */
  speakState?: number;
  seatState?: number;
  gameType?: number;
  gameSerialNo?: string;
  seriesName?: string;
  issueId?: string;
  backgroundImg?: string;
  customizedImg?: string;
  upUserList?: SeatUser[];
  /** The first of those who are there, once the room has looked them up. */
  first4UserInfo?: BatchUserInfo[];
  /** The newspaper that a voice room explains, once it has been loaded. */
  issueDetail?: NewspaperIssueItem;
};

export const roomInfo = record<RoomInfo>(
  {
    roomId: text,
    userId: text,
    title: text,
    note: text,
    logo: text,
    onlineUserList: list(text),
    userNum: number,
    speakState: number,
    seatState: number,
    gameType: number,
    gameSerialNo: text,
    seriesName: text,
    issueId: text,
    backgroundImg: text,
    customizedImg: text,
    upUserList: list(record<SeatUser>({ userId: text, openSpeak: number }, 'userId')),
  },
  'roomId',
);

/** A room in a list; the list adds the people who are there. */
export type RoomListItem = RoomInfo & { userInfoList?: BatchUserInfo[]; userPicList?: string[] };

/** What the owner of a voice room has chosen for it: its newspaper series, and the newspaper that it explains. */
export type RoomChoices = {
  roomId?: string;
  gameType?: number;
  gameSerialNo?: string;
  gameSerialNo_gameType?: number;
  gameSerialNo_name?: string;
  issueId?: string;
  issueId_gameType?: number;
  issueId_gameSerialNo?: string;
  issueId_name?: string;
  /** Where the choice comes from: a series, or an issue. */
  choseNewspaperData?: NewspaperIssueItem | NewspaperSeries | null;
};

/** How a room is opened: right after it was created, or in any other way. */
export type RoomRouteParams = {
  roomId: string;
  type: 'createChatRoom' | 'enterRoom';
  /** What its owner chose for a new voice room. */
  asyncStorageRoomInfoData?: RoomChoices;
};

/** The media gateway of a voice room. Its secret is for this visit only: it is neither kept nor logged. */
export type RoomJoinResult = { roomId?: string; serverUrl?: string; apiSecret?: string };

export const roomJoinResult = record<RoomJoinResult>({ roomId: text, serverUrl: text, apiSecret: text });

/** What the app sends to say something in a room. */
export type ChatSendMessage = {
  code: number;
  roomId: string;
  type: number;
  msg: string;
  userId: string;
  replyMsgId?: string | null;
  atUserIds?: string[] | null;
};

/** A newspaper that somebody shares. */
export type ChatPictureMsg = Pick<
  NewspaperIssueItem,
  'issueId' | 'likeCount' | 'imgPath' | 'newspaperName' | 'seriesName' | 'thumbnailImages'
>;

const pictureMsg = record<ChatPictureMsg & { targetId?: string }>({
  targetId: text,
  issueId: text,
  likeCount: number,
  imgPath: text,
  newspaperName: text,
  seriesName: text,
  thumbnailImages: list(record<{ imgPath: string }>({ imgPath: text }, 'imgPath')),
});

/** A draw that somebody shares. The app itself adds what people read into the numbers. */
export type ChatLotteryMsg = {
  gameType?: number;
  issue?: string;
  openNo?: (number | string)[];
  openTime?: number | string;
  openCode?: DrawBall[];
  totalParity?: string;
  totalSize?: string;
};

const lotteryMsg = record<ChatLotteryMsg>({
  gameType: number,
  issue: text,
  openNo: list(textOrNumber),
  openTime: textOrNumber,
});

/** A post that somebody shares. The app adds its id, its first picture, and who shares it. */
export type ChatCreationMsg = Omit<ForumPostRecord, 'img'> & { userId?: string; img?: string };

const creationMsg: Reader<ChatCreationMsg> = value => {
  const post = forumPost(value);
  return post && { ...post, userId: text((post as ChatCreationMsg).userId), img: text(post.img) };
};

/** The path of a picture, also when it comes in a record. */
const imageMsg: Reader<string> = value => {
  const { url, imgPath } = record<{ url?: string; imgPath?: string }>({ url: text, imgPath: text })(value) ?? {};
  return text(value) ?? (url || imgPath);
};

/**
 * The reader for each kind of message. Other people write the messages and rooms keep them, so an odd value could break
 * the app of everybody who reads there.
 */
export const messageContent: Partial<Record<number, Reader<unknown>>> = {
  [MESSAGE_TYPES.TEXT]: text,
  [MESSAGE_TYPES.IMAGE]: imageMsg,
  [MESSAGE_TYPES.PICTURE]: pictureMsg,
  // A draw that can't be read still shows as a draw.
  [MESSAGE_TYPES.LOTTERY]: value => lotteryMsg(value) ?? {},
  [MESSAGE_TYPES.CREATION]: creationMsg,
};

/** What is said or told in a room: a message, or the notice that somebody has come or was invited. */
export type ChatMessage = {
  code: number;
  body?: {
    /** Who says it. */
    userId?: string;
    /** One of `MESSAGE_TYPES`. */
    type?: number;
    /** The words, the path of a picture, or the record of what is shared. */
    msg?: unknown;
    nickname?: string;
    [field: string]: unknown;
  };
  msgId?: string;
  createTime?: number;
  /** What it answers, with a copy of that. */
  replyMsgId?: string;
  replyMsg?: unknown;
  replyType?: unknown;
  /** Whom it mentions: a list, one id, or a text of several. */
  atUserIds?: unknown;
  /** Who says it, once looked up. */
  _userInfoData?: BatchUserInfo;
};
