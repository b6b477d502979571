import { useMemo } from 'react';

import type { LetterSection, Outcome } from '@/lib/records';
import { DomainSimpleStore, LotteryStore } from '@/stores';
import { useDebounced } from '@/ui/hooks/useDebounced';
import { useLoad } from '@/ui/lists/useLoad';

import { type ColorFilter, TkDataStore } from '../TkDataStore';
import { filterSections, processNewspaperData } from './sections';

/** Milliseconds without typing before the list is filtered, since it would flicker otherwise. */
const TYPING_PAUSE = 300;

type Wanted = {
  year: string;
  colorFilter: ColorFilter;
  searchText: string;
  /** The newspapers load only while they show, and again each time that they do. */
  isShown: boolean;
};

/** The chosen lottery's newspapers by letters, and of them those in which the typed text occurs. */
export function useNewspaperLetters({ year, colorFilter, searchText, isShown }: Wanted) {
  const gameType = LotteryStore.choseGameType?.gameType;
  const site = DomainSimpleStore.manageSiteId;
  const load = async (): Promise<Outcome<LetterSection[]>> =>
    site && gameType
      ? TkDataStore.requestNewspaperList(site, String(gameType), year, colorFilter)
      : { ok: true, data: [] };
  const { data, loading, failed, failure, reload } = useLoad(isShown ? load : undefined, [
    site,
    gameType,
    year,
    colorFilter,
  ]);

  const all = useMemo(() => processNewspaperData(data ?? []), [data]);
  const rested = useDebounced(searchText, TYPING_PAUSE);
  // An empty text needs no rest.
  const filter = searchText.trim() && rested.trim() ? rested : '';
  const sections = useMemo(() => filterSections(all, filter), [all, filter]);
  return { sections, filter, loading, failed: failed && !data, failure, reload };
}
