import { useState } from 'react';

import { chooseRoomLottery } from '@/components/rooms/useRoomLottery';
import { LotteryStore } from '@/stores';

/** For a form's page on which one can turn to another lottery: gives the way back to the one that the form has. */
export function useLotteryBefore() {
  const [before] = useState(LotteryStore.chatRoomChoseLotteryType);
  return () => void chooseRoomLottery(LotteryStore.findLotteryCreateData('gameTypeCode', before));
}
