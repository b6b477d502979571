import { useState } from 'react';

import type { PlayTypeNode } from '@/lib/records';
import { TaoLiaoStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/** What experts predict, and which of it a board shows: the first until the user chooses another. */
export function usePlayTypes() {
  const loaded = useLoad(() => TaoLiaoStore.requestPredictList('r'));
  const [chosen, setChosen] = useState<PlayTypeNode>();
  const choose = (playType: PlayTypeNode) => setChosen(playType);
  const list = loaded.data?.list ?? [];
  return { ...loaded, list, chosen: chosen ?? list[0], choose };
}

export type PlayTypes = ReturnType<typeof usePlayTypes>;
