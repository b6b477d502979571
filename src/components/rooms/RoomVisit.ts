import { action, computed, makeObservable, observable, runInAction } from 'mobx';

import { CLIENT_CODES, MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants';
import { emitEvent } from '@/lib/events';
import { inOrder, newest } from '@/lib/newest';
import { paced } from '@/lib/paced';
import type { BatchUserInfo, ChatMessage, ChatSendMessage, RoomInfo, RoomJoinResult } from '@/lib/records';
import * as messages from '@/lib/roomMessages';
import { ask } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';
import { isMe, peopleOf, tellFailure, UserStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

import { joinRoom, type Refusal, roomIdentity } from './joinRoom';
import { Outbox } from './Outbox';
import { roomDraft } from './roomDraft';
import { unknownSender } from './visitorName';
import type { useWebSocket } from './WebSocketProvider';

export type RoomChannel = Pick<ReturnType<typeof useWebSocket>, 'connect' | 'disconnect' | 'sendMessage'>;

/** What a visit does to its screen. */
export type RoomScreen = {
  close: () => void;
  /** Shows the page of a room that was closed in its place. */
  showClosed: (ownerId?: string) => void;
  askToSignIn: () => void;
  /** Whether a page above the room tells the end of the visit. */
  isEndToldAbove: () => boolean;
};

/** How a visit has ended, without the visitor's doing. */
type Ending = 'kicked' | 'elsewhere' | 'closed';

type People = Map<string, BatchUserInfo>;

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
 * One visit to a room of any kind, from the join to the end:
 *
 *     connect ──> isConnecting ──> in the room (`roomInfo`) <───────────────┐
 *                   │    │             │  the connection closes             │ joined again, record and messages
 *                   │    │             └───> not `isUpToDate`, `isAway` ─────┘ caught up
 *                   │    └─ no answer ──> `hasFailed`: the visitor can try again
 *                   └─ refused, kicked, closed, entered elsewhere ──> told why (`ending`) ──> `isOver`
 */
export abstract class RoomVisit {
  /** The room, once its owner is known too. */
  roomInfo: RoomInfo | null = null;
  ownerInfo: BatchUserInfo | null = null;
  isConnecting = false;
  /** The room could not be loaded. */
  hasFailed = false;
  ending: Ending | null = null;
  /** The connection has been missing for a while. */
  isAway = false;
  /** The room's record is current: it was loaded while the connection reports every change. */
  isUpToDate = false;
  protected isOver = false;
  private isClosingRoom = false;
  /** The connection has been open before: when it opens again, messages were missed. */
  private wasConnected = false;
  /** The visit has opened its connection, or waits for it to come back. */
  private wantsConnection = false;
  /** The connection is open and reports every change, so a record loaded from now on stays current. */
  private hearsChanges = false;
  private newestConnection = newest();
  private stopCatchingUp = () => {};
  private stopWaiting = () => {};
  private recordOrder = inOrder();
  private readonly outbox = new Outbox(frame => this.channel.sendMessage(frame));
  /** Senders who aren't in the room's record, by id. */
  private readonly pastSenders = observable.map<string, BatchUserInfo>({}, { deep: false });
  /** The ids of senders to look up together with the next record. */
  private readonly sendersToLookUp = new Set<string>();
  private readonly refreshRecordSoon = paced(
    () => void this.queryInfo(),
    () => Math.max(CROWD_PAUSE, PAUSE_PER_PERSON * this.members.length),
  );

  constructor(
    readonly roomId: string,
    protected readonly channel: RoomChannel,
    protected readonly screen: RoomScreen,
  ) {
    makeObservable<RoomVisit, 'people'>(this, {
      people: computed,
      roomInfo: observable.ref,
      ownerInfo: observable.ref,
      isConnecting: observable,
      hasFailed: observable,
      ending: observable,
      isAway: observable,
      isUpToDate: observable,
      isRoomOwner: computed,
      isMuted: computed,
      exit: action,
    });
  }

  /** The room service has let the visitor in. */
  protected abstract handleJoined(result?: RoomJoinResult): void;
  /** A message has come: a visitor enters, or says something. */
  protected abstract handleNewMessage(message: ChatMessage): void;
  /** Adds the people that this kind of room shows to its record. */
  protected abstract withPeople(record: RoomInfo, people: People): RoomInfo;
  /** For rooms that keep their messages: loads the earlier ones, and later those that the visitor has missed. */
  protected async loadHistory() {}
  protected async loadMissed() {
    return true;
  }

  get members() {
    return this.roomInfo?.allOnlineUserInfo ?? [];
  }

  /** The people in the room and past senders, by id. */
  protected get people() {
    return new Map([...this.members.map(member => [member.userId, member] as const), ...this.pastSenders]);
  }

  /** Who wrote a message. */
  senderOf(message: ChatMessage): BatchUserInfo {
    const { _userInfoData: known, body } = message;
    return known ?? this.people.get(body?.userId ?? '') ?? unknownSender(message);
  }

  /** Stores the sender in the message, since they may have left when it is read. */
  protected withSender(message: ChatMessage): ChatMessage {
    const userId = message.body?.userId;
    const sender = userId ? this.people.get(userId) : undefined;
    if (userId && !sender) this.sendersToLookUp.add(userId);
    return sender ? { ...message, _userInfoData: sender } : message;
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
    if (this.isConnecting || (this.roomInfo && !this.hasFailed)) return;
    runInAction(() => (this.isConnecting = true));
    await this.enter();
    runInAction(() => (this.isConnecting = false));
  };

  /** Goes on with the visit after the user has signed in or out. */
  async changeVisitor() {
    // A visit that hasn't begun needs no change: it will start with the new user.
    if (!this.roomInfo && !this.isConnecting) return;
    this.hangUp();
    this.outbox.clear();
    await this.enter();
  }

  /** The connection is open: catches up with what happened before. */
  handleConnected() {
    // Before that, the shared connection may belong to another room.
    if (!this.wantsConnection) return;
    const isBack = this.wasConnected;
    this.wasConnected = true;
    const isOpen = this.newestConnection();
    this.stopWaiting();
    this.stopCatchingUp();
    this.stopCatchingUp = keepTrying(() => this.catchUp(isBack, isOpen));
  }

  handleDisconnected() {
    this.outbox.handleConnectionLost();
    this.newestConnection.drop();
    this.stopCatchingUp();
    this.hearsChanges = false;
    runInAction(() => (this.isUpToDate = false));
    if (this.wantsConnection) this.awaitConnection();
  }

  /**
   * After a while tells the visitor that the connection is lost. Later it joins again, since the service may have
   * removed them from the room.
   */
  private awaitConnection() {
    this.stopWaiting();
    let stopEntering = () => {};
    const notice = setTimeout(() => runInAction(() => (this.isAway = true)), NOTICE_AFTER);
    const patience = setTimeout(
      () => (stopEntering = keepTrying(() => this.enterAnew(), { firstPause: REENTER_AFTER })),
      REENTER_AFTER,
    );
    this.stopWaiting = () => {
      clearTimeout(notice);
      clearTimeout(patience);
      stopEntering();
      runInAction(() => (this.isAway = false));
    };
  }

  /** Returns true when no further attempt is needed. A new connection also ends the attempts. */
  private async enterAnew() {
    const outcome = await joinRoom(this.roomId);
    if (!this.wantsConnection || !this.isAway) return true;
    if (outcome.joined) {
      this.handleJoined(outcome.result);
      // Connects again, since the address contains the token, which may have changed.
      this.channel.disconnect(this.roomId);
      this.channel.connect(this.roomId, roomIdentity().userId);
    } else if (outcome.why !== 'unanswered') {
      this.handleRefusal(outcome.why);
      return true;
    }
    return false;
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
    if (isMe(message.body?.userId) && !messages.isNotice(message)) this.outbox.confirm(messages.kindOf(message));
  }

  private async catchUp(isBack: boolean, isOpen: () => boolean) {
    // The service removes people who were disconnected for long, so the room is joined again.
    const outcome = isBack ? await joinRoom(this.roomId) : undefined;
    if (!isOpen()) return true;
    if (outcome && !outcome.joined) {
      if (outcome.why === 'unanswered') return false;
      this.handleRefusal(outcome.why);
      return true;
    }
    if (outcome) this.handleJoined(outcome.result);
    this.outdateRecords();
    this.hearsChanges = true;
    await this.queryInfo();
    if (!this.isUpToDate || !(await this.loadMissed())) return false;
    if (isOpen()) this.outbox.resend();
    return true;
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
    this.wantsConnection = false;
    this.refreshRecordSoon.stop();
    this.stopWaiting();
    this.handleDisconnected();
    this.channel.disconnect(this.roomId);
  }

  private async enter() {
    runInAction(() => (this.hasFailed = false));
    const outcome = await joinRoom(this.roomId);
    if (this.isOver) return;
    if (!outcome.joined) {
      if (outcome.why !== 'unanswered') return this.handleRefusal(outcome.why);
      VelToast.toast(NO_ANSWER);
      // A visitor who was in the room before signing in can try again.
      return this.roomInfo ? this.fail() : this.handleRefusal(outcome.why);
    }
    this.handleJoined(outcome.result);
    // Loaded together with the record. Messages that come before the connection opens are loaded then.
    const history = this.loadHistory();
    const isThere = await this.queryInfo();
    if (this.isOver) return;
    if (!isThere) return this.fail();
    this.wasConnected = false;
    this.wantsConnection = true;
    this.channel.connect(this.roomId, roomIdentity().userId);
    this.awaitConnection();
    await history;
  }

  /** The visitor can try again. */
  private fail() {
    runInAction(() => {
      this.roomInfo = null;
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
    const strangers = [...this.sendersToLookUp];
    const seated = upUserList.map(({ userId }) => userId);
    const found = await peopleOf([ownerId, ...onlineUserList, ...seated, ...strangers]);
    const people: People = (found.ok && found.data) || new Map();
    if (found.ok) this.keepSenders(strangers, people);
    const owner = people.get(ownerId);
    if (!owner || this.isOver) return false;
    if (!counts()) return true;

    const allOnlineUserInfo = onlineUserList.flatMap(userId => people.get(userId) ?? []);
    runInAction(() => {
      this.ownerInfo = owner;
      this.roomInfo = this.withPeople({ ...record, allOnlineUserInfo }, people);
      this.isUpToDate = this.hearsChanges;
    });
    return true;
  }

  private keepSenders(strangers: string[], people: People) {
    runInAction(() => {
      for (const userId of strangers) {
        this.sendersToLookUp.delete(userId);
        const person = people.get(userId);
        if (person) this.pastSenders.set(userId, person);
      }
    });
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
        return this.outbox.forgetUnconfirmed();
      case SERVER_CODES.USER_ENTER_ROOM:
        this.handleNewMessage(message);
        return this.refreshRecordSoon();
      case SERVER_CODES.USER_LEAVE_ROOM:
        return this.refreshRecordSoon();
      case SERVER_CODES.USER_MESSAGE:
        this.confirmOwnMessage(message);
        this.handleNewMessage(message);
        if (this.sendersToLookUp.size) this.refreshRecordSoon();
        return;
      case SERVER_CODES.KICK_USER: {
        void this.queryInfo();
        const isMe = message.body?.userId === roomIdentity().userId;
        if (isMe) this.end('kicked');
        return emitEvent('isKickOut', { isMe });
      }
      case SERVER_CODES.CLOSE_ROOM:
        if (!this.isClosingRoom) this.screen.showClosed(this.roomInfo?.userId);
        return;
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
