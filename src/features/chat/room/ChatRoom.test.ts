/*
 * Takes a `ChatRoom` through whole visits against faked services, a mocked channel and a mocked
 * screen, and checks what it asks for, sends and ends with. `visit` builds a room with its mocks,
 * and the `enter` it returns brings that room to the loaded state. From there a test changes the
 * answers of the shared `services` object, reports the connection as open or lost, or hands frames
 * to `handleMessage`. The mocked channel does nothing by itself, so a connection counts as open
 * only once a test calls `handleConnected`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { addEventListener } from '@/lib/events';
import { UserStore } from '@/stores';
import { delayed, fakeServices } from '@/testing/fakeServices';
import { ToastManager } from '@/ui/overlays/Toast';

import { ChatRoom } from './ChatRoom';

// Vitest lifts this call above the imports, so it is in force before `ChatRoom` is loaded. The
// callback is never called, so no network event can interfere with the timing below.
vi.mock('@/platform/network', () => ({ onNetworkBack: () => ({ remove: () => {} }) }));

const services = fakeServices();
const toasts: string[] = [];
// Only the text is kept, so that tests can compare plain arrays; a notification without a toast is
// skipped.
ToastManager.subscribe(toast => void (toast && toasts.push(toast.message)));

const person = (userId: string, nickname = '') => ({ userId, nickname, userExists: true });
const record = (more: object = {}) => ({ roomId: '501', userId: '200', onlineUserList: ['200', '1001'], ...more });

// The toasts, the user store and the answers outlive a test, so each test begins by setting them
// again: signed in as 1001, in a room that belongs to 200.
beforeEach(() => {
  toasts.length = 0;
  UserStore.setUserId('1001');
  UserStore.setUserInfo({ nickname: '阿星' });
  UserStore.logIn();
  services.succeed('/room/join', {});
  services.succeed('roomId=501', record());
  // The request body is a bare array of ids, hence the cast. Names are derived from ids, so '300'
  // becomes 'name of 300', which tests expect to find again.
  services.answer('/user/batchList', ({ body }) => ({
    success: true,
    data: (body as unknown as string[]).map(userId => person(userId, `name of ${userId}`)),
  }));
  services.succeed('/history/messages', []);
});

/**
 * `splice(0)` empties the list while handing over its rooms, so no room is disposed a second time
 * after a later test.
 */
const visits: ChatRoom[] = [];
// A room that stays open would go on asking during the next tests.
afterEach(() => visits.splice(0).forEach(room => room.dispose()));

function visit() {
  // `sendMessage` returns a number: 0 means that the frame could not be sent, and 1 is the answer
  // unless a test sets another.
  const channel = { connect: vi.fn(), disconnect: vi.fn(), sendMessage: vi.fn<(frame: string) => number>(() => 1) };
  const screen = { close: vi.fn(), showClosed: vi.fn(), askToSignIn: vi.fn(), isEndToldAbove: () => false };
  const room = new ChatRoom('501', channel, screen);
  // Registered before anything can fail, so the room is disposed even when the test breaks off.
  visits.push(room);
  /** Enters the room, and waits until it is loaded over the open connection. */
  const enter = async () => {
    // `connect` joins the room and calls the mocked channel, which never reports back; the open
    // connection has to be announced by hand afterwards.
    await room.connect();
    room.handleConnected();
    await vi.waitFor(() => expect(room.isConnecting).toBe(false));
  };
  // Reads the latest frame; before the first one it gives an empty object instead of failing.
  return { room, channel, screen, enter, sent: () => JSON.parse(channel.sendMessage.mock.lastCall?.[0] ?? '{}') };
}

/** What becomes of somebody whom the service refuses. */
async function refused(errCode: string) {
  services.refuse('/room/join', errCode, `refused ${errCode}`);
  const { room, screen, channel } = visit();
  // The clock is faked before `connect`, so that a delayed return to the previous screen falls
  // within the second that is advanced below.
  vi.useFakeTimers();
  await room.connect();
  vi.advanceTimersByTime(1000);
  vi.useRealTimers();
  // Whoever is refused gets neither the room's record nor a connection.
  expect([room.roomInfo, channel.connect.mock.calls.length]).toEqual([null, 0]);
  return room.ending ?? (screen.close.mock.calls.length ? 'goes back' : 'stays');
}

it('lets nobody in whom the service refuses, and says why', async () => {
  expect([await refused('10002'), await refused('10003')]).toEqual(['closed', 'kicked']);
  expect(await refused('500')).toBe('goes back');
  expect(await refused('10033')).toBe('goes back');
  // Two toasts for four refusals: the first two end the visit without a toast, the third repeats
  // the service's message, and the last has a text of its own.
  expect(toasts).toEqual(['refused 500', '令牌已过期，需要重新登录']);
});

