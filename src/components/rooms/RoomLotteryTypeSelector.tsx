import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';

import type { GameTypeRecord, LotteryTypeCode } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { useThrottle } from '@/ui/hooks/useThrottle';

import { GameTypeSegments } from '../lotteries/GameTypeSegments';
import { chooseRoomLottery } from './useRoomLottery';

export type RoomLotteryHandle = {
  /** Does what a tap on the lottery does, however soon after another tap. */
  clickType: (lottery?: GameTypeRecord) => void;
};

type Props = {
  /** Hears of a lottery that was chosen here. */
  selectedAction?: (code: LotteryTypeCode) => void;
  ref?: Ref<RoomLotteryHandle>;
};

/** Chooses the lottery that the pages of the rooms work with, and with it that of the whole app. */
export const RoomLotteryTypeSelector = observer(function RoomLotteryTypeSelector({ selectedAction, ref }: Props) {
  const choose = (lottery?: GameTypeRecord) => {
    if (chooseRoomLottery(lottery)) selectedAction?.(lottery!.gameTypeCode);
  };
  const tap = useThrottle(choose);
  useImperativeHandle(ref, () => ({ clickType: choose }));

  return (
    <GameTypeSegments
      look="buttons"
      entries={LotteryStore.lotteryCreateData ?? []}
      current={LotteryStore.chatRoomChoseLotteryType ?? undefined}
      onPress={tap}
    />
  );
});
