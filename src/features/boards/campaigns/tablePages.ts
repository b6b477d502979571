import { type CampaignEntry, type Outcome, unanswered } from '@/lib/records';
import type { LoadPage } from '@/ui/lists/Pager';
import { VelToast } from '@/ui/overlays/Toast';

const SIZE = 10;

/**
 * The pages of a campaign's tables. An answer without rows is a failure too, and each is told at once. `onReply` gets what
 * comes beside the rows.
 */
export const tablePages =
  <T extends { list?: CampaignEntry[] }>(
    load: (paging: { page: number; size: number }) => Promise<Outcome<T>>,
    onReply?: (reply: T, page: number) => void,
  ): LoadPage<CampaignEntry> =>
  async page => {
    const outcome = await load({ page, size: SIZE });
    const reply = outcome.ok ? outcome.data : undefined;
    if (!reply?.list) {
      const message = (!outcome.ok && outcome.failure.message) || '请求失败';
      VelToast.toast(message);
      return unanswered({ message });
    }
    onReply?.(reply, page);
    return { ok: true, data: { rows: reply.list, more: reply.list.length === SIZE } };
  };
