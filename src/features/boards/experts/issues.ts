import { shortIssueOf } from '@/lib/texts';
import { DetailStore, LotteryStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/** An issue of the chosen lottery as people name it, without its year. */
export const shortIssue = (issue?: string | number) => (issue ? shortIssueOf(issue) : '');

/** The latest draw of the chosen lottery, and the next one. Call it from an observer. */
export function useCurrentDraw() {
  const code = LotteryStore.choseGameType?.gameTypeCode;
  return useLoad(code ? () => DetailStore.requestCurrentLottery(code) : undefined, code);
}
