import type { DiscoverFeedItem } from '@/lib/records';
import { LotteryStore } from '@/stores';
import type { LoadPage } from '@/ui/lists/Pager';

import { DiscoverRecommendStore } from './DiscoverRecommendStore';

const PAGE_SIZE = 20;

/**
 * The feed starts with a prepared list for the chosen lottery and continues with pages of the business service. All
 * pages belong to the lottery of the first, even if another one is chosen meanwhile.
 */
export const feedPages: LoadPage<DiscoverFeedItem> = async (page, mark) => {
  const gameType = Number(mark ?? LotteryStore.choseGameType?.gameType);
  if (page === 1) {
    const outcome = await DiscoverRecommendStore.requestKvMyFindList(gameType);
    return outcome.ok ? { ok: true, data: { rows: outcome.data ?? [], more: true, mark: gameType } } : outcome;
  }
  const outcome = await DiscoverRecommendStore.requestMyFindList(page - 1, PAGE_SIZE, gameType);
  if (!outcome.ok) return outcome;
  const { list = [], sent = list.length } = outcome.data ?? {};
  return { ok: true, data: { rows: list, more: sent >= PAGE_SIZE } };
};
