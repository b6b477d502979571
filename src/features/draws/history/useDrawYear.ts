import { useCallback, useMemo, useRef, useState } from 'react';

import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { LotteryStore } from '@/stores';

const STEP = 10;
/** A year that was just asked for is not asked for again. */
const PICK_PAUSE = 2000;

/** One year of a lottery's draws, shown ten more at a time. For observers: it follows the store. */
export function useDrawYear(code: LotteryTypeCode) {
  const year = LotteryStore.choseHistoryYear;
  const held = LotteryStore.historyOf(code);
  const [view, setView] = useState({ held, newestFirst: true, count: STEP });
  if (view.held !== held) setView({ held, newestFirst: true, count: STEP });
  // The year that the user has left disappears at once, before the next one is there.
  const [left, setLeft] = useState<DrawRecord[] | null>(null);
  const lastPick = useRef({ year: '', time: 0 });

  const all = held === left ? null : held;
  const sorted = useMemo(() => sortByIssue(all ?? [], view.newestFirst), [all, view.newestFirst]);
  const rows = useMemo(() => sorted.slice(0, view.count), [sorted, view.count]);

  const pickYear = (picked: string) => {
    const now = Date.now();
    const isRepeated = picked === lastPick.current.year && now - lastPick.current.time < PICK_PAUSE;
    if (!picked || isRepeated) return;
    lastPick.current = { year: picked, time: now };
    if (picked === year && all) return;
    setLeft(held);
    void LotteryStore.requestLotteryHistory(code, picked);
  };

  /** Loads the shown year, or this one, for a lottery whose draws the store doesn't hold. */
  const loadMissing = useCallback(() => {
    if (LotteryStore.historyOf(code) || LotteryStore.isLoadingHistory(code)) return;
    void LotteryStore.requestLotteryHistory(code, LotteryStore.choseHistoryYear || new Date().getFullYear());
  }, [code]);

  return {
    year,
    rows,
    isComplete: !!all && rows.length === all.length,
    newestFirst: view.newestFirst,
    turnOrder: () => setView({ ...view, newestFirst: !view.newestFirst }),
    showMore: () => rows.length < sorted.length && setView({ ...view, count: view.count + STEP }),
    pickYear,
    loadMissing,
  };
}

export type DrawYear = ReturnType<typeof useDrawYear>;

export function sortByIssue(draws: DrawRecord[], newestFirst: boolean) {
  const direction = newestFirst ? -1 : 1;
  return [...draws].sort((a, b) => direction * (Number(a.issue) - Number(b.issue)));
}
