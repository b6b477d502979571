import { DetailStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/**
 * The votes on one issue of a lottery. They stay when a reload fails, but never show under another issue. While the
 * issue isn't known, they count as loading.
 */
export function useVotes(gameType?: number, year?: number, issue?: string) {
  const query = { year, issue, gameType, voteType: 'v' };
  return useLoad(year && issue ? () => DetailStore.voteRequest(query) : undefined, [gameType, year, issue]);
}

export type Votes = ReturnType<typeof useVotes>;
