import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const drawScreens: Partial<Record<RouteName, ComponentType>> = {
  LotteryHistory: later(() => import('./history/LotteryHistory')),
  HomeLiveLottery: later(() => import('./live/HomeLiveLottery')),
  LotteryHistoryViewDetail: later(() => import('./history/LotteryHistoryViewDetail')),
  LiveLotteryHistoryVideoListView: later(() => import('./replays/LiveLotteryHistoryVideoListView')),
  LiveLotteryVideoDetail: later(() => import('./replays/LiveLotteryVideoDetail')),
};
