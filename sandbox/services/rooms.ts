/** The rooms' requests. What happens in a room goes out over the sockets. */
import type { Context } from 'hono';

import type { ApiReply } from '@/lib/records';

import { chat, chatForMembers, forMembers, ok, pageOf, refuse } from '../calls';
import { silence, voicesOf } from '../gateway';
import { people, type Person, personOfId } from '../people';
import { chance } from '../random';
import * as doors from '../rooms';
import { referencesOf, type Room, roomOfId, rooms, type Said } from '../rooms';
import { speakerOf } from '../roomTalk';
import { INVITATIONS } from '../seeds/messages';
import { ROOM_NAMES } from '../seeds/talks';
import { type Visitor, visitorOfToken, welcomeGuest } from '../visitors';

const PAGE = 30;
const HALF_AN_HOUR = 30 * 60_000;
const HOUR = 2 * HALF_AN_HOUR;
const DAY = 24 * HOUR;
/**
 * Taken once when the module loads. The ages of the invitations below and the two forms of history
 * rows are measured from it.
 */
const startedAt = Date.now();

chat('/anonymous/token', () => ok(welcomeGuest()));

const closed = () => refuse('10002', '房间已关闭');
const notYours = () => refuse('10401', '只有房主可以操作');

type InRoom = { roomId: string };

/** A call that members and guests make about a room. */
function inRoom<Body extends InRoom>(
  path: string,
  handle: (room: Room, visitor: Visitor, body: Body) => ApiReply | Promise<ApiReply>,
) {
  chat<Body>(path, (body, _caller, context: Context) => {
    const token = context.req.header('token') ?? '';
    const visitor = visitorOfToken(token);
    // A token in three parts separated by dots has the form of a member's, so that caller is told
    // to sign in again. Anything else, a missing header included, counts as a guest's that has run
    // out. This comes before the room is looked up, so a stale token is reported even for a closed
    // room.
    if (!visitor)
      return token.split('.').length === 3 ? refuse('10033', '登录已过期') : refuse('10015', '游客身份已过期');
    const room = roomOfId(body.roomId);
    return room ? handle(room, visitor, body) : closed();
  });
}

/** One that only the owner makes, and sometimes others. */
const byOwner = <Body extends InRoom>(
  path: string,
  handle: (room: Room, body: Body) => void,
  isOpenTo?: (userId: string, room: Room, body: Body) => boolean,
) =>
  chatForMembers<Body>(path, (body, user) => {
    const room = roomOfId(body.roomId);
    if (!room) return closed();
    // Others than the owner get through only where the route has given `isOpenTo` and it agrees.
    // Without that function the optional call gives undefined, which refuses them.
    if (room.userId !== user.userId && !isOpenTo?.(user.userId, room, body)) return notYours();
    // The result of `handle` is dropped and the reply is a plain ok, so a handler has no way to
    // refuse from here.
    handle(room, body);
    return ok();
  });

inRoom('/voice/room/join', async (room, { userId }) => {
  // `kicked` holds the time until which somebody must stay out. An entry that lies in the past no
  // longer matters, and no entry counts as 0.
  if ((room.kicked.get(userId) ?? 0) > Date.now()) return refuse('10003', '您已被房主踢出');
  const { roomId } = room;
  // Asked for before the visitor enters, so that a failure here leaves nobody listed in a room
  // they couldn't join. For text rooms the value is false, and spreading that adds nothing to the
  // reply.
  const voices = room.type === 'VOICE' && (await voicesOf(roomId));
  doors.enter(room, userId);
  return ok({ roomId, ...voices });
});

/**
 * Names the fields that must not go out as they are: messages, kicks and the time of heating are
 * dropped, members and seats are sent under other names. Whatever else a room holds goes to the
 * client, so a new internal field has to be named here too.
 */
function recordOf({ members, seats, messages: _messages, kicked: _kicked, heatedAt: _heatedAt, ...room }: Room) {
  return { ...room, onlineUserList: members, userNum: members.length, upUserList: seats };
}

inRoom('/voice/room/query/info', room => ok(recordOf(room)));

inRoom('/voice/room/leave', (room, { userId }) => {
  doors.leave(room, userId);
  return ok();
});

// The room is closed first, and `silence` is started without waiting, so the owner's reply doesn't
// depend on how long it takes.
byOwner('/voice/room/close', room => {
  doors.close(room);
  void silence(room.roomId);
});
// The ids may arrive as numbers, so they are made texts before `kick` sees them.
byOwner('/voice/room/kick', (room, { userIds }: InRoom & { userIds: string[] }) =>
  userIds.forEach(userId => doors.kick(room, String(userId))),
);
byOwner('/voice/room/globalMute', (room, { mute }: InRoom & { mute: boolean }) =>
  doors.change(room, { globalMute: mute }),
);

type Changes = InRoom & Parameters<typeof doors.change>[1];
/**
 * The fields that a request may change. Others in the body, `userId` for one, are passed over
 * without a refusal. The test is whether the key is there, so false or null counts as a change and
 * an absent key leaves the room's value alone.
 */