it('renews the identity of a guest, but not for ever', async () => {
  UserStore.logOut();
  UserStore.setAnonymousToken('old');
  // The counter is raised inside the token and then read for the id, so the first renewal gives
  // 't9001' together with 9001.
  let guests = 9000;
  services.answer('/anonymous/token', () => ({ success: true, data: { token: `t${++guests}`, userId: guests } }));
  services.answer('/room/join', ({ headers }) =>
    headers.token === 't9001' ? { success: true } : { success: false, errCode: 10015 },
  );
  const { room, channel } = visit();
  await room.connect();
  expect(channel.connect).toHaveBeenCalledWith('501', '9001');
  // Two joins: the one with the token 'old' is refused, and the one with 't9001' succeeds under
  // the nickname made from the new id.
  expect(services.sent('/room/join').map(({ body }) => body.nickname)).toEqual([expect.any(String), '游客9001']);

  // Now every join is refused, whatever token it carries, so the renewal has to give up.
  expect(await refused('10015')).toBe('goes back');
  expect(toasts.at(-1)).toBe('匿名身份 Token 获取失败');
});

it('says when its connection stays away, and enters anew when that lasts', async () => {
  const { room, channel, enter } = visit();
  await enter();
  vi.useFakeTimers();
  room.handleDisconnected();
  // A short gap is not reported: the room counts as away only after the two seconds that follow.
  expect(room.isAway).toBe(false);
  await vi.advanceTimersByTimeAsync(2000);
  expect(room.isAway).toBe(true);
  channel.sendMessage.mockReturnValueOnce(0);
  expect([room.sendMessageBtn('还在吗'), toasts]).toEqual([false, ['连接已断开，正在重新连接']]);

  // Together with the two seconds above, the next step reaches 15 seconds without a connection,
  // when the room joins and connects once more.
  const joined = services.sent('/room/join').length;
  await vi.advanceTimersByTimeAsync(13_000);
  expect([services.sent('/room/join').length, channel.connect.mock.calls.length]).toEqual([joined + 1, 2]);
  room.handleConnected();
  // A whole minute passes after the connection is back, to show that no attempt is left over from
  // the time without it.
  await vi.advanceTimersByTimeAsync(60_000);
  vi.useRealTimers();
  expect([room.isAway, channel.connect.mock.calls.length]).toEqual([false, 2]);
});

it('is loaded once, when its connection is open; without one it shows too, and is loaded again later', async () => {
  const said = (msgId: string) => ({ msgId, code: 3011, body: JSON.stringify({ userId: '200', type: 0, msg: msgId }) });
  // Counts the requests for the record first and those for the history second.
  const loads = () => [services.sent('roomId=501').length, services.sent('/history/messages').length];
  services.succeed('/history/messages', [said('before')]);
  const { room, enter } = visit();
  await enter();
  expect([room.isUpToDate, room.history.messageList.length, loads()]).toEqual([true, 1, [1, 1]]);

  vi.useFakeTimers();
  const { room: late } = visit();
  await late.connect();
  // Still the counts of the first visit: joining alone loads nothing.
  expect(loads()).toEqual([1, 1]);
  await vi.advanceTimersByTimeAsync(2000);
  expect([late.isConnecting, late.isUpToDate, late.history.messageList.length]).toEqual([false, false, 1]);
  // The service lists the newest message first, while the room keeps the oldest first. 'before' is
  // already known and must not appear twice.
  services.succeed('/history/messages', [said('meanwhile'), said('before')]);
  late.handleConnected();
  // Advancing by 0 lets pending promises settle without moving the clock.
  await vi.advanceTimersByTimeAsync(0);
  expect([late.isUpToDate, late.history.messageList.map(({ msgId }) => msgId)]).toEqual([
    true,
    ['before', 'meanwhile'],
  ]);

  // The owner closes the room before the connection is open: nobody tells the visitor.
  const { room: closed } = visit();
  await closed.connect();
  await vi.advanceTimersByTimeAsync(2000);
  // Both requests are refused, so the outcome does not depend on which of them the room sends
  // first.
  for (const call of ['roomId=501', '/room/join']) services.refuse(call, '10002');
  closed.handleConnected();
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(closed.ending).toBe('closed');

  // The owner closes the room while it is still loading.
  services.succeed('/room/join', {});
  const { room: unknown, screen } = visit();
  await unknown.connect();
  expect(unknown.ending).toBeNull();
  // The record has not been loaded, so the visit ends as closed without a call to `showClosed`,
  // which otherwise receives the owner's id.
  unknown.handleMessage('{"code":3009}');
  expect([unknown.ending, screen.showClosed.mock.calls]).toEqual(['closed', []]);
});

