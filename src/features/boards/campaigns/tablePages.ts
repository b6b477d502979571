import { type CampaignEntry, type Outcome, unanswered } from '@/lib/records';
import type { LoadPage } from '@/ui/lists/Pager';

const SIZE = 10;

/**
 * The pages of a campaign's tables. An answer without rows is a failure too. `onFirst` gets what
 * comes beside the first rows.
 */
export const tablePages =
  <T extends { list?: CampaignEntry[] }>(
    load: (paging: { page: number; size: number }) => Promise<Outcome<T>>,
    onFirst?: (reply: T) => void,
  ): LoadPage<CampaignEntry> =>
  async page => {
    const outcome = await load({ page, size: SIZE });
    const reply = outcome.ok ? outcome.data : undefined;
    if (!reply?.list) return outcome.ok ? unanswered() : outcome;
    if (page === 1) onFirst?.(reply);
    return { ok: true, data: { rows: reply.list, more: reply.list.length === SIZE } };
  };
