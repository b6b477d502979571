/** The rooms: who is in them, what was said, and what everybody there is told at once. */
import { randomUUID } from 'node:crypto';

import type { WebSocket } from 'ws';

import { CLIENT_CODES, MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants/rooms';

import { onSocket } from './server';
import { type Visitor, visitorOfToken } from './visitors';

export type Said = {
  msgId: string;
  code: number;
  createTime: number;
  body: { userId?: string; type?: number; msg?: string; nickname?: string };
  replyMsgId?: string;
  atUserIds?: string[];
  /** Nobody has typed it: the community makes conversation. */
  isMadeUp?: boolean;
};

/** What its owner can change. */
type Settings = {
  title: string;
  note: string;
  globalMute: boolean;
  seatState: 0 | 1;
  speakState: 0 | 1;
  gameType?: number;
  gameSerialNo?: string;
  seriesName?: string;
  issueId?: string;
  backgroundImg?: string;
  customizedImg?: string;
};

export type Room = Settings & {
  roomId: string;
  type: 'CHAT' | 'VOICE';
  /** The owner. */
  userId: string;
  logo: string;
  /** The ids of those who are there, in the order in which they came. */
  members: string[];
  seats: { userId: string; openSpeak: 0 | 1 }[];
  /** Oldest first. */
  messages: Said[];
  /** Until when whoever was kicked stays outside. */
  kicked: Map<string, number>;
  heatedAt: number;
};

export const rooms: Room[] = [];
export const roomOfId = (roomId?: string) => rooms.find(room => room.roomId === String(roomId));

const SEATS = 4;
const MINUTE = 60_000;

export function openRoom(room: Pick<Room, 'roomId' | 'type' | 'userId'> & Partial<Room>) {
  const opened: Room = {
    title: '',
    note: '',
    logo: '',
    globalMute: false,
    seatState: 1,
    speakState: 1,
    members: [],
    seats: [],
    messages: [],
    kicked: new Map(),
    heatedAt: 0,
    ...room,
  };
  rooms.push(opened);
  return opened;
}

/** The room that each visitor joined last: a socket names none. */
const places = new Map<string, string>();
const sockets = new Map<string, WebSocket>();

/** Those who hear what happens in a room: whoever lives in one may be visiting another. */
const listenersOf = ({ roomId, members }: Room) =>
  members.flatMap(userId => (places.get(userId) === roomId && sockets.get(userId)) || []);

export const hasListeners = (room: Room) => listenersOf(room).length > 0;

export function tell(room: Room, code: number, body: object = {}, more: object = {}) {
  const frame = JSON.stringify({ code, body: JSON.stringify(body), ...more });
  for (const socket of listenersOf(room)) socket.send(frame);
}

export function enter(room: Room, userId: string) {
  const earlier = roomOfId(places.get(userId));
  if (earlier && earlier !== room) leave(earlier, userId);
  places.set(userId, room.roomId);
  if (!room.members.includes(userId)) {
    tell(room, SERVER_CODES.USER_ENTER_ROOM, { userId });
    room.members.push(userId);
  }
  // Whoever opens a voice room is about to speak, also after having been away.
  if (room.type === 'VOICE' && userId === room.userId) sitDown(room, userId);
  leaveUnlessHeard(userId);
}

export function leave(room: Room, userId: string) {
  if (!room.members.includes(userId)) return;
  standUp(room, userId);
  room.members = room.members.filter(member => member !== userId);
  tell(room, SERVER_CODES.USER_LEAVE_ROOM, { userId });
}

/** Whoever opens no socket, or loses it for good, is not there. */
const PATIENCE = 10_000;

function leaveUnlessHeard(userId: string) {
  const check = () => {
    const room = roomOfId(places.get(userId));
    if (room && !sockets.has(userId)) leave(room, userId);
  };
  setTimeout(check, PATIENCE);
}

export function kick(room: Room, userId: string) {
  room.kicked.set(userId, Date.now() + 30 * MINUTE);
  tell(room, SERVER_CODES.KICK_USER, { userId });
  places.delete(userId);
  leave(room, userId);
}

export function close(room: Room) {
  tell(room, SERVER_CODES.CLOSE_ROOM, { userId: room.userId });
  rooms.splice(rooms.indexOf(room), 1);
}

export function change(room: Room, settings: Partial<Settings>) {
  const isMuteChanged = settings.globalMute !== undefined && settings.globalMute !== room.globalMute;
  Object.assign(room, settings);
  tell(room, isMuteChanged ? SERVER_CODES.CHANGE_GLOBAL_MUTE : SERVER_CODES.UPDATE_ROOM);
}

/** Gives whether there was a seat. The first one is the owner's. */
export function sitDown(room: Room, userId: string) {
  if (room.seats.some(seat => seat.userId === userId)) return true;
  const seat = { userId, openSpeak: 1 as const };
  if (userId === room.userId) room.seats.unshift(seat);
  else {
    const others = room.seats.filter(taken => taken.userId !== room.userId);
    if (!room.speakState || others.length >= SEATS - 1 || !room.members.includes(userId)) return false;
    room.seats.push(seat);
  }
  tell(room, SERVER_CODES.USER_JOIN_MIC, { userId });
  return true;
}

export function standUp(room: Room, userId: string) {
  if (!room.seats.some(seat => seat.userId === userId)) return;
  room.seats = room.seats.filter(seat => seat.userId !== userId);
  tell(room, SERVER_CODES.USER_LEAVE_MIC, { userId });
}

export function setMicrophone(room: Room, userId: string, isOpen: boolean) {
  const seat = room.seats.find(each => each.userId === userId);
  if (!seat) return false;
  seat.openSpeak = isOpen ? 1 : 0;
  tell(room, isOpen ? SERVER_CODES.USER_UNMUTE : SERVER_CODES.USER_MUTE, { userId });
  return true;
}

type Words = Pick<Said, 'replyMsgId' | 'atUserIds'> & { type?: number; msg: string };

/** Tells everybody in the room, the speaker too, unless the room is muted for them. */
export function say(room: Room, userId: string, { type = MESSAGE_TYPES.TEXT, msg, replyMsgId, atUserIds }: Words) {
  if (!room.members.includes(userId) || (room.globalMute && userId !== room.userId)) return undefined;
  const said: Said = {
    msgId: randomUUID(),
    code: SERVER_CODES.USER_MESSAGE,
    createTime: Date.now(),
    body: { userId, type, msg },
    ...(replyMsgId && { replyMsgId }),
    ...(atUserIds?.length && { atUserIds }),
  };
  room.messages.push(said);
  const { msgId, createTime, body } = said;
  tell(room, said.code, body, { msgId, createTime, ...referencesOf(room, said) });
  return said;
}

/** Whom a message mentions and what it answers, with a copy of that. */
export function referencesOf(room: Room, { replyMsgId, atUserIds }: Said) {
  const answered = replyMsgId && room.messages.find(({ msgId }) => msgId === replyMsgId);
  return {
    ...(replyMsgId && { replyMsgId }),
    ...(answered && { replyMsg: answered.body.msg, replyType: answered.body.type }),
    ...(atUserIds && { atUserIds }),
  };
}

/** ".../ws/{client id}/{token}/C_APP/ZRQ/{site}" */
onSocket('chat', (socket, path) => {
  const visitor = visitorOfToken(decodeURIComponent(path.split('/')[3] ?? ''));
  if (!visitor) return socket.close(4001);
  const { userId } = visitor;
  sockets.get(userId)?.send(JSON.stringify({ code: SERVER_CODES.DUPLICATE_LOGIN, body: JSON.stringify({ userId }) }));
  sockets.set(userId, socket);
  const joined = roomOfId(places.get(userId));
  if (joined) enter(joined, userId);

  socket.on('message', data => hear(socket, visitor, String(data)));
  socket.on('close', code => {
    if (sockets.get(userId) !== socket) return;
    sockets.delete(userId);
    // A connection that breaks off is soon there again.
    if (code === 1006) leaveUnlessHeard(userId);
    else if (joined) leave(joined, userId);
  });
});

type Frame = { code: number; roomId?: string } & Words;

/** Guests only listen. */
function hear(socket: WebSocket, { userId, person }: Visitor, text: string) {
  let frame: Frame;
  try {
    frame = JSON.parse(text) as Frame;
  } catch {
    return;
  }
  if (frame.code === CLIENT_CODES.HEARTBEAT) socket.send(text);
  const room = roomOfId(frame.roomId);
  if (frame.code === CLIENT_CODES.SEND_MESSAGE && room && person) say(room, userId, frame);
}