it('begins again for whoever signs in inside, and stays ended for whoever was sent away', async () => {
  UserStore.logOut();
  UserStore.setAnonymousToken('t');
  UserStore.setAnonymousUserId('9001');
  const { room, channel } = visit();
  // The first request is still on its way when the guest signs in.
  const slow = delayed<object>();
  services.answer('/room/join', slow.answer);
  const first = room.connect();
  await vi.waitFor(() => expect(services.sent('/room/join')).toHaveLength(1));
  UserStore.setUserId('1001');
  UserStore.logIn();
  services.succeed('/room/join', {});
  await room.changeVisitor();
  // The guest's join succeeds only after the change of user. It must not open a channel for 9001,
  // so the one connection below belongs to 1001.
  slow.give({ success: true });
  await first;
  expect(channel.connect.mock.calls).toEqual([['501', '1001']]);

  room.handleConnected();
  await vi.waitFor(() => expect(room.isUpToDate).toBe(true));
  room.handleMessage('{"code":3010}');
  await room.changeVisitor();
  // The two joins are the guest's and the user's; the change after the visit has ended adds none.
  expect([room.ending, services.sent('/room/join').length]).toEqual(['elsewhere', 2]);
});

it('hears what happens in the room', async () => {
  const { room, screen, enter } = visit();
  await enter();
  const kicks: unknown[] = [];
  addEventListener('isKickOut', kick => kicks.push(kick));
  // The body is encoded twice, as a string inside the frame. Other tests send it as an object or
  // leave it out, and the room has to cope with each form.
  const hear = (code: number, body: object = {}) =>
    room.handleMessage(JSON.stringify({ code, body: JSON.stringify(body) }));

  // These first three frames must neither throw nor leave an entry, so the list holds just the
  // text of 300 and the notice about 301.
  room.handleMessage('no JSON');
  hear(1000);
  hear(3011, { userId: '300', type: 7, msg: 'x' });
  hear(3011, { userId: '300', type: 0, msg: '晚上好' });
  hear(3000, { userId: '301' });
  await vi.waitFor(() =>
    expect(room.history.messageList.map(each => room.people.senderOf(each).nickname)).toEqual([
      'name of 300',
      'name of 301',
    ]),
  );

  // The ids come as numbers here, while the store holds strings. Each such frame is announced, but
  // only the one for 1001 ends the visit, and a later one for 200 does not undo that.
  hear(3007, { userId: 200 });
  expect(room.ending).toBeNull();
  hear(3007, { userId: 1001 });
  hear(3007, { userId: 200 });
  expect([room.ending, kicks]).toEqual(['kicked', [{ isMe: false }, { isMe: true }, { isMe: false }]]);
  hear(3009);
  expect(screen.showClosed).toHaveBeenCalledWith('200');
  // Later than all that the frames have asked for.
  await room.queryInfo();
});

it('keeps the latest record, however late an older one comes', async () => {
  const slow = delayed<object>();
  const { room } = visit();
  services.answer('roomId=501', slow.answer);
  const older = room.queryInfo();
  // The first request is already waiting for `slow`, so this answer goes to the second one alone.
  services.succeed('roomId=501', record({ globalMute: true }));
  await room.queryInfo();
  slow.give({ success: true, data: record({ globalMute: false }) });
  await older;
  expect(room.isMuted).toBe(true);
});

it('can be entered again after it could not be loaded, though another answer comes late', async () => {
  const { room, enter } = visit();
  await room.connect();
  const [first, second] = [delayed<object>(), delayed<object>()];
  services.answer('roomId=501', first.answer);
  room.handleConnected();
  await vi.waitFor(() => expect(services.sent('roomId=501')).toHaveLength(1));
  services.answer('roomId=501', second.answer);
  // This frame makes the room ask for its record again, so two requests are open when the first
  // one fails.
  room.handleMessage('{"code":3015}');
  await vi.waitFor(() => expect(services.sent('roomId=501')).toHaveLength(2));
  first.give({ success: false, errCode: '500' });
  await vi.waitFor(() => expect(room.hasFailed).toBe(true));
  const lookups = services.sent('/user/batchList').length;
  second.give({ success: true, data: record() });
  // A new lookup of users shows that the late answer has been worked through before the room is
  // entered again.
  await vi.waitFor(() => expect(services.sent('/user/batchList').length).toBeGreaterThan(lookups));

  services.succeed('roomId=501', record());
  await enter();
  expect([room.isUpToDate, room.hasFailed]).toEqual([true, false]);
});

