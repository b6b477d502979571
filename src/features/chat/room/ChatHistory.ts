import { makeAutoObservable, runInAction } from 'mobx';

import { unknownSender } from '@/components/rooms/visitorName';
import type { ChatMessage } from '@/lib/records';
import * as messages from '@/lib/roomMessages';
import { ask } from '@/services/client';
import { peopleOf } from '@/stores';
import { joinPages } from '@/ui/lists/Pager';

import { chatDisplayItems } from './displayItems';

/** How many rows a full page has; one with fewer is the last. */
const PAGE_SIZE = 30;
/** So many messages fill the highest screen. */
const ENOUGH = 25;
/** So many messages stay while somebody listens for hours: each new one is compared with all of them. */
const LONGEST_TALK = 600;
/** After so many missed pages the conversation is taken up anew at its end. */
const MOST_MISSED_PAGES = 5;

type HistoryPage = {
  /** What there is to show, oldest first. */
  batch: ChatMessage[];
  /** The id of the page's oldest row, shown or not. */
  cursor?: string;
  noMoreHistory: boolean;
};

/** What was said in a room, oldest first: what comes in live, and page by page what was before. */
export class ChatHistory {
  messageList: ChatMessage[] = [];
  hasMoreHistory = true;
  isLoadingHistory = false;
  /** The page that was asked for last could not be loaded. */
  hasFailed = false;
  private historyCursor: string | undefined = undefined;
  private build = chatDisplayItems();
  /** Counts how often the list has begun anew: a page that was requested before the last time is ignored. */
  private beginnings = 0;

  constructor(private roomId: string) {
    makeAutoObservable<ChatHistory, 'roomId' | 'build' | 'beginnings' | 'historyCursor'>(
      this,
      { roomId: false, build: false, beginnings: false, historyCursor: false },
      { autoBind: true, deep: false },
    );
  }

  get displayItems() {
    return this.build(this.messageList);
  }

  /** Whether the visitor waits for messages: for older ones, or for the first ones after signing in or out. */
  get isAwaited() {
    const isBlank = !this.messageList.length && this.hasMoreHistory && !this.hasFailed;
    return this.isLoadingHistory || isBlank;
  }

  /** The first message of the room, once the list reaches back to it. */
  get beginning() {
    const isWhole = !this.hasMoreHistory && this.messageList.some(({ createTime = 0 }) => createTime > 0);
    return isWhole ? this.messageList[0] : undefined;
  }

  private get messagesById() {
    return new Map(this.messageList.map(message => [messages.resolveMessageId(message), message]));
  }

  /** What a message answers, in one line; nothing for one that answers none. */
  replyPreview(message: ChatMessage) {
    const answeredId = messages.getReplyMsgId(message);
    if (!answeredId || !messages.resolveMessageId(message)) return undefined;
    const answered = this.messagesById.get(answeredId);
    const preview = answered
      ? messages.buildReplyPreviewText(answered)
      : messages.getReplyPreviewFromApiFields(message);
    return preview || messages.EARLIER_MESSAGE;
  }

  /** The id of the answered message, when the list can show it. */
  jumpTarget(message: ChatMessage) {
    const answeredId = messages.getReplyMsgId(message);
    const preview = this.replyPreview(message);
    const canJump = preview && preview !== messages.EARLIER_MESSAGE && this.messagesById.has(answeredId);
    return canJump ? answeredId : undefined;
  }

  /** Forgets everything but what is `kept`. */
  reset(kept: ChatMessage[] = []) {
    this.beginnings++;
    this.messageList = kept;
    this.hasMoreHistory = true;
    this.isLoadingHistory = this.hasFailed = false;
    this.historyCursor = undefined;
  }

  /** Adds a new message, unless the history contained it already. */
  handleNewMessage(message: ChatMessage) {
    const last = this.messageList.at(-1);
    if (last && !messages.messageKey(last) && messages.isSameNotice(message, last)) return;
    this.messageList = joinPages(this.messageList, [message], messages.messageKey);
  }

  /** Lets go of what was said long ago. It comes back as history, for whoever scrolls up to it. */
  forgetOldest() {
    if (this.messageList.length <= LONGEST_TALK || this.isLoadingHistory) return;
    const kept = this.messageList.slice(-LONGEST_TALK / 2);
    const first = kept.findIndex(message => messages.resolveMessageId(message));
    if (first < 0) return;
    this.messageList = kept.slice(first);
    this.historyCursor = messages.resolveMessageId(kept[first]!);
    this.hasMoreHistory = true;
  }

