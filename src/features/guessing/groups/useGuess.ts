import { useState } from 'react';

import type { PlayTypeNode } from '@/lib/records';
import { toggled } from '@/lib/toggled';

const NOTHING = { place: 0, position: 0, picks: [] as string[] };

/** What the user is about to predict. Another type of play begins with no picks, but for the same ball. */
export function useGuess(playTypes: PlayTypeNode[]) {
  const [guess, setGuess] = useState(NOTHING);
  const { place, position, picks } = guess;
  const change = (part: Partial<typeof NOTHING>) => setGuess(before => ({ ...before, ...part }));

  const playType = playTypes[place];
  const most = playType?.maxCount || 1;
  return {
    ...{ place, position, picks, playType, most },
    fewest: playType?.minCount || 1,
    isChanged: place > 0 || position > 0 || picks.length > 0,

    chooseType: (chosen: number) => change({ place: chosen, picks: [] }),
    choosePosition: (chosen: number) => change({ position: chosen }),
    clearPicks: () => change({ picks: [] }),
    /** Picks keep their order. Once there are enough, further ones are dropped. */
    toggle: (option: string) => setGuess(before => ({ ...before, picks: toggled(before.picks, option, most) })),
    reset: () => setGuess(NOTHING),
  };
}
