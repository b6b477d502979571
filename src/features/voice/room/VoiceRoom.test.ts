/*
 * Runs `VoiceRoom` against faked services and a fake engine, and judges it mainly by `heard`,
 * where the engine notes whether the voice goes out. `speak` brings a visit to the point where it
 * does; the tests then cut the connection, send frames or switch the microphone. The service
 * answers and the lists of sounds and toasts are set up anew before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import { roomDraft } from '@/components/rooms/roomDraft';
import { UserStore } from '@/stores';
import { delayed, fakeServices } from '@/testing/fakeServices';
import { ToastManager } from '@/ui/overlays/Toast';

import { VoiceRoom } from './VoiceRoom';

/** Whether the user's own voice was sent, from one change to the next. */
const heard = vi.hoisted(() => [] as boolean[]);
/** The phone gives no microphone. */
const phone = vi.hoisted(() => ({ refuse: () => {} }));

// Vitest moves this call above the imports, so the lists it uses have to come from `vi.hoisted`.
vi.mock('../engine/VoiceEngine', () => ({
  VoiceEngine: class {
    isRunning = false;
    /**
     * Keeps the callback of the engine made last, so `phone.refuse()` reaches the newest room.
     */
    constructor(onMissing: () => void) {
      phone.refuse = onMissing;
    }
    requestMediaPermissions = async () => true;
    setJanusRoomInfo() {}
    setJanusUserInfo() {}
    /**
     * `handleJoined` starts a call only while `isRunning` is false, so a reconnection leaves this
     * one alone.
     */
    createJanusSession() {
      this.isRunning = true;
    }
    setInSeat() {}
    webRtcToggleAudio(isOpen: boolean) {
      heard.push(isOpen);
    }
    webRtcLeaveRoom() {
      this.isRunning = false;
      heard.push(false);
    }
  },
}));

vi.mock('@/platform/network', () => ({ onNetworkBack: () => ({ remove() {} }) }));

const services = fakeServices();
const toasts: string[] = [];
ToastManager.subscribe(toast => void (toast && toasts.push(toast.message)));
const RECORD = 'query/info?roomId=601';
/**
 * The user '1001' sits beside the owner '200'. Only the user's own microphone varies, with 0 for
 * closed.
 */
const record = (openSpeak: 0 | 1) => ({
  roomId: '601',
  userId: '200',
  onlineUserList: ['200', '1001'],
  upUserList: [
    { userId: '200', openSpeak: 1 },
    { userId: '1001', openSpeak },
  ],
});

beforeEach(() => {
  heard.length = toasts.length = 0;
  UserStore.setUserId('1001');
  UserStore.logIn();
  services.succeed('/room/join', { serverUrl: 'ws://gateway', apiSecret: 'secret' });
  services.succeed(RECORD, record(1));
  services.answer('/user/batchList', ({ body }) => ({
    success: true,
    data: (body as unknown as string[]).map(userId => ({ userId, userExists: true })),
  }));
});

async function speak() {
  const channel = { connect: vi.fn(), disconnect: vi.fn(), sendMessage: vi.fn<(frame: string) => number>(() => 1) };
  const screen = { close: vi.fn(), showClosed: vi.fn(), askToSignIn: vi.fn(), isEndToldAbove: () => false };
  const room = new VoiceRoom('601', channel, screen);
  await room.connect();
  // Joining alone must not let the voice out; that waits for `handleConnected`.
  expect(heard).not.toContain(true);
  room.handleConnected();
  await vi.waitFor(() => expect(heard.at(-1)).toBe(true));
  // The body is JSON within JSON, as the gateway's frames are in these tests.
  const hear = (code: number, userId: string) =>
    room.handleMessage(JSON.stringify({ code, body: JSON.stringify({ userId }) }));
  return { room, hear, channel };
}

it('lets no voice out after an interruption until it knows what has changed', async () => {
  const { room, hear } = await speak();
  room.handleDisconnected();
  expect(heard.at(-1)).toBe(false);
  heard.length = 0;

  // The owner has closed the microphone meanwhile. Before that is known, somebody else's is closed too.
  const [first, second] = [delayed<object>(), delayed<object>()];
  // The first answer belongs to the request after the reconnection, the second to the one that
  // follows the frame. Both are held back to control their order.
  services.answer(RECORD, first.answer);
  const asked = services.sent(RECORD).length;
  room.handleConnected();
  await vi.waitFor(() => expect(services.sent(RECORD)).toHaveLength(asked + 1));
  services.answer(RECORD, second.answer);
  // Makes `silence` outdate the request under way, so the first answer no longer counts when it
  // arrives.
  hear(3005, '200');
  first.give({ success: true, data: record(0) });
  // Leaves time for a wrongly accepted answer to show in `heard`.
  await new Promise(resolve => setTimeout(resolve, 50));
  second.give({ success: true, data: record(0) });
  await vi.waitFor(() => expect(room.isUpToDate).toBe(true));
  expect(heard).not.toContain(true);

  // The frame alone opens nothing: the microphone opens once the new record says so.
  services.succeed(RECORD, record(1));
  hear(3006, '1001');
  await vi.waitFor(() => expect(heard.at(-1)).toBe(true));
});

