import type { MessageRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { load, save } from '@/services/storage';
import { UserStore } from '@/stores';

/** Holds the ids of the messages that guests have read on this device. */
const KEY = 'localReadData';

type Id = NonNullable<MessageRecord['msgId']>;

/** Nothing when the ids can't be read. */
async function readHere(): Promise<Id[] | undefined> {
  try {
    const ids: unknown = JSON.parse((await load(KEY)) ?? '[]');
    return Array.isArray(ids) ? ids : undefined;
  } catch {
    return undefined;
  }
}

/** What guests have read counts as read while nobody is signed in. */
export async function withReadMarks(messages: MessageRecord[]) {
  if (UserStore.isLogin) return messages;
  const read = new Set(await readHere());
  return messages.map(message => (message.msgId && read.has(message.msgId) ? { ...message, isRead: true } : message));
}

/** Marks messages as read, for members at the service, for guests here. Returns whether that worked. */
export async function markRead(messages: MessageRecord[], type = '') {
  const ids = messages.flatMap(({ msgId }) => msgId ?? []);
  if (UserStore.isLogin) return tellRead(ids, type);
  const known = await readHere();
  if (!known) return false;
  await save(KEY, JSON.stringify([...new Set([...known, ...ids])]));
  return true;
}

export async function tellRead(ids: Id[], type: string) {
  const { ok } = await ask('messageMarkAsReadRequest', { ids, type, userId: UserStore.userId });
  return ok;
}
