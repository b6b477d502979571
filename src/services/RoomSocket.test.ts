import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { connectSession } from './client';
import { RoomSocket } from './RoomSocket';
import { siteIdentity } from './siteIdentity';
import { save } from './storage';

class FakeSocket {
  static all: FakeSocket[] = [];
  readyState = 0;
  sent: string[] = [];
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: string }) => void;
  constructor(readonly address: string) {
    FakeSocket.all.push(this);
  }
  send = (text: string) => void this.sent.push(text);
  close = () => void (this.readyState = 3);
  answer() {
    this.readyState = 1;
    this.onopen?.();
  }
  breakOff() {
    this.readyState = 3;
    this.onclose?.();
  }
}
const sockets = FakeSocket.all;
const HEARTBEAT = '{"code":1000}';
const settle = () => vi.advanceTimersByTimeAsync(0);

beforeEach(async () => {
  sockets.length = 0;
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  connectSession({ isLogin: () => true, anonymousToken: () => '', end: () => {} });
  siteIdentity.manageSiteId = '88';
  await save('cid', 'c-1');
  await save('accessToken', 'a/b');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('opens one socket for a room and a user, and hands on what it brings', async () => {
  const channel = new RoomSocket();
  const heard: string[] = [];
  const listener = (frame: string) => void heard.push(frame);
  channel.subscribe(listener);
  channel.connect('', '1001');
  channel.connect('501', '1001');
  channel.connect('501', '1001');
  await settle();
  expect(sockets.map(({ address }) => address)).toEqual([expect.stringMatching(/^ws.*\/c-1\/a%2Fb\/C_APP\/ZRQ\/88$/)]);
  expect(channel.sendMessage('too early')).toBe(0);

  const [socket] = sockets;
  socket!.answer();
  expect(channel.isConnected).toBe(true);
  // Its own heartbeat comes back after the first one.
  expect(channel.sendMessage('hello')).toBe(2);
  vi.advanceTimersByTime(60_000);
  expect(socket!.sent).toEqual([HEARTBEAT, 'hello', HEARTBEAT, HEARTBEAT]);
  socket!.onmessage!({ data: 'x' });
  channel.unsubscribe(listener);
  socket!.onmessage!({ data: 'y' });
  expect(heard).toEqual(['x']);
});

it('closes only the connection that is meant, and opens none after that', async () => {
  const channel = new RoomSocket();
  channel.connect('501', '1001');
  channel.disconnect('501');
  await settle();
  expect(sockets).toEqual([]);

  channel.connect('501', '1001');
  await settle();
  sockets[0]!.answer();
  channel.connect('502', '1001');
  await settle();
  sockets[1]!.answer();
  channel.disconnect('501');
  expect([sockets[0]!.readyState, channel.isConnected]).toEqual([3, true]);
  channel.disconnect('502');
  await vi.advanceTimersByTimeAsync(10_000);
  expect([sockets.length, channel.isConnected]).toEqual([2, false]);

  // Android doesn't hear of an end before the connection stands.
  channel.connect('503', '1001');
  await settle();
  channel.disconnect('503');
  sockets[2]!.answer();
  expect([sockets[2]!.readyState, channel.isConnected]).toEqual([3, false]);
});

it('comes back after it broke off, soon at first, and at once for whoever has something to say', async () => {
  const channel = new RoomSocket();
  channel.connect('501', '1001');
  await settle();
  sockets[0]!.answer();
  for (let lost = 1; lost <= 11; lost++) {
    sockets.at(-1)!.breakOff();
    expect(channel.isConnected).toBe(false);
    await vi.advanceTimersByTimeAsync(5000);
  }
  expect(sockets.length).toBe(11);
  await vi.advanceTimersByTimeAsync(25_000);
  expect(sockets.length).toBe(12);

  sockets.at(-1)!.breakOff();
  expect(channel.sendMessage('hello')).toBe(0);
  channel.wake();
  expect(sockets.length).toBe(13);
  sockets.at(-1)!.answer();
  expect(channel.isConnected).toBe(true);
});

it('replaces a connection that has died without a word', async () => {
  const channel = new RoomSocket();
  channel.connect('501', '1001');
  await settle();
  sockets[0]!.answer();
  const echo = () => sockets[0]!.onmessage!({ data: HEARTBEAT });
  echo();
  expect(channel.sendMessage('hello')).toBe(1);
  echo();
  await vi.advanceTimersByTimeAsync(60_000);
  echo();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(sockets.length).toBe(1);
  channel.wake();
  await vi.advanceTimersByTimeAsync(10_000);
  expect([sockets.length, sockets[0]!.readyState, channel.isConnected]).toEqual([2, 3, false]);

  // Further messages don't postpone it.
  sockets[1]!.answer();
  for (const words of ['hello', 'is anybody there?']) {
    channel.sendMessage(words);
    await vi.advanceTimersByTimeAsync(5000);
  }
  expect([sockets.length, channel.isConnected]).toEqual([3, false]);
});

it('replaces a connection that is just closing for whoever has something to say', async () => {
  const channel = new RoomSocket();
  channel.connect('501', '1001');
  await settle();
  sockets[0]!.answer();
  sockets[0]!.readyState = 2;
  expect(channel.sendMessage('hello')).toBe(0);
  expect([sockets.length, channel.isConnected]).toEqual([2, false]);
});
