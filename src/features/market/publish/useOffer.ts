import { useState } from 'react';

import type { PlayTypeNode } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { toggled } from '@/lib/toggled';

const NOTHING = { place: 0, kindPlace: 0, title: '', price: '', picks: [] as string[] };

/**
 * What an expert is about to sell: a type of play, or a kind of one, with as many picks as that demands, a title and a
 * price. Another type or kind begins with no picks.
 */
export function useOffer(playTypes: PlayTypeNode[]) {
  const [offer, setOffer] = useState(NOTHING);
  const { place, kindPlace, title, price, picks } = offer;
  const change = (part: Partial<typeof NOTHING>) => setOffer(before => ({ ...before, ...part }));

  const playType = playTypes[place];
  const kinds = playType?.children ?? [];
  const kind = kinds[kindPlace] ?? playType;
  const limit = kind?.maxCount ?? 1;

  return {
    ...{ place, kindPlace, title, price, picks, playType, kinds, kind, limit },
    lowest: kind?.minScore ?? 0,
    highest: kind?.maxScore ?? 0,
    isChanged: place > 0 || kindPlace > 0 || !!title || !!price || picks.length > 0,
    isComplete: !isEmptyStr(title) && !isEmptyStr(price) && picks.length > 0 && picks.length === limit,

    setTitle: (text: string) => change({ title: text }),
    setPrice: (text: string) => change({ price: text }),
    choosePlayType: (chosen: number) => change({ place: chosen, kindPlace: 0, picks: [] }),
    chooseKind: (chosen: number) => change({ kindPlace: chosen, picks: [] }),
    clearPicks: () => change({ picks: [] }),
    /** Picks keep their order. Once there are enough, further ones are dropped. */
    toggle: (option: string) => setOffer(before => ({ ...before, picks: toggled(before.picks, option, limit) })),
    reset: () => setOffer(NOTHING),
  };
}