const CHANGEABLE = [
  ...(['title', 'note', 'globalMute', 'seatState', 'speakState', 'gameType', 'gameSerialNo'] as const),
  ...(['seriesName', 'issueId', 'backgroundImg', 'customizedImg'] as const),
];

/**
 * What a seated person who isn't the owner may send. `roomId` belongs here because the body
 * carries it anyway. One key beyond these refuses the whole request: with `issueId` and `title`
 * together, neither is changed.
 */
const EXPLAINING = ['roomId', 'issueId', 'backgroundImg'];

byOwner(
  '/voice/room/update',
  (room, changes: Changes) =>
    doors.change(room, Object.fromEntries(CHANGEABLE.flatMap(key => (key in changes ? [[key, changes[key]]] : [])))),
  // Whoever sits may explain a newspaper.
  (userId, { seats }, changes) =>
    seats.some(seat => seat.userId === userId) && Object.keys(changes).every(key => EXPLAINING.includes(key)),
);

// Open to members in general, not just to the owner, so it doesn't go through `byOwner`.
chatForMembers('/voice/room/add/heat', ({ roomId }: InRoom) => {
  const room = roomOfId(roomId);
  if (!room) return closed();
  // The wait belongs to the room and not to the person: once anybody has heated it, the next must
  // wait. The list of rooms uses the same span, so after exactly 30 minutes the room stops being
  // hot and can be heated again.
  if (Date.now() - room.heatedAt < HALF_AN_HOUR) return refuse('10402', '30分钟内只能加热一次');
  room.heatedAt = Date.now();
  return ok();
});

/** The newest rows first, in the two forms that the service has had: those of earlier days have no body. */
function historyRow(room: Room, said: Said) {
  const { msgId, code, createTime } = said;
  // `speakerOf` decides whose message it is, and its answer replaces a `userId` that the body may
  // hold.
  const body = { ...said.body, userId: speakerOf(room, said) };
  // Rows with code 3011 from more than a day before the start have the fields of the body spread
  // into the row itself. The others carry the body as JSON text under `body`, so a client must be
  // able to read both.
  const isOld = createTime < startedAt - DAY && code === 3011;
  return { msgId, code, createTime, ...(isOld ? body : { body: JSON.stringify(body) }), ...referencesOf(room, said) };
}

inRoom('/voice/room/history/messages', (room, _, { beforeMsgId }: InRoom & { beforeMsgId?: string }) => {
  // `end` is the index just after the page, so the named message isn't sent again. An id that
  // isn't found gives -1, which the next line turns into an empty page.
  const end = beforeMsgId ? room.messages.findIndex(({ msgId }) => msgId === beforeMsgId) : room.messages.length;
  // With 100 messages and no id this takes the indexes 70 to 99; asking then for those before
  // message 70 gives 40 to 69. `Math.max` matters near the beginning, since a negative index would
  // make `slice` count from the end.
  const page = room.messages.slice(Math.max(0, end - PAGE), Math.max(0, end));
  // Reversing is harmless to the room, because `slice` has made a copy.
  return ok(page.reverse().map(said => historyRow(room, said)));
});

type Members = InRoom & { page?: string; size?: string; nickname?: string };

inRoom('/voice/room/online/user', (room, _, { page, size, nickname = '' }: Members) => {
  // Members are kept as ids. Somebody who isn't among the known people is searched under the guest
  // name made from the id.
  const found = room.members.filter(userId => (personOfId(userId)?.nickname ?? `游客 ${userId}`).includes(nickname));
  // Page and size arrive as texts here and become numbers, with page 1 and 10 rows when they are
  // missing.
  return pageOf(found, { page: Number(page ?? 1), size: Number(size ?? 10) }, userId => ({ userId }));
});

type Microphone = { roomId: string; userId: string };

chatForMembers('/voice/room/apply/speak', ({ roomId }: Microphone, user) => {
  const room = roomOfId(roomId);
  if (!room) return closed();
  return doors.sitDown(room, user.userId) ? ok() : refuse('10403', '麦位已满');
});

/** The owner may ask somebody else to leave the seat. */
chatForMembers('/voice/room/down/speak', ({ roomId, userId = '' }: Microphone, user) => {
  const room = roomOfId(roomId);
  if (!room) return closed();
  // Callers who don't own the room leave their own seat, whatever `userId` they send. The owner's
  // request goes by the id in the body, so owners name themselves to leave their own.
  doors.standUp(room, room.userId === user.userId ? userId : user.userId);
  return ok();
});

