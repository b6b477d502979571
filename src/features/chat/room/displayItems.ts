import type { ChatMessage } from '@/lib/records';
import { chineseDate } from '@/lib/times';

/**
 * A row of the list. The date line belongs to the first message of its day, so that it moves up when earlier messages
 * of that day are loaded.
 */
export type ChatDisplayItem = { data: ChatMessage; key: string; beginsDay: boolean };

const WEEKDAYS = '日一二三四五六';

export const formatHistoryDateSeparatorLabel = (time: number) =>
  `${chineseDate(new Date(time))} 星期${WEEKDAYS[new Date(time).getDay()]}`;

/**
 * Creates the function that builds the rows of one list. Unchanged rows stay the same objects, so that only new ones
 * are drawn.
 */
export function chatDisplayItems() {
  const known = new WeakMap<ChatMessage, ChatDisplayItem>();
  let unnamed = 0;

  const itemOf = (data: ChatMessage, beginsDay: boolean) => {
    const item = known.get(data);
    if (item?.beginsDay === beginsDay) return item;
    const next = { data, beginsDay, key: item?.key ?? data.msgId ?? `tmp-${unnamed++}` };
    known.set(data, next);
    return next;
  };

  return function buildChatDisplayItems(list: ChatMessage[]) {
    // Messages without a time belong to the day of the message before them.
    let [dayStart, dayEnd] = [0, 0];
    return list.map(message => {
      const time = message.createTime ?? 0;
      const beginsDay = time > 0 && (time < dayStart || time >= dayEnd);
      if (beginsDay) {
        const date = new Date(time);
        dayStart = date.setHours(0, 0, 0, 0);
        dayEnd = date.setDate(date.getDate() + 1);
      }
      return itemOf(message, beginsDay);
    });
  };
}
