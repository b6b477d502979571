import { action, computed, makeObservable, observable, runInAction } from 'mobx';

import { CLIENT_CODES, MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants';
import { emitEvent } from '@/lib/events';
import { inOrder, newest } from '@/lib/newest';
import { paced } from '@/lib/paced';
import type { BatchUserInfo, ChatMessage, ChatSendMessage, RoomInfo, RoomJoinResult } from '@/lib/records';
import * as messages from '@/lib/roomMessages';
import { ask } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';
import { isMe, tellFailure, UserStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

import { joinRoom, type Refusal, roomIdentity } from './joinRoom';
import { Outbox } from './Outbox';
import { RoomPeople } from './RoomPeople';
import { roomDraft } from './roomDraft';
import type { useWebSocket } from './WebSocketProvider';

export type RoomChannel = Pick<ReturnType<typeof useWebSocket>, 'connect' | 'disconnect' | 'sendMessage'>;

/** What a visit does to its screen. */
export type RoomScreen = {
  close: () => void;
  /** Shows the page of a room that was closed in its place. */
  showClosed: (ownerId: string) => void;
  askToSignIn: () => void;
  /** Whether a page above the room tells the end of the visit. */
  isEndToldAbove: () => boolean;
};

/** How a visit has ended, without the visitor's doing. */
type Ending = 'kicked' | 'elsewhere' | 'closed';

/**
 * The visit's connection. Once it is open the room reports every change, so a record that is loaded then stays current.
 * An open connection can be lost before that too.
 *
 *     closed ──> joining ──> opening ──> open ──record loaded──> current
 *                                         ^                         │
 *                                         └──joined again── lost <──┘
 */
type Connection = 'closed' | 'joining' | 'opening' | 'open' | 'current' | 'lost';

/** Milliseconds to read why the room can't be entered, before the screen closes. */
const READING_TIME = 1000;
/** Milliseconds without connection before the visitor is told, and before the app joins the room again. */
const NOTICE_AFTER = 2000;
const REENTER_AFTER = 15_000;
/** When many people come and go, the room's record is loaded at most once in this time. */
const CROWD_PAUSE = 1000;
/** Everybody in the room loads it, and it names everybody: this much longer for each person. */
const PAUSE_PER_PERSON = 20;
const NO_ANSWER = '网络请求失败';

/**
 * One visit to a room of any kind: the visitor joins, the connection opens, the record is loaded. If that fails, they
 * can try again (`hasFailed`). A visit that the service ends says why (`ending`).
 */
export abstract class RoomVisit {
  /** The room, once its owner is known too. */
  roomInfo: RoomInfo | null = null;
  ownerInfo: BatchUserInfo | null = null;
  /** The visitor waits until the room can be shown for the first time. */
  isConnecting = false;
  /** The room could not be loaded. */
  hasFailed = false;
  ending: Ending | null = null;
  /** The connection has been missing for a while. */
  isAway = false;
  protected isOver = false;
  private isClosingRoom = false;
  private connection: Connection = 'closed';
  /** Ends what the last change of the connection has started: waiting for it, or catching up. */
  private stopTrying = () => {};
  /** Only the newest attempt to join or to load the room counts. */
  private readonly newestAttempt = newest();
  private recordOrder = inOrder();
  readonly people = new RoomPeople();
  private readonly outbox = new Outbox(frame => this.channel.sendMessage(frame));
  private readonly refreshRecordSoon = paced(
    () => void this.queryInfo(),
    () => Math.max(CROWD_PAUSE, PAUSE_PER_PERSON * this.people.members.length),
  );

  constructor(
    readonly roomId: string,
    protected readonly channel: RoomChannel,
    protected readonly screen: RoomScreen,
  ) {
    makeObservable<RoomVisit, 'connection'>(this, {
      roomInfo: observable.ref,
      ownerInfo: observable.ref,
      isConnecting: observable,
      hasFailed: observable,
      ending: observable,
      isAway: observable,
      connection: observable,
      isRoomOwner: computed,
      isMuted: computed,
      exit: action,
    });
  }

  /** The room service has let the visitor in. */
  protected handleJoined(_result?: RoomJoinResult) {}
  /** A message has come: a visitor enters, or says something. */
  protected abstract handleNewMessage(message: ChatMessage): void;
  /** For rooms that keep their messages: loads the latest ones, and later those that the visitor has missed. */
  protected async loadMissed() {
    return true;
  }

  /** Whether the room's record is current. */
  get isUpToDate() {
    return this.connection === 'current';
  }

  get isRoomOwner() {
    return isMe(this.roomInfo?.userId);
  }

  /** Whether the visitor may not write now. */
  get isMuted() {
    return !!this.roomInfo?.globalMute && !this.isRoomOwner;
  }

  /** Enters the room, unless the visitor is already in it. */
  connect = async () => {
    if (this.connection !== 'closed' || this.roomInfo) return;
    runInAction(() => (this.isConnecting = true));
    await this.enter();
  };

  /** Goes on with the visit after the user has signed in or out. */
  async changeVisitor() {
    // A visit that hasn't begun will start with the new user, and one that has ended doesn't begin again by itself.
    if (this.connection === 'closed') return;
    this.hangUp();
    this.outbox.clear();
    await this.enter();
  }

  /** Whether the shared connection is this room's. Before that, it may belong to another room. */
  private get hasConnection() {
    return this.connection !== 'closed' && this.connection !== 'joining';
  }

  /** The connection is open: loads the room, or catches up with what happened while the connection was lost. */
  handleConnected() {
    if (!this.hasConnection) return;
    // Also joins again when the room can't be loaded: it may have been closed before the connection was open.
    let hasJustJoined = this.connection === 'opening';
    this.stopTrying();
    this.stopTrying = keepTrying(isWanted => {
      const mustJoin = !hasJustJoined;
      hasJustJoined = false;
      return this.catchUp(mustJoin, isWanted);
    });
  }

  handleDisconnected() {
    if (!this.hasConnection) return;
    this.outbox.handleConnectionLost();
    if (this.connection !== 'opening') this.setConnection('lost');
    this.awaitConnection();
  }

  private setConnection(connection: Connection) {
    runInAction(() => (this.connection = connection));
  }

  /**
   * After a while tells the visitor that the connection is lost. Later it joins again, since the service may have
   * removed them from the room.
   */
  private awaitConnection() {
    this.stopTrying();
    let stopEntering = () => {};
    const notice = setTimeout(() => {
      runInAction(() => (this.isAway = true));
      // The room also shows without a connection. It is loaded again once there is one.
      if (this.connection === 'opening') void this.load();
    }, NOTICE_AFTER);
    const patience = setTimeout(() => {
      stopEntering = keepTrying(isWanted => this.enterAnew(isWanted), { firstPause: REENTER_AFTER });
    }, REENTER_AFTER);
    this.stopTrying = () => {
      clearTimeout(notice);
      clearTimeout(patience);
      stopEntering();
      runInAction(() => (this.isAway = false));
    };
  }

  /** Only a new connection ends the attempts. */
  private async enterAnew(isWanted: () => boolean) {
    if (await this.joinAgain(isWanted)) {
      // Connects again, since the address contains the token, which may have changed.
      this.channel.disconnect(this.roomId);
      this.channel.connect(this.roomId, roomIdentity().userId);
    }
    return false;
  }

  /** Returns whether the visitor is in the room. A refusal ends the visit. */
  private async joinAgain(isWanted: () => boolean) {
    const outcome = await joinRoom(this.roomId);
    if (!isWanted()) return false;
    if (outcome.joined) this.handleJoined(outcome.result);
    else if (outcome.why !== 'unanswered') this.handleRefusal(outcome.why);
    return outcome.joined;
  }

  private async catchUp(mustJoin: boolean, isWanted: () => boolean) {
    // The service removes people who were disconnected for long, so the room is joined again.
    if (mustJoin && !(await this.joinAgain(isWanted))) return false;
    // It may have dropped what they said before they were back, so that is said again.
    if (this.connection === 'lost') this.outbox.handleConnectionLost();
    this.outdateRecords();
    // If only messages were missing after the last attempt, the record is current already.
    if (!this.isUpToDate) this.setConnection('open');
    if (!(await this.load()) || !this.isUpToDate) return false;
    if (isWanted()) this.outbox.resend();
    return true;
  }

  /** Loads the room's record and the messages that the visitor doesn't have yet. Returns whether the messages came. */
  private async load() {
    const isNewest = this.newestAttempt();
    this.refreshRecordSoon.rest();
    const [, hasMessages] = await Promise.all([this.queryInfo(), this.loadMissed()]);
    if (!isNewest()) return false;
    if (this.roomInfo) runInAction(() => (this.isConnecting = false));
    else this.fail();
    return hasMessages;
  }

  /** Sends a message and returns whether it was sent. It shows once the service sends it back. */
  protected say(message: ChatSendMessage) {
    if (!UserStore.isLogin) {
      this.screen.askToSignIn();
      return false;
    }
    if (!message.msg.trim()) return false;
    const isOut = this.outbox.send(message);
    if (!isOut) VelToast.toast('连接已断开，正在重新连接');
    return isOut;
  }

  /** Sends messages that the visitor can't easily repeat, as soon as there is a connection. */
  protected sayLater(things: ChatSendMessage[]) {
    if (!UserStore.isLogin) return this.screen.askToSignIn();
    for (const message of things) this.outbox.sendLater(message);
  }

  /** The room has sent back a message, which may be one of the visitor's. */
  protected confirmOwnMessage(message: ChatMessage) {
    if (isMe(message.body?.userId) && !messages.isNotice(message)) this.outbox.confirm(message);
  }

  /** Ends the visit in the app. Only `leaveRoom` tells the service. */
  dispose() {
    this.isOver = true;
    this.hangUp();
    this.keepUnsentTexts();
  }

  /** Puts messages that were never sent back into the text field, for the next visit. */
  private keepUnsentTexts() {
    const isOwnText = ({ type, userId }: ChatSendMessage) => type === MESSAGE_TYPES.TEXT && userId === UserStore.writer;
    const lost = this.outbox.clear().filter(isOwnText);
    const draft = roomDraft(this.roomId);
    if (lost.length && !draft.text) draft.setText(lost.map(({ msg }) => msg).join(' '));
  }

  protected hangUp() {
    this.newestAttempt.drop();
    this.refreshRecordSoon.stop();
    this.stopTrying();
    this.setConnection('closed');
    this.channel.disconnect(this.roomId);
  }

  private async enter() {
    const isNewest = this.newestAttempt();
    runInAction(() => (this.hasFailed = false));
    this.setConnection('joining');
    const outcome = await joinRoom(this.roomId);
    if (!isNewest()) return;
    if (!outcome.joined) {
      if (outcome.why !== 'unanswered') return this.handleRefusal(outcome.why);
      VelToast.toast(NO_ANSWER);
      // A visitor who was in the room before signing in can try again.
      return this.roomInfo ? this.fail() : this.handleRefusal(outcome.why);
    }
    this.handleJoined(outcome.result);
    // The room is loaded once the connection is open: nothing is missed then, and nothing has to be loaded twice.
    this.setConnection('opening');
    this.channel.connect(this.roomId, roomIdentity().userId);
    this.awaitConnection();
  }

  /** The visitor can try again. */
  private fail() {
    this.hangUp();
    // An answer that is still on its way would show a room without a connection.
    this.outdateRecords();
    runInAction(() => {
      this.roomInfo = null;
      this.isConnecting = false;
      this.hasFailed = true;
    });
  }

  private handleRefusal(why: Refusal) {
    this.hangUp();
    // A page above the room only learns what the connection reports, so the room tells these itself.
    if (why === 'kicked' || why === 'closed') this.showEnding(why);
    else setTimeout(this.screen.close, why === 'unknown' ? 0 : READING_TIME);
  }

  /** Closes the connection too: it would reconnect, and remove the user from the other device. */
  private end(ending: Ending) {
    this.hangUp();
    if (!this.screen.isEndToldAbove()) this.showEnding(ending);
  }

  private showEnding(ending: Ending) {
    if (ending !== 'closed' || !this.isClosingRoom) runInAction(() => (this.ending ??= ending));
  }

  /** Loads the room and the people in it. An outdated answer changes nothing. */
  async queryInfo() {
    const counts = this.recordOrder();
    const outcome = await ask('queryInfoChatRoomRequest', { roomId: this.roomId });
    const record = outcome.ok ? outcome.data : undefined;
    if (!record) return false;
    const { userId: ownerId, onlineUserList = [], upUserList = [] } = record;
    const people = await this.people.lookUp([ownerId, ...onlineUserList, ...upUserList.map(({ userId }) => userId)]);
    const owner = people.get(ownerId);
    if (!owner || this.isOver) return false;
    if (!counts()) return true;

    runInAction(() => {
      this.ownerInfo = owner;
      this.people.members = onlineUserList.flatMap(userId => people.get(userId) ?? []);
      this.takeRecord({
        ...record,
        first4UserInfo: this.people.members.slice(0, 4),
        upUserList: upUserList.map(seat => ({ ...seat, userInfo: people.get(seat.userId) })),
      });
      if (this.connection === 'open') this.connection = 'current';
    });
    return true;
  }

  /** The room's record has been loaded, with the people in it. */
  protected takeRecord(record: RoomInfo) {
    this.roomInfo = record;
  }

  /** Something has changed: ignores the records that were requested before. */
  protected outdateRecords() {
    this.recordOrder.drop();
  }

  /** Takes one frame of the room's connection. */
  handleMessage = (frame: string) => {
    const decoded = messages.decodeMessage(frame);
    const message = decoded && messages.normalizeRoomFrame(decoded);
    if (message) this.handleFrame(message);
  };

  protected handleFrame(message: ChatMessage) {
    switch (message.code) {
      case CLIENT_CODES.HEARTBEAT:
        // Until the visitor has joined again, the service answers heartbeats but may drop messages.
        if (this.connection !== 'lost') this.outbox.handleHeartbeat();
        return;
      case SERVER_CODES.USER_ENTER_ROOM:
        this.handleNewMessage(message);
        return this.refreshRecordSoon();
      case SERVER_CODES.USER_LEAVE_ROOM:
        return this.refreshRecordSoon();
      case SERVER_CODES.USER_MESSAGE:
        this.confirmOwnMessage(message);
        this.handleNewMessage(message);
        if (this.people.hasUnknown) this.refreshRecordSoon();
        return;
      case SERVER_CODES.KICK_USER: {
        void this.queryInfo();
        const isMe = message.body?.userId === roomIdentity().userId;
        if (isMe) this.end('kicked');
        return emitEvent('isKickOut', { isMe });
      }
      case SERVER_CODES.CLOSE_ROOM:
        if (this.isClosingRoom) return;
        // The page of a closed room says whose it was. That is unknown while the room is still loading.
        return this.roomInfo ? this.screen.showClosed(this.roomInfo.userId) : this.end('closed');
      case SERVER_CODES.DUPLICATE_LOGIN:
        this.end('elsewhere');
        return emitEvent('isDuplicateLogin', { isMe: true });
      default:
        if (RECORD_CHANGES.includes(message.code)) void this.queryInfo();
    }
  }

  /** Called before leaving, since the service may not answer: voice rooms turn the microphone off. */
  protected muteBeforeLeaving() {}

  /** Tells the service that the visitor goes, and closes the room's screen. */
  leaveRoom = async () => {
    this.muteBeforeLeaving();
    const outcome = await ask('leaveChatRoomRequest', { roomId: this.roomId, userId: roomIdentity().userId });
    if (outcome.ok || outcome.answered) this.exit();
    else VelToast.toast(NO_ANSWER);
  };

  /** The owner closes the room for everybody. */
  closeRoom = async () => {
    this.isClosingRoom = true;
    this.muteBeforeLeaving();
    const outcome = await ask('closeChatRoomRequest', { roomId: this.roomId });
    if (outcome.ok || outcome.answered) return this.exit();
    VelToast.toast(NO_ANSWER);
    this.isClosingRoom = false;
  };

  exit = () => {
    this.ending = null;
    this.dispose();
    this.screen.close();
  };

  /** Puts the room among the recommended ones for a while. */
  protected async heat(thanks: string) {
    const outcome = await ask('roomAddHeatRequest', { roomId: this.roomId, count: 1 });
    if (outcome.ok) VelToast.toast(thanks);
    else tellFailure(outcome, NO_ANSWER);
  }

  /** The switch changes only when the room reports it. */
  changeGlobalMuteRequest = async (mute: boolean) =>
    UserStore.isLogin && (await ask('voiceRoomChangeGlobalMuteRequest', { roomId: this.roomId, mute })).ok;
}

/** After these messages the room's record is loaded again. */
const RECORD_CHANGES = [
  SERVER_CODES.USER_JOIN_MIC,
  SERVER_CODES.USER_LEAVE_MIC,
  SERVER_CODES.USER_MUTE,
  SERVER_CODES.USER_UNMUTE,
  SERVER_CODES.UPDATE_ROOM,
  SERVER_CODES.CHANGE_GLOBAL_MUTE,
];
