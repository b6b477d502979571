/*
 * Maps the names of the draw screens to their modules. Each import sits in a function, so a module
 * is loaded only when later calls it.
 */
import { later, type Screens } from '@/ui/screens/later';

export const drawScreens: Screens = {
  LotteryHistory: later(() => import('./history/LotteryHistory')),
  HomeLiveLottery: later(() => import('./live/HomeLiveLottery')),
  LotteryHistoryViewDetail: later(() => import('./history/LotteryHistoryViewDetail')),
  LiveLotteryHistoryVideoListView: later(() => import('./replays/LiveLotteryHistoryVideoListView')),
  LiveLotteryVideoDetail: later(() => import('./replays/LiveLotteryVideoDetail')),
};
