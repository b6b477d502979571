import { useEffect } from 'react';

import type { GameTypeRecord } from '@/lib/records';
import { DomainSimpleStore, LotteryStore, SingletonStore } from '@/stores';

/** Switches the pages of the rooms, and with them the app, to another lottery. Returns whether it was another. */
export function chooseRoomLottery(lottery?: GameTypeRecord) {
  const code = lottery?.gameTypeCode;
  if (!code || code === LotteryStore.chatRoomChoseLotteryType) return false;
  LotteryStore.chatRoomReflashApis(code, DomainSimpleStore.manageSiteId);
  return true;
}

/**
 * The lottery that the pages of the rooms work with. Its newspapers and series are loaded where the stores hold those
 * of another. Call it from an observer.
 */
export function useRoomLottery() {
  const { chatRoomChoseLotteryType: code } = LotteryStore;
  useEffect(() => {
    const { kvTkAllAnswer: held } = SingletonStore;
    if (code && held && held.code !== code) SingletonStore.requestLibrary(DomainSimpleStore.manageSiteId, code);
  }, [code]);
  return LotteryStore.findLotteryCreateData('gameTypeCode', code);
}