it('falls silent at the tap, even if the service never hears of it', async () => {
  const { room } = await speak();
  // Not awaited yet, since the silence must come before the service answers.
  const closing = room.changeOwnMic(false);
  expect(heard.at(-1)).toBe(false);
  await closing;
  // The record still says `openSpeak: 1`, but `ownChange` is 'closed' and outweighs it.
  await room.queryInfo();
  expect([heard.at(-1), room.isMicrophoneOpen]).toEqual([false, false]);

  services.succeed('/room/open/speak?roomId=601', undefined);
  await room.changeOwnMic(true);
  expect(heard.at(-1)).toBe(true);
});

it('tells whose microphone the owner has opened, but nobody who has opened it', async () => {
  const { room, hear } = await speak();
  // From an earlier visit, or on another phone.
  expect(toasts.splice(0)).toEqual(['您还在麦上，麦克风已开启']);
  const close = async () => {
    services.succeed(RECORD, record(0));
    hear(3005, '1001');
    await vi.waitFor(() => expect(heard.at(-1)).toBe(false));
  };
  const open = async () => {
    services.succeed(RECORD, record(1));
    hear(3006, '1001');
    await vi.waitFor(() => expect(heard.at(-1)).toBe(true));
  };
  await close();
  services.succeed('/room/open/speak?roomId=601', undefined);
  // Sets `ownChange` to 'opened', which the next open record uses up without a toast. The second
  // `open` finds it cleared, so that one counts as the owner's doing.
  await room.changeOwnMic(true);
  await open();
  expect(toasts).toEqual([]);
  await close();
  await open();
  expect(toasts).toEqual(['房主已开启您的麦克风']);
});

it('is silent from the tap on that leaves, and shows a microphone closed that the phone refuses', async () => {
  const { room } = await speak();
  await room.leaveRoom();
  expect([heard.at(-1), room.isMicrophoneOpen]).toEqual([false, false]);

  services.succeed('/room/open/speak?roomId=601', undefined);
  // Replaces the 'closed' that leaving has set; the seat in the record was open throughout.
  await room.changeOwnMic(true);
  expect(room.isMicrophoneOpen).toBe(true);
  services.succeed('/room/close/speak?roomId=601', undefined);
  // The state and the toast change before the first await, so they can be checked at once. Only
  // the request needs waiting for.
  phone.refuse();
  expect([room.isMicrophoneOpen, toasts.at(-1)]).toEqual([false, '无法使用麦克风，已为您关闭']);
  await vi.waitFor(() => expect(services.sent('/room/close/speak?roomId=601')).toHaveLength(1));
});

it('says again what a dead connection took along, and keeps it for whoever leaves before that', async () => {
  const { room, channel } = await speak();
  const said = () => channel.sendMessage.mock.calls.map(([frame]) => JSON.parse(frame).msg);
  room.sendMessageBtn('听得到吗？');
  // Only what is said after this frame counts as lost: the first message isn't repeated, the
  // second is.
  room.handleMessage('{"code":1000}');
  room.sendMessageBtn('进隧道了');
  room.handleDisconnected();
  room.handleConnected();
  await vi.waitFor(() => expect(said()).toEqual(['听得到吗？', '进隧道了', '进隧道了']));
  // Nothing has arrived since the repetition, so the message still counts as unsaid and goes back
  // to the draft.
  room.dispose();
  expect(roomDraft('601').text).toBe('进隧道了');
});

it('keeps the order in which things are said, each once, whoever has to be looked up', async () => {
  const { room } = await speak();
  const slow = delayed<object>();
  services.answer('/user/batchList', slow.answer);
  // The third message has the `msgId` of the first and must be dropped, although another one
  // stands between them.
  for (const [userId, msg] of [
    ['300', 'first'],
    ['200', 'second'],
    ['300', 'first'],
  ])
    room.handleMessage(JSON.stringify({ code: 3011, msgId: msg, body: JSON.stringify({ userId, type: 0, msg }) }));
  const names = () => room.feed.map(each => `${room.people.senderOf(each).nickname ?? ''}: ${each.msgId}`);
  // Newest first. Both entries take their places while the look-up is still pending, so the name
  // that comes later fills in without moving anything.
  expect(names()).toEqual([': second', ': first']);
  slow.give({ success: true, data: ['200', '300'].map(userId => ({ userId, nickname: `name of ${userId}` })) });
  await vi.waitFor(() => expect(names()[1]).toBe('name of 300: first'));
});
