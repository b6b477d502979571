import { makeObservable, observable, runInAction } from 'mobx';

import { roomIdentity } from '@/components/rooms/joinRoom';
import { type RoomChannel, type RoomScreen, RoomVisit } from '@/components/rooms/RoomVisit';
import { CLIENT_CODES, CommonString, MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants';
import type { ChatMessage, ChatSendMessage } from '@/lib/records';
import * as messages from '@/lib/roomMessages';
import { UserStore } from '@/stores';

import { getAtUsers } from '../mentions/mentions';
import { ChatHistory } from './ChatHistory';
import type { Shared } from './sharedThings';

/** The message that the next one answers. */
type ReplyTarget = { msgId?: string; userId?: string; previewText: string };

/** One visit to a text room. */
export class ChatRoom extends RoomVisit {
  replyTarget: ReplyTarget | null = null;
  readonly history: ChatHistory;

  constructor(roomId: string, channel: RoomChannel, screen: RoomScreen) {
    super(roomId, channel, screen);
    this.history = new ChatHistory(roomId);
    makeObservable(this, { replyTarget: observable.ref });
  }

  /** The messages are loaded again for another user. */
  async changeVisitor() {
    this.history.reset();
    await super.changeVisitor();
  }

  protected async loadMissed() {
    const known = new Set(this.history.messageList.map(messages.messageKey));
    if (!(await this.history.loadMissedMessages())) return false;
    for (const message of this.history.messageList)
      if (!known.has(messages.messageKey(message))) this.confirmOwnMessage(message);
    return true;
  }

  /** Adds what has just been said, or the notice of who has come or was invited. */
  protected handleNewMessage(message: ChatMessage) {
    if (!messages.isRenderableHistoryMessage(message)) return;
    this.history.handleNewMessage(messages.enrichLotteryAndCreationInMessage(this.people.withSender(message)));
  }

  /** Returns whether it was sent. */
  sendMessageBtn = (msg: string, type = MESSAGE_TYPES.TEXT, answered: ReplyTarget | null = null) =>
    this.say(this.frameOf(type, msg, answered));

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
    const userIds = getAtUsers(text, [...this.people.byId.values()], UserStore.userId);
    return userIds.length ? userIds : null;
  }

  /** Those whom the visitor can mention, by a part of their names. */
  mentionCandidates(query: string) {
    const { userId: ownId } = roomIdentity();
    const wanted = query.trim().toLowerCase();
    return [...this.people.byId.values()].filter(
      ({ userId, nickname }) => nickname && userId !== ownId && nickname.toLowerCase().includes(wanted),
    );
  }

  /** Sends what the visitor has picked to the room, as soon as there is a connection. */
  share(things: Shared[]) {
    this.sayLater(things.map(({ type, msg }) => this.frameOf(type, msg)));
  }

  /** Adds a notice about the invited people, which only the visitor sees. */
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
