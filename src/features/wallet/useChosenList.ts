import { useState } from 'react';

import { loadBalance } from '@/stores';

/**
 * Which list a wallet screen shows: one of its tabs, narrowed to a period. A tab always opens whole. Each tap is
 * another `visit`, so that the list starts again.
 */
export function useChosenList(firstTab: number) {
  const [chosen, choose] = useState({ tab: firstTab, period: 0, visit: 0 });
  return {
    ...chosen,
    openTab(tab: number) {
      choose(({ visit }) => ({ tab, period: 0, visit: visit + 1 }));
      void loadBalance();
    },
    choosePeriod: (period: number) => choose(({ tab, visit }) => ({ tab, period, visit: visit + 1 })),
  };
}
