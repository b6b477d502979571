import { useEffect } from 'react';

import { DomainSimpleStore, LotteryStore, SingletonStore } from '@/stores';

/**
 * The lottery that the pages of the rooms work with. Its newspapers and series are loaded where the stores hold those of
 * another. For observers.
 */
export function useRoomLottery() {
  const { chatRoomChoseLotteryType: code } = LotteryStore;
  useEffect(() => {
    const { kvTkAllAnswer: held } = SingletonStore;
    if (code && held && held.code !== code) LotteryStore.chatRoomReflashApis(code, DomainSimpleStore.manageSiteId);
  }, [code]);
  return LotteryStore.findLotteryCreateData('gameTypeCode', code);
}