it('says what is typed as it is typed, to whom it is meant for', async () => {
  const { room, channel, screen, sent } = visit();
  await room.connect();
  const target = { msgId: '42', previewText: '在吗' };
  expect(room.sendMessageBtn(' 在 @name of 200 ', 0, target)).toBe(true);
  // The spaces stay as typed. The room has been joined but not loaded, so it knows nobody to
  // mention, and `mentionedIn` turns an empty result into null.
  expect(sent()).toEqual({
    code: 1002,
    roomId: '501',
    type: 0,
    msg: ' 在 @name of 200 ',
    userId: '1001',
    replyMsgId: '42',
    atUserIds: null,
  });
  expect(room.sendMessageBtn('  ')).toBe(false);
  channel.sendMessage.mockReturnValue(0);
  expect(room.sendMessageBtn('在')).toBe(false);
  UserStore.logOut();
  // The count of 1 also shows that the blank text and the failed sending before it did not ask the
  // visitor to sign in.
  expect([room.sendMessageBtn('在'), screen.askToSignIn.mock.calls.length]).toEqual([false, 1]);
});

it('says again what a dead connection took along, and nothing twice', async () => {
  const { room, channel, enter } = visit();
  await enter();
  const said = () => channel.sendMessage.mock.calls.map(([frame]) => JSON.parse(frame).msg);
  const back = (msg: string) => ({ msgId: msg, code: 3011, body: JSON.stringify({ userId: '1001', type: 0, msg }) });
  // In quick succession: each is followed by a heartbeat, and none is answered yet.
  for (const [place, words] of ['muted', 'told', 'lost', 'heard'].entries()) {
    // The four messages get the numbers 1 to 4, so a single answered heartbeat settles 'muted' and
    // no other.
    channel.sendMessage.mockReturnValueOnce(place + 1);
    room.sendMessageBtn(words);
  }
  // The service has received the first, and never sends it back.
  room.handleMessage('{"code":1000}');
  room.handleMessage(JSON.stringify(back('heard')));
  room.handleDisconnected();
  channel.sendMessage.mockReturnValue(0);
  room.share([{ type: 5, msg: 'shared' }]);
  // The reset also drops the recorded calls, so `said` lists only what goes out from here on.
  channel.sendMessage.mockReset().mockReturnValue(1);
  // 'muted' was settled by the heartbeat and 'heard' by its own return, and 'told' turns up in
  // this history. That leaves 'lost', followed by 'shared', which was waiting for a connection.
  services.succeed('/history/messages', [back('told'), back('heard')]);
  room.handleConnected();
  await vi.waitFor(() => expect(said()).toEqual(['lost', 'shared']));
});

it('says again what was said before the visitor had joined again, though the connection was open', async () => {
  const { room, channel, enter } = visit();
  await enter();
  room.handleDisconnected();
  const join = delayed<object>();
  services.answer('/room/join', join.answer);
  room.handleConnected();
  room.sendMessageBtn('我回来了');
  // An answered heartbeat proves nothing here, because the visitor has not joined again yet; the
  // message must stay in store.
  room.handleMessage('{"code":1000}');
  join.give({ success: true });
  await vi.waitFor(() => expect(channel.sendMessage).toHaveBeenCalledTimes(2));
  room.handleMessage('{"code":1000}');
  // Two calls but one distinct frame: the message is repeated exactly as it was.
  expect(new Set(channel.sendMessage.mock.calls.flat()).size).toBe(1);
});

it('knows who has said something also when they have left', async () => {
  services.succeed('roomId=501', record({ onlineUserList: ['200', '1001', '300'] }));
  const { room, enter } = visit();
  await enter();
  room.handleMessage(JSON.stringify({ code: 3011, msgId: '1', body: '{"userId":"300","type":0,"msg":"晚安"}' }));
  // 300 is no longer online, so `members` shrinks to two, yet the name must still be found for the
  // message that stays in the list.
  services.succeed('roomId=501', record());
  await room.queryInfo();
  expect([room.people.members.length, room.people.senderOf(room.history.messageList[0]!).nickname]).toEqual([
    2,
    'name of 300',
  ]);
});

it('asks once a second who is there, however many come and go', async () => {
  // `vi.waitFor` moves a faked clock by itself, so `enter` works under fake timers too.
  vi.useFakeTimers();
  const { room, enter } = visit();
  await enter();
  const asked = () => [services.sent('roomId=501').length, services.sent('/user/batchList').length];
  const [records = 0, lookups = 0] = asked();
  for (let userId = 300; userId < 340; userId++) {
    for (const code of [3000, 3008]) room.handleMessage(JSON.stringify({ code, body: { userId } }));
    await vi.advanceTimersByTimeAsync(50);
  }
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  // 40 people come and go at steps of 50 ms, which makes 80 frames in two seconds. They may cost
  // three requests of each kind, and the five quiet seconds add no more.
  expect(asked()).toEqual([records + 3, lookups + 3]);
  expect(room.people.senderOf(room.history.messageList.at(-1)!).nickname).toBe('name of 339');
});
