import { isLost, type MessageRecord } from '@/lib/records';
import { ask } from '@/services/client';
import type { Page } from '@/ui/lists/Pager';
import { VelToast } from '@/ui/overlays/Toast';

/** A message of what somebody did, and whether they follow the user. */
export type PersonalMessage = MessageRecord & { isMyFans?: boolean };

/** Who the messages are about, each once. */
export const authorsOf = (messages: MessageRecord[]) => [
  ...new Set(messages.flatMap(({ msgObj }) => msgObj?.userId || [])),
];

/** Looks up which of them follow the user. When that can't be loaded, nobody gets the badge. */
export async function withFans<T extends PersonalMessage>({ rows, ...page }: Page<T>): Promise<Page<T>> {
  const targetUserIdList = authorsOf(rows);
  const outcome = await ask('relationshipBatchGetList', { targetUserIdList, direct: '2' });
  const entries = outcome.ok ? outcome.data : undefined;
  if (!entries && (outcome.ok || outcome.answered)) VelToast.toast('数据异常');
  const fans = new Set(
    entries?.flatMap(({ targetUserId, relationFlag }) =>
      relationFlag === '1' || relationFlag === '2' ? targetUserId : [],
    ),
  );
  return {
    ...page,
    rows: rows.map(message => ({ ...message, isMyFans: fans.has(message.msgObj?.userId ?? '') })),
    isIncomplete: page.isIncomplete || isLost(outcome),
  };
}
