import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useGameTypeChoice } from '@/components/lotteries/useGameTypeChoice';
import type { ForumPostRecord } from '@/lib/records';
import { MarkStore } from '@/stores';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';

import { checkIsAll, EVERYTHING, type ForumMenuChoice } from './buildFormSearchParams';
import { forumPages } from './forumPages';

/** What the expert forum shows: its topics by lottery and by menu. Call it from an observer. */
export function useForum() {
  const lotteries = useGameTypeChoice({ isShowAllBtn: true });
  const { entries, current, choose } = lotteries;

  // A lottery that is chosen on another screen counts once the forum shows again.
  const isFocused = useIsFocused();
  const [shown, setShown] = useState(current);
  if (isFocused && shown !== current) setShown(current);
  const gameType = entries.find(({ gameTypeCode }) => gameTypeCode === shown)?.gameType ?? '';

  // Every tap on the menu loads the list again.
  const [{ choice, taps }, setMenu] = useState({ choice: EVERYTHING, taps: 0 });
  const reload = (next = choice) => setMenu({ choice: next, taps: taps + 1 });
  useAppEvent('POST_CREATED', () => {
    const [all] = entries;
    if (!all) return;
    choose(all);
    setShown(all.gameTypeCode);
    reload();
  });

  const [latest, setLatest] = useState<ForumPostRecord[]>([]);
  useEffect(() => MarkStore.lookUp(latest), [latest]);
  const load: LoadPage<ForumPostRecord> = async (page, mark) => {
    const outcome = await forumPages(gameType, choice)(page, mark);
    // This list is the same for all users: the user's own marks are loaded separately.
    if (page === 1 && checkIsAll(choice) && outcome.ok) setLatest(outcome.data?.rows ?? []);
    return outcome;
  };
  const pages = usePages(load, { key: [gameType, taps], keyOf: ({ id }) => id });

  return { lotteries, choice, choose: (next: ForumMenuChoice) => reload(next), pages };
}
