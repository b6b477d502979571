import { DetailStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/**
 * The votes on one issue of a lottery. They stay when they can't be had anew, but never stand under another issue; votes on
 * an issue that isn't known yet are awaited.
 */
export function useVotes(gameType?: number, year?: number, issue?: string) {
  const query = { year, issue, gameType, voteType: 'v' };
  return useLoad(year && issue ? () => DetailStore.voteRequest(query) : undefined, [gameType, year, issue]);
}

export type Votes = ReturnType<typeof useVotes>;