  /** Loads the latest messages. Returns false when they could not be loaded. */
  async loadInitialChatHistoryMessages() {
    // Ignores the pages that an earlier attempt is still waiting for.
    this.beginnings++;
    await this.loadPage();
    return !this.hasFailed;
  }

  async loadMoreChatHistoryMessages() {
    if (!this.isLoadingHistory && this.hasMoreHistory) await this.loadPage(this.historyCursor);
  }

  /** Adds what was said before, or while the connection was lost. Returns false when it could not be loaded. */
  async loadMissedMessages() {
    const hasPages = !!this.historyCursor || !this.hasMoreHistory;
    if (!hasPages) return this.loadInitialChatHistoryMessages();
    const { beginnings } = this;
    const before = this.messageList;
    const known = new Set(before.map(messages.messageKey));
    let missed: ChatMessage[] = [];
    let page: HistoryPage | undefined;
    for (let pages = 0; pages < MOST_MISSED_PAGES; pages++) {
      page = await this.fetchChatHistoryPage(page?.cursor);
      if (beginnings !== this.beginnings) return true;
      if (!page) return false;
      missed = [...page.batch, ...missed];
      const first = missed.findIndex(message => !known.has(messages.messageKey(message)));
      if (first > 0) this.putAfter(missed[first - 1]!, missed.slice(first));
      if (first !== 0) return true;
      if (page.noMoreHistory) break;
    }
    // Too many messages are missing: the list starts again at the latest ones, and keeps what has been said meanwhile.
    if (!page!.noMoreHistory) this.reset(this.messageList.filter(message => !before.includes(message)));
    this.forgetNotices(missed);
    this.takePage(page!, missed);
    return true;
  }

  private putAfter(last: ChatMessage, missed: ChatMessage[]) {
    this.forgetNotices(missed);
    const { messageKey } = messages;
    const place = this.messageList.findIndex(message => messageKey(message) === messageKey(last)) + 1;
    const unknown = joinPages(this.messageList, missed, messageKey).slice(this.messageList.length);
    this.messageList = [...this.messageList.slice(0, place), ...unknown, ...this.messageList.slice(place)];
  }

  /** Removes notices that the app has added itself, such as invitations, when the service sends them too. */
  private forgetNotices(told: ChatMessage[]) {
    this.messageList = this.messageList.filter(
      message => messages.messageKey(message) || !told.some(each => messages.isSameNotice(each, message)),
    );
  }

  private async loadPage(cursor?: string) {
    const { beginnings } = this;
    this.isLoadingHistory = true;
    this.hasFailed = false;
    const page = await this.fetchChatHistoryPage(cursor);
    if (beginnings !== this.beginnings) return;
    runInAction(() => {
      this.isLoadingHistory = false;
      this.hasFailed = !page;
      if (page) this.takePage(page, page.batch);
    });
    // A list that is too short to scroll never asks for more.
    if (page && this.messageList.length < ENOUGH) await this.loadMoreChatHistoryMessages();
  }

  /** Adds a page, without the messages that came in live meanwhile. */
  private takePage({ cursor, noMoreHistory }: HistoryPage, batch: ChatMessage[]) {
    this.hasMoreHistory = !noMoreHistory;
    this.historyCursor = cursor ?? this.historyCursor;
    this.messageList = joinPages(batch, this.messageList, messages.messageKey);
  }

  /** Nothing when it could not be loaded. */
  private async fetchChatHistoryPage(beforeMsgId?: string): Promise<HistoryPage | undefined> {
    const outcome = await ask('historyMessagesRequest', { roomId: this.roomId, beforeMsgId });
    if (!outcome.ok) return undefined;
    const rows = outcome.data ?? [];
    const shown = rows.flatMap(row => {
      const message = messages.adaptHistoryRowToMessage(row);
      const isShown = message && messages.isRenderableHistoryMessage(message);
      return isShown ? [messages.enrichLotteryAndCreationInMessage(message)] : [];
    });
    const batch = await enrichMessagesWithUserInfo(joinPages([], shown.reverse(), messages.messageKey));
    const { msgId } = (rows.at(-1) ?? {}) as { msgId?: string | number };
    const cursor = msgId === undefined ? undefined : String(msgId);
    return batch && { batch, cursor, noMoreHistory: rows.length < PAGE_SIZE || !cursor };
  }
}

/** Adds the senders to the messages with one request; undefined if that fails. */
async function enrichMessagesWithUserInfo(batch: ChatMessage[]) {
  const people = await peopleOf(batch.map(({ body }) => body?.userId));
  if (!people.ok) return undefined;
  return batch.map(message => ({
    ...message,
    _userInfoData: people.data?.get(message.body?.userId ?? '') ?? unknownSender(message),
  }));
}
