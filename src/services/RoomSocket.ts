/**
 * The WebSocket that all rooms share. It stays open from `connect` to `disconnect`, and passes every frame on
 * unchanged.
 */
import { CLIENT_CODES } from '@/lib/constants';
import { newest } from '@/lib/newest';

import { chatToken } from './client';
import { spread } from './keepTrying';
import { BASE_URL_WS } from './settings';
import { siteIdentity } from './siteIdentity';
import { load } from './storage';

type Listener = (frame: string) => void;

const HEARTBEAT = JSON.stringify({ code: CLIENT_CODES.HEARTBEAT });
const HEARTBEAT_INTERVAL = 60_000;
/** How long the service takes at most to send a heartbeat back. */
const LONGEST_SILENCE = 10_000;
const RECONNECT_INTERVAL = 5000;
/** So many attempts follow each other quickly, all others slowly. */
const QUICK_ATTEMPTS = 10;
const SLOW_INTERVAL = 30_000;
const OPEN = 1;
const ECHO = new RegExp(`"code":\\s*${CLIENT_CODES.HEARTBEAT}\\b`);

export class RoomSocket {
  isConnected = false;
  private target: { roomId: string; userId: string } | null = null;
  private socket: WebSocket | null = null;
  /** Where to connect. It holds the session's token: no log may show it. */
  private address = '';
  private attempts = 0;
  private heartbeat?: ReturnType<typeof setInterval>;
  private silence?: ReturnType<typeof setTimeout>;
  /** How many heartbeats the service has still to send back. */
  private unanswered = 0;
  /** The service has answered heartbeats: if an answer is missing, the connection is dead, also a new one. */
  private hasEcho = false;
  private reconnect?: ReturnType<typeof setTimeout>;
  private listeners: Listener[] = [];
  private watchers: (() => void)[] = [];
  private newestTarget = newest();

  /** Connects a user to a room. With the same two ids the connection stays; an empty one closes it. */
  connect = (roomId: string, userId: string) => {
    if (this.target?.roomId === roomId && this.target.userId === userId) return;
    this.close();
    this.target = { roomId, userId };
    if (roomId && userId) void this.begin();
  };

  /** Closes the connection. With a `roomId` it only closes that of this room, not of one that was opened since. */
  disconnect = (roomId?: string) => {
    if (roomId !== undefined && this.target && this.target.roomId !== roomId) return;
    this.target = null;
    this.close();
  };

  /**
   * Returns after how many answered heartbeats the service has certainly received the frame, since it answers in order:
   * the last of them goes out right after the frame. Returns 0 if the frame could not be sent, and then tries at once to
   * connect again.
   */
  sendMessage = (frame: string) => {
    if (this.send(frame)) {
      // Its answer also soon tells whether the connection still works.
      this.beat();
      return this.unanswered;
    }
    console.warn('無法發送訊息，未連接至聊天室');
    this.wake();
    return 0;
  };

  private send(frame: string) {
    const isOpen = this.socket?.readyState === OPEN;
    if (isOpen) this.socket!.send(frame);
    return isOpen;
  }

  subscribe = (listener: Listener) => {
    this.listeners = [...this.listeners, listener];
  };

  unsubscribe = (listener: Listener) => {
    this.listeners = this.listeners.filter(other => other !== listener);
  };

  /** Calls back whenever `isConnected` changes. */
  watch = (watcher: () => void) => {
    this.watchers = [...this.watchers, watcher];
    return () => {
      this.watchers = this.watchers.filter(other => other !== watcher);
    };
  };

  /**
   * For when the network or the user is back: reconnects at once, or checks a connection that seems open but may be
   * dead.
   */
  wake = () => {
    if (this.isConnected) return this.beat();
    if (!this.address || this.socket) return;
    this.attempts = 0;
    this.open();
  };

  private async begin() {
    const isNewest = this.newestTarget();
    try {
      const steps = [await load('cid'), await chatToken(), 'C_APP', 'ZRQ', siteIdentity.manageSiteId];
      if (!isNewest()) return;
      const base = /^wss?:\/\//.test(BASE_URL_WS) ? BASE_URL_WS : `wss://${BASE_URL_WS}`;
      this.address = [base, ...steps.map(step => encodeURIComponent(String(step)))].join('/');
      this.open();
    } catch (error) {
      console.error('取得 cid 或其他資料失敗', error);
    }
  }

  private open() {
    clearTimeout(this.reconnect);
    const socket = new WebSocket(this.address);
    this.socket = socket;
    socket.onopen = () => {
      this.attempts = 0;
      this.setConnected(true);
      this.beat();
      this.heartbeat = setInterval(this.beat, HEARTBEAT_INTERVAL);
    };
    socket.onmessage = ({ data }) => {
      const frame = String(data);
      this.endSilence();
      if (ECHO.test(frame)) {
        this.hasEcho = true;
        this.unanswered = Math.max(0, this.unanswered - 1);
      }
      for (const listener of this.listeners) listener(frame);
    };
    // The event isn't logged, since it contains the address.
    socket.onerror = () => console.error('聊天室 WebSocket 錯誤');
    socket.onclose = () => this.lose();
  }

  private beat = () => {
    // A connection that is closing must be replaced.
    if (!this.send(HEARTBEAT)) return this.replace();
    this.unanswered++;
    if (this.hasEcho) this.silence ??= setTimeout(this.replace, LONGEST_SILENCE);
  };

  private endSilence() {
    clearTimeout(this.silence);
    this.silence = undefined;
  }

  private replace = () => {
    this.drop();
    this.open();
  };

  private lose() {
    this.drop();
    const pause = this.attempts < QUICK_ATTEMPTS ? RECONNECT_INTERVAL : SLOW_INTERVAL;
    this.attempts++;
    this.reconnect = setTimeout(() => this.open(), spread(pause));
  }

  private close() {
    // Ignores an address that is still being prepared.
    this.newestTarget.drop();
    clearTimeout(this.reconnect);
    this.address = '';
    this.attempts = 0;
    this.drop();
  }

  /** Closes the socket and ignores its further events. */
  private drop() {
    clearInterval(this.heartbeat);
    this.endSilence();
    this.unanswered = 0;
    const { socket } = this;
    this.socket = null;
    if (socket) {
      socket.onmessage = socket.onerror = socket.onclose = null;
      // Android can only close what is open.
      socket.onopen = () => socket.close();
      socket.close();
    }
    this.setConnected(false);
  }

  private setConnected(isConnected: boolean) {
    if (isConnected === this.isConnected) return;
    this.isConnected = isConnected;
    for (const watcher of this.watchers) watcher();
  }
}
