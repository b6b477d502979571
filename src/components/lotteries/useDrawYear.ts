import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useState } from 'react';

import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { isSameIssue } from '@/lib/texts';
import { keepTrying } from '@/services/keepTrying';
import { isComplete, LotteryStore } from '@/stores';
import { useRetry } from '@/ui/hooks/useRetry';

import { useLatestDraw } from './useLatestDraw';

const STEP = 10;

/**
 * One year of a lottery's draws, ten more at a time; at first the year of the latest draw. It is loaded when a list
 * opens, unless that has just happened, and again when the latest draw is missing in it. Call it from an observer.
 */
export function useDrawYear(code: LotteryTypeCode) {
  const screen = useContext(NavigationContext);
  const [picked, pickYear] = useState('');
  useLatestDraw(code);
  const year = picked || String(LotteryStore.latestYearOf(code));
  const all = LotteryStore.past.of(code, year);
  const lacksLatest = !!all && isLatestMissing(all, code, year);
  useEffect(
    () =>
      keepTrying(
        async () => {
          if (LotteryStore.past.isNew(code, year) && hasLatest(code, year)) return true;
          await LotteryStore.requestLotteryHistory(code, year);
          return hasLatest(code, year);
        },
        { screen },
      ),
    [code, year, lacksLatest, screen],
  );

  const failed = !all && LotteryStore.past.hasMissed(code, year);
  const retry = () => void LotteryStore.requestLotteryHistory(code, year);
  useRetry(failed, retry);

  // Another lottery or year starts with its newest draws. New draws in the same year keep the user's place.
  const list = `${code} ${year}`;
  const [view, setView] = useState({ list, newestFirst: true, count: STEP });
  if (view.list !== list) setView({ list, newestFirst: true, count: STEP });
  const sorted = useMemo(() => sortByIssue(all ?? [], view.newestFirst), [all, view.newestFirst]);
  const rows = useMemo(() => sorted.slice(0, view.count), [sorted, view.count]);

  return {
    year,
    rows,
    failed,
    retry,
    isComplete: !!all && rows.length === all.length,
    newestFirst: view.newestFirst,
    turnOrder: () => setView(now => ({ ...now, newestFirst: !now.newestFirst })),
    /** A list may call this several times for the same rows: it still adds only ten. */
    showMore() {
      if (rows.length === sorted.length) return;
      const count = view.count + STEP;
      setView(now => (now.list === list ? { ...now, count: Math.max(now.count, count) } : now));
    },
    pickYear,
  };
}

export type DrawYear = ReturnType<typeof useDrawYear>;

/** Whether a year has loaded, with the latest draw if that is one of its own. */
function hasLatest(code: LotteryTypeCode, year: string) {
  const held = LotteryStore.past.of(code, year);
  return !!held && !isLatestMissing(held, code, year);
}

/** Whether the latest draw is complete, but missing in the list of its year. */
function isLatestMissing(draws: DrawRecord[], code: LotteryTypeCode, year: string) {
  const latest = LotteryStore.latest.of(code);
  if (!isComplete(latest) || String(latest.year) !== year) return false;
  return !draws.some(({ issue }) => isSameIssue(issue, latest.issue));
}

function sortByIssue(draws: DrawRecord[], newestFirst: boolean) {
  const direction = newestFirst ? -1 : 1;
  return [...draws].sort((a, b) => direction * (Number(a.issue) - Number(b.issue)));
}
