/*
 * Finds the lottery's gameType by its code and asks the server for one page of two recordings.
 */
import type { LotteryTypeCode, Outcome, ReplayVideoRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { LotteryStore } from '@/stores';

/** The two newest recordings of a lottery. */
export async function newestReplays(code: LotteryTypeCode): Promise<Outcome<ReplayVideoRecord[]>> {
  const gameType = LotteryStore.findLotteryCreateData('gameTypeCode', code)?.gameType;
  // A lottery that the store does not know counts as one without recordings, not as a failure.
  if (!gameType) return { ok: true, data: [] };
  const outcome = await ask('a6LotteryHistoryVideoListNew', { page: 1, size: 2, gameType });
  return outcome.ok ? { ok: true, data: outcome.data?.list ?? [] } : outcome;
}
