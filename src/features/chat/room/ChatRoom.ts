import { computed, makeObservable, observable, runInAction } from 'mobx';

import { roomIdentity } from '@/components/rooms/joinRoom';
import { type RoomChannel, type RoomScreen, RoomVisit } from '@/components/rooms/RoomVisit';
import { unknownSender } from '@/components/rooms/visitorName';
import { CLIENT_CODES, CommonString, MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants';
import type { BatchUserInfo, ChatMessage, ChatSendMessage, RoomInfo } from '@/lib/records';
import * as messages from '@/lib/roomMessages';
import { isMe, peopleOf, UserStore } from '@/stores';

import { getAtUsers } from '../mentions/mentions';
import { ChatHistory } from './ChatHistory';
import { Outbox } from './Outbox';
import type { Shared } from './sharedThings';

/** The message that the next one answers. */
export type ReplyTarget = { msgId?: string; userId?: string; previewText: string };

/** One visit to a text room. */
export class ChatRoom extends RoomVisit {
  replyTarget: ReplyTarget | null = null;
  readonly history: ChatHistory;
  /** Who was heard since the visit began and is no member that is known, by id. */
  private readonly senderCache = observable.map<string, BatchUserInfo>({}, { deep: false });
  private firstPage: Promise<void> | undefined = undefined;
  private readonly outbox = new Outbox(frame => this.channel.sendMessage(frame));

  constructor(roomId: string, channel: RoomChannel, screen: RoomScreen) {
    super(roomId, channel, screen);
    this.history = new ChatHistory(roomId);
    makeObservable<ChatRoom, 'people'>(this, { replyTarget: observable.ref, people: computed });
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

  /** Whoever signs in or out reads from now on with other eyes. */
  async changeVisitor() {
    this.history.reset();
    this.outbox.clear();
    await super.changeVisitor();
  }

  handleDisconnected() {
    this.outbox.strand();
    super.handleDisconnected();
  }

  protected handleJoined() {}

  protected withPeople = (record: RoomInfo): RoomInfo => ({
    ...record,
    first4UserInfo: record.allOnlineUserInfo?.slice(0, 4),
  });

  protected async loadHistory() {
    this.firstPage = this.history.loadInitialChatHistoryMessages();
    await this.firstPage;
  }

  protected async loadMissed() {
    await this.firstPage;
    const known = new Set(this.history.messageList.map(({ msgId }) => msgId));
    if (!(await this.history.loadMissedMessages())) return false;
    for (const message of this.history.messageList) if (!known.has(message.msgId)) this.noteOwn(message);
    this.outbox.sendStranded();
    return true;
  }

  protected handleFrame(message: ChatMessage) {
    if (message.code === CLIENT_CODES.HEARTBEAT) this.outbox.settle();
    else super.handleFrame(message);
  }

  private noteOwn(message: ChatMessage) {
    const isOwn = isMe(message.body?.userId);
    if (isOwn && !messages.isNotice(message)) this.outbox.arrive(messages.kindOf(message));
  }

  /** Adds what has just been said, or the notice of who has come or was invited. */
  protected handleNewMessage(message: ChatMessage) {
    if (!messages.isRenderableHistoryMessage(message)) return;
    this.noteOwn(message);
    this.history.handleNewMessage(messages.enrichLotteryAndCreationInMessage(message));
    const userId = message.body?.userId;
    if (userId && !this.people.has(userId)) void this.lookUp(userId);
  }

  private async lookUp(userId: string) {
    const outcome = await peopleOf([userId]);
    const person = outcome.ok && outcome.data?.get(userId);
    if (person) runInAction(() => this.senderCache.set(userId, person));
  }

  /** Says whether it has gone out. It shows once the service sends it back. */
  sendMessageBtn(msg: string, type = MESSAGE_TYPES.TEXT, answered: ReplyTarget | null = null) {
    if (!UserStore.isLogin) {
      this.screen.askToSignIn();
      return false;
    }
    if (!msg.trim()) return false;
    const isOut = this.outbox.send(this.frameOf(type, msg, answered));
    if (!isOut) this.tellAway();
    return isOut;
  }

  private frameOf(type: number, msg: string, answered: ReplyTarget | null = null): ChatSendMessage {
    return {
      code: CLIENT_CODES.SEND_MESSAGE,
      roomId: this.roomId,
      type,
      msg,
      userId: UserStore.userId,
      replyMsgId: answered?.msgId ?? null,
      atUserIds: type === MESSAGE_TYPES.TEXT ? this.mentionedIn(msg) : null,
    };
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

  /** Shows the visitor's choice of the pickers to everybody, as soon as there is a connection. */
  share(things: Shared[]) {
    if (!UserStore.isLogin) return this.screen.askToSignIn();
    for (const { type, msg } of things) this.outbox.sendLater(this.frameOf(type, msg));
  }

  /** Tells the visitor alone whom they have invited. */
  tellInvited(userNames: string[]) {
    for (const nickname of userNames) {
      this.handleNewMessage({ code: SERVER_CODES.USER_INVITE_CHAT_ROOM, body: { nickname } });
    }
  }

  setReplyTarget(target: ReplyTarget | null) {
    runInAction(() => (this.replyTarget = target));
  }

  /** Puts the room among the recommended ones for a while. */
  addHeat = () => this.heat(CommonString.ChatRoomAddHeat);
}
