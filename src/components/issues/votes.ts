import type { Count } from '@/lib/records';
import { DetailStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/** A share from 0 to 1 in per cent, "12.5" for 0.125. What lies just below a half by the way numbers are kept is one. */
export const percentText = (rate = 0) => String(Math.round(Number((rate * 10_000).toFixed(6))) / 100);

/**
 * The votes on one issue of a lottery. They stay when they can't be had anew, but never stand under another issue; votes on
 * an issue that isn't known yet are awaited.
 */
export function useVotes(gameType?: Count, year?: Count, issue?: Count) {
  const query = { year, issue, gameType, voteType: 'v' };
  const votes = useLoad(year && issue ? () => DetailStore.voteRequest(query) : undefined, [gameType, year, issue]);
  return { ...votes, tally: votes.data ?? {} };
}
