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
  /** Whether the page above tells the end of the visit by itself. */
  isEndToldAbove: () => boolean;
};

/** How a visit has ended, without the visitor's doing. */
type Ending = 'kicked' | 'elsewhere' | 'closed';

type People = Map<string, BatchUserInfo>;

/** How long a visitor who can't enter reads the reason before the screen closes. */
const FAREWELL = 1000;
/** How long a connection may be missing before the visitor is told, and before the room is entered anew. */
const UNNOTICED = 2000;
const PATIENCE = 15_000;
/** In a crowd one record serves all who come and go in that time. */
const CROWD_PAUSE = 1000;
/** All who are there ask, and each record names all of them: the more there are, the longer it has to serve. */
const PAUSE_EACH = 20;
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
  /** What the record says holds: it was asked for since every change is told. */
  isUpToDate = false;
  protected isOver = false;
  private isClosingRoom = false;
  /** The visit's connection has been open: when it opens again, something was missed. */
  private wasConnected = false;
  /** The visit has asked for a connection of its own. */
  private hasCalled = false;
  /** Whatever changes in the room is told at once. What is known from before may be old. */
  private isTold = false;
  private newestConnection = newest();
  private stopCatchingUp = () => {};
  private stopWaiting = () => {};
  private recordOrder = inOrder();
  private readonly outbox = new Outbox(frame => this.channel.sendMessage(frame));
  /** Those of whom something was heard before a record had told who they are, by id. */
  private readonly heard = observable.map<string, BatchUserInfo>({}, { deep: false });
  /** The ids of those whom the next record has to tell of. */
  private readonly strangers = new Set<string>();
  private readonly followCrowd = paced(
    () => void this.queryInfo(),
    () => Math.max(CROWD_PAUSE, PAUSE_EACH * this.members.length),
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
  /** Adds what this kind of room shows of the people in it. */
  protected abstract withPeople(record: RoomInfo, people: People): RoomInfo;
  /** For rooms that keep what is said: loads what came before the visit, and later what the visitor has missed. */
  protected async loadHistory() {}
  protected async loadMissed() {
    return true;
  }

  get members() {
    return this.roomInfo?.allOnlineUserInfo ?? [];
  }

  /** Those who are there, then those who were heard, by id. */
  protected get people() {
    return new Map([...this.members.map(member => [member.userId, member] as const), ...this.heard]);
  }

  /** Who wrote a message. */
  senderOf(message: ChatMessage): BatchUserInfo {
    const { _userInfoData: known, body } = message;
    return known ?? this.people.get(body?.userId ?? '') ?? unknownSender(message);
  }

  /** A message takes its sender along, who may have left by the time it is read. */
  protected withSender(message: ChatMessage): ChatMessage {
    const userId = message.body?.userId;
    const sender = userId ? this.people.get(userId) : undefined;
    if (userId && !sender) this.strangers.add(userId);
    return sender ? { ...message, _userInfoData: sender } : message;
  }

  get isRoomOwner() {
    return isMe(this.roomInfo?.userId);
  }

  /** Whether the visitor may not write now. */
  get isMuted() {
    return !!this.roomInfo?.globalMute && !this.isRoomOwner;
  }

  /** Enters the room, unless the visitor is in it. */
  connect = async () => {
    if (this.isConnecting || (this.roomInfo && !this.hasFailed)) return;
    runInAction(() => (this.isConnecting = true));
    await this.enter();
    runInAction(() => (this.isConnecting = false));
  };

  /** Goes on with the visit after the user has signed in or out. */
  async changeVisitor() {
    // One that hasn't begun will be somebody else's anyway.
    if (!this.roomInfo && !this.isConnecting) return;
    this.hangUp();
    this.outbox.clear();
    await this.enter();
  }

  /** The connection is open. Nobody has told the visitor what happened before. */
  handleConnected() {
    // Until the visit has one of its own, it may be that of another room.
    if (!this.hasCalled) return;
    const isBack = this.wasConnected;
    this.wasConnected = true;
    const isOpen = this.newestConnection();
    this.stopWaiting();
    this.stopCatchingUp();
    this.stopCatchingUp = keepTrying(() => this.catchUp(isBack, isOpen));
  }

  handleDisconnected() {
    this.outbox.strand();
    this.newestConnection.drop();
    this.stopCatchingUp();
    this.isTold = false;
    runInAction(() => (this.isUpToDate = false));
    if (this.hasCalled) this.awaitConnection();
  }

  /** Tells the visitor that the room is out of reach. When it stays so, the service may have let go of the visitor. */
  private awaitConnection() {
    this.stopWaiting();
    let stopEntering = () => {};
    const notice = setTimeout(() => runInAction(() => (this.isAway = true)), UNNOTICED);
    const patience = setTimeout(
      () => (stopEntering = keepTrying(() => this.enterAnew(), { firstPause: PATIENCE })),
      PATIENCE,
    );
    this.stopWaiting = () => {
      clearTimeout(notice);
      clearTimeout(patience);
      stopEntering();
      runInAction(() => (this.isAway = false));
    };
  }

  /** Gives true once there is nothing more to try. The connection itself ends the attempts. */
  private async enterAnew() {
    const outcome = await joinRoom(this.roomId);
    if (!this.hasCalled || !this.isAway) return true;
    if (outcome.joined) {
      this.handleJoined(outcome.result);
      // The address holds the token, which may be a new one.
      this.channel.disconnect(this.roomId);
      this.channel.connect(this.roomId, roomIdentity().userId);
    } else if (outcome.why !== 'unanswered') {
      this.turnAway(outcome.why);
      return true;
    }
    return false;
  }

  /** Says whether it has gone out. It shows once the service sends it back. */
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

  /** For what the visitor can't say again: it goes out as soon as there is a connection. */
  protected sayLater(things: ChatSendMessage[]) {
    if (!UserStore.isLogin) return this.screen.askToSignIn();
    for (const message of things) this.outbox.sendLater(message);
  }

  /** The room has said back what the visitor may have said. */
  protected noteOwn(message: ChatMessage) {
    if (isMe(message.body?.userId) && !messages.isNotice(message)) this.outbox.arrive(messages.kindOf(message));
  }

  private async catchUp(isBack: boolean, isOpen: () => boolean) {
    // The service lets go of whoever is away for long.
    const outcome = isBack ? await joinRoom(this.roomId) : undefined;
    if (!isOpen()) return true;
    if (outcome && !outcome.joined) {
      if (outcome.why === 'unanswered') return false;
      this.turnAway(outcome.why);
      return true;
    }
    if (outcome) this.handleJoined(outcome.result);
    this.outdateRecords();
    this.isTold = true;
    await this.queryInfo();
    if (!this.isUpToDate || !(await this.loadMissed())) return false;
    if (isOpen()) this.outbox.sendStranded();
    return true;
  }

  /** Ends the visit for the app. The service hears of it only through `leaveRoom`. */
  dispose() {
    this.isOver = true;
    this.hangUp();
    this.keepWords();
  }

  /** Whoever leaves before their words have gone out finds them in the field when they come back. */
  private keepWords() {
    const isOwnText = ({ type, userId }: ChatSendMessage) => type === MESSAGE_TYPES.TEXT && userId === UserStore.writer;
    const lost = this.outbox.clear().filter(isOwnText);
    const draft = roomDraft(this.roomId);
    if (lost.length && !draft.text) draft.setText(lost.map(({ msg }) => msg).join(' '));
  }

  protected hangUp() {
    this.hasCalled = false;
    this.followCrowd.stop();
    this.stopWaiting();
    this.handleDisconnected();
    this.channel.disconnect(this.roomId);
  }

  private async enter() {
    runInAction(() => (this.hasFailed = false));
    const outcome = await joinRoom(this.roomId);
    if (this.isOver) return;
    if (!outcome.joined) {
      if (outcome.why !== 'unanswered') return this.turnAway(outcome.why);
      VelToast.toast(NO_ANSWER);
      // Whoever was in the room before signing in can try again.
      return this.roomInfo ? this.fail() : this.turnAway(outcome.why);
    }
    this.handleJoined(outcome.result);
    // Not after the record: what is said until the connection is open is caught up with then.
    const history = this.loadHistory();
    const isThere = await this.queryInfo();
    if (this.isOver) return;
    if (!isThere) return this.fail();
    this.wasConnected = false;
    this.hasCalled = true;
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

  private turnAway(why: Refusal) {
    this.hangUp();
    // The page above hears only what the room's connection tells.
    if (why === 'kicked' || why === 'closed') this.tell(why);
    else setTimeout(this.screen.close, why === 'unknown' ? 0 : FAREWELL);
  }

  /** A connection that went on would be taken up again, and throw out whoever has entered elsewhere. */
  private end(ending: Ending) {
    this.hangUp();
    if (!this.screen.isEndToldAbove()) this.tell(ending);
  }

  private tell(ending: Ending) {
    if (ending !== 'closed' || !this.isClosingRoom) runInAction(() => (this.ending ??= ending));
  }

  /** Loads the room and the people in it. An answer that is older than what shows changes nothing. */
  async queryInfo() {
    const counts = this.recordOrder();
    const outcome = await ask('queryInfoChatRoomRequest', { roomId: this.roomId });
    const record = outcome.ok ? outcome.data : undefined;
    if (!record) return false;
    const { userId: ownerId, onlineUserList = [], upUserList = [] } = record;
    const strangers = [...this.strangers];
    const seated = upUserList.map(({ userId }) => userId);
    const found = await peopleOf([ownerId, ...onlineUserList, ...seated, ...strangers]);
    const people: People = (found.ok && found.data) || new Map();
    if (found.ok) this.meet(strangers, people);
    const owner = people.get(ownerId);
    if (!owner || this.isOver) return false;
    if (!counts()) return true;

    const allOnlineUserInfo = onlineUserList.flatMap(userId => people.get(userId) ?? []);
    runInAction(() => {
      this.ownerInfo = owner;
      this.roomInfo = this.withPeople({ ...record, allOnlineUserInfo }, people);
      this.isUpToDate = this.isTold;
    });
    return true;
  }

  private meet(strangers: string[], people: People) {
    runInAction(() => {
      for (const userId of strangers) {
        this.strangers.delete(userId);
        const person = people.get(userId);
        if (person) this.heard.set(userId, person);
      }
    });
  }

  /** Something has changed: records that were asked for before count no more. */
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
        return this.outbox.settle();
      case SERVER_CODES.USER_ENTER_ROOM:
        this.handleNewMessage(message);
        return this.followCrowd();
      case SERVER_CODES.USER_LEAVE_ROOM:
        return this.followCrowd();
      case SERVER_CODES.USER_MESSAGE:
        this.noteOwn(message);
        this.handleNewMessage(message);
        if (this.strangers.size) this.followCrowd();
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

  /** The visitor wants to go. The service may not answer. */
  protected fallSilent() {}

  /** Tells the service that the visitor goes, and closes the room's screen. */
  leaveRoom = async () => {
    this.fallSilent();
    const outcome = await ask('leaveChatRoomRequest', { roomId: this.roomId, userId: roomIdentity().userId });
    if (outcome.ok || outcome.answered) this.exit();
    else VelToast.toast(NO_ANSWER);
  };

  /** The owner closes the room for everybody. */
  closeRoom = async () => {
    this.isClosingRoom = true;
    this.fallSilent();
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

  /** The switch follows the room, which says so itself. */
  changeGlobalMuteRequest = async (mute: boolean) =>
    UserStore.isLogin && (await ask('voiceRoomChangeGlobalMuteRequest', { roomId: this.roomId, mute })).ok;
}

/** After these something about the room is different. */
const RECORD_CHANGES = [
  SERVER_CODES.USER_JOIN_MIC,
  SERVER_CODES.USER_LEAVE_MIC,
  SERVER_CODES.USER_MUTE,
  SERVER_CODES.USER_UNMUTE,
  SERVER_CODES.UPDATE_ROOM,
  SERVER_CODES.CHANGE_GLOBAL_MUTE,
];
