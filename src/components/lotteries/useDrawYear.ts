import { useEffect, useMemo, useState } from 'react';

import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { keepTrying } from '@/services/keepTrying';
import { LotteryStore } from '@/stores';
import { useSecondChance } from '@/ui/hooks/useSecondChance';

const STEP = 10;

/**
 * One year of a lottery's draws, shown ten more at a time. For observers: it follows the store. A lottery of which that
 * holds nothing begins with its latest year, or the one to start with.
 */
export function useDrawYear(code: LotteryTypeCode, startYear = '') {
  const held = LotteryStore.historyOf(code);
  const [view, setView] = useState({ held, newestFirst: true, count: STEP });
  if (view.held !== held) setView({ held, newestFirst: true, count: STEP });

  // Until another year is there, the one that the user has left no longer shows.
  const [picked, setPicked] = useState({ year: '', before: held });
  const awaited = picked.before === held ? picked.year : '';
  const all = awaited ? null : held;
  const year = awaited || LotteryStore.historyYearOf(code) || startYear;
  useRequestOfMissing(code, year, !all);

  const sorted = useMemo(() => sortByIssue(all ?? [], view.newestFirst), [all, view.newestFirst]);
  const rows = useMemo(() => sorted.slice(0, view.count), [sorted, view.count]);

  const failed = !all && LotteryStore.hasMissedHistory(code);
  const retry = () => void LotteryStore.requestLotteryHistory(code, year || LotteryStore.latestYearOf(code));
  useSecondChance(failed, retry);

  const pickYear = (text: string) => {
    if (!text || text === year) return;
    setPicked({ year: text, before: held });
    void LotteryStore.requestLotteryHistory(code, text);
  };

  return {
    year,
    rows,
    failed,
    retry,
    isComplete: !!all && rows.length === all.length,
    newestFirst: view.newestFirst,
    turnOrder: () => setView({ ...view, newestFirst: !view.newestFirst }),
    showMore: () => rows.length < sorted.length && setView({ ...view, count: view.count + STEP }),
    pickYear,
  };
}

export type DrawYear = ReturnType<typeof useDrawYear>;

/** Asks for the year, unless that is under way, and again until it is there and nothing is missing any more. */
function useRequestOfMissing(code: LotteryTypeCode, year: string, isMissing: boolean) {
  useEffect(() => {
    if (!isMissing) return;
    return keepTrying(async () => {
      if (LotteryStore.isLoadingHistory(code)) return false;
      await LotteryStore.requestLotteryHistory(code, year || LotteryStore.latestYearOf(code));
      return false;
    });
  }, [code, year, isMissing]);
}

function sortByIssue(draws: DrawRecord[], newestFirst: boolean) {
  const direction = newestFirst ? -1 : 1;
  return [...draws].sort((a, b) => direction * (Number(a.issue) - Number(b.issue)));
}
