import { computed, makeObservable, observable, runInAction } from 'mobx';

import type { BatchUserInfo, ChatMessage } from '@/lib/records';
import { peopleOf } from '@/stores';

import { unknownSender } from './visitorName';

/** The people in a room, and those who have written there but aren't in its record. */
export class RoomPeople {
  /** Those who are there. */
  members: BatchUserInfo[] = [];
  private readonly pastSenders = observable.map<string, BatchUserInfo>({}, { deep: false });
  /** The ids of senders to look up together with the next record. */
  private readonly unknown = new Set<string>();

  constructor() {
    makeObservable(this, { members: observable.ref, byId: computed });
  }

  get byId() {
    return new Map([...this.members.map(member => [member.userId, member] as const), ...this.pastSenders]);
  }

  get hasUnknown() {
    return this.unknown.size > 0;
  }

  /** Who wrote a message. */
  senderOf(message: ChatMessage): BatchUserInfo {
    const { _userInfoData: known, body } = message;
    return known ?? this.byId.get(body?.userId ?? '') ?? unknownSender(message);
  }

  /** Stores the sender in the message, since they may have left when it is read. */
  withSender(message: ChatMessage): ChatMessage {
    const userId = message.body?.userId;
    const sender = userId ? this.byId.get(userId) : undefined;
    if (userId && !sender) this.unknown.add(userId);
    return sender ? { ...message, _userInfoData: sender } : message;
  }

  /** Looks people up, and the unknown senders with them. Without an answer nobody is found. */
  async lookUp(userIds: string[]) {
    const senders = [...this.unknown];
    const found = await peopleOf([...userIds, ...senders]);
    const people = (found.ok && found.data) || new Map<string, BatchUserInfo>();
    if (found.ok) for (const userId of senders) this.unknown.delete(userId);
    runInAction(() => {
      for (const userId of senders) if (people.has(userId)) this.pastSenders.set(userId, people.get(userId)!);
    });
    return people;
  }
}
