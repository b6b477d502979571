import { useState } from 'react';

import { chooseRoomLottery } from '@/components/rooms/useRoomLottery';
import { LotteryStore } from '@/stores';

/** Returns a function that restores the lottery from before this page, on which another one can be chosen. */
export function useLotteryBefore() {
  const [before] = useState(LotteryStore.chatRoomChoseLotteryType);
  return () => void chooseRoomLottery(LotteryStore.findLotteryCreateData('gameTypeCode', before));
}
