import type { DiscoverFeedItem } from '@/lib/records';
import { LotteryStore } from '@/stores';
import type { LoadPage } from '@/ui/lists/Pager';

import { DiscoverRecommendStore } from './DiscoverRecommendStore';

const PAGE_SIZE = 20;

/**
 * The feed begins as it lies ready for the chosen lottery, and goes on with the pages of the business service. It stays
 * with its lottery, whichever is chosen later, until it begins anew.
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
