import type { LotteryTypeCode } from '@/lib/records';
import { ask } from '@/services/client';
import { useLoad } from '@/ui/lists/useLoad';

/** The years for which draws of a lottery are kept, newest first, and how to ask for them again. */
export function useHistoryYears(code: LotteryTypeCode) {
  const { data: starts = [], reload } = useLoad(() => ask('historyStartYearRequest'));
  const start = starts.find(({ gameTypeCode }) => gameTypeCode === code)?.startYear;
  return { years: start ? yearsSince(start, new Date().getFullYear()) : [], reload };
}

const yearsSince = (start: number, now: number) =>
  Array.from({ length: Math.max(0, now - start + 1) }, (_, index) => String(now - index));
