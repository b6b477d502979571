import { makeAutoObservable, observable, runInAction } from 'mobx';

import { joinRoom, type Refusal, roomIdentity } from '@/components/rooms/joinRoom';
import { isEndToldAbove } from '@/components/rooms/RoomEndDialog';
import { unknownSender } from '@/components/rooms/visitorName';
import type { useWebSocket } from '@/components/rooms/WebSocketProvider';
import { CLIENT_CODES, CommonString, MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants';
import { emitEvent } from '@/lib/events';
import { inOrder } from '@/lib/newest';
import type { BatchUserInfo, ChatMessage, ChatSendMessage, RoomInfo } from '@/lib/records';
import * as messages from '@/lib/roomMessages';
import { ask } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';
import { tellRefusal, UserStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

import { getAtUsers } from '../mentions/mentions';
import { ChatHistory } from './ChatHistory';
import type { Shared } from './sharedThings';

type Channel = Pick<ReturnType<typeof useWebSocket>, 'connect' | 'disconnect' | 'sendMessage'>;

/** What the visit does to its screen. */
type Screen = {
  close: () => void;
  /** Shows the page of a room that was closed in its place. */
  showClosed: (ownerId?: string) => void;
  askToSignIn: () => void;
};

/** The message that the next one answers. */
export type ReplyTarget = { msgId?: string; userId?: string; previewText: string };

/** How a visit has ended, without the visitor's doing. */
export type Ending = 'kicked' | 'elsewhere' | 'closed';

/** How long the reason why somebody can't enter shows before the screen closes. */
const FAREWELL = 1000;

/** One visit to a text room, from the join to the end. */
export class ChatRoom {
  /** The room, once its owner is known too. */
  roomInfo: RoomInfo | null = null;
  ownerInfo: BatchUserInfo | null = null;
  isConnecting = false;
  /** The room could not be loaded. */
  hasFailed = false;
  ending: Ending | null = null;
  replyTarget: ReplyTarget | null = null;
  readonly history: ChatHistory;
  /** Who was heard since the visit began and is no member that is known, by id. */
  readonly senderCache = observable.map<string, BatchUserInfo>({}, { deep: false });
  private hasEntered = false;
  private isClosingRoom = false;
  /** The visit's connection has been open: when it opens again, something was missed. */
  private wasConnected = false;
  private isOver = false;
  private stopCatchingUp = () => {};
  private recordOrder = inOrder();

  constructor(
    readonly roomId: string,
    private channel: Channel,
    private screen: Screen,
  ) {
    this.history = new ChatHistory(roomId);
    makeAutoObservable<ChatRoom, 'channel' | 'screen' | 'recordOrder' | 'stopCatchingUp'>(
      this,
      {
        history: false,
        senderCache: false,
        roomId: false,
        channel: false,
        screen: false,
        recordOrder: false,
        stopCatchingUp: false,
      },
      { autoBind: true, deep: false },
    );
  }

  get isRoomOwner() {
    return !!UserStore.userId && this.roomInfo?.userId === UserStore.userId;
  }

  /** Whether the visitor may not write now. */
  get isMuted() {
    return !!this.roomInfo?.globalMute && !this.isRoomOwner;
  }

  get members() {
    return this.roomInfo?.allOnlineUserInfo ?? [];
  }

  /** Those who are there, then those who were heard, by id. */
  private get people() {
    return new Map([...this.members.map(member => [member.userId, member] as const), ...this.senderCache]);
  }

  /** Who wrote a message. */
  senderOf(message: ChatMessage): BatchUserInfo {
    const { _userInfoData: known, body } = message;
    return known ?? this.people.get(body?.userId ?? '') ?? unknownSender(message);
  }

  /** Enters the room, unless the visitor is in it. */
  async connectToChatRoom() {
    if (this.hasEntered || this.isConnecting) return;
    this.isConnecting = true;
    this.hasFailed = false;
    await this.enter();
    runInAction(() => (this.isConnecting = false));
  }

  /** Takes up the visit as somebody else, after signing in or out. */
  async changeVisitor() {
    this.channel.disconnect(this.roomId);
    this.history.reset();
    await this.enter();
  }

  /** The connection is open. After a gap the service may have let the visitor go, and others have talked on. */
  handleConnected() {
    if (this.wasConnected) {
      this.stopCatchingUp();
      this.stopCatchingUp = keepTrying(this.catchUp);
    }
    this.wasConnected = true;
  }

  private async catchUp() {
    const outcome = await joinRoom(this.roomId);
    if (this.isOver) return true;
    if (outcome.joined) return (await this.queryInfo()) && this.history.loadMissedMessages();
    if (outcome.why === 'unanswered') return false;
    this.turnAway(outcome.why);
    return true;
  }

  /** Ends the visit for the app. The service hears of it only through `leaveRoom`. */
  dispose() {
    this.isOver = true;
    this.stopCatchingUp();
    this.channel.disconnect(this.roomId);
  }

  private async enter() {
    const outcome = await joinRoom(this.roomId);
    if (this.isOver) return;
    if (!outcome.joined) {
      if (outcome.why === 'unanswered') VelToast.toast('网络请求失败');
      return this.turnAway(outcome.why);
    }
    const isThere = await this.queryInfo();
    if (this.isOver) return;
    if (!isThere) return runInAction(() => void (this.hasFailed = true));
    this.wasConnected = false;
    this.channel.connect(this.roomId, roomIdentity().userId);
    await this.history.loadInitialChatHistoryMessages();
  }

  private turnAway(why: Refusal) {
    this.channel.disconnect(this.roomId);
    if (why === 'kicked' || why === 'closed') this.end(why);
    else setTimeout(this.screen.close, why === 'unknown' ? 0 : FAREWELL);
  }

  private end(ending: Ending) {
    if (ending === 'closed' && this.isClosingRoom) return;
    if (!isEndToldAbove()) this.ending ??= ending;
  }

  /** Loads the room and those who are in it. An answer that is older than what shows changes nothing. */
  async queryInfo() {
    const counts = this.recordOrder();
    const outcome = await ask('queryInfoChatRoomRequest', { roomId: this.roomId });
    const record = outcome.ok ? outcome.data : undefined;
    if (!record) return false;
    const { userId: ownerId, onlineUserList = [] } = record;
    const found = await ask('usersBatchListRequest', [...new Set([ownerId, ...onlineUserList])]);
    const people = new Map(found.ok ? found.data?.map(person => [person.userId, person]) : []);
    const owner = people.get(ownerId);
    if (!owner || this.isOver) return false;
    if (!counts()) return true;

    const allOnlineUserInfo = onlineUserList.flatMap(userId => people.get(userId) ?? []);
    runInAction(() => {
      this.hasEntered = true;
      this.ownerInfo = owner;
      this.roomInfo = { ...record, allOnlineUserInfo, first4UserInfo: allOnlineUserInfo.slice(0, 4) };
    });
    emitEvent('chatRoomSettingMuted', !!record.globalMute);
    return true;
  }

  /** Takes one frame of the room's connection. */
  handleMessage(frame: string) {
    const decoded = messages.decodeMessage(frame);
    const message = decoded && messages.normalizeRoomFrame(decoded);
    if (!message || messages.kindOf(message) === MESSAGE_TYPES.TEXT_WITH_URL) return;
    switch (message.code) {
      case SERVER_CODES.USER_ENTER_ROOM:
        void this.queryInfo();
        return this.handleNewMessage(message);
      case SERVER_CODES.USER_MESSAGE:
        return this.handleNewMessage(message);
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

  /** Adds what has just been said, or the notice of who has come or was invited. */
  handleNewMessage(message: ChatMessage) {
    if (!messages.isRenderableHistoryMessage(message)) return;
    this.history.handleNewMessage(messages.enrichLotteryAndCreationInMessage(message));
    const userId = message.body?.userId;
    if (userId && !this.people.has(userId)) void this.lookUp(userId);
  }

  private async lookUp(userId: string) {
    const outcome = await ask('usersBatchListRequest', [userId]);
    const person = outcome.ok && outcome.data?.[0];
    if (person) runInAction(() => this.senderCache.set(userId, person));
  }

  /** Says whether it has gone out. It shows once the service sends it back. */
  sendMessageBtn(msg: string, type = MESSAGE_TYPES.TEXT, answered: ReplyTarget | null = null) {
    if (!UserStore.isLogin) {
      this.screen.askToSignIn();
      return false;
    }
    if (!msg.trim()) return false;
    const frame: ChatSendMessage = {
      code: CLIENT_CODES.SEND_MESSAGE,
      roomId: this.roomId,
      type,
      msg,
      userId: UserStore.userId,
      replyMsgId: answered?.msgId ?? null,
      atUserIds: type === MESSAGE_TYPES.TEXT ? this.mentionedIn(msg) : null,
    };
    return this.channel.sendMessage(JSON.stringify(frame));
  }

  private mentionedIn(text: string) {
    const userIds = getAtUsers(text, [...this.people.values()], UserStore.userId);
    return userIds.length ? userIds : null;
  }

  /** Those whom the visitor can mention, by a part of their names. */
  mentionCandidates(query: string) {
    const { userId: ownId } = roomIdentity();
    const wanted = query.trim().toLowerCase();
    return [...this.people.values()].filter(
      ({ userId, nickname }) => nickname && userId !== ownId && nickname.toLowerCase().includes(wanted),
    );
  }

  /** Shows the visitor's choice of the pickers to everybody. */
  share(things: Shared[]) {
    for (const { type, msg } of things) this.sendMessageBtn(msg, type);
  }

  /** Tells the visitor alone whom they have invited. */
  tellInvited(userNames: string[]) {
    for (const nickname of userNames) {
      this.handleNewMessage({ code: SERVER_CODES.USER_INVITE_CHAT_ROOM, body: { nickname } });
    }
  }

  setReplyTarget(target: ReplyTarget | null) {
    this.replyTarget = target;
  }

  /** Tells the service that the visitor goes, and closes the room's screen. */
  async leaveRoom() {
    const outcome = await ask('leaveChatRoomRequest', { roomId: this.roomId, userId: roomIdentity().userId });
    if (outcome.ok || outcome.answered) this.exit();
  }

  /** The owner closes the room for everybody. */
  async closeRoom() {
    this.isClosingRoom = true;
    const outcome = await ask('closeChatRoomRequest', { roomId: this.roomId });
    if (outcome.ok || outcome.answered) this.exit();
    else runInAction(() => (this.isClosingRoom = false));
  }

  exit() {
    this.ending = null;
    this.dispose();
    this.screen.close();
  }

  /** Puts the room among the recommended ones for a while. */
  async addHeat() {
    const outcome = await ask('roomAddHeatRequest', { roomId: this.roomId, count: 1 });
    if (outcome.ok) VelToast.toast(CommonString.ChatRoomAddHeat);
    else tellRefusal(outcome);
  }

  /** The switch follows the room, which says so itself. */
  changeGlobalMuteRequest(mute: boolean) {
    if (UserStore.isLogin) void ask('voiceRoomChangeGlobalMuteRequest', { roomId: this.roomId, mute });
  }
}

/** After these something about the room is different. */
const RECORD_CHANGES = [
  SERVER_CODES.USER_JOIN_MIC,
  SERVER_CODES.USER_LEAVE_MIC,
  SERVER_CODES.USER_MUTE,
  SERVER_CODES.USER_UNMUTE,
  SERVER_CODES.USER_LEAVE_ROOM,
  SERVER_CODES.UPDATE_ROOM,
  SERVER_CODES.CHANGE_GLOBAL_MUTE,
];
