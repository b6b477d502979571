import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { LotteryStore, UserStore } from '@/stores';

/** Asks, whenever the screen is opened, whether Discover has something new for the chosen lottery. */
export function useNewsOfDiscover({ onlyWithLottery = false } = {}) {
  useFocusEffect(
    useCallback(() => {
      const lottery = LotteryStore.findLotteryCreateData('gameTypeCode', LotteryStore.choseLotteryType);
      if (lottery || !onlyWithLottery) void UserStore.hasNewFindRequest(lottery?.gameType);
    }, [onlyWithLottery]),
  );
}