// Registers two paths for each word, four in all: one for the caller's own microphone and one for
// somebody else's.
for (const [word, isOpen] of [
  ['open', true],
  ['close', false],
] as const) {
  const path = `/voice/room/${word}/speak`;
  chatForMembers(path, ({ roomId }: Microphone, user) => {
    const room = roomOfId(roomId);
    // A missing room and a caller without a seat get the same refusal.
    return room && doors.setMicrophone(room, user.userId, isOpen) ? ok() : refuse('10404', '您不在麦上');
  });
  /** Somebody else's, who sits in a room of the caller's. */
  chatForMembers(`${path}/:userId`, (_, user, context) => {
    const userId = context.req.param('userId') ?? '';
    // This path has no room in it, so the room is found from both people: it must belong to the
    // caller and have the other one on a seat. No such room means that the caller isn't the owner
    // there.
    const room = rooms.find(each => each.userId === user.userId && each.seats.some(seat => seat.userId === userId));
    return room && doors.setMicrophone(room, userId, isOpen) ? ok() : notYours();
  });
}

type Wanted = { page?: number; size?: number; type?: Room['type']; gameType?: string | number };

/** The heated ones first, then where most people are. Text rooms belong to no lottery. */
chat('/voice/room/list', ({ type, gameType, ...wanted }: Wanted) => {
  const found = rooms.filter(
    room => (!type || room.type === type) && (room.type === 'CHAT' || !gameType || room.gameType === Number(gameType)),
  );
  // 1 or 0, so that the sorting can subtract them.
  const isHot = ({ heatedAt }: Room) => Number(Date.now() - heatedAt < HALF_AN_HOUR);
  // Sorts the array that `filter` has made, so `rooms` itself keeps its order. The number of
  // members decides only between rooms that are both hot or both not.
  found.sort((a, b) => isHot(b) - isHot(a) || b.members.length - a.members.length);
  return pageOf(found, wanted, recordOf);
});

// The body is a bare list of ids. The reply has a row for each, in the order asked, with null for
// somebody who has no room.
chat('/voice/room/userRooms', (userIds: string[]) =>
  ok(userIds.map(userId => ({ userId, roomId: rooms.find(room => room.userId === userId)?.roomId ?? null }))),
);

chat('/voice/room/randomRoomName', ({ type = 'CHAT' }: { type?: Room['type'] }) =>
  ok(chance(`name ${Date.now()}`).pick(ROOM_NAMES[type])),
);

/** Beginners only visit. */
const mayOpenRooms = ({ level }: Person) => level >= 4;

// Uses the same test as the creation of a room, so that the list and the refusal there can't
// disagree.
chat('/admin/whitelist/list', () => ok(people.filter(mayOpenRooms).map(({ userId }) => ({ setId: userId }))));

chat('/admin/room/exist', ({ userId, type }: { userId: string; type: Room['type'] }) =>
  ok(rooms.find(room => room.userId === userId && room.type === type)?.roomId ?? ''),
);

/**
 * Raised before it is used, so the first room opened gets "701". It lives in memory and begins at
 * 700 again after a restart.
 */
let roomsOpened = 700;

type NewRoom = Pick<Room, 'type' | 'title' | 'note'> & Partial<Room>;

chatForMembers('/voice/room/create', ({ type, title = '', note = '', ...more }: NewRoom, user) => {
  if (!mayOpenRooms(user)) return refuse('10405', '您还没有创建房间的权限');
  if (!title.trim()) return refuse('10406', '请填写房间名称');
  const { gameType, gameSerialNo, seriesName, issueId, backgroundImg } = more;
  // Picks the allowed fields by name, and for voice rooms alone. Anything else in the body is
  // dropped, so the id and the owner come from the server. For a text room the value is false, and
  // the spread below adds nothing.
  const ofVoice = type === 'VOICE' && { gameType, gameSerialNo, seriesName, issueId, backgroundImg };
  const roomId = String(++roomsOpened);
  doors.openRoom({ roomId, type, title, note, userId: user.userId, ...ofVoice });
  return ok(roomId);
});

type Invitation = Pick<Room, 'roomId' | 'type' | 'title'> & {
  fromId: string;
  time: number;
  /** Without one everybody is asked. */
  userId?: string;
};

/** Who was asked into which room: their messages tell them. */
export const invitations: Invitation[] = INVITATIONS.map((wanted, place) => {
  // These rooms must already exist when the module loads; a missing one would stop the loading
  // here.
  const { roomId, type, title, userId: fromId } = roomOfId(wanted)!;
  // Spread over the past: the first is one hour before the start, the second 21 hours, the third
  // 41.
  return { roomId, type, title, fromId, time: startedAt - (1 + place * 20) * HOUR };
});

forMembers('/biz/chat/invite', ({ roomId, invitedUserIds }: InRoom & { invitedUserIds: string[] }, user) => {
  const room = roomOfId(roomId);
  if (!room) return closed();
  for (const userId of invitedUserIds) {
    const time = Date.now();
    // Keeps the room's type and title as they are now, so the invitation can still be shown after
    // the room has changed.
    invitations.push({ roomId, type: room.type, title: room.title, fromId: user.userId, time, userId });
    const body = { nickname: personOfId(userId)?.nickname };
    // The invitation also becomes a message in the room, where the history finds it. The time in
    // the id keeps a later invitation of the same person apart from this one.
    room.messages.push({ msgId: `invitation-${roomId}-${userId}-${time}`, code: 5001, createTime: time, body });
  }
  return ok();
});
