import { type Ref, useImperativeHandle, useState } from 'react';

import type { GameTypeRecord, LotteryTypeCode } from '@/lib/records';
import { LotteryStore } from '@/stores';

/** One entry of a bar: a lottery of the site, or all of them at once. */
export type GameTypeEntry = Omit<GameTypeRecord, 'gameType'> & { gameType: number | '' };

const ALL_LOTTERIES: GameTypeEntry = {
  gameType: '',
  gameTypeCode: 'all',
  gameTypeName: '全部',
  gameTypeShortName: '全部',
};

export type GameTypeBarHandle = {
  /** Works like a tap on the entry, but is never dropped as a double tap. */
  clickType: (entry: GameTypeEntry) => void;
  /** Selects "全部" again in a bar that has it. */
  reloadGameBar: () => void;
  /** "all" on "全部", empty until the lotteries are known. */
  readonly currentLotteryType: LotteryTypeCode;
};

export type GameTypeChoiceProps = {
  /** Called once a tap has taken effect, not when the lottery was chosen elsewhere. */
  selectedAction?: (code: LotteryTypeCode, entry: GameTypeEntry) => void;
  /** Puts "全部" first. */
  isShowAllBtn?: boolean;
  ref?: Ref<GameTypeBarHandle>;
};

const isLottery = (entry: GameTypeEntry): entry is GameTypeRecord => entry.gameTypeCode !== ALL_LOTTERIES.gameTypeCode;

/**
 * What the bars have in common: they show the lottery chosen for the whole app, and a tap chooses another. A bar with
 * "全部" starts there and leaves it as soon as a lottery is chosen, here or elsewhere. Call it from an observer.
 */
export function useGameTypeChoice({ selectedAction, isShowAllBtn = false, ref }: GameTypeChoiceProps) {
  const { lotteryCreateData: lotteries, choseLotteryType: chosen } = LotteryStore;
  const [followed, setFollowed] = useState({ lotteries, chosen });
  const [isOnAll, setIsOnAll] = useState(isShowAllBtn);
  if (followed.lotteries !== lotteries || followed.chosen !== chosen) {
    setFollowed({ lotteries, chosen });
    setIsOnAll(isShowAllBtn && followed.lotteries !== lotteries);
  }

  // Read from the store, since two calls may come before the bar is drawn again.
  const currentCode = () => (isOnAll ? ALL_LOTTERIES.gameTypeCode : (LotteryStore.choseLotteryType ?? ''));

  const choose = (entry: GameTypeEntry) => {
    const code = entry.gameTypeCode;
    if (code === currentCode()) return;
    if (isLottery(entry)) LotteryStore.choose(entry);
    setIsOnAll(!isLottery(entry));
    selectedAction?.(code, entry);
  };

  useImperativeHandle(ref, () => ({
    clickType: choose,
    reloadGameBar() {
      if (isShowAllBtn) choose(ALL_LOTTERIES);
    },
    get currentLotteryType() {
      return currentCode();
    },
  }));

  const entries: GameTypeEntry[] = [...(isShowAllBtn ? [ALL_LOTTERIES] : []), ...(lotteries ?? [])];
  return { entries, current: currentCode(), choose };
}
